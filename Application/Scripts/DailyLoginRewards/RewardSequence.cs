namespace Quandrel.Application.DailyLoginRewards;

using Quandrel.Application.Rewards;

/// <summary>The rewards of one week, a day each.</summary>
public sealed class RewardSequence
{
    public List<RewardConfig> _dailyRewards = [];

    public IEnumerable<IRewardConfig> DailyRewards => _dailyRewards;
    public int Length => _dailyRewards.Count;
}
