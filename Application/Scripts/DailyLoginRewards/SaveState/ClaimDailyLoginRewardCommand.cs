/*
 * Raises the claim count by one and overwrites the last claim time with the local time the caller
 * passes in.
 */
namespace Quandrel.Application.DailyLoginRewards.SaveState;

using Quandrel.Application.SaveState.DailyLoginRewards;

/// <summary>Counts one claim and remembers its day.</summary>
public sealed class ClaimDailyLoginRewardCommand(DateTime localNow) : DailyLoginRewardsSaveStateCommand
{
    protected override void Execute(DailyLoginRewardsSaveState record)
    {
        record.ClaimCount++;
        record.LastClaimLocalTime = localNow;
    }
}
