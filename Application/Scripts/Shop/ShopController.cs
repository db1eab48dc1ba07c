/*
 * Gathers what the shop's screen needs, shows it, and reports its opening and closing. Features
 * register reward handlers and extensions here; ShowShop asks the extensions for catalogs, and the
 * purchase code looks up the handler that grants a product. The screen calls back into this
 * controller, first to report that a purchase starts and then to carry it out. Two pieces of state
 * are shared with the purchase and upsell code: whether the double currency bonus is used up, and
 * whether a payment went through while a screen was open.
 */
namespace Quandrel.Application.Shop;

using Quandrel.AddressableResources;
using Quandrel.Application.Experience;
using Quandrel.Application.IAP;
using Quandrel.Application.PremiumCurrency;
using Quandrel.Application.SaveState;
using Quandrel.Application.Shop.Analytics;
using Quandrel.Application.SoftCurrency;
using Quandrel.Application.Time;
using Quandrel.Application.UI;
using Quandrel.Application.UIBlocker;
using Quandrel.Runtime;
using Quandrel.Utils;
using Quandrel.Utils.Options;
using R3;

/// <summary>Opens the shop, and keeps the lists of those who sell in it. Every purchase of the game goes through here.</summary>
public sealed partial class ShopController(
    IUIController uiController,
    IIAPController iapController,
    IUIBlockerController uiBlockerController,
    ISaveStateController saveStateController,
    IShopAnalyticsController shopAnalyticsController,
    IAddressableResourcesProvider<IShopConfig> shopConfigProvider,
    ITimeController timeController,
    IExperienceUIController experienceUIController,
    IAddressableResourcesProvider<IExperienceFaucetConfig> faucetConfigProvider,
    IPremiumCurrencyController premiumCurrencyController,
    ISoftCurrencyController softCurrencyController,
    CancellationToken cancellationToken) : IShopController, IInitializable, ShopUIHandle.ICallbacks
{
    /// <summary>
    /// A property rather than a plain bool, because the open shop subscribes to it and must drop
    /// its bonus signs when a purchase changes the value.
    /// </summary>
    private readonly ReactiveProperty<bool> _hasPurchasedDoublePremiumCurrency = new(false);
    /// <summary>
    /// Order matters: LoadRewardHandler takes the first handler that accepts a product, so of two
    /// that do, the one registered earlier wins.
    /// </summary>
    private readonly List<IShopController.IProductHandler> _handlers = [];
    /// <summary>
    /// Each registration adds an entry and each removal takes out one, so the two calls must be
    /// paired.
    /// </summary>
    private readonly List<IShopController.IExtension> _extensions = [];
    /// <summary>
    /// Cleared before the shop or the upsell popup opens, set by PurchaseFlow and read for the
    /// closing event. A Deferred payment counts as well as a Success.
    /// </summary>
    private bool _hasPurchasedAnything;

    /// <summary>
    /// Reads the save state, which must therefore be available by the time this is called.
    /// </summary>
    public void Initialize() => UpdateHasPurchasedDoublePremiumCurrency();

    public void RegisterRewardHandler(IShopController.IProductHandler handler) => _handlers.Add(handler);

    public void UnregisterRewardHandler(IShopController.IProductHandler handler) => _handlers.Remove(handler);

    public void RegisterExtension(IShopController.IExtension extension) => _extensions.Add(extension);

    public void UnregisterExtension(IShopController.IExtension extension) => _extensions.Remove(extension);

    public ShopProductItem CreateShopProductItem(IShopProductConfig productConfig, Option<int> amount) =>
        new(productConfig, iapController.GetLocalizedPriceString(productConfig), amount);

    public async Task ShowShop(CancellationToken ct)
    {
        UpdateHasPurchasedDoublePremiumCurrency();
        shopAnalyticsController.SendOpenShop();
        _hasPurchasedAnything = false;
        // Held until the method is left, also by an exception or a cancellation, so it covers both
        // the loading and the time the screen is open.
        using var block = uiBlockerController.AddUIBlock(UIBlockType.Blocked);
        var catalogs = new List<IShopExtensionProductCatalog>();
        var config = shopConfigProvider.Get(ct);
        // Config and catalogs load side by side. Collect adds each catalog when it arrives, so
        // their order is that of completion, not of registration. Two catalogs of one kind would
        // compete, as a section keeps the first it gets.
        await Wait.All([.. _extensions.Select(extension => Collect(extension, catalogs, ct)), config]);
        // Already finished by the wait above; this only takes the result. Without a config no
        // screen opens.
        foreach (var shopConfig in await config)
        {
            await uiController.ShowUI(CreateShopUIHandle(shopConfig, catalogs), ct);
            shopAnalyticsController.SendCloseShop(_hasPurchasedAnything);
        }
    }

    void ShopUIHandle.ICallbacks.OnStartPurchasePremiumItem() => shopAnalyticsController.SendStartPurchasePremiumItem();

    /// <summary>
    /// The chest called common here and in the config is the one the screen's handle calls
    /// NormalChest.
    /// </summary>
    void ShopUIHandle.ICallbacks.OnStartPurchaseCommonChest() => shopAnalyticsController.SendStartPurchaseChest("common");

    void ShopUIHandle.ICallbacks.OnStartPurchaseEpicChest() => shopAnalyticsController.SendStartPurchaseChest("epic");

    void ShopUIHandle.ICallbacks.OnStartPurchaseLegendaryChest() => shopAnalyticsController.SendStartPurchaseChest("legendary");

    public void OnStartPurchasePremiumCurrency(int amount) => shopAnalyticsController.SendStartPurchasePremiumCurrency(amount);

    private static async Task Collect(IShopController.IExtension extension, List<IShopExtensionProductCatalog> catalogs, CancellationToken ct) =>
        catalogs.Add(await extension.GetProductCatalog(ct));

    /// <summary>
    /// Only the first non-consumable product gets a place on the screen. Its ownership is fixed at
    /// this moment, while the bonus flag and both currency amounts are passed as live properties.
    /// </summary>
    private ShopUIHandle CreateShopUIHandle(IShopConfig config, IReadOnlyList<IShopExtensionProductCatalog> catalogs)
    {
        var premium = config.NonConsumableRewardProducts.FirstAsOption();
        return new ShopUIHandle(
            (premium, premium.FlatMap(iapController.GetLocalizedPriceString)),
            Priced(config.CommonChestProduct), Priced(config.EpicChestProduct), Priced(config.LegendaryChestProduct),
            Pack(config.SmallPremiumCurrencyProduct), Pack(config.MediumPremiumCurrencyProduct), Pack(config.LargePremiumCurrencyProduct),
            _hasPurchasedDoublePremiumCurrency, premium.Exists(iapController.HasPurchasedNonConsumable),
            softCurrencyController.CurrentAmount, premiumCurrencyController.CurrentAmount, catalogs, this);
    }

    /// <summary>
    /// The price stays an Option, so a product without a localized price is still listed; the
    /// screen then puts its default text on the button.
    /// </summary>
    private (IShopProductConfig Product, Option<string> Price) Priced(IShopProductConfig product) =>
        (product, iapController.GetLocalizedPriceString(product));

    private (IShopProductConfig Product, Option<string> Price, int Amount) Pack(IPremiumCurrencyShopProductConfig product) =>
        (product, iapController.GetLocalizedPriceString(product), product.Amount);

    /// <summary>
    /// Derived from the save state each time, and false without an IAP record. The purchase code
    /// calls it in finally blocks, so the flag follows the record even when a purchase throws.
    /// </summary>
    private void UpdateHasPurchasedDoublePremiumCurrency() => _hasPurchasedDoublePremiumCurrency.Value =
        saveStateController.GetCurrentState().IAPSaveState.Exists(static record => record.HasPurchasedDoublePremiumCurrency);
}
