/*
 * Runs a visit from the loading of the scene to the return home. Run sets up the features once,
 * opens the overlay and repeats PlayLevel until it returns true. PlayLevel builds a level, lets
 * RunLevel wait for its end and unloads it behind the loading screen. The levels share
 * _isRestartRequested, which RequestRestart raises and WaitForRestartFlow lowers.
 */
namespace Quandrel.TimberFell;

using Quandrel.Application.GameFlow;
using Quandrel.Application.GameInitialization;
using Quandrel.Application.LoadingScreen;
using Quandrel.Application.UIBlocker;
using Quandrel.Runtime;
using Quandrel.Shared.Rounds;
using Quandrel.TimberFell.Analytics;
using Quandrel.TimberFell.Level;
using Quandrel.TimberFell.LevelTransition;
using Quandrel.TimberFell.PremiumCurrencyConversion;
using Quandrel.TimberFell.TriggerZones;
using Quandrel.TimberFell.UI;

/// <summary>Runs the game: one scene, and in it level after level until the player goes home.</summary>
public sealed class TimberFellController(
    IRoundController roundController,
    ILevelController levelController,
    ILevelTransitionController levelTransitionController,
    ITriggerZonesController triggerZonesController,
    IPremiumCurrencyConversionController premiumCurrencyConversionController,
    ILoadingScreenController loadingScreenController,
    IUIBlockerController uiBlockerController,
    IGameFlowController gameFlowController,
    FeatureSetup features,
    OverlayUIController overlay,
    LevelTask task,
    LevelCompletion completion,
    LevelReports reports) : ITimberFellController
{
    private const string SCENE = "TimberFellScene";

    private bool _isRestartRequested;

    /// <summary>
    /// Restarting also gives Complete, so the loop simply builds the current level again.
    /// </summary>
    private enum LevelResult
    {
        Complete = 0,
        GoHome = 1,
    }

    public async Task<GameId> Run(CancellationToken ct)
    {
        // Blocks the UI for the whole run. Disposal goes in reverse order, so the round ends
        // before this block is lifted.
        using var block = uiBlockerController.AddUIBlock(UIBlockType.Blocked);
        await using var round = await roundController.Begin(SCENE, ct);
        await features.SetupAfterSceneLoad(round, ct);
        overlay.ShowOverlayUI();
        // The condition does all the work: each false plays another level, the first true leaves
        // the loop.
        while (!await PlayLevel(round, ct)) { }
        return CommonGameIds.HOME;
    }

    public void RequestRestart() => _isRestartRequested = true;

    /// <summary>True when the visit ends with it.</summary>
    private async Task<bool> PlayLevel(Round round, CancellationToken ct)
    {
        reports.SendLevelStartedAnalytics();
        await levelController.LoadCurrentLevel(ct);
        // Must follow the loading of the level and come before the loading screen lifts.
        await features.SetupAfterLevelLoad(ct);
        task.Show();
        premiumCurrencyConversionController.UpdateOffers();
        await Wait.All(loadingScreenController.HideLoadingScreen(ct), levelTransitionController.StartLevelTransition(ct));
        var result = await RunLevel(round, ct);
        gameFlowController.IsSentIntoGame = false;      // he has played, and may be called home
        bool hasUnlockedGame = await task.TryUnlockGame(ct);
        // The unlock has been tried by now whatever the result, and ShouldReturnHome is read only
        // after IsSentIntoGame was lowered.
        bool isLeaving = result == LevelResult.GoHome || hasUnlockedGame || gameFlowController.ShouldReturnHome;
        // Restarted levels pass through here as well; only going home skips the exit transition.
        if (result == LevelResult.Complete) await levelTransitionController.ExitLevelTransition(ct);
        await loadingScreenController.ShowLoadingScreen(LoadingScreenType.Secondary, ct);
        await levelController.UnloadCurrentLevel(ct);
        task.Hide();
        return isLeaving;
    }

    /// <summary>Whatever happens first ends the level.</summary>
    private async Task<LevelResult> RunLevel(Round round, CancellationToken ct)
    {
        triggerZonesController.SetWaypointsAllowed(true);
        // Set from inside the round and read after it; it stays false if the round ends before one
        // of the flows does.
        bool hasTakenPortal = false;
        bool isGoingHome = await round.Play(async level =>
        {
            // Passed first to Wait.First, so 0 means the portal, while completion is 1 and restart
            // 2.
            var portal = triggerZonesController.WaitUntilPlayerConfirmedToGoHome(level);
            hasTakenPortal = await Wait.First(level, portal, completion.LevelCompleteFlow(level), WaitForRestartFlow(level)) == 0;
        }, ct);
        triggerZonesController.SetWaypointsAllowed(false);
        // There are two ways home, the round's own result and the portal; without either, the
        // level counts as complete.
        if (!isGoingHome && !hasTakenPortal) return LevelResult.Complete;
        reports.SendLevelSuspendedAnalytics();
        return LevelResult.GoHome;
    }

    /// <summary>
    /// Checks the flag each frame and lowers it once seen, so that one request ends one level.
    /// </summary>
    private async Task WaitForRestartFlow(CancellationToken ct)
    {
        while (!_isRestartRequested) await Wait.NextFrame(ct);
        _isRestartRequested = false;
    }
}
