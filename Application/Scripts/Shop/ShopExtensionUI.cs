namespace Quandrel.Application.Shop;

using Quandrel.Runtime;

/// <summary>A feature's section within the shop's screen.</summary>
public abstract class ShopExtensionUI : Component
{
    /// <summary>Takes the catalog if it is this section's kind.</summary>
    public abstract void TryApplyProductCatalog(IShopExtensionProductCatalog extensionProductCatalog);
}

/// <summary>A section that shows one kind of catalog. It keeps the first that it is offered, and hides while there is none.</summary>
public abstract class ShopExtensionUI<TProductCatalog> : ShopExtensionUI where TProductCatalog : class, IShopExtensionProductCatalog
{
    private bool _hasAppliedProductCatalog;

    public override void TryApplyProductCatalog(IShopExtensionProductCatalog extensionProductCatalog)
    {
        if (_hasAppliedProductCatalog) return;
        _hasAppliedProductCatalog = extensionProductCatalog is TProductCatalog;
        Object.SetActive(_hasAppliedProductCatalog);
        if (extensionProductCatalog is TProductCatalog catalog) ApplyProductCatalog(catalog);
    }

    protected abstract void ApplyProductCatalog(TProductCatalog productCatalog);
}
