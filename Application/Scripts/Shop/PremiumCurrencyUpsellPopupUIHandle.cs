/*
 * Carries what the gem popup shows, three packs and the missing amount, and the callbacks through
 * which its buttons buy. The values are fixed when the handle is made. For a click the popup calls
 * OnStartPurchasePremiumCurrency, then OnPurchase, and then PurchaseStatusUpdated with the result.
 */
namespace Quandrel.Application.Shop;

using Quandrel.Application.IAP;
using Quandrel.Application.UI;
using Quandrel.Utils;

/// <summary>Offers packs to somebody who lacks gems.</summary>
public sealed class PremiumCurrencyUpsellPopupUIHandle(
    (IShopProductConfig Product, Option<string> Price, int Amount) small,
    (IShopProductConfig Product, Option<string> Price, int Amount) medium,
    (IShopProductConfig Product, Option<string> Price, int Amount) large,
    bool hasPurchasedDoublePremiumCurrency, int missingAmount, PremiumCurrencyUpsellPopupUIHandle.ICallbacks callbacks) : UIHandle
{
    public override string AddressableKey => "Application/GemUpsellPopupUI";
    public override bool IsBlockingLowerUI => true;

    /// <summary>
    /// Price may be none, in which case the popup shows its default text; Amount is the pack's size
    /// without the bonus.
    /// </summary>
    public (IShopProductConfig Product, Option<string> Price, int Amount) SmallPremiumCurrency { get; } = small;
    public (IShopProductConfig Product, Option<string> Price, int Amount) MediumPremiumCurrency { get; } = medium;
    public (IShopProductConfig Product, Option<string> Price, int Amount) LargePremiumCurrency { get; } = large;
    /// <summary>
    /// When true, the popup hides the bonus on all three packs.
    /// </summary>
    public bool HasPurchasedDoublePremiumCurrency { get; } = hasPurchasedDoublePremiumCurrency;
    public int MissingAmount { get; } = missingAmount;
    public ICallbacks Callbacks { get; } = callbacks;

    /// <summary>Does what the popup's buttons ask for.</summary>
    public interface ICallbacks
    {
        void OnStartPurchasePremiumCurrency(int amount);

        Task<PurchaseResult> OnPurchase(IIAPProduct product, CancellationToken ct);

        /// <summary>Ends when the player has seen how the purchase went.</summary>
        Task PurchaseStatusUpdated(PurchaseResult result, CancellationToken ct);
    }
}
