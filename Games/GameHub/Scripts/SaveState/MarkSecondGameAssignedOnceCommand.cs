namespace Quandrel.Home.SaveState;

using Quandrel.GameHub.SaveState;

/// <summary>Notes that the player has put a second game into the house.</summary>
public sealed class MarkSecondGameAssignedOnceCommand : GameHubSaveStateCommand
{
    protected override void Execute(GameHubSaveState saveState) => saveState.HasAssignedASecondGameOnce = true;
}
