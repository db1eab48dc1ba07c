/*
 * Keeps the rooms and visitors of one house in memory and offers them as read-only views that the
 * scene can follow. Changes to a room go through Find to the matching RoomState, and starting or
 * completing an unlock also refreshes the teasers. Nothing here runs on a clock, so
 * UpdateUnlockRoomTimerStatuses has to be called from outside for timers to be checked.
 */
namespace Quandrel.GameHub.House;

using Quandrel.Application.GameInitialization;
using Quandrel.Application.Time;
using Quandrel.GameHub.House.Visitors;
using Quandrel.Runtime;
using R3;

/// <summary>The house of one visit. Whoever changes it stores the same change; a room of another house changes nothing.</summary>
public sealed class HouseState(
    IEnumerable<RoomState> rooms,
    int styleIndex,
    bool isVisitorMode,
    string displayName,
    ReadOnlyReactiveProperty<bool> isExitZoneAvailable,
    ReadOnlyReactiveProperty<bool> hasNewGamesAvailableAtOtherHouses) : IHouseState
{
    private readonly List<RoomState> _rooms = [.. rooms];
    private readonly ReactiveCollection<IVisitorState> _visitors = [];

    public IReadOnlyList<IRoomState> Rooms => _rooms;
    public IReadOnlyReactiveCollection<IVisitorState> Visitors => _visitors;
    public int StyleIndex { get; } = styleIndex;
    public bool IsVisitorMode { get; } = isVisitorMode;
    public string DisplayName { get; } = displayName;
    public ReadOnlyReactiveProperty<bool> IsExitZoneAvailable { get; } = isExitZoneAvailable;
    public ReadOnlyReactiveProperty<bool> HasNewGamesAvailableAtOtherHouses { get; } = hasNewGamesAvailableAtOtherHouses;

    public void AddVisitor(IVisitorState visitor) => _visitors.Add(visitor);

    public void RemoveVisitor(IVisitorState visitor) => _visitors.Remove(visitor);

    public void StartUnlockRoom(IRoomState room, DateTime unlockEndTime)
    {
        Find(room)?.StartUnlock(unlockEndTime);
        // The next room's teaser depends on this one, so it is refreshed after the change and not
        // before.
        UpdateRoomTeasers();
    }

    public void CompleteUnlockRoom(IRoomState room)
    {
        Find(room)?.CompleteUnlock();
        UpdateRoomTeasers();
    }

    public void AssignGame(IRoomState room, GameId gameId) => Find(room)?.AssignGame(gameId);

    public void RemoveGame(IRoomState room) => Find(room)?.RemoveGame();

    public void ReduceRoomBuildTimer(IRoomState room, DateTime newEndTime, ITimeController timeController) =>
        Find(room)?.ReduceBuildTimer(newEndTime, timeController);

    /// <summary>The first room is never teased: it shows as soon as it can be bought.</summary>
    public void UpdateRoomTeasers()
    {
        // Each room is judged by the one before it: three rooms give the pairs 1 with 0 and 2 with
        // 1. With one room or none, nothing happens.
        for (int i = 1; i < _rooms.Count; i++) _rooms[i].UpdateTeaserBasedOnPreviousRoom(_rooms[i - 1]);
    }

    public void UpdateUnlockRoomTimerStatuses(ITimeController timeController)
    {
        foreach (var room in _rooms) room.UpdateUnlockTimerStatus(timeController);
    }

    /// <summary>
    /// Compares by reference, so a room with equal values from another house gives null, and the
    /// callers' null checks turn the change into nothing.
    /// </summary>
    private RoomState? Find(IRoomState room) => _rooms.Find(own => ReferenceEquals(own, room));
}
