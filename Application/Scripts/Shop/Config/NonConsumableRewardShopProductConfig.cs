/*
 * Pairs a store product id with the reward that NonConsumeableProductController loads when the
 * product is to be granted.
 */
namespace Quandrel.Application.Shop;

using Quandrel.Application.Rewards;

/// <inheritdoc cref="INonConsumableRewardShopProductConfig"/>
public sealed class NonConsumableRewardShopProductConfig : INonConsumableRewardShopProductConfig
{
    public required string _productId;
    public required RewardConfig _rewardConfig;

    public string ProductId => _productId;
    public IRewardConfig RewardConfig => _rewardConfig;
}
