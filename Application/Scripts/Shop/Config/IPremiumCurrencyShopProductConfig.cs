/*
 * Adds to a shop product its reward and the amount to display.
 */
namespace Quandrel.Application.Shop;

using Quandrel.Application.Rewards;

/// <summary>A pack of gems.</summary>
public interface IPremiumCurrencyShopProductConfig : IShopProductConfig
{
    IRewardConfig RewardConfig { get; }
    int Amount { get; }
}
