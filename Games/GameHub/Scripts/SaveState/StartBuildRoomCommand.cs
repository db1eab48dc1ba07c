/*
 * Appends an entry for the room in a new array, after the older ones in their order. The entry
 * starts locked and without a game, and null entries are dropped on the way.
 */
namespace Quandrel.Home.SaveState;

using Quandrel.GameHub.House;
using Quandrel.GameHub.SaveState;

/// <summary>A room was paid for and its build begins.</summary>
public sealed class StartBuildRoomCommand(IRoomState room, DateTime unlockEndTime, TimeSpan unlockDuration) : GameHubSaveStateCommand
{
    protected override void Execute(GameHubSaveState saveState) => saveState.Rooms =
    [
        .. saveState.SavedRooms,
        new GameHubRoomSaveState { Index = room.RoomIndex, UnlockEndTime = unlockEndTime, UnlockDuration = unlockDuration },
    ];
}
