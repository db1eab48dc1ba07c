/*
 * Groups the shop's fixed range: any number of one-time products, and exactly one product for each
 * of three chests and three pack sizes. Products of extensions are not listed here.
 */
namespace Quandrel.Application.Shop;

/// <summary>All that the shop itself offers.</summary>
public interface IShopConfig
{
    IEnumerable<INonConsumableRewardShopProductConfig> NonConsumableRewardProducts { get; }
    IChestShopProductConfig CommonChestProduct { get; }
    IChestShopProductConfig EpicChestProduct { get; }
    IChestShopProductConfig LegendaryChestProduct { get; }
    IPremiumCurrencyShopProductConfig SmallPremiumCurrencyProduct { get; }
    IPremiumCurrencyShopProductConfig MediumPremiumCurrencyProduct { get; }
    IPremiumCurrencyShopProductConfig LargePremiumCurrencyProduct { get; }
}
