/*
 * Loads the shop config under one fixed addressable key and offers it as the read-only
 * IShopConfig.
 */
namespace Quandrel.Application.Shop;

using Quandrel.AddressableResources;

/// <summary>Finds what the shop offers.</summary>
public sealed class ShopConfigProvider : AddressableResourcesProvider<ShopConfig, IShopConfig>
{
    public const string KEY = "Application/ShopConfig";

    protected override IEnumerable<string> AddressableKeys => [KEY];
}
