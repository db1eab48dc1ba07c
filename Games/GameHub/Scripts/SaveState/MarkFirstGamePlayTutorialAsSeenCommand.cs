namespace Quandrel.Home.SaveState;

using Quandrel.GameHub.SaveState;

/// <summary>Notes that the player has started the first room's game.</summary>
public sealed class MarkFirstGamePlayTutorialAsSeenCommand : GameHubSaveStateCommand
{
    protected override void Execute(GameHubSaveState saveState) => saveState.HasSeenFirstGamePlayTutorial = true;
}
