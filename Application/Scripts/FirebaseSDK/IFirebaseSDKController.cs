namespace Quandrel.Application.FirebaseSDK;

using Quandrel.Application.Analytics;

/// <summary>Delivers events and user properties to the analytics service.</summary>
public interface IFirebaseSDKController
{
    Task Setup(CancellationToken ct);

    void SendEvent(AnalyticsEvent analyticsEvent, bool forced);

    void SetUserProperty(AnalyticsUserProperty analyticsUserProperty);
}
