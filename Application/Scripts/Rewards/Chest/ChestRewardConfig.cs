namespace Quandrel.Application.Rewards.Chest;

using Quandrel.Application.Chests.Config;
using Quandrel.Application.Shop;

/// <inheritdoc cref="IChestRewardConfig"/>
public sealed class ChestRewardConfig : RewardConfig, IChestRewardConfig
{
    public required ChestConfig _chestConfig;
    public ChestPurchaseUIHandle.ChestAnimationType _chestType = ChestPurchaseUIHandle.ChestAnimationType.Common;

    public IChestConfig ChestConfig => _chestConfig;
    public ChestPurchaseUIHandle.ChestAnimationType ChestType => _chestType;
}
