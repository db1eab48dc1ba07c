namespace Quandrel.Tests.Application.IAP;

using Quandrel.Application.IAP;

/// <summary>Something to buy.</summary>
public sealed record TestProduct(string ProductId) : IIAPProduct;
