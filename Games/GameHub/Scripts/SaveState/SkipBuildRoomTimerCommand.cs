/*
 * Moves the stored end of a room's build earlier, possibly into the past; an end time that is null
 * stays null.
 */
namespace Quandrel.Home.SaveState;

using Quandrel.GameHub.House;
using Quandrel.GameHub.SaveState;

/// <summary>A build ends sooner.</summary>
public sealed class SkipBuildRoomTimerCommand(IRoomState roomState, TimeSpan amount) : GameHubSaveStateCommand
{
    protected override void Execute(GameHubSaveState saveState)
    {
        foreach (var saved in saveState.SavedRooms)
            if (saved.Index == roomState.RoomIndex) saved.UnlockEndTime -= amount;
    }
}
