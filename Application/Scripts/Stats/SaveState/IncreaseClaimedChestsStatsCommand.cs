/*
 * Adds one to the claimed chests in the statistics record; opened chests are counted apart.
 */
namespace Quandrel.Application.Stats.SaveState;

using Quandrel.Application.SaveState.Stats;

/// <summary>Counts one more chest gained.</summary>
public sealed class IncreaseClaimedChestsStatsCommand : StatsSaveStateCommand
{
    protected override void Execute(StatsSaveState record) => record.ChestsClaimedCount++;
}
