namespace Quandrel.Application.GameInitialization;

/// <summary>Plays one game from its start until it is left.</summary>
public interface IGameController
{
    /// <summary>Ends with the game to run next.</summary>
    Task<GameId> Run(CancellationToken ct);
}
