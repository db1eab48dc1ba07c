/*
 * Pairs a store product id with the chest it sells; both are set from outside and only read
 * through the interface.
 */
namespace Quandrel.Application.Shop;

using Quandrel.Application.Chests.Config;

/// <inheritdoc cref="IChestShopProductConfig"/>
public sealed class ChestShopProductConfig : IChestShopProductConfig
{
    public required string _productId;
    public required ChestConfig _chestConfig;

    public string ProductId => _productId;
    public IChestConfig ChestConfig => _chestConfig;
}
