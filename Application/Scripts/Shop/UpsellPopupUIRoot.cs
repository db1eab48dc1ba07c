/*
 * Shows the premium item's price and runs one purchase for each click on the button. Buy announces
 * the start, then Purchase awaits the result, passes it on and decides whether the popup closes.
 */
namespace Quandrel.Application.Shop;

using Quandrel.Application.IAP;
using Quandrel.Runtime;
using Quandrel.Utils;

/// <summary>Closes when the player closes it or has ordered the item; after a purchase that failed it can be tried again.</summary>
public sealed class UpsellPopupUIRoot : OfferUIRoot<UpsellPopupUIHandle>
{
    public required Button _premiumRewardPurchaseButton;
    public required Label _premiumRewardPrice;

    protected override void Init()
    {
        base.Init();
        _premiumRewardPurchaseButton.Clicked += Buy;
        _premiumRewardPrice.Text = UIHandle.PremiumReward.Price.GetOrElse(_defaultPriceString)!;
    }

    private void Buy()
    {
        // Loops over an option: with no product the click does nothing, and no start is announced.
        foreach (var product in UIHandle.PremiumReward.Product)
        {
            UIHandle.Callbacks.OnStartUpsellPurchase();
            Purchase(product).Forget();
        }
    }

    private async Task Purchase(IIAPProduct product)
    {
        var result = await UIHandle.Callbacks.OnPurchase(product, DestroyToken);
        // Not awaited, so closing does not wait for whatever follows the result.
        UIHandle.Callbacks.PurchaseStatusUpdated(result, DestroyToken).Forget();
        if (result is PurchaseResult.Success or PurchaseResult.Deferred) Close();
    }
}
