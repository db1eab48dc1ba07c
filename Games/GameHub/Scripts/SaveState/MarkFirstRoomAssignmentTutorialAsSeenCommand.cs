namespace Quandrel.Home.SaveState;

using Quandrel.GameHub.SaveState;

/// <summary>Notes that the player has put a game into the first room.</summary>
public sealed class MarkFirstRoomAssignmentTutorialAsSeenCommand : GameHubSaveStateCommand
{
    protected override void Execute(GameHubSaveState saveState) => saveState.HasSeenFirstRoomAssignmentTutorial = true;
}
