/*
 * Holds the shop's products in fields of the concrete config types and shows them to the rest of
 * the program through read-only interface properties. Nothing is computed or copied: each property
 * returns what its field holds at that moment.
 */
namespace Quandrel.Application.Shop;

/// <inheritdoc cref="IShopConfig"/>
public sealed class ShopConfig : IShopConfig
{
    /// <summary>
    /// Empty by default, so a shop without one-time products yields an empty sequence, not null;
    /// the other products are required.
    /// </summary>
    public NonConsumableRewardShopProductConfig[] _nonConsumableRewardProducts = [];
    public required ChestShopProductConfig _commonChestProduct;
    public required ChestShopProductConfig _epicChestProduct;
    public required ChestShopProductConfig _legendaryChestProduct;
    public required PremiumCurrencyShopProductConfig _smallPremiumCurrencyProduct;
    public required PremiumCurrencyShopProductConfig _mediumPremiumCurrencyProduct;
    public required PremiumCurrencyShopProductConfig _largePremiumCurrencyProduct;

    /// <summary>
    /// The array itself, passed on through covariance, in its own order.
    /// </summary>
    public IEnumerable<INonConsumableRewardShopProductConfig> NonConsumableRewardProducts => _nonConsumableRewardProducts;
    public IChestShopProductConfig CommonChestProduct => _commonChestProduct;
    public IChestShopProductConfig EpicChestProduct => _epicChestProduct;
    public IChestShopProductConfig LegendaryChestProduct => _legendaryChestProduct;
    public IPremiumCurrencyShopProductConfig SmallPremiumCurrencyProduct => _smallPremiumCurrencyProduct;
    public IPremiumCurrencyShopProductConfig MediumPremiumCurrencyProduct => _mediumPremiumCurrencyProduct;
    public IPremiumCurrencyShopProductConfig LargePremiumCurrencyProduct => _largePremiumCurrencyProduct;
}
