namespace Quandrel.Application.Platform;

/// <summary>Why the store did not open.</summary>
public enum StoreOpeningFailure
{
    PurchasingUnavailable,
    NoProductsAvailable,
    AppNotKnown,
}
