namespace Quandrel.Application.Shop;

using Quandrel.Application.UI;

/// <summary>Tells that the goods will come when they are paid.</summary>
public sealed class PendingPurchasePopupUIHandle : UIHandle
{
    public override string AddressableKey => "Application/PendingPurchaseUI";
    public override bool IsBlockingLowerUI => true;
}
