/*
 * Runs one visit from the loading of the scene to the way home. Run wraps Visit, which prepares
 * the save, begins the round, registers the rewards and sets up the restaurant, then hands over to
 * GamePhase until something ends the day. Each stage has its own linked token or finally block, so
 * background work stops and listeners are removed however the stage ends. The order matters: the
 * rewards must be registered before GamePhase catches up on milestones.
 */
namespace Quandrel.GrillRush;

using Quandrel.Application.FirebaseSDK;
using Quandrel.Application.GameInitialization;
using Quandrel.Application.LoadingScreen;
using Quandrel.Application.Notifications;
using Quandrel.Application.SaveState;
using Quandrel.Application.TargetFrameRate;
using Quandrel.GrillRush.Analytics;
using Quandrel.GrillRush.Economy;
using Quandrel.GrillRush.Level;
using Quandrel.GrillRush.SaveState;
using Quandrel.GrillRush.Tutorial;
using Quandrel.Runtime;
using Quandrel.Shared.MilestoneBar;
using Quandrel.Shared.Rounds;
using Quandrel.Utils;

/// <summary>A visit to the restaurant: one scene, one day without end, until the player goes home.</summary>
public sealed class GrillRushController(
    RestaurantSetup setup,
    MilestoneRewards rewards,
    IRoundController roundController,
    IEconomyAndGameplayMegaController economyController,
    IMilestoneController milestoneController,
    IMilestoneBarController milestoneBarController,
    ITutorialController tutorialController,
    ITimeScaleController timeScaleController,
    ISaveStateController saveStateController,
    ILoadingScreenController loadingScreenController,
    INotificationsController notificationsController,
    ITargetFrameRateController targetFrameRateController,
    IRemoteConfigController remoteConfigController,
    IGrillRushAnalyticsController analyticsController) : IGameController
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
            // Stops whatever still runs on the visit's token. The loading screen below therefore
            // takes the outer ct, as run.Token is cancelled by now; it is asked for here too
            // because Visit may have thrown before its own call.
            run.Cancel();
            await loadingScreenController.ShowLoadingScreen(LoadingScreenType.Secondary, ct);
        }
    }

    private async Task Visit(CancellationToken ct)
    {
        using var frameRate = targetFrameRateController.AddTarget(FrameRate.Default);
        // LevelConfigProvider makes the same test to choose its milestone table, so the two must
        // change together.
        bool hasNoMeta = remoteConfigController.GetBooleanValue(GrillRusherConsts.RemoteConfig.EARLY_META_KEY, false).IsValidFalse();
        analyticsController.SetUserPropertyIsUsingMeta(!hasNoMeta);
        // Only a save without a current level gets the first one; a returning player keeps his.
        if (!saveStateController.GetCurrentLevel().HasValue)
            saveStateController.ModifyState(new InitializeGrillRusherLevelSaveStateCommand(FIRST_LEVEL_NAME), SerializationTime.NextFrame);

        await using var round = await roundController.Begin(GAME_SCENE, ct);
        milestoneController.RegisterListener(rewards);
        milestoneController.RegisterStarGainedListener(rewards);
        try
        {
            await setup.SetUp(ct);
            await loadingScreenController.HideLoadingScreen(ct);
            await notificationsController.TryAskForPermission(ct);
            await GamePhase(ct);
            await loadingScreenController.ShowLoadingScreen(LoadingScreenType.Secondary, ct);
        }
        finally
        {
            milestoneController.UnregisterListener(rewards);
            milestoneController.UnregisterStarGainedListener(rewards);
            // MilestoneRewards leaves the clock stopped when it sends the player home, so it is
            // set going again here.
            timeScaleController.Unpause();
        }
    }

    private async Task GamePhase(CancellationToken ct)
    {
        using var phase = CancellationTokenSource.CreateLinkedTokenSource(ct);
        try
        {
            // Awaited before the tutorials and the game loop start. If this payment already sends
            // the player home, WaitUntilSentHome finds its condition met.
            await milestoneController.CatchUp(phase.Token);
            tutorialController.TryShowTutorials(phase.Token).Forget();
            // The first of the three to finish ends the day; cancelling the phase then stops the
            // other two and the tutorials, which nobody awaits.
            await Wait.First(ct,
                milestoneBarController.WaitUntilUserConfirmedToGoHome(phase.Token), rewards.WaitUntilSentHome(phase.Token),
                economyController.Gameloop(phase.Token));
        }
        finally { phase.Cancel(); }
    }
}
