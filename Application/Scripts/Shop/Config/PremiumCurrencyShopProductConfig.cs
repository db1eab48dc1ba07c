/*
 * Pairs a store product id with its reward.
 */
namespace Quandrel.Application.Shop;

using Quandrel.Application.Rewards;

/// <inheritdoc cref="IPremiumCurrencyShopProductConfig"/>
public sealed class PremiumCurrencyShopProductConfig : IPremiumCurrencyShopProductConfig
{
    public required string _productId;
    public required RewardConfig _rewardConfig;

    public string ProductId => _productId;
    public IRewardConfig RewardConfig => _rewardConfig;
    /// <summary>
    /// Read from the reward, so the two cannot disagree; a reward of any other type gives 0.
    /// </summary>
    public int Amount => _rewardConfig is PremiumCurrencyRewardConfig reward ? reward.Amount : 0;
}
