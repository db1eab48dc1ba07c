/*
 * Stores a game's id in the first entry with the room's index, and does nothing when no build was
 * stored for it.
 */
namespace Quandrel.Home.SaveState;

using Quandrel.Application.GameInitialization;
using Quandrel.GameHub.House;
using Quandrel.GameHub.SaveState;

/// <summary>A game moves into a room.</summary>
public sealed class AssignGameToRoomCommand(IRoomState room, GameId gameId) : GameHubSaveStateCommand
{
    protected override void Execute(GameHubSaveState saveState)
    {
        var saved = saveState.SavedRooms.FirstOrDefault(saved => saved.Index == room.RoomIndex);
        if (saved is null) return;
        // An id without a value leaves the old game.
        foreach (string game in gameId.Value) saved.AssignedGame = game;
    }
}
