/*
 * Describes a bundle by its product id and one composite reward, from which the amounts to show
 * are worked out.
 */
namespace Quandrel.Application.BoostTokens;

using Quandrel.Application.BoostTokens.Rewards;
using Quandrel.Application.Rewards;

/// <inheritdoc cref="IPremiumBundleShopProductConfig"/>
public sealed class PremiumBundleShopProductConfig : IPremiumBundleShopProductConfig
{
    public required string _productId;
    public required CompositeRewardConfig _rewardConfig;

    public string ProductId => _productId;
    public IRewardConfig RewardConfig => _rewardConfig;
    /// <summary>
    /// Takes the first matching part, or 0 without one: parts of 100 and 50 show 100.
    /// </summary>
    public int PremiumCurrencyAmount => _rewardConfig.RewardConfigs.OfType<PremiumCurrencyRewardConfig>().FirstOrDefault()?._amount ?? 0;
    public int BoostTokenAmount => _rewardConfig.RewardConfigs.OfType<BoostTokensRewardConfig>().FirstOrDefault()?._amount ?? 0;
}
