/*
 * Keeps the parts in a list, empty by default, whose order the handler follows.
 */
namespace Quandrel.Application.Rewards;

/// <inheritdoc cref="ICompositeRewardConfig"/>
public sealed class CompositeRewardConfig : RewardConfig, ICompositeRewardConfig
{
    public List<RewardConfig> _rewardConfigs = [];

    public IEnumerable<IRewardConfig> RewardConfigs => _rewardConfigs;
}
