/*
 * Keeps the chest in a field of the concrete type and exposes it as IChestConfig.
 */
namespace Quandrel.Application.Rewards.Chest;

using Quandrel.Application.Chests.Config;

/// <inheritdoc cref="IChestRewardConfig"/>
public sealed class ChestRewardConfig : RewardConfig, IChestRewardConfig
{
    public required ChestConfig _chestConfig;

    public IChestConfig ChestConfig => _chestConfig;
}
