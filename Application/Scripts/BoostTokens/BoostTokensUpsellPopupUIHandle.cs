namespace Quandrel.Application.BoostTokens;

using Quandrel.Application.IAP;
using Quandrel.Application.Shop;
using Quandrel.Application.UI;

/// <summary>Offers the packs to somebody who lacks boost tokens.</summary>
public sealed class BoostTokensUpsellPopupUIHandle(
    ShopProductItem smallPack, ShopProductItem mediumPack, ShopProductItem largePack, BoostTokensUpsellPopupUIHandle.ICallbacks callbacks) : UIHandle
{
    public override string AddressableKey => "Application/BoostTokensUpsellPopupUI";
    public override bool IsBlockingLowerUI => true;
    public ShopProductItem SmallPack { get; } = smallPack;
    public ShopProductItem MediumPack { get; } = mediumPack;
    public ShopProductItem LargePack { get; } = largePack;
    public ICallbacks Callbacks { get; } = callbacks;

    /// <summary>Does what the popup's buttons ask for.</summary>
    public interface ICallbacks
    {
        void OnStartPurchase(int amount);

        Task<PurchaseResult> OnPurchase(IIAPProduct product, CancellationToken ct);

        /// <summary>Ends when the player has seen how the purchase went.</summary>
        Task PurchaseStatusUpdated(PurchaseResult result, CancellationToken ct);
    }
}
