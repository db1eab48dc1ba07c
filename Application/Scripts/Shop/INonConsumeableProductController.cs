namespace Quandrel.Application.Shop;

/// <summary>Names the service that sells what can be bought once.</summary>
public interface INonConsumeableProductController;
