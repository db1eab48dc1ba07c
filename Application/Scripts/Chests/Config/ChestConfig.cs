namespace Quandrel.Application.Chests.Config;

using Quandrel.Application.Rewards;
using Quandrel.Runtime;

/// <summary>An authored chest. One of its pools must always be possible, or an opening may give nothing.</summary>
public sealed class ChestConfig : IChestConfig
{
    public List<ChestRewardPoolConfig> _rewardPools = [];

    public IEnumerable<IChestRewardPoolConfig> RewardPools => _rewardPools;

    /// <inheritdoc cref="IChestRewardPoolConfig"/>
    public sealed class ChestRewardPoolConfig : IChestRewardPoolConfig
    {
        public float _weight = 1;
        public List<AssetReference<RewardConfig>> _rewards = [];

        public float Weight => _weight;
        public IEnumerable<AssetReference<RewardConfig>> Rewards => _rewards;
    }
}
