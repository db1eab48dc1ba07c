/*
 * Ties the player's chest unlock slots to the places in the house where chests stand.
 * SetupAfterSceneLoad has to run first, since it builds the map that the other methods look slots
 * up in. Walking into a trigger zone sets the selected slot, which the overlay follows; the
 * overlay's buttons come back through the ICallbacks members and lead to scheduling, opening or an
 * advert. Two flags steer the tutorial: one keeps the boxes visible while the camera moves, the
 * other asks for the button highlight and freezes the selection.
 */
namespace Quandrel.GameHub.House.Chests;

using Quandrel.Application.Ads;
using Quandrel.Application.ChestUnlockSlots;
using Quandrel.Application.Haptics;
using Quandrel.Application.Highlight;
using Quandrel.Application.SaveState;
using Quandrel.Application.SaveState.FirstTimeUserExperience;
using Quandrel.Application.Sounds;
using Quandrel.Application.Time;
using Quandrel.Application.UI;
using Quandrel.Application.UIBlocker;
using Quandrel.GameHub.SaveState;
using Quandrel.Home.SaveState;
using Quandrel.Runtime;
using Quandrel.Shared.Camera;
using Quandrel.Utils;
using Quandrel.Utils.Options;
using R3;

/// <inheritdoc cref="IGameHubChestsController"/>
public sealed class GameHubChestsController(
    IChestUnlockSlotsController chestUnlockSlotsController,
    ITimeController timeController,
    IUIBlockerController uiBlockerController,
    ICameraController cameraController,
    IUIController uiController,
    IHighlightController highlightController,
    IHapticsController hapticsController,
    ISaveStateController saveStateController,
    IAdsController adsController,
    ISoundsController soundsController,
    CancellationToken cancellationToken) : IGameHubChestsController, ChestSlotOverlayUIHandle.ICallbacks
{
    private const string AdPlacement = "gh_chest_slot_timer";
    private const float TimePerArrival = 1;

    /// <summary>
    /// Holds only the handles that found a place in the current scene, so lookups use TryGetValue
    /// and pass over the rest.
    /// </summary>
    private readonly Dictionary<IChestUnlockSlotHandle, IChestSlot> _chestSlotMap = [];
    private readonly List<IGameHubChestsOpenCallbackHandler> _chestOpenHandlers = [];
    private readonly ReactiveProperty<Option<IChestUnlockSlotHandle>> _selectedSlot = new();
    private readonly ReactiveProperty<bool> _isOpenButtonHighlightRequired = new(false), _isPreparingForFirstChestTutorial = new(false);
    private readonly VideoOffer _video = new(adsController, saveStateController, timeController);

    public bool HasAnySpawnedChests => SlotsWithChests.Any();

    /// <summary>
    /// A lazy query that reads the slots anew at each use, so its result can change between two
    /// calls.
    /// </summary>
    private IEnumerable<IChestUnlockSlotHandle> SlotsWithChests =>
        chestUnlockSlotsController.GetChestUnlockSlots().Where(static slot => slot.HasChest.CurrentValue);

    public void SetupAfterSceneLoad(IGameHubEngine gameHubEngine)
    {
        _chestSlotMap.Clear();
        // Reset before the subscriptions below, as these deliver the current zone state at once
        // and may select the chest where the player already stands.
        _selectedSlot.Value = default;
        // Pairs by position and ends with the shorter list: with four handles and three places,
        // the fourth handle gets no entry in the map.
        foreach (var (handle, slot) in chestUnlockSlotsController.GetChestUnlockSlots().Zip(gameHubEngine.ChestSlots))
        {
            _chestSlotMap.Add(handle, slot);
            slot.IsPlayerInTriggerZone.Subscribe(isInside => OnZoneChanged(handle, isInside));
        }

        // Chests already seen appear without an arrival. Those not yet seen are left to
        // TrySpawnPendingChests.
        foreach (var handle in SlotsWithChests.Where(static slot => slot.HasBeenSeen.IsTrue()))
            if (_chestSlotMap.TryGetValue(handle, out var slot)) slot.TrySpawnInstant(handle, timeController);
    }

    public void RegisterChestOpenCallbackHandler(IGameHubChestsOpenCallbackHandler handler) => _chestOpenHandlers.Add(handler);

    /// <summary>The boxes hide while something must not be interrupted, but not while the camera shows the way to a chest.</summary>
    public Task OpenOverlayUIAndWaitUntilShown(CancellationToken ct)
    {
        var overlay = new ChestSlotOverlayUIHandle(
            _chestSlotMap.Select(static pair => (pair.Key, pair.Value)), _selectedSlot, _isOpenButtonHighlightRequired,
            uiBlockerController.CurrentBlockType.Select(static type => type != UIBlockType.None).WhenNotLatest(_isPreparingForFirstChestTutorial),
            _video.IsOpen, cameraController, timeController, highlightController, this);
        // Not awaited, because the caller is only to wait until the overlay is shown.
        uiController.ShowUI(overlay, ct).Forget();
        return overlay.WaitUntilShown(ct);
    }

    public async Task TrySpawnPendingChests(IGameHubEngine gameHubEngine, CancellationToken ct)
    {
        using var block = uiBlockerController.AddUIBlock(UIBlockType.Blocked);
        // ToList settles the chests before the loop, since marking one as seen would otherwise
        // change what the running query filters on.
        foreach (var handle in SlotsWithChests.Where(static slot => slot.HasBeenSeen.IsValidFalse()).ToList())
        {
            // A chest without a place is skipped before it is marked, so it stays pending for a
            // later call.
            if (!_chestSlotMap.TryGetValue(handle, out var slot)) continue;
            using var camera = slot.PushFocusCamera(cameraController);
            slot.TrySpawn(handle, timeController);
            // Marked before the wait, so a cancellation during the wait does not make the same
            // chest arrive a second time.
            chestUnlockSlotsController.MarkSlotAsSeen(handle);
            Play(slot.ChestSpawnAudioClip);
            // The focus camera is released at the end of each round, after this wait. Three
            // pending chests thus keep the player blocked for about three seconds.
            await Wait.Seconds(TimePerArrival, ct);
        }
    }

    /// <summary>
    /// Finishes at once when a chest is already selected, as the property starts with its current
    /// value.
    /// </summary>
    public Task WaitUntilAnyChestIsSelected(CancellationToken ct) => _selectedSlot.FirstAsync(static slot => slot.HasValue, ct);

    public async Task TryShowFirstChestTutorial(CancellationToken ct)
    {
        // There are two lessons, and a missing record counts as not seen. With neither seen the
        // first is shown and marked, with only the first seen the second follows, and with both
        // seen the method returns.
        bool hasSeenFirst =
            saveStateController.GetCurrentState().FirstTimeUserExperienceSaveState.Exists(static record => record.HasSeenChestSlotTutorial);
        if (hasSeenFirst && saveStateController.GetGameHubSaveState().Exists(static record => record.HasSeenSecondChestTutorial)) return;
        // Looks only at the first slot with a chest. A cost of 0 or no cost lets the lesson start;
        // a cost of 5 ends it here, without trying the next chest.
        foreach (var handle in SlotsWithChests.FirstAsOption()
            .Filter(static slot => !slot.PremiumCurrencyCost.CurrentValue.Exists(static cost => cost > 0)))
        {
            if (!_chestSlotMap.TryGetValue(handle, out var slot)) return;
            await ShowHowToOpen(handle, slot, ct);
            // Reached only after the chest has left its slot. A cancelled lesson throws before
            // this point, so it is not marked and can be shown again.
            ISaveStateCommand step = hasSeenFirst ? new MarkSecondChestTutorialAsSeenCommand() : new MarkChestSlotTutorialSeenCommand();
            saveStateController.ModifyState(step, SerializationTime.NextFrame);
        }
    }

    void ChestSlotOverlayUIHandle.ICallbacks.OnStartOpen(IChestUnlockSlotHandle handle) =>
        chestUnlockSlotsController.TrySchedulingChest(handle, cancellationToken).Forget();

    void ChestSlotOverlayUIHandle.ICallbacks.OnOpenNow(IChestUnlockSlotHandle handle)
    {
        // Takes the highlight away and lets OnZoneChanged react to the player again.
        _isOpenButtonHighlightRequired.Value = false;
        // Runs on the controller's own token, so it does not depend on the overlay staying open.
        Open(handle, cancellationToken).Forget();
        hapticsController.LightFeedback();
    }

    void ChestSlotOverlayUIHandle.ICallbacks.OnClose(IChestUnlockSlotHandle handle) => _selectedSlot.Value = default;

    async Task<bool> ChestSlotOverlayUIHandle.ICallbacks.OnWatchAd(IChestUnlockSlotHandle handle, CancellationToken ct)
    {
        bool isReduced = await chestUnlockSlotsController.TryReducingHandleDurationWithRewardedAd(handle, AdPlacement, ct);
        hapticsController.LightFeedback();
        // Done whether or not the time was reduced, and on the controller's token instead of the
        // overlay's.
        _video.Renew(cancellationToken);
        return isReduced;
    }

    private async Task ShowHowToOpen(IChestUnlockSlotHandle handle, IChestSlot slot, CancellationToken ct)
    {
        // Set before the block is added, because the block alone would hide the boxes.
        _isPreparingForFirstChestTutorial.Value = true;
        using var block = uiBlockerController.AddUIBlock(UIBlockType.Blocked);
        using var camera = slot.PushFocusCamera(cameraController);
        try
        {
            Play(slot.MoveCameraAudioClip);
            await cameraController.WaitForBlending(ct);
            _selectedSlot.Value = handle.ToOption();        // the player may have stepped aside meanwhile
            // Follows the selection, because the overlay highlights the box that is maximised at
            // that moment. From here on OnZoneChanged ignores the player's steps.
            _isOpenButtonHighlightRequired.Value = true;
            // Cleared only once the highlight flag is set: the overlay root lets that flag keep
            // the boxes visible too, so they do not fade out in between.
            _isPreparingForFirstChestTutorial.Value = false;
            // Lets the player press the button although the outer block still exists. It is
            // disposed before the finally block runs, the camera and the outer block after it.
            using var free = uiBlockerController.AddUIBlock(UIBlockType.None);
            await handle.HasChest.FirstAsync(static hasChest => !hasChest, ct);
        }
        finally
        {
            // Runs on cancellation as well; a highlight flag left true would keep OnZoneChanged
            // from ever selecting again.
            _isOpenButtonHighlightRequired.Value = _isPreparingForFirstChestTutorial.Value = false;
            // Makes up for the zone changes ignored during the lesson: a player who has walked
            // away loses the selection now.
            if (!slot.IsPlayerInTriggerZone.CurrentValue) _selectedSlot.Value = default;
        }
    }

    private async Task Open(IChestUnlockSlotHandle handle, CancellationToken ct)
    {
        // Held until the last handler below has finished, so the player stays blocked during
        // whatever follows the opening.
        using var block = uiBlockerController.AddUIBlock(UIBlockType.Blocked);
        if (!_chestSlotMap.TryGetValue(handle, out var slot)) return;
        // The chest starts to open before the answer is known. The finally block takes that back
        // when the answer is no, and also when the call throws or is cancelled.
        slot.OpenChest();
        Play(slot.ChestOpenAudioClip);
        bool isOpened = false;
        try { (isOpened, _) = await chestUnlockSlotsController.TryOpeningChest(handle, ct); }
        finally
        {
            if (!isOpened) slot.CancelOpenChest();
        }

        if (isOpened)
        {
            slot.DisappearChest();
            Play(slot.ChestDisappearAudioClip);
        }

        // Handlers run one after another in the order they registered. The copy allows one of them
        // to register another during an await, which would otherwise break the enumeration.
        foreach (var handler in _chestOpenHandlers.ToArray()) await handler.HandleAfterChestOpen(ct);
    }

    private void OnZoneChanged(IChestUnlockSlotHandle handle, bool isInside)
    {
        if (_isOpenButtonHighlightRequired.Value) return;       // the lesson's chest stays open until its button was pressed
        // Leaving clears only the chest's own selection. If the player enters zone B before
        // leaving zone A, B is selected first and the exit from A leaves it alone.
        if (!isInside && _selectedSlot.Value.Is(handle)) _selectedSlot.Value = default;
        if (isInside && handle.HasChest.CurrentValue) _selectedSlot.Value = handle.ToOption();
        _video.Renew(cancellationToken);
    }

    private void Play(SoundClip clip) => soundsController.Play(clip, 1, 1, ISoundsController.Source.FX1);
}
