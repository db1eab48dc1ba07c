namespace Quandrel.Playtest;

using Quandrel.Application.GameInitialization;
using Quandrel.Desktop;

/// <summary>The games of the house, as the selection calls them.</summary>
public static class GameCards
{
    public static IEnumerable<string> All => GameManifest.Games.Select(static game => game.Inert).Where(static game => game.GameId != CommonGameIds.GAME_SELECTION)
        .Select(static game => game.GameId == CommonGameIds.GAME_HUB ? "Game House" : game.DisplayName);
}
