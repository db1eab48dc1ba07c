namespace Quandrel.Application.Platform;

/// <summary>Receives the store's answers.</summary>
public interface IStoreListener
{
    void OnOpened();

    void OnOpeningFailed(StoreOpeningFailure reason, string? message);

    /// <summary>When this returns, the payment is safely noted, and the store need not tell it again.</summary>
    void OnPurchasePaid(string productId);

    void OnPurchaseDeferred(string productId);

    void OnPurchaseFailed(string productId, StorePurchaseFailure reason, string? message);
}
