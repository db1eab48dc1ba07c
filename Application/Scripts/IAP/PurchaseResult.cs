namespace Quandrel.Application.IAP;

/// <summary>How a purchase ended.</summary>
public enum PurchaseResult
{
    Success = 0,

    /// <summary>Ordered, but not yet paid. The goods come once it is.</summary>
    Deferred = 1,
    Failed = 2,
}
