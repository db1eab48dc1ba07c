/*
 * Connects the boost tokens to the shop: it lists the packs as products, builds their catalog,
 * starts purchases and finds the handler that grants what was bought. The packs come from the
 * config provider at each call, and the live balance is shared with the catalog.
 */
namespace Quandrel.Application.BoostTokens;

using Quandrel.Application.BoostTokens.Shop;
using Quandrel.Application.IAP;
using Quandrel.Application.Rewards;
using Quandrel.Application.Shop;
using Quandrel.Runtime;
using Quandrel.Utils;

/// <content>Sells the packs in the shop.</content>
public sealed partial class BoostTokensController : IShopController.IProductHandler, BoostTokensShopProductCatalog.ICallbacks
{
    /// <summary>
    /// A missing config gives an empty list, so the shop simply has no packs.
    /// </summary>
    public async Task<IEnumerable<IIAPProduct>> GetProducts(CancellationToken ct) =>
        (await boostTokensConfigProvider.Get(ct)).Match<IBoostTokensConfig, IEnumerable<IIAPProduct>>(
            static config => [config.SmallShopProduct, config.MediumShopProduct, config.LargeShopProduct], static () => []);

    public async Task<IShopExtensionProductCatalog> GetProductCatalog(CancellationToken ct) =>
        (await boostTokensConfigProvider.Get(ct)).Match<IBoostTokensConfig, IShopExtensionProductCatalog>(
            config => new BoostTokensShopProductCatalog(
                CreateShopProductItem(config.SmallShopProduct), CreateShopProductItem(config.MediumShopProduct),
                CreateShopProductItem(config.LargeShopProduct),
                _tokensCount, this),
            static () => IShopExtensionProductCatalog.DEFAULT);

    /// <summary>
    /// Nothing to do, as the tokens are granted through the reward handler from Handle.
    /// </summary>
    public void OnPurchaseSuccess(IIAPProduct product) { }

    public bool HandlesProduct(IIAPProduct product) => product is IBoostTokensShopProductConfig;

    /// <summary>
    /// Foreign products get an empty option, in line with HandlesProduct.
    /// </summary>
    public Task<Option<IRewardHandler>> Handle(IIAPProduct product, CancellationToken ct) =>
        product is IBoostTokensShopProductConfig pack ? rewardsController.LoadRewardHandler(pack.RewardConfig, ct)
            : Task.FromResult<Option<IRewardHandler>>(default);

    /// <summary>
    /// The purchase runs on the controller's own token and is not awaited, so the click returns at
    /// once.
    /// </summary>
    void BoostTokensShopProductCatalog.ICallbacks.OnStartPurchase(ShopProductItem productItem) =>
        shopController.TryPurchaseProduct(productItem.ProductConfig, cancellationToken).Forget();

    private ShopProductItem CreateShopProductItem(IBoostTokensShopProductConfig product) =>
        shopController.CreateShopProductItem(product, product.RewardConfig.Amount.ToOption());
}
