namespace Quandrel.Application.IAP.LocalStore;

using Quandrel.Application.BoostTokens;
using Quandrel.Application.BoostTokens.Shop;
using Quandrel.Application.Platform;
using Quandrel.Application.Shop;
using Quandrel.Application.Utils;

/// <summary>Whatever the game's own configs offer, with a name and a picture for the question.</summary>
public sealed class LocalStoreCatalogue
{
    private const string PRICE = "Free";

    /// <summary>The code for "no currency".</summary>
    private const string CURRENCY = "XXX";

    private readonly List<StoreProduct> _products = [];
    private readonly Dictionary<string, string> _icons = [];

    public IReadOnlyList<StoreProduct> Products => _products;

    public string IconOf(StoreProduct product) => _icons[product.Id];

    public void Add(IShopConfig config)
    {
        foreach (var product in config.NonConsumableRewardProducts) Add(product, "Special item", "Gift", StoreProductType.NonConsumable);
        Add(config.CommonChestProduct, "Common chest", "Chest");
        Add(config.EpicChestProduct, "Epic chest", "ChestRuby");
        Add(config.LegendaryChestProduct, "Legendary chest", "ChestRoyal");
        foreach (var pack in (IPremiumCurrencyShopProductConfig[])[config.SmallPremiumCurrencyProduct, config.MediumPremiumCurrencyProduct, config.LargePremiumCurrencyProduct])
            Add(pack, $"{pack.Amount} gems", "PC");
    }

    public void Add(IBoostTokensConfig config)
    {
        foreach (var pack in (IBoostTokensShopProductConfig[])[config.SmallShopProduct, config.MediumShopProduct, config.LargeShopProduct])
            Add(pack, $"{pack.RewardConfig.Amount} boost tokens", "BoostToken");
    }

    public void Add(IPremiumBundlesConfig config)
    {
        foreach (var bundle in (IPremiumBundleShopProductConfig[])[config.FirstPurchaseConfig, config.PremiumBundleConfig])
            Add(bundle, $"{bundle.PremiumCurrencyAmount} gems and {bundle.BoostTokenAmount} boost tokens", "Gift");
    }

    private void Add(IIAPProduct product, string title, string icon, StoreProductType type = StoreProductType.Consumable)
    {
        if (!_icons.TryAdd(product.ProductId, icon)) return;
        _products.Add(new(product.ProductId, type, title, PRICE, CURRENCY, 0));
    }
}
