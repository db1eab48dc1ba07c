/*
 * Adds one to the opened chests in the statistics record; claimed chests are counted apart.
 */
namespace Quandrel.Application.Stats.SaveState;

using Quandrel.Application.SaveState.Stats;

/// <summary>Counts one more chest opened.</summary>
public sealed class IncreaseOpenedChestsStatsCommand : StatsSaveStateCommand
{
    protected override void Execute(StatsSaveState record) => record.ChestsOpenedCount++;
}
