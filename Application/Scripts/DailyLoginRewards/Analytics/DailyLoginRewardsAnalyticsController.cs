/*
 * Builds the event for a claimed daily reward from the day, the claim count and, where known, the
 * time since the previous claim.
 */
namespace Quandrel.Application.DailyLoginRewards.Analytics;

using Quandrel.Application.Analytics;
using Quandrel.Application.Utils;
using Quandrel.Utils;
using static Quandrel.Application.Analytics.AnalyticsParameters;

/// <inheritdoc cref="IDailyLoginRewardsAnalyticsController"/>
public sealed class DailyLoginRewardsAnalyticsController(IAnalyticsController analyticsController) : IDailyLoginRewardsAnalyticsController
{
    public void SendClaimReward(int dayInSequence, int totalClaimCount, Option<TimeSpan> timeSinceLastClaim)
    {
        AnalyticsParameter[] always = [Dimensions.Rank($"Day {dayInSequence.ToInvariantString()}"), Metrics.Count(totalClaimCount)];
        // With no earlier claim the duration is left out rather than sent as zero, so such an
        // event has two parameters instead of three.
        var parameters = timeSinceLastClaim.Match(time => [Metrics.Duration(time), .. always], () => always);
        analyticsController.SendEvent(new("daily_login_reward_claim", parameters), false);
    }
}
