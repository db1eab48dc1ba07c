/*
 * Carries the result of a purchase to the screen that shows it, and blocks the screens below while
 * it is open.
 */
namespace Quandrel.Application.Shop;

using Quandrel.Application.IAP;
using Quandrel.Application.UI;

/// <summary>Tells briefly how a purchase ended.</summary>
public sealed class PurchaseStatusInfoUIHandle(PurchaseResult purchaseResult) : UIHandle
{
    public override string AddressableKey => "PurchaseStatusInfoUI";
    public override bool IsBlockingLowerUI => true;
    public PurchaseResult PurchaseResult { get; } = purchaseResult;
}
