namespace Quandrel.Application;

using Quandrel.Application.Ads;
using Quandrel.Application.Analytics;
using Quandrel.Application.ApplicationAnalytics;
using Quandrel.Application.ChestUnlockSlots;
using Quandrel.Application.DeferredDeepLink;
using Quandrel.Application.Experience;
using Quandrel.Application.FacebookSDK;
using Quandrel.Application.FirebaseSDK;
using Quandrel.Application.GameArrivals;
using Quandrel.Application.GameFlow;
using Quandrel.Application.GameUnlocking;
using Quandrel.Application.IAP;
using Quandrel.Application.LoadingScreen;
using Quandrel.Application.Notifications;
using Quandrel.Application.PregameChestUnlocking;
using Quandrel.Application.SaveNotices;
using Quandrel.Application.SaveState;
using Quandrel.Application.Settings;
using Quandrel.Application.Sounds;
using Quandrel.Application.Stats;
using Quandrel.Application.TargetFrameRate;
using Quandrel.Application.UserConsent;
using Quandrel.Application.UserFunnel;
using Quandrel.Runtime;
using Quandrel.Shared.LevelUpRewards;

/// <summary>The application as a binding: it runs by itself.</summary>
public interface IApplicationController;

/// <summary>Drives everything: brings the services up in their order, then runs one game after another for as long as the window is open.</summary>
public sealed partial class ApplicationController(
    IAdsController adsController,
    IFacebookSDKController facebookSDKController,
    IFirebaseSDKController firebaseSDKController,
    IRemoteConfigController remoteConfigController,
    IApplicationAnalyticsController applicationAnalyticsController,
    IStatsController statsController,
    ISaveStateController saveStateController,
    IGameFlowController gameFlowController,
    IDeferredDeepLinkController deferredDeepLinkController,
    IGameUnlockingController gameUnlockingController,
    IGameArrivalsController gameArrivalsController,
    IAnalyticsController analyticsController,
    IExperienceController experienceController,
    IIAPController iapController,
    ISettingsController settingsController,
    IUserConsentController userConsentController,
    IUserConsentUIController userConsentUIController,
    Container container,
    CancellationToken applicationToken,
    IChestUnlockSlotsController chestUnlockSlotsController,
    IPregameChestUnlockingController pregameChestUnlockingController,
    INotificationsController notificationsController,
    ITargetFrameRateController targetFrameRateController,
    ILoadingScreenController loadingScreenController,
    IUserFunnelAnalyticsController userFunnelAnalyticsController,
    ILevelUpRewardsController levelUpRewardsController,
    ISoundsController soundsController,
    ISaveNoticesController saveNoticesController) : IApplicationController, IInitializable
{
    public void Initialize() => RunToTheEnd().Forget();

    /// <summary>A failure that no game can be blamed for must not leave a window in which nothing happens.</summary>
    private async Task RunToTheEnd()
    {
        try { await InitializeAsync(applicationToken); }
        catch (OperationCanceledException) when (applicationToken.IsCancellationRequested) { }
        catch (Exception error) { FailureNotice.Show(error); }
    }
}
