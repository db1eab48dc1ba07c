/*
 * Brings the services up in a fixed sequence and then hands over to StartApplication. Consent is
 * asked first, because the analytics events and properties sent later depend on it. The SDKs
 * follow, then the remote config and the deferred deep link side by side, and after them the
 * features that load their own configs. Remote config setup is limited in time, so a slow network
 * delays the first game but does not block it. The steps share _configs, which supplies the time
 * limits.
 */
namespace Quandrel.Application;

using Quandrel.Application.Analytics;
using Quandrel.Application.FirebaseSDK;
using Quandrel.Application.Utils;
using Quandrel.Runtime;
using Quandrel.Utils;
using Quandrel.Utils.Network;

/// <summary>The start-up: every service in its turn, before the first game.</summary>
public sealed partial class ApplicationController
{
    private const string CONFIGS_KEY = "Application/ApplicationConfigs";
    private const double HEARTBEAT_INTERVAL = 60;

    /// <summary>
    /// Filled by LoadConfigs, which has to run before either of the timed setups reads it.
    /// </summary>
    private ApplicationConfigs _configs = null!;

    private async Task InitializeAsync(CancellationToken ct)
    {
        LoadConfigs();
        await userConsentUIController.TryShowConsentUI(ct);
        await saveNoticesController.TellOfRecovery(ct);
        await notificationsController.TryAskForPermission(ct);
        // Firebase has to be set up before the heartbeat and the user properties below, which are
        // sent through it.
        await Wait.All(facebookSDKController.Init(ct), firebaseSDKController.Setup(ct));
        // Not awaited, since the heartbeat goes on for as long as the application runs.
        StartHeartBeatAnalytics(ct).Forget();
        string adsConsent = userConsentController.HasConsentForPersonalizedAds ? "true" : "false";
        analyticsController.SetUserProperty(new(AnalyticsParameterNames.UserProperty.PERSONALIZED_ADS_CONTENT, adsConsent));
        // A player without an experience record is reported as level 1.
        int playerLevel = saveStateController.GetCurrentState().ExperienceSaveState.Match(static record => record.Level, static () => 1);
        analyticsController.SetUserProperty(new(AnalyticsParameterNames.UserProperty.PLAYER_LEVEL_NUMBER, playerLevel.ToInvariantString()));
        notificationsController.TrySendStartupSourceAnalytics();
        // Both finish or run out of time before the next group starts, so that group comes after
        // the attempt to get remote values.
        await Wait.All(SetupRemoteConfigsWithTimeout(ct), SetupDeferredDeepLinksWithTimeout(ct));
        // These run side by side, so none of them may count on another in the group being
        // finished.
        await Wait.All(
            adsController.Initialize(ct),
            gameUnlockingController.LoadConfigs(ct),
            levelUpRewardsController.LoadConfigs(ct),
            iapController.Initialize(ct),
            experienceController.SetupController(ct),
            chestUnlockSlotsController.SetupController(ct),
            soundsController.Setup(ct));
        // Waits for the group above, which includes the setup of the sounds.
        settingsController.ApplyCurrentSettings();
        notificationsController.UpdateNotifications();
        await StartApplication(ct);
    }

    /// <summary>The configs stay loaded for good.</summary>
    private void LoadConfigs() => _configs = Assets.Load<ApplicationConfigs>(CONFIGS_KEY).Result;

    private async Task StartHeartBeatAnalytics(CancellationToken ct)
    {
        while (!ct.IsCancellationRequested)
        {
            // The first beat goes out at once and the next after 60 seconds. Forced or not, it is
            // dropped while consent is missing.
            analyticsController.SendEvent(new AnalyticsEvent("heartbeat_analytics_event"), true);
            await Wait.Seconds(HEARTBEAT_INTERVAL, ct);
        }
    }

    private async Task SetupRemoteConfigsWithTimeout(CancellationToken ct)
    {
        // Both contenders get the linked token, so cancelling it in the finally block stops the
        // loser without touching the application's own token.
        using var linked = CancellationTokenSource.CreateLinkedTokenSource(ct);
        try
        {
            // Answers with the position of the task that finished first: 0 for the setup, 1 for
            // the timer.
            int first = await Wait.First(
                linked.Token, RemoteConfigSetup(CreateRemoteConfigDefaults(), linked.Token),
                Wait.Time(_configs.RemoteConfigSettings.SetupTimeout, linked.Token));
            if (first == 1) applicationAnalyticsController.SendRemoteConfigFailed("timeout", default);
        }
        finally { linked.Cancel(); }
    }

    private async Task RemoteConfigSetup(IReadOnlyDictionary<string, object> defaults, CancellationToken ct)
    {
        applicationAnalyticsController.SendRemoteConfigSetupStart();
        // Defaults come before the network check, so that a run without a connection has them too.
        await remoteConfigController.SetupDefaults(defaults, ct);
        if (!NetworkChecker.HasNetworkConnectivity())
        {
            applicationAnalyticsController.SendRemoteConfigNoInternetConnection();
            return;
        }

        var status = await remoteConfigController.SetupRemoteConfigs(defaults, ct);
        // The first case that fits is reported, so each finished attempt sends one result; a
        // status that fits none becomes "unknown".
        if (status.Success) applicationAnalyticsController.SendRemoteConfigSetupSuccessful();
        else if (status.Pending) applicationAnalyticsController.SendRemoteConfigFailed("pending", default);
        else if (status.FailureReason.HasValue) applicationAnalyticsController.SendRemoteConfigFailed("failure", status.FailureReason);
        else if (status.Exception.HasValue) applicationAnalyticsController.SendRemoteConfigFailed("exception", status.Exception);
        else applicationAnalyticsController.SendRemoteConfigFailed("unknown", default);
    }

    /// <summary>
    /// These hold until remote values arrive. The hub is on here, while IsRemotelyOn passes false
    /// as its own fallback.
    /// </summary>
    private static Dictionary<string, object> CreateRemoteConfigDefaults() => new() { ["game_hub"] = true, ["grillrush_use_early_meta"] = true };

    /// <summary>
    /// With the setting off nothing is fetched and start-up does not wait. The time limit is handed
    /// to the controller instead of being raced here.
    /// </summary>
    private Task SetupDeferredDeepLinksWithTimeout(CancellationToken ct) =>
        _configs.DeepLinks.TryLoadingDeeplinkGame
            ? deferredDeepLinkController.TryFetchDeferredDeepLink(_configs.DeepLinks.DeferredDeeplinkTimeout, ct)
            : Task.CompletedTask;
}
