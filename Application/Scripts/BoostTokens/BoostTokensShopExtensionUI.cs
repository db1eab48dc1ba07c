/*
 * Fills three fixed slots of the shop, small, medium and large, from the catalog that it is given.
 * A click goes back through the catalog's callbacks to whoever made it, so no purchase logic lives
 * here.
 */
namespace Quandrel.Application.BoostTokens;

using Quandrel.Application.BoostTokens.Shop;
using Quandrel.Application.Shop;
using Quandrel.Runtime;
using Quandrel.Utils;

/// <summary>The packs of boost tokens within the shop's screen.</summary>
public sealed class BoostTokensShopExtensionUI : ShopExtensionUI<BoostTokensShopProductCatalog>
{
    public required Button _smallPurchaseButton;
    public required Label _smallPriceText;
    public required Label _smallAmountText;
    public required Button _mediumPurchaseButton;
    public required Label _mediumPriceText;
    public required Label _mediumAmountText;
    public required Button _largePurchaseButton;
    public required Label _largePriceText;
    public required Label _largeAmountText;
    /// <summary>
    /// Stands in when an item has no price to show.
    /// </summary>
    public string _defaultPriceText = "Buy";

    protected override void ApplyProductCatalog(BoostTokensShopProductCatalog productCatalog)
    {
        Setup(productCatalog.SmallProduct, _smallPurchaseButton, _smallPriceText, _smallAmountText);
        Setup(productCatalog.MediumProduct, _mediumPurchaseButton, _mediumPriceText, _mediumAmountText);
        Setup(productCatalog.LargeProduct, _largePurchaseButton, _largePriceText, _largeAmountText);

        // Adds a click handler and removes none, so each button should be set up once; a second
        // catalog on the same buttons would make one click start two purchases.
        void Setup(ShopProductItem item, Button button, Label price, Label amount)
        {
            price.Text = item.Price.GetOrElse(_defaultPriceText)!;
            amount.Text = item.AmountText;
            button.Clicked += () => productCatalog.Callbacks.OnStartPurchase(item);
        }
    }
}
