namespace Quandrel.Home.SaveState;

using Quandrel.GameHub.SaveState;

/// <summary>Notes that the hub has taught the player all.</summary>
public sealed class MarkTutorialCompleteMessageAsSeenCommand : GameHubSaveStateCommand
{
    protected override void Execute(GameHubSaveState saveState) => saveState.HasSeenTutorialCompleteMessage = true;
}
