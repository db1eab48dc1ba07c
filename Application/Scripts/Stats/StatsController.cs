/*
 * Raises a count in the save by a command and reads it back from there, keeping no numbers of its
 * own. The public methods only pair a command with the selector of its count.
 */
namespace Quandrel.Application.Stats;

using Quandrel.Application.GameInitialization;
using Quandrel.Application.SaveState;
using Quandrel.Application.SaveState.Stats;
using Quandrel.Application.Stats.SaveState;
using Quandrel.Utils;

/// <summary>Keeps the counts in the save.</summary>
public sealed class StatsController(ISaveStateController saveStateController) : IStatsController
{
    public int IncreaseEnteredGameCount(GameId gameId) =>
        Increase(new IncreaseEnteredGameCountStatsCommand(gameId), stats => stats.GetGameStartedCount(gameId));

    public int IncreaseClaimedChestsCount() => Increase(new IncreaseClaimedChestsStatsCommand(), static stats => stats.ChestsClaimedCount);

    public int IncreaseOpenedChestsCount() => Increase(new IncreaseOpenedChestsStatsCommand(), static stats => stats.ChestsOpenedCount);

    /// <summary>
    /// The command and the selector must concern the same count, or the caller gets an unrelated
    /// number. If the state has no statistics after the change, the result is 0.
    /// </summary>
    private int Increase(StatsSaveStateCommand command, Func<IStatsSaveState, int> count)
    {
        saveStateController.ModifyState(command, SerializationTime.NextFrame);
        return saveStateController.GetCurrentState().StatsSaveState.Match(count, static () => 0);
    }
}
