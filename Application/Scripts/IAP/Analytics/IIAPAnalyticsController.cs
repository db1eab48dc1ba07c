/*
 * Lets IAPController report how the opening of the store went and how each purchase began and
 * ended; the caller chooses the error texts.
 */
namespace Quandrel.Application.IAP.Analytics;

/// <summary>Reports what happens with the store.</summary>
public interface IIAPAnalyticsController
{
    void SendStartIAPInitialize();

    void SendIAPInitializeSucceeded();

    void SendIAPInitializeFailed(string error);

    void SendPurchaseStart(string productId);

    void SendPurchaseSucceeded(string productId);

    void SendPurchaseFailed(string productId, string error);

    void SendPurchaseDeferred(string productId);
}
