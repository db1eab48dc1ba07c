/*
 * Begin starts an endless heartbeat without awaiting it, sets two user properties and returns. The
 * loop then lives until the token is cancelled, so the token has to last as long as the heartbeat
 * is wanted.
 */
namespace Quandrel.Application.StartUp;

using Quandrel.Application.Analytics;
using Quandrel.Application.FirebaseSDK;
using Quandrel.Application.SaveState;
using Quandrel.Application.UserConsent;
using Quandrel.Application.Utils;
using Quandrel.Runtime;
using Quandrel.Utils;

/// <summary>Tells who plays, and then once a minute that he still does.</summary>
public sealed class StartUpAnalytics(
    IAnalyticsController analyticsController, ISaveStateController saveStateController, IUserConsentController userConsentController)
{
    private const double HEARTBEAT_INTERVAL = 60;

    public void Begin(CancellationToken ct)
    {
        // The loop runs up to its first wait before this call returns, so the first heartbeat is
        // sent ahead of both user properties.
        StartHeartBeatAnalytics(ct).Forget();
        string adsConsent = userConsentController.HasConsentForPersonalizedAds ? "true" : "false";
        analyticsController.SetUserProperty(new(AnalyticsParameterNames.UserProperty.PERSONALIZED_ADS_CONTENT, adsConsent));
        // A save without an experience record counts as level 1.
        int playerLevel = saveStateController.GetCurrentState().ExperienceSaveState.Match(static record => record.Level, static () => 1);
        analyticsController.SetUserProperty(new(AnalyticsParameterNames.UserProperty.PLAYER_LEVEL_NUMBER, playerLevel.ToInvariantString()));
    }

    private async Task StartHeartBeatAnalytics(CancellationToken ct)
    {
        // It sends first and waits after, so heartbeats go out at about 0, 60 and 120 seconds.
        while (!ct.IsCancellationRequested)
        {
            analyticsController.SendEvent(new AnalyticsEvent("heartbeat_analytics_event"), true);
            await Wait.Seconds(HEARTBEAT_INTERVAL, ct);
        }
    }
}
