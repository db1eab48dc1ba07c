namespace Quandrel.BargeBrawl.SaveState;

/// <summary>The level is won: the next one waits.</summary>
public sealed class LevelUpCommand : BargeBrawlSaveStateCommand
{
    protected override void Execute(BargeBrawlSaveState saveState)
    {
        saveState.CurrentLevelIndex++;
        saveState.CurrentAttemptIndex = 0;
    }
}
