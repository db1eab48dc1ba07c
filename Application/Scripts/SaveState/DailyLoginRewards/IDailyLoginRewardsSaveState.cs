namespace Quandrel.Application.SaveState.DailyLoginRewards;

using Quandrel.Utils;

/// <summary>How often and when daily rewards were claimed.</summary>
public interface IDailyLoginRewardsSaveState
{
    Option<DateTime> LastClaimLocalTime { get; }
    int ClaimCount { get; }
}
