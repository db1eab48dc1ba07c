/*
 * Marks the stored entries with the room's index as unlocked; their end time stays, and without an
 * entry nothing changes.
 */
namespace Quandrel.Home.SaveState;

using Quandrel.GameHub.House;
using Quandrel.GameHub.SaveState;

/// <summary>A room is built and open.</summary>
public sealed class CompleteBuildRoomCommand(IRoomState room) : GameHubSaveStateCommand
{
    protected override void Execute(GameHubSaveState saveState)
    {
        foreach (var saved in saveState.SavedRooms)
            if (saved.Index == room.RoomIndex) saved.IsUnlocked = true;
    }
}
