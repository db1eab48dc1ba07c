/*
 * Lets the shop and the upsell popup read the packs without knowing the class that stores them.
 */
namespace Quandrel.Application.BoostTokens;

using Quandrel.Application.BoostTokens.Shop;

/// <summary>The three packs of boost tokens.</summary>
public interface IBoostTokensConfig
{
    IBoostTokensShopProductConfig SmallShopProduct { get; }
    IBoostTokensShopProductConfig MediumShopProduct { get; }
    IBoostTokensShopProductConfig LargeShopProduct { get; }
}
