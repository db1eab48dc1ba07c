/*
 * Shows one of two bundle panels in the shop, for the first purchase or for the regular bundle,
 * and passes clicks on to the catalog's callbacks. ApplyProductCatalog fills both panels up front,
 * so a change of the purchase flag only has to toggle which one is active. The subscription to
 * that flag lasts until the UI is destroyed.
 */
namespace Quandrel.Application.PremiumIAPBundle;

using Quandrel.Application.BoostTokens;
using Quandrel.Application.Shop;
using Quandrel.Application.Utils;
using Quandrel.Runtime;
using Quandrel.Utils;
using R3;

/// <summary>The premium bundle within the shop's screen. It changes at once when the first one is bought.</summary>
public sealed class PremiumBundleShopExtensionUI : ShopExtensionUI<PremiumBundleShopProductCatalog>
{
    public string _defaultPriceText = "Buy";
    public required SceneObject _firstPurchaseParent;
    public required Button _firstPurchaseBundlePurchaseButton;
    public required Label _firstPurchasePriceText;
    public required Label _firstPurchaseBoostTokensAmountText;
    public required Label _firstPurchasePremiumCurrencyAmountText;
    public required SceneObject _bundlePurchaseParent;
    public required Button _bundlePurchaseButton;
    public required Label _priceText;
    public required Label _boostTokensAmountText;
    public required Label _premiumCurrencyAmountText;

    private IDisposable? _subscription;

    protected override void ApplyProductCatalog(PremiumBundleShopProductCatalog productCatalog)
    {
        // Subscribing delivers the current value right away, so the right panel is chosen before
        // any purchase happens.
        _subscription = productCatalog.HasPurchasedFirstPurchaseBundle.Subscribe(OnFirstPurchaseUpdated);
        Setup(productCatalog.PremiumBundle, _bundlePurchaseButton, _priceText, _boostTokensAmountText, _premiumCurrencyAmountText);
        Setup(productCatalog.FirstPurchaseBundle, _firstPurchaseBundlePurchaseButton, _firstPurchasePriceText,
            _firstPurchaseBoostTokensAmountText, _firstPurchasePremiumCurrencyAmountText);

        void Setup(ShopProductItem item, Button button, Label price, Label tokens, Label gems)
        {
            // A product of another type leaves its panel's texts untouched and its button without
            // a purchase action.
            if (item.ProductConfig is not PremiumBundleShopProductConfig bundle) return;
            // The price is optional; without one the label reads "Buy", unless the field was set
            // otherwise.
            price.Text = item.Price.GetOrElse(_defaultPriceText)!;
            tokens.Text = bundle.BoostTokenAmount.ToInvariantString();
            gems.Text = bundle.PremiumCurrencyAmount.ToInvariantString();
            button.Clicked += () => productCatalog.Callbacks.OnStartPurchase(item);
        }
    }

    protected override void OnDestroyed() => _subscription?.Dispose();

    private void OnFirstPurchaseUpdated(bool isFirstPurchaseDone)
    {
        // The two parents get opposite values, so exactly one of them is switched on: false shows
        // the first purchase offer, true the regular one.
        _bundlePurchaseParent.SetActive(isFirstPurchaseDone);
        _firstPurchaseParent.SetActive(!isFirstPurchaseDone);
    }
}
