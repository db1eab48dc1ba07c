namespace Quandrel.Application.Platform;

/// <summary>What the store knows of a product.</summary>
public sealed record StoreProduct(string Id, StoreProductType Type, string Title, string? PriceText, string? CurrencyCode, decimal Price);
