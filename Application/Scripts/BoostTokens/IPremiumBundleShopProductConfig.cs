namespace Quandrel.Application.BoostTokens;

using Quandrel.Application.Rewards;
using Quandrel.Application.Shop;

/// <summary>Gems and boost tokens in one. The amounts are for show; what is granted is the whole reward.</summary>
public interface IPremiumBundleShopProductConfig : IShopProductConfig
{
    IRewardConfig RewardConfig { get; }
    int PremiumCurrencyAmount { get; }
    int BoostTokenAmount { get; }
}
