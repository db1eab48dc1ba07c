namespace Quandrel.PileDelve;

using Quandrel.Application.GameInitialization;

/// <summary>The name under which the game is known.</summary>
public static class PileDelveConstants
{
    public static readonly GameId GAME_ID = new("PileDelve");
}
