/*
 * Shows the three packs and runs a purchase through the handle's callbacks, which the boost token
 * controller implements. A click reports the start, buys the pack, shows how it went and then
 * closes the popup. The popup hands back no result; its opener looks at the balance instead.
 */
namespace Quandrel.Application.BoostTokens;

using Quandrel.Application.IAP;
using Quandrel.Application.Shop;
using Quandrel.Runtime;
using Quandrel.Utils;

/// <summary>Closes when the player closes it, or after any purchase, whatever its result.</summary>
public sealed class BoostTokensUpsellPopupUIRoot : OfferUIRoot<BoostTokensUpsellPopupUIHandle>
{
    public required Button _fullScreenCloseButton;
    public required Button _smallPurchaseButton;
    public required Button _mediumPurchaseButton;
    public required Button _largePurchaseButton;
    public required Label _smallAmountText;
    public required Label _mediumAmountText;
    public required Label _largeAmountText;
    public required Label _smallPrice;
    public required Label _mediumPrice;
    public required Label _largePrice;

    protected override void Init()
    {
        base.Init();
        _fullScreenCloseButton.Clicked += Close;
        SetupPack(UIHandle.SmallPack, _smallPurchaseButton, _smallAmountText, _smallPrice);
        SetupPack(UIHandle.MediumPack, _mediumPurchaseButton, _mediumAmountText, _mediumPrice);
        SetupPack(UIHandle.LargePack, _largePurchaseButton, _largeAmountText, _largePrice);
    }

    private void SetupPack(ShopProductItem pack, Button button, Label amount, Label price)
    {
        amount.Text = pack.AmountText;
        price.Text = pack.Price.GetOrElse(_defaultPriceString)!;
        button.Clicked += () =>
        {
            // The amount is optional: a pack without one neither reports nor buys anything when
            // clicked.
            foreach (int tokens in pack.Amount)
            {
                UIHandle.Callbacks.OnStartPurchase(tokens);
                Purchase(pack.ProductConfig).Forget();
            }
        };
    }

    /// <summary>
    /// The popup stays open beneath the status screen and closes after it. Both waits use the
    /// popup's own token, so they are cancelled when it is destroyed.
    /// </summary>
    private async Task Purchase(IIAPProduct product)
    {
        var result = await UIHandle.Callbacks.OnPurchase(product, DestroyToken);
        await UIHandle.Callbacks.PurchaseStatusUpdated(result, DestroyToken);
        Close();
    }
}
