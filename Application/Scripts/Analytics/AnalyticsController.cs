namespace Quandrel.Application.Analytics;

using Quandrel.Application.FirebaseSDK;
using Quandrel.Application.UserConsent;

/// <summary>Lets nothing pass while the player withholds their consent; asks anew each time, and keeps nothing for later.</summary>
public sealed class AnalyticsController(IUserConsentController userConsentController, IFirebaseSDKController firebaseSDKController)
    : IAnalyticsController
{
    public void SendEvent(AnalyticsEvent analyticsEvent, bool forced)
    {
        if (userConsentController.HasConsentForAnalytics) firebaseSDKController.SendEvent(analyticsEvent, forced);
    }

    public void SetUserProperty(AnalyticsUserProperty analyticsUserProperty)
    {
        if (userConsentController.HasConsentForAnalytics) firebaseSDKController.SetUserProperty(analyticsUserProperty);
    }
}
