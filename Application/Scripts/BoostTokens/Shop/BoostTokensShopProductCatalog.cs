/*
 * Carries the three pack items, the live token balance and the callbacks from whoever builds the
 * section to whoever draws it. The references are fixed at construction, while the balance goes on
 * changing inside its reactive property.
 */
namespace Quandrel.Application.BoostTokens.Shop;

using Quandrel.Application.Shop;
using R3;

/// <summary>What the shop's section of boost tokens shows.</summary>
public sealed class BoostTokensShopProductCatalog(
    ShopProductItem smallProduct, ShopProductItem mediumProduct, ShopProductItem largeProduct,
    ReadOnlyReactiveProperty<int> currentBoostTokens, BoostTokensShopProductCatalog.ICallbacks callbacks) : IShopExtensionProductCatalog
{
    public ShopProductItem SmallProduct { get; } = smallProduct;
    public ShopProductItem MediumProduct { get; } = mediumProduct;
    public ShopProductItem LargeProduct { get; } = largeProduct;
    public ReadOnlyReactiveProperty<int> CurrentBoostTokens { get; } = currentBoostTokens;
    public ICallbacks Callbacks { get; } = callbacks;

    /// <summary>Told of the buttons of the section.</summary>
    public interface ICallbacks
    {
        /// <summary>
        /// Receives the item itself, which tells the receiver which of the three packs was pressed.
        /// </summary>
        void OnStartPurchase(ShopProductItem productItem);
    }
}
