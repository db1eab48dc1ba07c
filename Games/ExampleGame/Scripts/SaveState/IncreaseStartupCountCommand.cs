namespace Quandrel.ExampleGame.SaveState;

/// <summary>The game was started once more.</summary>
public sealed class IncreaseStartupCountCommand : ExampleGameSaveStateCommand
{
    protected override void Execute(ExampleGameSaveState saveState) => saveState.StartupCount++;
}
