namespace Assets.Games.SplashChute.SaveState;

using Quandrel.SplashChute.SaveState;

/// <summary>The player has reached the pool, in whatever place.</summary>
public sealed class WinSplashChuteLevelCommand : SplashChuteSaveStateCommand
{
    protected override void Execute(SplashChuteSaveState saveState)
    {
        saveState.TotalWonLevelsCount++;
        saveState.CurrentLevelAttemptCount = 0;
    }
}
