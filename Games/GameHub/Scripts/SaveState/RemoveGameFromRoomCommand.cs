/*
 * Clears the game in the first entry with the room's index; the entry itself and its build stay,
 * and without one nothing happens.
 */
namespace Quandrel.Home.SaveState;

using Quandrel.GameHub.House;
using Quandrel.GameHub.SaveState;

/// <summary>A game moves out of its room.</summary>
public sealed class RemoveGameFromRoomCommand(IRoomState room) : GameHubSaveStateCommand
{
    protected override void Execute(GameHubSaveState saveState)
    {
        var saved = saveState.SavedRooms.FirstOrDefault(saved => saved.Index == room.RoomIndex);
        if (saved is not null) saved.AssignedGame = null;
    }
}
