namespace Quandrel.Playtest;

using Quandrel.Application.GameInitialization;
using Quandrel.Desktop;
using Quandrel.Runtime;

/// <summary>The games of the house, as the selection calls them.</summary>
public static class GameCards
{
    private const int MostPresses = 4;

    public static IEnumerable<string> All => GameManifest.Games.Select(static game => game.Inert)
        .Where(static game => game.GameId != CommonGameIds.GAME_SELECTION)
        .Select(static game => game.NameOnDoor);

    /// <summary>Back to the selection with Escape alone; at home, a gift may come first.</summary>
    public static async Task Leave(Player player, string game)
    {
        for (int i = 0; i < MostPresses && Sight.Find("Choose a game") is null; i++)
        {
            await player.Hold(Key.Escape, 0);
            await player.Rest(1.5);
            if (Sight.FindButton("Go home") is not null) await player.Press("Go home");
        }

        await player.Until(static () => Sight.Find("Choose a game") is not null, $"the way out of {game}", 10);
    }
}
