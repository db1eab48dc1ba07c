namespace Quandrel.Application.LastPlayedGame.SaveState;

using Quandrel.Application.GameInitialization;
using Quandrel.Application.SaveState;

/// <summary>Notes that a game was entered.</summary>
public sealed class SetGameVisitedCommand(GameId gameId) : ApplicationSaveStateCommand
{
    private readonly GameId _gameId = gameId;

    protected override void Execute(ApplicationSaveState saveState)
    {
        saveState.VisitedGames ??= [];
        string text = _gameId.ToString();
        if (!string.IsNullOrWhiteSpace(text) && !saveState.VisitedGames.Contains(text)) saveState.VisitedGames.Add(text);
    }
}
