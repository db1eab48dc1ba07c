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
    private readonly IUIController _uiController = uiController;
    private readonly IIAPController _iapController = iapController;
    private readonly IUIBlockerController _uiBlockerController = uiBlockerController;
    private readonly ISaveStateController _saveStateController = saveStateController;
    private readonly IPremiumCurrencyController _premiumCurrencyController = premiumCurrencyController;
    private readonly ISoftCurrencyController _softCurrencyController = softCurrencyController;
    private readonly ITimeController _timeController = timeController;
    private readonly IExperienceUIController _experienceUIController = experienceUIController;
    private readonly IAddressableResourcesProvider<IExperienceFaucetConfig> _faucetConfigProvider = faucetConfigProvider;
    private readonly IShopAnalyticsController _shopAnalyticsController = shopAnalyticsController;
    private readonly IAddressableResourcesProvider<IShopConfig> _shopConfigProvider = shopConfigProvider;
    private readonly CancellationToken _cancellationToken = cancellationToken;
    private readonly ReactiveProperty<bool> _hasPurchasedDoublePremiumCurrency = new(false);
    private readonly List<IShopController.IProductHandler> _handlers = [];
    private readonly List<IShopController.IExtension> _extensions = [];
    private bool _hasPurchasedAnything;

    public void Initialize() => UpdateHasPurchasedDoublePremiumCurrency();

    public void RegisterRewardHandler(IShopController.IProductHandler handler) => _handlers.Add(handler);

    public void UnregisterRewardHandler(IShopController.IProductHandler handler) => _handlers.Remove(handler);

    public void RegisterExtension(IShopController.IExtension extension) => _extensions.Add(extension);

    public void UnregisterExtension(IShopController.IExtension extension) => _extensions.Remove(extension);

    public ShopProductItem CreateShopProductItem(IShopProductConfig productConfig, Option<int> amount) =>
        new(productConfig, _iapController.GetLocalizedPriceString(productConfig), amount);

    public async Task ShowShop(CancellationToken ct)
    {
        UpdateHasPurchasedDoublePremiumCurrency();
        _shopAnalyticsController.SendOpenShop();
        _hasPurchasedAnything = false;
        using var block = _uiBlockerController.AddUIBlock(UIBlockType.Blocked);
        var catalogs = new List<IShopExtensionProductCatalog>();
        var config = _shopConfigProvider.Get(ct);
        await Wait.All([.. _extensions.Select(extension => Collect(extension, catalogs, ct)), config]);
        foreach (var shopConfig in await config)
        {
            await _uiController.ShowUI(CreateShopUIHandle(shopConfig, catalogs), ct);
            _shopAnalyticsController.SendCloseShop(_hasPurchasedAnything);
        }
    }

    void ShopUIHandle.ICallbacks.OnStartPurchasePremiumItem() => _shopAnalyticsController.SendStartPurchasePremiumItem();

    void ShopUIHandle.ICallbacks.OnStartPurchaseCommonChest() => _shopAnalyticsController.SendStartPurchaseChest("common");

    void ShopUIHandle.ICallbacks.OnStartPurchaseEpicChest() => _shopAnalyticsController.SendStartPurchaseChest("epic");

    void ShopUIHandle.ICallbacks.OnStartPurchaseLegendaryChest() => _shopAnalyticsController.SendStartPurchaseChest("legendary");

    public void OnStartPurchasePremiumCurrency(int amount) => _shopAnalyticsController.SendStartPurchasePremiumCurrency(amount);

    private static async Task Collect(IShopController.IExtension extension, List<IShopExtensionProductCatalog> catalogs, CancellationToken ct) =>
        catalogs.Add(await extension.GetProductCatalog(ct));

    private ShopUIHandle CreateShopUIHandle(IShopConfig config, IReadOnlyList<IShopExtensionProductCatalog> catalogs)
    {
        var premium = config.NonConsumableRewardProducts.FirstAsOption();
        return new ShopUIHandle(
            (premium, premium.FlatMap(_iapController.GetLocalizedPriceString)),
            Priced(config.CommonChestProduct), Priced(config.EpicChestProduct), Priced(config.LegendaryChestProduct),
            Pack(config.SmallPremiumCurrencyProduct), Pack(config.MediumPremiumCurrencyProduct), Pack(config.LargePremiumCurrencyProduct),
            _hasPurchasedDoublePremiumCurrency, premium.Exists(_iapController.HasPurchasedNonConsumable),
            _softCurrencyController.CurrentAmount, _premiumCurrencyController.CurrentAmount, catalogs, this);
    }

    private (IShopProductConfig Product, Option<string> Price) Priced(IShopProductConfig product) =>
        (product, _iapController.GetLocalizedPriceString(product));

    private (IShopProductConfig Product, Option<string> Price, int Amount) Pack(IPremiumCurrencyShopProductConfig product) =>
        (product, _iapController.GetLocalizedPriceString(product), product.Amount);

    private void UpdateHasPurchasedDoublePremiumCurrency() => _hasPurchasedDoublePremiumCurrency.Value =
        _saveStateController.GetCurrentState().IAPSaveState.Exists(static record => record.HasPurchasedDoublePremiumCurrency);
}
