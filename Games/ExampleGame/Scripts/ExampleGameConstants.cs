namespace Quandrel.ExampleGame;

using Quandrel.Application.GameInitialization;

/// <summary>What several classes of the game must spell alike.</summary>
public static class ExampleGameConstants
{
    public static readonly GameId GAME_ID = new("ExampleGame");
}
