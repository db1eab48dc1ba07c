namespace Quandrel.Home.SaveState;

using Quandrel.GameHub.SaveState;

/// <summary>Notes that the player has tried to put a game into the second room.</summary>
public sealed class MarkSecondRoomAssignmentTutorialAsSeenCommand : GameHubSaveStateCommand
{
    protected override void Execute(GameHubSaveState saveState) => saveState.HasSeenSecondRoomAssignmentTutorial = true;
}
