/*
 * Tells a store listener why an order ended without a purchase.
 */
namespace Quandrel.Application.Platform;

/// <summary>Why nothing was bought.</summary>
public enum StorePurchaseFailure
{
    PurchasingUnavailable,
    ExistingPurchasePending,
    ProductUnavailable,
    UserCancelled,
    PaymentDeclined,
    Unknown,
}
