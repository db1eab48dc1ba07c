namespace Quandrel.GrillRush;

using Quandrel.Application.FirebaseSDK;
using Quandrel.Application.GameFlow;
using Quandrel.Application.GameInitialization;
using Quandrel.Application.LoadingScreen;
using Quandrel.Application.Notifications;
using Quandrel.Application.SaveState;
using Quandrel.Application.TargetFrameRate;
using Quandrel.Application.UI;
using Quandrel.Application.UIBlocker;
using Quandrel.GrillRush.Analytics;
using Quandrel.GrillRush.Customers;
using Quandrel.GrillRush.Economy;
using Quandrel.GrillRush.Level;
using Quandrel.GrillRush.PlayerCharacter;
using Quandrel.GrillRush.PremiumCurrencyConversion;
using Quandrel.GrillRush.SaveState;
using Quandrel.GrillRush.Tutorial;
using Quandrel.GrillRush.UI;
using Quandrel.GrillRush.Upgrade;
using Quandrel.GrillRush.Workers;
using Quandrel.Runtime;
using Quandrel.Shared.Camera;
using Quandrel.Shared.Joystick;
using Quandrel.Shared.MilestoneBar;
using Quandrel.Shared.Rounds;
using Quandrel.Utils;
using R3;

/// <summary>A visit to the restaurant: one scene, one day without end, until the player goes home.</summary>
/// <param name="conversionController">Works by itself, from the first moment of the game.</param>
public sealed partial class GrillRushController(
    IRoundController roundController,
    IPrizeController prizeController,
    IGrillRushAnalyticsController analyticsController,
    ILoadingScreenController loadingScreenController,
    IMilestoneBarController milestoneBarController,
    ISaveStateController saveStateController,
    GameId gameId,
    IJoystickController joystickController,
    IPlayerController playerController,
    ICameraController cameraController,
    IEconomyAndGameplayMegaController economyController,
    IUpgradeShopController upgradeShopController,
    ICustomersController customersController,
    ITableController tableController,
    IMilestoneController milestoneController,
    IGameFlowController gameFlowController,
    IUIBlockerController uiBlockerController,
    ITimeScaleController timeScaleController,
    IWorkerController workerController,
    ITutorialController tutorialController,
    IRemoteConfigController remoteConfigController,
    ITargetFrameRateController targetFrameRateController,
    INotificationsController notificationsController,
    IGrillRushOverlayController overlayController) :
    IGameController, IMilestoneController.IMilestoneReachedListener, IMilestoneController.IMilestoneStarGainedListener
{
    private const string GAME_SCENE = "GrillRush/GrillRush", FIRST_LEVEL_NAME = "Zuzaveduvu";

    public async Task<GameId> Run(CancellationToken ct)
    {
        using var run = CancellationTokenSource.CreateLinkedTokenSource(ct);
        try
        {
            await Visit(run.Token);
            return CommonGameIds.HOME;
        }
        finally
        {
            run.Cancel();
            await loadingScreenController.ShowLoadingScreen(LoadingScreenType.Secondary, ct);
        }
    }

    private async Task Visit(CancellationToken ct)
    {
        using var frameRate = targetFrameRateController.AddTarget(FrameRate.Default);
        bool hasNoMeta = remoteConfigController.GetBooleanValue(GrillRusherConsts.RemoteConfig.EARLY_META_KEY, false).IsValidFalse();
        analyticsController.SetUserPropertyIsUsingMeta(!hasNoMeta);
        if (!saveStateController.GetCurrentLevel().HasValue)
            saveStateController.ModifyState(new InitializeGrillRusherLevelSaveStateCommand(FIRST_LEVEL_NAME), SerializationTime.NextFrame);

        await using var round = await roundController.Begin(GAME_SCENE, ct);
        milestoneController.RegisterListener(this);
        milestoneController.RegisterStarGainedListener(this);
        try
        {
            await SetUp(ct);
            await loadingScreenController.HideLoadingScreen(ct);
            await notificationsController.TryAskForPermission(ct);
            await GamePhase(ct);
            await loadingScreenController.ShowLoadingScreen(LoadingScreenType.Secondary, ct);
        }
        finally
        {
            milestoneController.UnregisterListener(this);
            milestoneController.UnregisterStarGainedListener(this);
            timeScaleController.Unpause();
        }
    }

    /// <summary>The order matters: piles before guests, guests before staff, everybody before the player.</summary>
    private async Task SetUp(CancellationToken ct)
    {
        cameraController.SetupFromCurrentScene();
        await Wait.All(
            playerController.InitializeController(ct), economyController.SetupAfterSceneLoad(ct), customersController.SetupAfterSceneLoad(ct),
            milestoneController.SetupAfterSceneLoad(ct), upgradeShopController.Setup(ct));
        await tutorialController.SetupAfterLevelLoad(ct);
        tableController.SetupAfterLevelLoad();
        economyController.SetupCustomers();
        milestoneBarController.SetReturnHomeInteractable(gameFlowController.IsPlayerAllowedHome || gameFlowController.ShouldReturnHome);
        await workerController.SetupAfterLevelLoad(ct);
        await joystickController.ShowUI(shouldShowTutorial: true).FirstAsync(static state => state == UIState.Idle, ct);
        economyController.SetupPlayerInLevel(cameraController);
        overlayController.OpenOverlayUI();
        var money = new GameCurrency(economyController.GameCurrency, economyController.GameCurrencySprite);
        milestoneBarController.ShowMilestoneBar(new(milestoneController.UnlockStars.CurrentValue + 1), money.ToOption(), default);
        milestoneBarController.ShowPremiumCurrency();
    }

    private async Task GamePhase(CancellationToken ct)
    {
        using var phase = CancellationTokenSource.CreateLinkedTokenSource(ct);
        try
        {
            await milestoneController.CatchUp(phase.Token);
            tutorialController.TryShowTutorials(phase.Token).Forget();
            await Wait.First(ct,
                milestoneBarController.WaitUntilUserConfirmedToGoHome(phase.Token), WaitUntilSentHome(phase.Token),
                economyController.Gameloop(phase.Token));
        }
        finally { phase.Cancel(); }
    }
}
