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

    private ApplicationConfigs _configs = null!;

    private async Task InitializeAsync(CancellationToken ct)
    {
        LoadConfigs();
        await _userConsentUIController.TryShowConsentUI(ct);
        await _saveNoticesController.TellOfRecovery(ct);
        await _notificationsController.TryAskForPermission(ct);
        await Wait.All(_facebookSDKController.Init(ct), _firebaseSDKController.Setup(ct));
        StartHeartBeatAnalytics(ct).Forget();
        string adsConsent = _userConsentController.HasConsentForPersonalizedAds ? "true" : "false";
        _analyticsController.SetUserProperty(new(AnalyticsParameterNames.UserProperty.PERSONALIZED_ADS_CONTENT, adsConsent));
        int playerLevel = _saveStateController.GetCurrentState().ExperienceSaveState.Match(static record => record.Level, static () => 1);
        _analyticsController.SetUserProperty(new(AnalyticsParameterNames.UserProperty.PLAYER_LEVEL_NUMBER, playerLevel.ToInvariantString()));
        _notificationsController.TrySendStartupSourceAnalytics();
        await Wait.All(SetupRemoteConfigsWithTimeout(ct), SetupDeferredDeepLinksWithTimeout(ct));
        await Wait.All(
            _adsController.Initialize(ct),
            _gameUnlockingController.LoadConfigs(ct),
            _levelUpRewardsController.LoadConfigs(ct),
            _iapController.Initialize(ct),
            _experienceController.SetupController(ct),
            _chestUnlockSlotsController.SetupController(ct),
            _soundsController.Setup(ct));
        _settingsController.ApplyCurrentSettings();
        _notificationsController.UpdateNotifications();
        await StartApplication(ct);
    }

    /// <summary>The configs stay loaded for good.</summary>
    private void LoadConfigs() => _configs = Assets.Load<ApplicationConfigs>(CONFIGS_KEY).Result;

    private async Task StartHeartBeatAnalytics(CancellationToken ct)
    {
        while (!ct.IsCancellationRequested)
        {
            _analyticsController.SendEvent(new AnalyticsEvent("heartbeat_analytics_event"), true);
            await Wait.Seconds(HEARTBEAT_INTERVAL, ct);
        }
    }

    private async Task SetupRemoteConfigsWithTimeout(CancellationToken ct)
    {
        using var linked = CancellationTokenSource.CreateLinkedTokenSource(ct);
        try
        {
            int first = await Wait.First(
                linked.Token, RemoteConfigSetup(CreateRemoteConfigDefaults(), linked.Token),
                Wait.Time(_configs.RemoteConfigSettings.SetupTimeout, linked.Token));
            if (first == 1) _applicationAnalyticsController.SendRemoteConfigFailed("timeout", default);
        }
        finally { linked.Cancel(); }
    }

    private async Task RemoteConfigSetup(IReadOnlyDictionary<string, object> defaults, CancellationToken ct)
    {
        _applicationAnalyticsController.SendRemoteConfigSetupStart();
        await _remoteConfigController.SetupDefaults(defaults, ct);
        if (!NetworkChecker.HasNetworkConnectivity())
        {
            _applicationAnalyticsController.SendRemoteConfigNoInternetConnection();
            return;
        }

        var status = await _remoteConfigController.SetupRemoteConfigs(defaults, ct);
        if (status.Success) _applicationAnalyticsController.SendRemoteConfigSetupSuccessful();
        else if (status.Pending) _applicationAnalyticsController.SendRemoteConfigFailed("pending", default);
        else if (status.FailureReason.HasValue) _applicationAnalyticsController.SendRemoteConfigFailed("failure", status.FailureReason);
        else if (status.Exception.HasValue) _applicationAnalyticsController.SendRemoteConfigFailed("exception", status.Exception);
        else _applicationAnalyticsController.SendRemoteConfigFailed("unknown", default);
    }

    private static Dictionary<string, object> CreateRemoteConfigDefaults() => new() { ["game_hub"] = true, ["grillrush_use_early_meta"] = true };

    private Task SetupDeferredDeepLinksWithTimeout(CancellationToken ct) =>
        _configs.DeepLinks.TryLoadingDeeplinkGame
            ? _deferredDeepLinkController.TryFetchDeferredDeepLink(_configs.DeepLinks.DeferredDeeplinkTimeout, ct)
            : Task.CompletedTask;
}
