/*
 * Offers two bundles to the shop and remembers in the save whether one was bought. The shop gets
 * the products from GetProducts and the section's content from GetProductCatalog, both read from
 * the same config. A click in the section comes back through OnStartPurchase, Handle supplies the
 * reward, and OnPurchaseSuccess records the purchase. The save holds the lasting answer, while
 * _firstPurchaseDone mirrors it for the UI and has to be refreshed after each change.
 */
namespace Quandrel.Application.PremiumIAPBundle;

using Quandrel.AddressableResources;
using Quandrel.Application.BoostTokens;
using Quandrel.Application.IAP;
using Quandrel.Application.PremiumIAPBundle.SaveState;
using Quandrel.Application.Rewards;
using Quandrel.Application.SaveState;
using Quandrel.Application.Shop;
using Quandrel.Runtime;
using Quandrel.Utils;
using R3;

/// <summary>Sells a bundle of gems and boost tokens: a special one until any has been bought, then the regular one.</summary>
public sealed class PremiumIAPBundleController(
    IShopController shopController, IRewardsController rewardsController, CancellationToken cancellationToken,
    IAddressableResourcesProvider<IPremiumBundlesConfig> bundleConfigProvider, ISaveStateController saveStateController)
    : IPremiumIAPBundleController, IInitializable, IDisposable, IShopController.IProductHandler, IShopController.IExtension,
    PremiumBundleShopProductCatalog.ICallbacks
{
    /// <summary>
    /// Shared with the catalogs handed out below, so setting it here switches the panels of a
    /// section that is already on screen.
    /// </summary>
    private readonly ReactiveProperty<bool> _firstPurchaseDone = new(false);

    /// <summary>
    /// Without an IAP record in the save this is false, as for a player who has bought nothing.
    /// </summary>
    private bool HasPurchasedFirstPurchaseBundle =>
        saveStateController.GetCurrentState().IAPSaveState.Exists(static record => record.HasPurchasedFirstPurchaseBundle);

    public void Initialize()
    {
        shopController.RegisterRewardHandler(this);
        shopController.RegisterExtension(this);
        _firstPurchaseDone.Value = HasPurchasedFirstPurchaseBundle;
    }

    public void Dispose()
    {
        shopController.UnregisterExtension(this);
        shopController.UnregisterRewardHandler(this);
    }

    public bool HandlesProduct(IIAPProduct product) => product is PremiumBundleShopProductConfig;

    public Task<Option<IRewardHandler>> Handle(IIAPProduct product, CancellationToken ct) =>
        product is PremiumBundleShopProductConfig bundle ? rewardsController.LoadRewardHandler(bundle.RewardConfig, ct)
            : Task.FromResult<Option<IRewardHandler>>(default);

    /// <summary>
    /// A missing config gives an empty list, not an error. Both bundles are listed whatever has
    /// been bought; choosing between them is left to the UI.
    /// </summary>
    public async Task<IEnumerable<IIAPProduct>> GetProducts(CancellationToken ct) =>
        (await LoadConfig(ct))
            .Match<IPremiumBundlesConfig, IEnumerable<IIAPProduct>>(
                static config => [config.FirstPurchaseConfig, config.PremiumBundleConfig], static () => []);

    public async Task<IShopExtensionProductCatalog> GetProductCatalog(CancellationToken ct)
    {
        // Loops over an option, so the body runs at most once. Without a config the shop gets the
        // default catalog instead.
        foreach (var config in await LoadConfig(ct))
        {
            // Read afresh, since the save may have changed after Initialize.
            _firstPurchaseDone.Value = HasPurchasedFirstPurchaseBundle;
            return new PremiumBundleShopProductCatalog(_firstPurchaseDone,
                shopController.CreateShopProductItem(config.FirstPurchaseConfig, default),
                shopController.CreateShopProductItem(config.PremiumBundleConfig, default), this);
        }

        return IShopExtensionProductCatalog.DEFAULT;
    }

    public void OnPurchaseSuccess(IIAPProduct product)
    {
        // Purchases of other products must not mark the first bundle as bought.
        if (!HandlesProduct(product)) return;
        saveStateController.ModifyState(new MarkFirstPurchasePremiumBundlePurchasedCommand(), SerializationTime.NextFrame);
        // Either bundle sets the mark. The value is read back from the state, so this relies on
        // the command having been applied when ModifyState returns, even though serialization is
        // set for the next frame.
        _firstPurchaseDone.Value = HasPurchasedFirstPurchaseBundle;
    }

    /// <summary>
    /// Uses the controller's own token, so the purchase is not tied to a token of the UI that was
    /// clicked.
    /// </summary>
    public void OnStartPurchase(ShopProductItem productItem) =>
        shopController.TryPurchaseProduct(productItem.ProductConfig, cancellationToken).Forget();

    private async Task<Option<IPremiumBundlesConfig>> LoadConfig(CancellationToken ct)
    {
        var config = await bundleConfigProvider.Get(ct);
        if (!config.HasValue) Log.Warning("Config for Premium bundles was not found");
        return config;
    }
}
