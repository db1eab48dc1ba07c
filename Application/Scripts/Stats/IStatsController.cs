namespace Quandrel.Application.Stats;

using Quandrel.Application.GameInitialization;

/// <summary>Counts what the player has done in all; each count comes back increased.</summary>
public interface IStatsController
{
    int IncreaseEnteredGameCount(GameId gameId);

    int IncreaseClaimedChestsCount();

    int IncreaseOpenedChestsCount();
}
