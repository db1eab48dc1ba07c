namespace Quandrel.FuseSprint;

using Quandrel.Application.GameInitialization;

/// <summary>The name under which the game is known.</summary>
public static class FuseSprintConstants
{
    public static readonly GameId GAME_ID = new("FuseSprint");
}
