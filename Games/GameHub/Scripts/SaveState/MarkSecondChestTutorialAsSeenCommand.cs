namespace Quandrel.Home.SaveState;

using Quandrel.GameHub.SaveState;

/// <summary>Notes that the player has opened a second chest in the hub.</summary>
public sealed class MarkSecondChestTutorialAsSeenCommand : GameHubSaveStateCommand
{
    protected override void Execute(GameHubSaveState saveState) => saveState.HasSeenSecondChestTutorial = true;
}
