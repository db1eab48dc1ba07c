namespace Quandrel.Application.Chests.Config;

using Quandrel.Application.Rewards;
using Quandrel.Runtime;

/// <summary>Rewards of a kind, each as likely as the others.</summary>
public interface IChestRewardPoolConfig
{
    /// <summary>The pool's chance beside the other pools that still hold something possible.</summary>
    float Weight { get; }

    IEnumerable<AssetReference<RewardConfig>> Rewards { get; }
}
