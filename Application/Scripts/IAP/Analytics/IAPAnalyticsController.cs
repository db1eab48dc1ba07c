/*
 * Gives each step of the store an event name and sends it unforced through Send. Events of a
 * purchase carry the product's id, so that its start can be matched with its success, failure or
 * deferral; failures add a text for the reason.
 */
namespace Quandrel.Application.IAP.Analytics;

using Quandrel.Application.Analytics;

/// <inheritdoc/>
public sealed class IAPAnalyticsController(IAnalyticsController analyticsController) : IIAPAnalyticsController
{
    public void SendStartIAPInitialize() => Send("iap_init_start");

    public void SendIAPInitializeSucceeded() => Send("iap_init_success");

    public void SendIAPInitializeFailed(string error) => Send("iap_init_fail", AnalyticsParameters.Dimensions.Error(error));

    public void SendPurchaseStart(string productId) => Send("iap_purchase_start", AnalyticsParameters.Dimensions.Id(productId));

    public void SendPurchaseSucceeded(string productId) => Send("iap_purchase_success", AnalyticsParameters.Dimensions.Id(productId));

    /// <summary>
    /// The error is either the name of the store's failure reason or IAPController's own text for a
    /// store that isn't open.
    /// </summary>
    public void SendPurchaseFailed(string productId, string error) =>
        Send("iap_purchase_fail", AnalyticsParameters.Dimensions.Id(productId), AnalyticsParameters.Dimensions.Error(error));

    public void SendPurchaseDeferred(string productId) => Send("iap_purchase_deferred", AnalyticsParameters.Dimensions.Id(productId));

    private void Send(string name, params AnalyticsParameter[] parameters) => analyticsController.SendEvent(new(name, parameters), forced: false);
}
