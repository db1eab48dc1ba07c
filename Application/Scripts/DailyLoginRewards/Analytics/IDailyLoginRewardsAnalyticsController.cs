namespace Quandrel.Application.DailyLoginRewards.Analytics;

using Quandrel.Utils;

/// <summary>Reports daily rewards.</summary>
public interface IDailyLoginRewardsAnalyticsController
{
    /// <summary>
    /// The day counts from one, and the time is empty when no earlier claim is stored.
    /// </summary>
    void SendClaimReward(int dayInSequence, int totalClaimCount, Option<TimeSpan> timeSinceLastClaim);
}
