/*
 * Counts an attempt when a race begins; WinSplashChuteLevelCommand sets the count back to 0.
 */
namespace Assets.Games.SplashChute.SaveState;

using Quandrel.SplashChute.SaveState;

/// <summary>A race has begun.</summary>
public sealed class StartSplashChuteLevelCommand : SplashChuteSaveStateCommand
{
    protected override void Execute(SplashChuteSaveState saveState) => saveState.CurrentLevelAttemptCount++;
}
