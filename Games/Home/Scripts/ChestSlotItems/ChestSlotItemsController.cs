/*
 * Pairs the pedestals in the saved grid with the application's unlock slots and brings the slots'
 * chests onto them. Initialize registers with the grid; Setup makes the handles; SpawnNewChests
 * shows unseen chests one by one and then gives the tutorial; PostSectionUnlock repeats this for
 * pedestals that came with a new section. Each handle in _chestSlotItemHandles joins a guid, a
 * slot and a scene item, and the choosing of pedestals works on the same handles. TryShowTutorial
 * sets _selectedSlot itself and then waits for the player to open the chest.
 */
namespace Quandrel.Home.ChestSlotItems;

using Quandrel.Application.Ads;
using Quandrel.Application.ChestUnlockSlots;
using Quandrel.Application.FirstTimeUserExperience.SaveState;
using Quandrel.Application.Haptics;
using Quandrel.Application.Highlight;
using Quandrel.Application.Items;
using Quandrel.Application.SaveState;
using Quandrel.Application.SaveState.FirstTimeUserExperience;
using Quandrel.Application.Time;
using Quandrel.Application.UI;
using Quandrel.Application.UIBlocker;
using Quandrel.Home.ExperienceFaucets;
using Quandrel.Home.Grid;
using Quandrel.Home.Grid.PlayerColliderTrigger;
using Quandrel.Home.ItemInventoryUI;
using Quandrel.Home.MainButtons;
using Quandrel.Home.SaveState;
using Quandrel.Runtime;
using Quandrel.Shared.Camera;
using Quandrel.Shared.Joystick;
using Quandrel.Shared.PlayerCharacter;
using Quandrel.Shared.WaypointGuide;
using Quandrel.Utils;
using Quandrel.Utils.Options;
using R3;

/// <summary>Ties the pedestals of the home to the application's slots. Here: which belongs to which, and how chests come to stand on them.</summary>
public sealed partial class ChestSlotItemsController(
    IGridController gridController,
    IGridItemConfigLoader gridItemConfigLoader,
    ISaveStateController saveStateController,
    ITimeController timeController,
    IUIController uiController,
    IUIBlockerController uiBlockerController,
    IHighlightController highlightController,
    IHapticsController hapticsController,
    ICameraController cameraController,
    IJoystickController joystickController,
    IPlayerCharacterController playerCharacterController,
    IWaypointGuideController waypointGuideController,
    IChestUnlockSlotsController chestUnlockSlotsController,
    IAdsController adsController,
    ITransitionController transitionController,
    IExperienceDispenserController experienceDispenserController,
    IItemInventoryUIController itemInventoryUIController,
    IMainButtonsController mainButtonsController,
    CancellationToken cancellationToken)
    : IChestSlotItemsController, IItemInteractionHandler, IItemPlayerColliderTriggerHandler, IGridController.ISectionUnlockListener,
        IInitializable, IDisposable
{
    private const int SectionsWithFirstPedestalAtHouse = 2;
    private const float RestAfterSpawn = 1;

    private static readonly ItemId CHEST_SLOT_ITEM_ID = new("Chest Slot");
    private static readonly Vector3Int BesideTheHouse = new(4, 0, 29);

    /// <summary>
    /// In the order of pairing, which decides whose chest the tutorial uses. No guid and no slot
    /// may appear twice; AddItemHandleForGuid checks both.
    /// </summary>
    private readonly ReactiveCollection<ChestSlotItemHandle> _chestSlotItemHandles = [];
    /// <summary>
    /// _areWaypointsEnabled is one switch for the waypoints of all pedestals: UpdateWaypointState
    /// raises it and OnSelectedSlotChange lowers it.
    /// </summary>
    private readonly ReactiveProperty<bool> _isSpawningChests = new(false), _areWaypointsEnabled = new(false);
    private readonly CompositeDisposable _disposables = [];

    public ReadOnlyReactiveProperty<bool> IsSpawningChests => _isSpawningChests;
    public ReadOnlyReactiveProperty<bool> AreWaypointsEnabled => _areWaypointsEnabled;

    private IEnumerable<ShortGuid> AvailableSlotItems =>
        saveStateController.GetHomeGrid().Match(static grid => grid.GridItems, static () => [])
            .Where(static item => item.ItemId == CHEST_SLOT_ITEM_ID)
            .Select(static item => item.Guid);

    public void Initialize()
    {
        gridController.RegisterItemInteractionHandler(this);
        gridController.RegisterItemPlayerColliderTriggerHandler(this);
        // Picking up an item lets the chosen pedestal go, so the choice does not last while things
        // are being moved.
        gridController.CurrentlyDraggedItem.Subscribe(dragged =>
        {
            if (dragged.HasValue) _selectedSlot.Value = default;
        }).AddTo(_disposables);
        gridController.RegisterSectionUnlockListener(this);
        // Subscribing delivers the present value at once; an empty choice is passed over by
        // OnSelectedSlotChange.
        _selectedSlot.Subscribe(OnSelectedSlotChange).AddTo(_disposables);
    }

    /// <summary>
    /// Moves the first saved pedestal beside the house if exactly two sections are unlocked and the
    /// place is free. With one section or three, nothing is moved.
    /// </summary>
    public async Task AdjustSlotsForFTUE(CancellationToken ct)
    {
        bool isMoved = saveStateController.GetHomeGrid().Exists(static grid => grid.UnlockedSectionIds.Count() == SectionsWithFirstPedestalAtHouse);
        if (!isMoved) return;
        foreach (var first in AvailableSlotItems.FirstAsOption())
            if (await IsFree(BesideTheHouse, first, ct))
                saveStateController.ModifyState(new MoveHomeItemCommand(first, BesideTheHouse), SerializationTime.NextFrame);
    }

    /// <summary>
    /// The handles come first, because UpdateWaypointState looks through them for a chest. Calling
    /// this again is harmless to existing pairs, as known pedestals are skipped.
    /// </summary>
    public void Setup()
    {
        AddItemHandlesForAvailableSlotItems();
        UpdateCanShowAds();
        UpdateWaypointState();
    }

    public async Task SpawnNewChests(CancellationToken ct)
    {
        using var block = uiBlockerController.AddUIBlock(UIBlockType.Blocked);
        _isSpawningChests.Value = true;
        // A copy is walked, since handles may be added during the awaits.
        foreach (var handle in _chestSlotItemHandles.ToArray())
        {
            // Only a slot that says it has not been seen gets the show; one that is seen, or has
            // no answer, is passed over.
            if (!handle.SlotHandle.HasBeenSeen.Exists(static seen => !seen)) continue;
            await gridController.ActivateCloseupCamera(handle.Guid, ct);
            handle.Item.TrySpawn(handle.SlotHandle, timeController);
            // Marked only after the chest has been put up: if the camera move before it is
            // cancelled, the slot stays unseen and gets its show next time.
            chestUnlockSlotsController.MarkSlotAsSeen(handle.SlotHandle);
            await Wait.Seconds(RestAfterSpawn, ct);
        }

        playerCharacterController.ActivateCharacterCamera();
        // IsSpawningChests stays true through the tutorial, not just while chests appear.
        await TryShowTutorial(ct);
        _isSpawningChests.Value = false;
    }

    public void StartOfSectionUnlock(IGridSectionConfig gridSectionConfig) { }

    public async Task PostSectionUnlock(IGridSectionConfig gridSectionConfig, CancellationToken ct)
    {
        // The new section may hold pedestals. They need handles before the next two steps, which
        // both go through the handles.
        AddItemHandlesForAvailableSlotItems();
        using (uiBlockerController.AddUIBlock(UIBlockType.Blocked)) await SpawnNewChests(ct);
        UpdateWaypointState();
    }

    public void Dispose() => _disposables.Dispose();

    /// <summary>The player may have put something there.</summary>
    private async Task<bool> IsFree(Vector3Int place, ShortGuid pedestal, CancellationToken ct)
    {
        // Each saved item is tested as a box at its position, with its size turned by its
        // rotation, and one overlap is enough to say no. The pedestal itself is left out, or it
        // could stand in its own way. The list is copied because configs are awaited while it is
        // walked.
        foreach (var config in await gridItemConfigLoader.LoadGridItemConfig(CHEST_SLOT_ITEM_ID, ct))
            foreach (var item in saveStateController.GetHomeGrid().Match(static grid => grid.GridItems, static () => []).ToList())
                if (item.Guid != pedestal)
                    foreach (var other in await gridItemConfigLoader.LoadGridItemConfig(item.ItemId, ct))
                        if (new GridBox(place.ToGridPosition(), config.Size)
                            .Overlaps(new(item.Position.ToGridPosition(), other.Size.Turned((GridRotation)item.RotationIndex))))
                            return false;
        return true;
    }

    private void AddItemHandlesForAvailableSlotItems()
    {
        foreach (var guid in AvailableSlotItems.ToArray()) AddItemHandleForGuid(guid);
    }

    /// <summary>The first pedestal gets the first free slot; those that are left over stay empty.</summary>
    private void AddItemHandleForGuid(ShortGuid guid)
    {
        // A pedestal that already has a slot keeps it, which lets Setup and PostSectionUnlock both
        // run over all pedestals.
        if (_chestSlotItemHandles.Any(handle => handle.Guid == guid)) return;
        // With two slots and three pedestals, the third finds no free slot and gets no handle, so
        // it cannot be chosen. Slots are compared by reference, so GetChestUnlockSlots must hand
        // out the same objects each time; otherwise a taken slot would look free.
        var freeSlot = chestUnlockSlotsController.GetChestUnlockSlots()
            .FirstAsOption(slot => !_chestSlotItemHandles.Any(handle => ReferenceEquals(handle.SlotHandle, slot)));
        foreach (var slot in freeSlot)
            foreach (var item in gridController.GetItemComponent<IChestSlotItem>(guid))
            {
                // The waypoint follows both values: it is on only while guidance is enabled and
                // this slot has a chest.
                item.WaypointGuideTarget.Setup(
                    _areWaypointsEnabled.CombineLatest(slot.HasChest, static (isEnabled, hasChest) => isEnabled && hasChest));
                waypointGuideController.AddWaypoint(item.WaypointGuideTarget);
                _chestSlotItemHandles.Add(new(guid, slot, item));
                // A slot already seen gets its chest at once; an unseen one is left for
                // SpawnNewChests and its show.
                if (slot.HasBeenSeen.IsTrue()) item.TrySpawnInstant(slot, timeController);
            }
    }

    /// <summary>
    /// Finds the handle by the item's scene component, not by its stored guid. An item that is no
    /// pedestal, or a pedestal without a slot, gives an empty result.
    /// </summary>
    private Option<ChestSlotItemHandle> GetChestSlotItemHandleForGuid(ShortGuid guid) =>
        gridController.GetItemComponent<IChestSlotItem>(guid)
            .FlatMap(item => _chestSlotItemHandles.FirstAsOption(handle => ReferenceEquals(handle.Item, item)));

    /// <summary>
    /// Shows a new player how to open the first chest, and waits until it is done. Pressing the button was the lesson: whoever leaves while
    /// the reward shows has learned it.
    /// </summary>
    private async Task TryShowTutorial(CancellationToken ct)
    {
        using var block = uiBlockerController.AddUIBlock(UIBlockType.Blocked);
        if (saveStateController.HasSeenChestSlotTutorial()) return;
        foreach (var first in _chestSlotItemHandles.FirstAsOption())
        {
            // Only the first handle is considered: without a chest on it, or with an opening under
            // way, there is no lesson now, and a later call may try again.
            if (_isOpening || !first.SlotHandle.HasChest.CurrentValue) return;
            // The lesson needs a chest that costs nothing to open: a cost above zero ends it,
            // while zero or no cost lets it go on.
            if (first.SlotHandle.PremiumCurrencyCost.CurrentValue.Exists(static cost => cost > 0)) return;
            await gridController.ActivateCloseupCamera(first.Guid, ct);
            _selectedSlot.Value = new(first);
            // While this is raised, OnTriggerExit does not clear the choice, so walking off cannot
            // take away the button that is being waited for.
            _isOpenButtonHighlightRequired.Value = true;
            await Wait.Until(() => !_isOpenButtonHighlightRequired.Value, ct);
            saveStateController.ModifyState(new MarkChestSlotTutorialSeenCommand(), SerializationTime.NextFrame);
            // Goes on when the opening has ended or the chest has left the slot, whichever comes
            // first, so a refused opening does not hold the tutorial up.
            await Wait.Until(() => !_isOpening || !first.SlotHandle.HasChest.CurrentValue, ct);
            // If the chest is still there, the pedestal stays chosen and the player can try again.
            if (!first.SlotHandle.HasChest.CurrentValue) _selectedSlot.Value = default;
            playerCharacterController.ActivateCharacterCamera();
        }
    }

    /// <summary>
    /// From the house on, the player is led to the second chest until it is looked at. Before it is there, the way to it is through the portal.
    /// </summary>
    private void UpdateWaypointState()
    {
        bool isWaiting = !saveStateController.HasSeenSecondChest()
            && _chestSlotItemHandles.Any(static handle => handle.SlotHandle.HasChest.CurrentValue);
        // This only switches the waypoints on, and leaves them as they are when a condition fails.
        // A chest in the slot of whichever handle is enough, together with an unseen second chest
        // and enough sections built to reach the house.
        if (isWaiting && saveStateController.HasBuiltEnoughGridSectionAtHomeToAccessTheHouse()) _areWaypointsEnabled.Value = true;
    }
}
