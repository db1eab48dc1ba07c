/*
 * Fills three packs from the handle and runs a purchase through the handle's callbacks when one is
 * clicked. Init sets up texts and buttons, and the base class holds the popup open in Idle until
 * Close is called. That call comes from either close button or from the end of Purchase.
 */
namespace Quandrel.Application.Shop;

using Quandrel.Application.IAP;
using Quandrel.Application.Utils;
using Quandrel.Runtime;
using Quandrel.Utils;

/// <summary>Closes when the player closes it, or after any purchase, whatever its result: what the gems were for is tried again then.</summary>
public sealed class PremiumCurrencyUpsellPopupUIRoot : OfferUIRoot<PremiumCurrencyUpsellPopupUIHandle>
{
    public required Button _fullScreenCloseButton;
    public required Button _premiumCurrencySmallPurchaseButton;
    public required Button _premiumCurrencyMediumPurchaseButton;
    public required Button _premiumCurrencyLargePurchaseButton;
    public required Label _premiumCurrencySmallAmountText;
    public required Label _premiumCurrencyMediumAmountText;
    public required Label _premiumCurrencyLargeAmountText;
    public required SceneObject _premiumCurrencyBonusObjectSmall;
    public required SceneObject _premiumCurrencyBonusObjectMedium;
    public required SceneObject _premiumCurrencyBonusObjectLarge;
    public required Label _premiumCurrencyBonusSmallAmountText;
    public required Label _premiumCurrencyBonusMediumAmountText;
    public required Label _premiumCurrencyBonusLargeAmountText;
    public required Label _premiumCurrencySmallPrice;
    public required Label _premiumCurrencyMediumPrice;
    public required Label _premiumCurrencyLargePrice;
    public required Label _descriptionText;

    protected override void Init()
    {
        // Attaches the base class's own close button, which the Android back button also clicks;
        // without this call neither would close the popup.
        base.Init();
        _fullScreenCloseButton.Clicked += Close;
        _descriptionText.Text =
            $"You are missing <size=150%><color=#B5F122>{UIHandle.MissingAmount.ToInvariantString()}</color><size=100%> Gems\r\nPurchase more?";
        SetupPack(UIHandle.SmallPremiumCurrency, _premiumCurrencySmallPurchaseButton, _premiumCurrencySmallAmountText,
            _premiumCurrencySmallPrice, _premiumCurrencyBonusObjectSmall, _premiumCurrencyBonusSmallAmountText);
        SetupPack(UIHandle.MediumPremiumCurrency, _premiumCurrencyMediumPurchaseButton, _premiumCurrencyMediumAmountText,
            _premiumCurrencyMediumPrice, _premiumCurrencyBonusObjectMedium, _premiumCurrencyBonusMediumAmountText);
        SetupPack(UIHandle.LargePremiumCurrency, _premiumCurrencyLargePurchaseButton, _premiumCurrencyLargeAmountText,
            _premiumCurrencyLargePrice, _premiumCurrencyBonusObjectLarge, _premiumCurrencyBonusLargeAmountText);
    }

    private void SetupPack(
        (IShopProductConfig Product, Option<string> Price, int Amount) pack,
        Button button, Label amount, Label price, SceneObject bonus, Label bonusAmount)
    {
        amount.Text = pack.Amount.ToInvariantString();
        // Without a price from the store the button shows the default text, "Buy" unless it was
        // set otherwise.
        price.Text = pack.Price.GetOrElse(_defaultPriceString)!;
        // The bonus shows only while the doubling has not been bought.
        bonus.SetActive(!UIHandle.HasPurchasedDoublePremiumCurrency);
        // The bonus equals the pack: one of 500 gems shows 500 and "+BONUS: 500".
        bonusAmount.Text = $"+BONUS: {pack.Amount.ToInvariantString()}";
        button.Clicked += () =>
        {
            // Reported before the purchase begins, so a purchase that is broken off still counts
            // as started.
            UIHandle.Callbacks.OnStartPurchasePremiumCurrency(pack.Amount);
            // A click handler cannot be awaited, so the task runs on by itself.
            Purchase(pack.Product).Forget();
        };
    }

    private async Task Purchase(IIAPProduct product)
    {
        // Uses the token tied to this object's destruction, because the click handler has none of
        // its own.
        var result = await UIHandle.Callbacks.OnPurchase(product, DestroyToken);
        // Awaited before Close, so the popup stays until the player has seen the result.
        await UIHandle.Callbacks.PurchaseStatusUpdated(result, DestroyToken);
        // Does no harm if the player has already closed the popup, since Close only tries to set
        // the result.
        Close();
    }
}
