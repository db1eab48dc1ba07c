namespace Quandrel.SplashChute;

/// <summary>The running game, for the developers' console.</summary>
public interface ISplashChuteController
{
    /// <summary>Breaks the race off and ends the visit.</summary>
    void Restart();
}
