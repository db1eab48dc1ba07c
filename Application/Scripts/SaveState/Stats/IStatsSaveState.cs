namespace Quandrel.Application.SaveState.Stats;

using Quandrel.Application.GameInitialization;

/// <summary>Counters of what the player has done.</summary>
public interface IStatsSaveState
{
    int GetGameStartedCount(GameId gameId);
    int ChestsClaimedCount { get; }
    int ChestsOpenedCount { get; }
}
