namespace Quandrel.Application.DailyLoginRewards;

/// <summary>Rewards players for coming back, once a day.</summary>
public interface IDailyLoginRewardsController
{
    /// <summary>Offers today's reward and gives it; ends at once when it was given before.</summary>
    Task TryShowDailyRewardFlow(CancellationToken ct);
}
