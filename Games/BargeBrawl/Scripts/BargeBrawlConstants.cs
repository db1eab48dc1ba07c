namespace Quandrel.BargeBrawl;

using Quandrel.Application.GameInitialization;

/// <summary>What all parts of the game know it by.</summary>
public static class BargeBrawlConstants
{
    public static readonly GameId GAME_ID = new("BargeBrawl");
}
