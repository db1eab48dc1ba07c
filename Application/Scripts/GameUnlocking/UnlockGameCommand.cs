/*
 * Adds the game's unified id to the save's list, which it creates if needed; "Game-Hub" and
 * "gamehub" thus share one entry.
 */
namespace Quandrel.Application.GameUnlocking;

using Quandrel.Application.GameInitialization;
using Quandrel.Application.SaveState;

/// <summary>Opens a game to the player.</summary>
public sealed class UnlockGameCommand(GameId gameId) : ApplicationSaveStateCommand
{
    protected override void Execute(ApplicationSaveState saveState)
    {
        var games = saveState.UnlockedGames ??= [];
        string game = gameId.ToString();
        // An id without letters or digits becomes an empty text and is not stored.
        if (game.Length > 0 && !games.Contains(game)) games.Add(game);
    }
}
