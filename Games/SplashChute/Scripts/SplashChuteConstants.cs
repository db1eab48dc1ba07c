namespace Quandrel.SplashChute;

using Quandrel.Application.GameInitialization;

/// <summary>What the whole game knows itself by.</summary>
public static class SplashChuteConstants
{
    public static readonly GameId GAME_ID = new("SplashChute");
}
