namespace Quandrel.Application.GameInitialization;

/// <summary>The places between the mini-games, which run like games themselves.</summary>
public static class CommonGameIds
{
    public static readonly GameId HOME = new("home");
    public static readonly GameId GAME_HUB = new("GameHub");
    public static readonly GameId GAME_SELECTION = new("gameselection");
}
