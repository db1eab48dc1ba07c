/*
 * Carries the two bundle products, the purchase flag and the click target from the bundle
 * controller to the shop UI, with no logic of its own.
 */
namespace Quandrel.Application.PremiumIAPBundle;

using Quandrel.Application.Shop;
using R3;

/// <summary>What the shop's section of premium bundles shows.</summary>
public sealed class PremiumBundleShopProductCatalog(
    ReadOnlyReactiveProperty<bool> hasPurchasedFirstPurchaseBundle, ShopProductItem firstPurchaseBundle, ShopProductItem premiumBundle,
    PremiumBundleShopProductCatalog.ICallbacks callbacks) : IShopExtensionProductCatalog
{
    /// <summary>
    /// Live rather than a snapshot, so a purchase made while the section is open still reaches its
    /// subscribers.
    /// </summary>
    public ReadOnlyReactiveProperty<bool> HasPurchasedFirstPurchaseBundle { get; } = hasPurchasedFirstPurchaseBundle;
    public ShopProductItem FirstPurchaseBundle { get; } = firstPurchaseBundle;
    public ShopProductItem PremiumBundle { get; } = premiumBundle;
    public ICallbacks Callbacks { get; } = callbacks;

    /// <summary>Told of the buttons of the section.</summary>
    public interface ICallbacks
    {
        void OnStartPurchase(ShopProductItem productItem);
    }
}
