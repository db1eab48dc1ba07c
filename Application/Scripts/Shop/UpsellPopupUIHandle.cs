/*
 * Hands UpsellPopupUIRoot the item to sell, its price text and the callbacks that carry out the
 * purchase. Product and price are separate options, so either may be missing: without a product
 * the button buys nothing, without a price the popup shows its default text.
 */
namespace Quandrel.Application.Shop;

using Quandrel.Application.IAP;
using Quandrel.Application.UI;
using Quandrel.Utils;

/// <summary>Offers the premium item outside the shop.</summary>
public sealed class UpsellPopupUIHandle(
    (Option<INonConsumableRewardShopProductConfig> Product, Option<string> Price) premiumReward, UpsellPopupUIHandle.ICallbacks callbacks) : UIHandle
{
    public override string AddressableKey => "Application/UpsellPopupUI";
    public override bool IsBlockingLowerUI => true;
    public (Option<INonConsumableRewardShopProductConfig> Product, Option<string> Price) PremiumReward { get; } = premiumReward;
    public ICallbacks Callbacks { get; } = callbacks;

    /// <summary>Does what the popup's buttons ask for.</summary>
    public interface ICallbacks
    {
        Task<PurchaseResult> OnPurchase(IIAPProduct product, CancellationToken ct);

        /// <summary>
        /// Receives each result that OnPurchase returns, not only a success.
        /// </summary>
        Task PurchaseStatusUpdated(PurchaseResult result, CancellationToken ct);

        void OnStartUpsellPurchase();
    }
}
