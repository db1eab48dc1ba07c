namespace Quandrel.Application.Shop;

using Quandrel.Application.IAP;

/// <summary>Anything that the shop offers.</summary>
public interface IShopProductConfig : IIAPProduct;
