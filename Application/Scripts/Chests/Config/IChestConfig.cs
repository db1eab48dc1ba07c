namespace Quandrel.Application.Chests.Config;

/// <summary>What can be in a chest.</summary>
public interface IChestConfig
{
    IEnumerable<IChestRewardPoolConfig> RewardPools { get; }
}
