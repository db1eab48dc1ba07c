/*
 * Adds to a shop product the chest that it sells.
 */
namespace Quandrel.Application.Shop;

using Quandrel.Application.Chests.Config;

/// <summary>A chest for sale.</summary>
public interface IChestShopProductConfig : IShopProductConfig
{
    IChestConfig ChestConfig { get; }
}
