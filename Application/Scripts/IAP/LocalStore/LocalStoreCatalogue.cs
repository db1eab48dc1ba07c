/*
 * Collects the products of the local store from the shop, boost token and bundle configs. Each
 * public Add takes the products out of one config and hands them to the private Add, which drops
 * repeated ids and gives every entry the same free price. Two collections go together: the list of
 * products, and the ids that stand outside the daily limit, which IsDailyGift asks for.
 */
namespace Quandrel.Application.IAP.LocalStore;

using Quandrel.Application.BoostTokens;
using Quandrel.Application.BoostTokens.Shop;
using Quandrel.Application.Platform;
using Quandrel.Application.Shop;
using Quandrel.Application.Utils;

/// <summary>Whatever the game's own configs offer.</summary>
public sealed class LocalStoreCatalogue
{
    private const string PRICE = "Free";

    /// <summary>The code for "no currency".</summary>
    private const string CURRENCY = "XXX";

    private readonly List<StoreProduct> _products = [];
    /// <summary>
    /// Filled only along with _products, so an id in here is also in the list.
    /// </summary>
    private readonly HashSet<string> _offeredOnce = [];

    public IReadOnlyList<StoreProduct> Products => _products;

    /// <summary>What there is only once is no gift of the day: it can be had besides.</summary>
    public bool IsDailyGift(StoreProduct product) => !_offeredOnce.Contains(product.Id);

    public void Add(IShopConfig config)
    {
        foreach (var product in config.NonConsumableRewardProducts) Add(product, "Special item", StoreProductType.NonConsumable, isOfferedOnce: true);
        Add(config.CommonChestProduct, "Common chest");
        Add(config.EpicChestProduct, "Epic chest");
        Add(config.LegendaryChestProduct, "Legendary chest");
        foreach (var pack in (IPremiumCurrencyShopProductConfig[])[
                config.SmallPremiumCurrencyProduct, config.MediumPremiumCurrencyProduct, config.LargePremiumCurrencyProduct])
            Add(pack, $"{pack.Amount} gems");
    }

    public void Add(IBoostTokensConfig config)
    {
        foreach (var pack in (IBoostTokensShopProductConfig[])[config.SmallShopProduct, config.MediumShopProduct, config.LargeShopProduct])
            Add(pack, $"{pack.RewardConfig.Amount} boost tokens");
    }

    public void Add(IPremiumBundlesConfig config)
    {
        // Remains a consumable by type, yet counts as offered once, so it can be had on a day
        // whose gift is already taken.
        Add(config.FirstPurchaseConfig, "Starter bundle", isOfferedOnce: true);
        Add(config.PremiumBundleConfig, "Premium bundle");
    }

    private void Add(IIAPProduct product, string title, StoreProductType type = StoreProductType.Consumable, bool isOfferedOnce = false)
    {
        // The first entry of an id wins: a product added as "Special item" and met again as a
        // chest keeps its first title and type. Adding the same config twice therefore changes
        // nothing.
        if (_products.Exists(known => known.Id == product.ProductId)) return;
        _products.Add(new(product.ProductId, type, title, PRICE, CURRENCY, 0));
        if (isOfferedOnce) _offeredOnce.Add(product.ProductId);
    }
}
