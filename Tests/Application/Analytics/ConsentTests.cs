/*
 * Runs the real services against a recorded outside world and compares what reaches it with and
 * without the player's consent. Most tests set the consent, set up reporting, send a broad mix
 * through ReportEverything and then read Outside.Reports. One builds a wrapper of its own, to
 * check consent without the controllers in front of it.
 */
namespace Quandrel.Tests.Application.Analytics;

using Quandrel.Application.Ads;
using Quandrel.Application.Analytics;
using Quandrel.Application.ApplicationAnalytics;
using Quandrel.Application.FacebookSDK;
using Quandrel.Application.FirebaseSDK;
using Quandrel.Application.Platform;
using Quandrel.Application.Settings;
using Quandrel.Application.UserConsent;
using Quandrel.Application.UserFunnel;
using Quandrel.Runtime;
using Quandrel.Tests.Application.Platform;
using Xunit;

/// <summary>Looks at what arrives outside the application, where a player's consent is kept or broken.</summary>
public sealed class ConsentTests : IDisposable
{
    private readonly PlayerServices services = new();

    public void Dispose() => services.Dispose();

    [Fact]
    public void Only_what_is_essential_leaves_with_consent()
    {
        services.ConsentToAnalytics(true);
        services.SetupReporting();
        ReportEverything();
        // Distinct drops repeats, so this fixes which reports leave and the order of their first
        // appearance, not how often they come. The unforced level_won and the user property are
        // missing from the list.
        Assert.Equal(["social: active", "heartbeat_analytics_event", "social: f_start_game_1", "social: own"], services.Outside.Reports.Distinct());
    }

    [Fact]
    public void Nothing_leaves_without_consent()
    {
        services.ConsentToAnalytics(false);
        services.SetupReporting();
        ReportEverything();
        Assert.Empty(services.Outside.Reports);
    }

    [Fact]
    public void Nothing_more_leaves_once_consent_is_withdrawn()
    {
        services.ConsentToAnalytics(true);
        services.SetupReporting();
        services.ConsentToAnalytics(false);
        // Drops what left while consent was still given, so that the check covers the time after
        // the withdrawal.
        services.Outside.Reports.Clear();
        ReportEverything();
        Assert.Empty(services.Outside.Reports);
    }

    [Fact]
    public void A_wrapper_that_lets_all_events_through_still_asks_for_consent()
    {
        services.ConsentToAnalytics(true);
        // Built directly on the same outside world, so nothing before the wrapper can filter the
        // events.
        var wrapper = new FirebaseSDKController(services.Get<IUserConsentController>(), services.Outside, services.Outside);
        wrapper.Setup(default).Forget();
        services.ConsentToAnalytics(false);
        // A failed fetch gives the wrapper something to report, and the forced event below gives
        // it another; neither may leave.
        services.Outside.LastFetch = new(RemoteFetchStatus.Failure);
        wrapper.SetupRemoteConfigs(new Dictionary<string, object>(), default).Forget();
        wrapper.SendEvent(new("app_start"), forced: true);
        // Reports is not cleared in this test, so the setup under consent must leave nothing here
        // either.
        Assert.Empty(services.Outside.Reports);
    }

    /// <summary>
    /// Touches many sources of reports in one go: forced and unforced events, a property, features
    /// that report by themselves, and a direct call to one SDK.
    /// </summary>
    private void ReportEverything()
    {
        var analytics = services.Get<IAnalyticsController>();
        analytics.SendEvent(new("heartbeat_analytics_event"), forced: true);
        analytics.SendEvent(new("level_won"), forced: false);
        analytics.SetUserProperty(new("sounds", "True"));
        services.Get<IApplicationAnalyticsController>().SendStartApplication(1, 0, 0);
        services.Get<IUserFunnelAnalyticsController>().HandleStartGame();
        services.Get<ISettingsController>().SetSoundsEnabled(false);
        services.Get<IAdsController>().ShowPreloadedRewardedVideo("chest", default).Forget();
        services.Get<IFacebookSDKController>().SendEvent("own", null);
        var attention = Attention.Current;
        // Pausing and resuming, followed by a step of the world, triggers what reacts to the
        // player leaving and coming back.
        attention.IsPaused.Value = true;
        attention.IsPaused.Value = false;
        services.World.Step();
    }
}
