namespace Quandrel.Application.Rewards;

/// <summary>Several rewards in one.</summary>
public interface ICompositeRewardConfig
{
    IEnumerable<IRewardConfig> RewardConfigs { get; }
}
