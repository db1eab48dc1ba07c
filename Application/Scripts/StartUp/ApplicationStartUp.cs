/*
 * Runs the start-up as one chain of awaited steps: consent, recovery notice, notification
 * permission, SDKs, remote values, features, and at last the settings. Each await holds back what
 * follows, so an exception or a cancellation thrown by one step ends the run there. The configs
 * are loaded first because RemoteSetup takes its timeouts from them.
 */
namespace Quandrel.Application.StartUp;

using Quandrel.Application.FacebookSDK;
using Quandrel.Application.FirebaseSDK;
using Quandrel.Application.Notifications;
using Quandrel.Application.SaveNotices;
using Quandrel.Application.Settings;
using Quandrel.Application.UserConsent;
using Quandrel.Runtime;

/// <summary>Brings every service up in its turn, before the first game.</summary>
public sealed class ApplicationStartUp(
    IUserConsentUIController userConsentUIController,
    ISaveNoticesController saveNoticesController,
    INotificationsController notificationsController,
    IFacebookSDKController facebookSDKController,
    IFirebaseSDKController firebaseSDKController,
    ISettingsController settingsController,
    StartUpAnalytics startUpAnalytics,
    RemoteSetup remoteSetup,
    FeatureSetup featureSetup)
{
    private const string CONFIGS_KEY = "Application/ApplicationConfigs";

    public async Task Run(CancellationToken ct)
    {
        var configs = LoadConfigs();
        await userConsentUIController.TryShowConsentUI(ct);
        await saveNoticesController.TellOfRecovery(ct);
        await notificationsController.TryAskForPermission(ct);
        // The two SDKs start side by side, and both must be done before the analytics and the
        // remote set-up begin.
        await Wait.All(facebookSDKController.Init(ct), firebaseSDKController.Setup(ct));
        // Begin returns at once, while its heartbeat goes on beside the later steps.
        startUpAnalytics.Begin(ct);
        notificationsController.TrySendStartupSourceAnalytics();
        await remoteSetup.Run(configs, ct);
        await featureSetup.Run(ct);
        settingsController.ApplyCurrentSettings();
        notificationsController.UpdateNotifications();
    }

    /// <summary>They stay loaded for good.</summary>
    private static ApplicationConfigs LoadConfigs() => Assets.Load<ApplicationConfigs>(CONFIGS_KEY).Result;
}
