namespace Quandrel.Application.Shop;

/// <summary>What a feature hands to its own section of the shop's screen, which knows it by its type.</summary>
public interface IShopExtensionProductCatalog
{
    /// <summary>For a feature that has nothing to offer.</summary>
    static readonly IShopExtensionProductCatalog DEFAULT = new EmptyShopExtensionProductCatalog();

    private sealed class EmptyShopExtensionProductCatalog : IShopExtensionProductCatalog;
}
