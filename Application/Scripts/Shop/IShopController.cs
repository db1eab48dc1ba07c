namespace Quandrel.Application.Shop;

using Quandrel.Application.IAP;
using Quandrel.Application.Rewards;
using Quandrel.Utils;

/// <summary>Sells everything that is for sale.</summary>
public interface IShopController
{
    /// <summary>Hands over the goods of all that was paid while nobody waited for it.</summary>
    Task ProcessUnhandledPurchases(CancellationToken ct);

    /// <summary>Offers gem packs to somebody who lacks gems; ends when the offer has closed.</summary>
    Task ShowPremiumCurrencyPurchaseOptions(int price, int currentAmount, CancellationToken ct);

    Task ShowShop(CancellationToken ct);

    Task ShowUpsellPopup(CancellationToken ct);

    /// <summary>Buys a product, grants it and shows it.</summary>
    Task<PurchaseResult> TryPurchaseProduct(IIAPProduct product, CancellationToken ct);

    /// <summary>A product with its price text.</summary>
    ShopProductItem CreateShopProductItem(IShopProductConfig productConfig, Option<int> amount);

    /// <summary>The first handler that knows a product grants it, in the order of registration.</summary>
    void RegisterRewardHandler(IProductHandler handler);

    void UnregisterRewardHandler(IProductHandler handler);

    void RegisterExtension(IExtension extension);

    void UnregisterExtension(IExtension extension);

    /// <summary>Grants one kind of product.</summary>
    public interface IProductHandler
    {
        bool HandlesProduct(IIAPProduct product);

        /// <summary>The product's goods, loaded but not yet claimed. Asked only for products that this handler knows.</summary>
        Task<Option<IRewardHandler>> Handle(IIAPProduct product, CancellationToken ct);
    }

    /// <summary>A feature that brings products of its own and a section of the shop's screen for them.</summary>
    public interface IExtension
    {
        Task<IEnumerable<IIAPProduct>> GetProducts(CancellationToken ct);

        /// <summary>Asked each time the shop opens.</summary>
        Task<IShopExtensionProductCatalog> GetProductCatalog(CancellationToken ct);

        /// <summary>Told of every purchase, also of other features' products.</summary>
        void OnPurchaseSuccess(IIAPProduct product);
    }
}
