namespace Quandrel.BargeBrawl.SaveState;

/// <summary>The level is lost, and will be tried again.</summary>
public sealed class LevelFailCommand : BargeBrawlSaveStateCommand
{
    protected override void Execute(BargeBrawlSaveState saveState) => saveState.CurrentAttemptIndex++;
}
