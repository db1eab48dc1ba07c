/*
 * Adds a game's id to the visited games in the save, creating the list if needed.
 */
namespace Quandrel.Application.LastPlayedGame.SaveState;

using Quandrel.Application.GameInitialization;
using Quandrel.Application.SaveState;

/// <summary>Notes that a game was entered.</summary>
public sealed class SetGameVisitedCommand(GameId gameId) : ApplicationSaveStateCommand
{
    protected override void Execute(ApplicationSaveState saveState)
    {
        saveState.VisitedGames ??= [];
        string text = gameId.ToString();
        // Blank ids are left out, and a second visit adds no second entry.
        if (!string.IsNullOrWhiteSpace(text) && !saveState.VisitedGames.Contains(text)) saveState.VisitedGames.Add(text);
    }
}
