namespace Quandrel.SplashChute;

/// <summary>How a race ended for the player.</summary>
public enum SplashChuteEngineRaceResult
{
    PlayerFinished = 0,
    PlayerFailed = 1,
}
