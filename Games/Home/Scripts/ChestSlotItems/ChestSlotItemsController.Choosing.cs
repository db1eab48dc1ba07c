/*
 * Keeps the chosen pedestal in _selectedSlot and carries out what the player asks of it. Tapping,
 * walking in and the tutorial set the choice; a second tap, walking out, closing the screen or
 * dragging an item clears it. ShowUI gives the screen this state, and this object as the receiver
 * of its callbacks. _isOpenButtonHighlightRequired and _isOpening also steer TryShowTutorial,
 * which waits for OnOpenNow to lower the first and for TryOpening to lower the second.
 */
namespace Quandrel.Home.ChestSlotItems;

using Quandrel.Application.ChestUnlockSlots;
using Quandrel.Application.Experience;
using Quandrel.Application.FirstTimeUserExperience.SaveState;
using Quandrel.Application.SaveState;
using Quandrel.Application.SaveState.FirstTimeUserExperience;
using Quandrel.Application.UI;
using Quandrel.Application.UIBlocker;
using Quandrel.Home.ChestSlotItems.UI;
using Quandrel.Runtime;
using Quandrel.Utils;
using R3;

/// <content>The screen over the pedestals: which one is chosen, and what the player asks of it.</content>
public sealed partial class ChestSlotItemsController : ChestSlotItemsUIHandle.ICallbacks
{
    private const string AD_PLACEMENT = "h_chest_slot_timer";

    private readonly ReactiveProperty<Option<ChestSlotItemHandle>> _selectedSlot = new();
    private readonly ReactiveProperty<bool> _canShowAds = new(false), _isOpenButtonHighlightRequired = new(false);
    private bool _isOpening;

    public Observable<UIState> ShowUI()
    {
        // One of the four is enough to hide the screen, and a UI block of whatever type other than
        // None counts.
        var isHidden = transitionController.IsMapOpen.OrLatest(gridController.IsInBuilderMode).OrLatest(transitionController.IsPlayingIntroTransition)
            .OrLatest(uiBlockerController.CurrentBlockType.Select(static type => type != UIBlockType.None));
        // IsChestWithoutStand is a function, so it is worked out when asked: true if no pedestal
        // has a handle while some slot holds a chest.
        var handle = new ChestSlotItemsUIHandle(
            _chestSlotItemHandles, _selectedSlot, _isOpenButtonHighlightRequired, isHidden, _canShowAds, cameraController, timeController,
            highlightController, this)
        {
            IsChestWithoutStand = () =>
                _chestSlotItemHandles.Count == 0 && chestUnlockSlotsController.GetChestUnlockSlots().Any(static slot => slot.HasChest.CurrentValue),
        };
        uiController.ShowUI(handle, cancellationToken).Forget();
        return handle.State;
    }

    /// <summary>
    /// A tap on the chosen pedestal lets it go, and a tap on another moves the choice there. An
    /// item without a handle changes nothing.
    /// </summary>
    public Task HandleItemInteraction(ShortGuid guid, CancellationToken ct)
    {
        foreach (var handle in GetChestSlotItemHandleForGuid(guid))
        {
            bool isSelected = _selectedSlot.Value.Exists(selected => ReferenceEquals(selected, handle));
            _selectedSlot.Value = isSelected ? default : new(handle);
            UpdateCanShowAds();
        }

        return Task.CompletedTask;
    }

    /// <summary>Only who walks in has come to look: a pedestal may also be put down around the player.</summary>
    public Task OnTriggerEnter(ShortGuid guid, CancellationToken ct)
    {
        if (gridController.CurrentlyDraggedItem.CurrentValue.HasValue || !joystickController.IsPressed.CurrentValue) return Task.CompletedTask;
        foreach (var handle in GetChestSlotItemHandleForGuid(guid))
        {
            // Unlike a tap, walking in chooses a pedestal only if it has a chest.
            if (!handle.SlotHandle.HasChest.CurrentValue) continue;
            hapticsController.LightFeedback();
            _selectedSlot.Value = new(handle);
            UpdateCanShowAds();
        }

        return Task.CompletedTask;
    }

    public Task OnTriggerExit(ShortGuid guid, CancellationToken ct)
    {
        if (_isOpenButtonHighlightRequired.Value) return Task.CompletedTask;        // the lesson's chest stays open until its button was pressed
        // Only the pedestal being left is let go: whoever enters B before leaving A keeps B
        // chosen.
        foreach (var handle in GetChestSlotItemHandleForGuid(guid))
            if (_selectedSlot.Value.Exists(selected => ReferenceEquals(selected, handle))) _selectedSlot.Value = default;
        return Task.CompletedTask;
    }

    void ChestSlotItemsUIHandle.ICallbacks.OnStartOpen(ChestSlotItemHandle handle) =>
        chestUnlockSlotsController.TrySchedulingChest(handle.SlotHandle, cancellationToken).Forget();

    void ChestSlotItemsUIHandle.ICallbacks.OnOpenNow(ChestSlotItemHandle handle)
    {
        // Lowering the flag ends the tutorial's first wait. OpenAsync then runs up to its first
        // unfinished await within this call, so _isOpening is already raised when the tutorial
        // goes on to its second wait.
        _isOpenButtonHighlightRequired.Value = false;
        OpenAsync(handle, cancellationToken).Forget();
        hapticsController.LightFeedback();
    }

    void ChestSlotItemsUIHandle.ICallbacks.OnClose(ChestSlotItemHandle handle) => _selectedSlot.Value = default;

    async Task<bool> ChestSlotItemsUIHandle.ICallbacks.OnWatchAd(ChestSlotItemHandle handle, CancellationToken ct)
    {
        bool isShorter = await chestUnlockSlotsController.TryReducingHandleDurationWithRewardedAd(handle.SlotHandle, AD_PLACEMENT, ct);
        hapticsController.LightFeedback();
        return isShorter;
    }

    /// <summary>
    /// The pedestal starts opening before the slot has answered, and CancelOpenChest takes that
    /// back on a refusal. Experience steps, level-ups and the inventory tutorial then follow in
    /// this order in either case, under the same UI block.
    /// </summary>
    private async Task OpenAsync(ChestSlotItemHandle handle, CancellationToken ct)
    {
        using var block = uiBlockerController.AddUIBlock(UIBlockType.Blocked);
        handle.Item.OpenChest();
        var (isOpened, steps) = await TryOpening(handle, ct);
        if (isOpened) handle.Item.DisappearChest();
        else handle.Item.CancelOpenChest();
        await mainButtonsController.ShowExperienceDispatchSteps(steps, ct);
        await experienceDispenserController.HandleLevelUps(ct);
        await itemInventoryUIController.TryShowTutorial(ct);
    }

    private async Task<(bool IsOpened, IEnumerable<ExperienceAdditionStep> Steps)> TryOpening(ChestSlotItemHandle handle, CancellationToken ct)
    {
        _isOpening = true;
        // The flag falls on failure and cancellation too; if it stayed up, TryShowTutorial would
        // refuse to start.
        try { return await chestUnlockSlotsController.TryOpeningChest(handle.SlotHandle, ct); }
        finally { _isOpening = false; }
    }

    /// <summary>
    /// Looking at a chest after the first lesson ends the guidance to the second one, and the saved
    /// mark makes this happen once. The tutorial chooses its chest before its own mark is saved, so
    /// that first chest is not taken for the second.
    /// </summary>
    private void OnSelectedSlotChange(Option<ChestSlotItemHandle> selected)
    {
        if (!selected.Exists(static handle => handle.SlotHandle.HasChest.CurrentValue)) return;
        if (!saveStateController.HasSeenChestSlotTutorial() || saveStateController.HasSeenSecondChest()) return;
        _areWaypointsEnabled.Value = false;
        saveStateController.ModifyState(new MarkSecondChestSeenCommand(), SerializationTime.NextFrame);
    }

    /// <summary>
    /// Asked again at each choice, since both the player's progress and the supply of videos can
    /// change in between.
    /// </summary>
    private void UpdateCanShowAds() =>
        _canShowAds.Value = saveStateController.HasEnoughProgressToWatchAds() && adsController.CanOfferVideo;
}
