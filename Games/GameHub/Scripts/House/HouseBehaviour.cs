/*
 * Connects the room, hallway and chest objects of the scene with the state of one house. Setup
 * pairs rooms with sections, subscribes to them and lays the house out; after that, lock and timer
 * changes update the layout by themselves. Trigger zones are passed on as events that name the
 * room. The other methods find the section for a room and hand the work to it, and they do nothing
 * or return an empty result when there is none.
 */
namespace Quandrel.GameHub.House;

using System.Numerics;
using Quandrel.GameHub.House.Chests;
using Quandrel.GameHub.House.Visitors;
using Quandrel.Runtime;
using Quandrel.Shared.Camera;
using Quandrel.Shared.PlayerCharacter;
using Quandrel.Utils;
using Quandrel.Utils.Options;
using R3;

/// <summary>The house in the scene. It follows the rooms of the house that it was given, and tells where in it the player is.</summary>
public sealed partial class HouseBehaviour : Component
{
    public required List<RoomBehaviour> _rooms;
    public required List<HallwayBehaviour> _hallways;
    public required List<ChestSlotBehaviour> _chestSlots;
    public required List<HousePlayerNameDisplayBehaviour> _nameDisplays;
    public required List<StyleSet> _styleSets;

    /// <summary>
    /// Knows only the rooms paired in Setup and finds them by the state object, whereas GetRoom
    /// goes by index.
    /// </summary>
    private readonly Dictionary<IRoomState, RoomBehaviour> _setupRooms = [];

    public event PlayerEnteredPurchaseZoneHandler? PlayerEnteredPurchaseZone;
    public event PlayerExitedPurchaseZoneHandler? PlayerExitedPurchaseZone;
    public event PlayerEnteredGameZoneHandler? PlayerEnteredGameZone;
    public event PlayerExitedGameZoneHandler? PlayerExitedGameZone;

    /// <summary>The layout has changed, and with it where one can walk.</summary>
    public event Action? LayoutUpdated;

    public IEnumerable<IChestSlot> ChestSlots => _chestSlots;

    public void Setup(IHouseState houseState)
    {
        // Pairs by position: with four rooms and five sections, the fifth section is never set up.
        foreach (var (room, section) in houseState.Rooms.Zip(_rooms))
        {
            // Add throws for a room that is already known, so Setup must not run twice with the
            // same house.
            _setupRooms.Add(room, section);
            section.Setup(room, houseState);
            Watch(room, section, houseState);
        }

        foreach (var hallway in _hallways) hallway.Setup(houseState);
        // Needed once here, because Watch skips the values that the rooms start with.
        UpdateLayout(houseState);
        foreach (var slot in _chestSlots) slot.Object.SetActive(!houseState.IsVisitorMode);
        foreach (var display in _nameDisplays) display.Setup(houseState);
        // Each set is switched on or off in turn, so an object listed in two sets ends up as the
        // later one says.
        foreach (var set in _styleSets)
        {
            bool isWorn = set.Indexes.Contains(houseState.StyleIndex);
            foreach (var item in set.Objects) item.SetActive(isWorn);
        }
    }

    /// <summary>The first seat that nobody has been sent to.</summary>
    public Option<IVisitorSeat> GetAvailableVisitorSeatInRoom(IRoomState room)
    {
        // A locked or unknown room offers no seat, even if its section has free ones.
        if (room.IsLocked.CurrentValue || !_setupRooms.TryGetValue(room, out var section)) return default;
        return section.GetRoomContent()
            .FlatMap(static content => content.VisitorSeats.FirstAsOption(static seat => !seat.AssignedVisitor.HasValue));
    }

    public void AnimatePurchaseStep(IRoomState room, int amount, IPlayerCharacterController playerCharacterController)
    {
        if (_setupRooms.TryGetValue(room, out var section)) section.AnimatePurchaseStep(amount, playerCharacterController);
    }

    public void AnimateDiscardPurchase(IRoomState room, IPlayerCharacterController playerCharacterController)
    {
        if (_setupRooms.TryGetValue(room, out var section)) section.AnimateDiscardPurchase(playerCharacterController);
    }

    /// <summary>
    /// An index of -1 or one equal to the number of sections gives an empty option instead of an
    /// exception.
    /// </summary>
    public Option<RoomBehaviour> GetRoom(int index) => index >= 0 && index < _rooms.Count ? _rooms[index].ToOption() : default;

    public Option<Vector3> GetRoomGameTooltipPosition(IRoomState room) =>
        GetRoom(room.RoomIndex).FlatMap(static section => section.GetGameTooltipPosition());

    public Option<Vector3> GetGoIntoGameTargetPosition(IRoomState room) =>
        GetRoom(room.RoomIndex).FlatMap(static section => section.GetGoIntoGameTargetPosition());

    /// <summary>
    /// Without a section the caller still gets something to dispose, so a using statement needs no
    /// check.
    /// </summary>
    public IDisposable PushFocusGameCamera(IRoomState room, ICameraController cameraController) =>
        GetRoom(room.RoomIndex).Match(section => section.PushFocusGameCamera(cameraController), static () => Disposable.Empty);

    public IDisposable PushFocusRoomCamera(IRoomState room, ICameraController cameraController) =>
        GetRoom(room.RoomIndex).Match(section => section.PushFocusRoomCamera(cameraController), static () => Disposable.Empty);

    /// <summary>Behind the end of the house nothing would be seen of a pad.</summary>
    public async Task ShowRoomsThatCanBeUnlocked(ICameraController cameraController, CancellationToken ct)
    {
        foreach (var section in _rooms)
        {
            // Rooms are shown one after another, each awaited before the next. In a row without a
            // built hallway the purchase zone opens without the camera going there.
            if (HasWayTo(section.Coordinates.Z)) await section.ShowPendingCanBeUnlockedAnimation(cameraController, ct);
            else section._purchaseZone.OpenUnseen();
        }
    }

    private void Watch(IRoomState room, RoomBehaviour section, IHouseState houseState)
    {
        // The starting value is skipped, or each room would report an exit from a zone that the
        // player had never entered.
        section.IsPlayerInPurchaseZoneTrigger.Skip(1).Subscribe(isInside =>
        {
            if (isInside) PlayerEnteredPurchaseZone?.Invoke(room);
            else PlayerExitedPurchaseZone?.Invoke(room);
        }).RegisterTo(DestroyToken);
        // The game zone and the room trigger count as one area, so the events cover both. The
        // first value is not skipped here, unlike above.
        section.IsPlayerInGameZoneTrigger.OrLatest(section.IsPlayerInRoomTrigger).Subscribe(isInside =>
        {
            if (isInside) PlayerEnteredGameZone?.Invoke(room);
            else PlayerExitedGameZone?.Invoke(room);
        }).RegisterTo(DestroyToken);
        // Without Skip, these two lines would update the whole layout twice for each room during
        // Setup, while later rooms are not yet set up: eight times for four rooms.
        room.IsLocked.Skip(1).Subscribe(_ => UpdateLayout(houseState)).RegisterTo(DestroyToken);
        room.UnlockEndTime.Skip(1).Subscribe(_ => UpdateLayout(houseState)).RegisterTo(DestroyToken);
    }

    /// <summary>What only houses of certain looks have.</summary>
    public sealed class StyleSet
    {
        public required List<int> Indexes;
        public required List<SceneObject> Objects;
    }
}
