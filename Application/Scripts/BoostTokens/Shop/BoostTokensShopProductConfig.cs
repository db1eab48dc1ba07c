/*
 * Holds a product id and the reward it pays in required fields, and shows both through the
 * read-only interface.
 */
namespace Quandrel.Application.BoostTokens.Shop;

using Quandrel.Application.BoostTokens.Rewards;

/// <inheritdoc cref="IBoostTokensShopProductConfig"/>
public sealed class BoostTokensShopProductConfig : IBoostTokensShopProductConfig
{
    public required string _productId;
    public required BoostTokensRewardConfig _rewardConfig;

    public string ProductId => _productId;
    public IBoostTokensRewardConfig RewardConfig => _rewardConfig;
}
