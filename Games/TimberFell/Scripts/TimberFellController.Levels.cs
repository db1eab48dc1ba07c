/*
 * Takes one level from its start report to its unloading and tells the caller whether the visit
 * ends there. PlayLevel builds the level behind the loading screen, and RunLevel waits for the
 * portal, the completion or a restart. LevelCompleteFlow sells the remaining logs, stores the
 * completion and has PayRewards show each reward. ShowMilestoneBar must run before that, because
 * it sets the _currentTask that PayRewards hands on.
 */
namespace Quandrel.TimberFell;

using Quandrel.Application.Experience;
using Quandrel.Application.ExperienceAnalytics;
using Quandrel.Application.LoadingScreen;
using Quandrel.Application.SaveState;
using Quandrel.Application.UIBlocker;
using Quandrel.Runtime;
using Quandrel.Shared.MilestoneBar;
using Quandrel.Shared.MilestoneBar.GameTasks;
using Quandrel.Shared.Rounds;
using Quandrel.TimberFell.Level;
using Quandrel.TimberFell.SaveState;
using Quandrel.TimberFell.UI;
using Quandrel.Utils;

// One level, from its building to its end.
public sealed partial class TimberFellController
{
    private const string CHEST_SOURCE = "tf";
    private const float ChestDelay = 0.05f;
    private const uint Decimals = 2;

    /// <summary>
    /// A restart comes out as Complete too, since RunLevel only tells going home from everything
    /// else.
    /// </summary>
    private enum LevelResult
    {
        Complete = 0,
        GoHome = 1,
    }

    /// <summary>True when the visit ends with it.</summary>
    private async Task<bool> PlayLevel(Round round, CancellationToken ct)
    {
        // Runs before loading, so the start date of a new level includes the loading time.
        SendLevelStartedAnalytics();
        await levelController.LoadCurrentLevel(ct);
        await SetupLevelFeatures(ct);
        ShowMilestoneBar();
        premiumCurrencyConversionController.UpdateOffers();
        // The screen may lift only now that the level is built and set up.
        await Wait.All(loadingScreenController.HideLoadingScreen(ct), levelTransitionController.StartLevelTransition(ct));
        var result = await RunLevel(round, ct);
        // Asked after RunLevel, so that CompletedLevelCount is read once the completion has been
        // stored.
        bool hasUnlockedGame = await milestoneBarController.TryUnlockGameThroughMilestoneReached(CompletedLevelCount, ct);
        if (result == LevelResult.Complete) await levelTransitionController.ExitLevelTransition(ct);
        // One reason is enough: even a completed level ends the visit when a game was unlocked or
        // the game flow wants the player home.
        bool isLeaving = result == LevelResult.GoHome || gameFlowController.ShouldReturnHome || hasUnlockedGame;
        await loadingScreenController.ShowLoadingScreen(isLeaving ? LoadingScreenType.Secondary : LoadingScreenType.Brief, ct);
        // The loading screen covers the view by now, so the player does not see the level vanish.
        await levelController.UnloadCurrentLevel(ct);
        milestoneBarController.HideMilestoneBar();
        return isLeaving;
    }

    /// <summary>
    /// Needs the loaded level. The wood logs are awaited before the other features are set up.
    /// </summary>
    private async Task SetupLevelFeatures(CancellationToken ct)
    {
        await woodLogsController.SetupAfterLevelLoad(ct);
        // Takes the strength from the level's start, so that an upgrade made midway does not
        // resize the trees when the level is resumed.
        treeController.SetupAfterLevelLoad(playerCharacterController.PlayerStrengthAtLevelStart);
        playerCharacterController.SetupAfterLevelLoad();
        economyController.SetupAfterLevelLoad();
        var hat = await saveStateController.GetPlayerHatConfig(hatsController, ct);
        // The zones and the environment each have their own switch for the portal, so both must be
        // set alike.
        triggerZonesController.SetEnabledForHomePortal(false);
        environmentController.SetEnabledForHomePortal(false);
        await playerCharacterController.SetupHat(hat, ct);
    }

    /// <summary>
    /// The index counts from 0 and the bar from 1, so index 0 is shown as level 1; the task is
    /// worked out from the same number.
    /// </summary>
    private void ShowMilestoneBar()
    {
        int levelNumber = levelController.CurrentLevelIndex.CurrentValue + 1;
        _currentTask = LevelGameTaskUtils.GetTaskFromLevels(
            levelNumber, levelController.RewardsEveryXLevels, LevelGameTaskUtils.COMPLETE_LEVELS, default).ToOption();
        milestoneBarController.ShowMilestoneBar(new(levelNumber), new(new GameCurrency(economyController.Coins, default)), _currentTask);
    }

    /// <summary>Whatever happens first ends the level.</summary>
    private async Task<LevelResult> RunLevel(Round round, CancellationToken ct)
    {
        triggerZonesController.SetWaypointsAllowed(true);
        bool hasTakenPortal = false;
        // Wait.First gives the position of the flow that ended first: the portal is 0, completion
        // 1 and restart 2. Keep the portal in front, or the comparison with 0 picks the wrong
        // flow.
        bool isGoingHome = await round.Play(async level => hasTakenPortal = await Wait.First(
            level, triggerZonesController.WaitUntilPlayerConfirmedToGoHome(level), LevelCompleteFlow(level), WaitForRestartFlow(level)) == 0, ct);
        triggerZonesController.SetWaypointsAllowed(false);
        // Only a level left by the round or the portal is reported as suspended.
        if (!isGoingHome && !hasTakenPortal) return LevelResult.Complete;
        SendLevelSuspendedAnalytics();
        return LevelResult.GoHome;
    }

    /// <summary>
    /// Looks at the flag once a frame. It is lowered afterwards, or the next level would end at
    /// once.
    /// </summary>
    private async Task WaitForRestartFlow(CancellationToken ct)
    {
        while (!_isRestartRequested) await Wait.NextFrame(ct);
        _isRestartRequested = false;
    }

    /// <summary>
    /// Ends the level once the player has reached the next level zone and the rewards are paid.
    /// </summary>
    private async Task LevelCompleteFlow(CancellationToken ct)
    {
        // Read before the completion is stored, so the reward reports keep the count with which
        // the level was played.
        int levelsBefore = CompletedLevelCount;
        joystickController.SetJoystickEnabled(true);
        // The finally takes the joystick away even when the portal or a restart cancels the wait.
        try { await triggerZonesController.WaitUntilPlayerEnteredNextLevelZone(ct); }
        finally { joystickController.SetJoystickEnabled(false); }

        triggerZonesController.SetWaypointsAllowed(false);
        // Collecting stops before the sale, so no new log joins the stack while the rest is sold.
        woodLogsController.StopCollecting();
        using (uiBlockerController.AddUIBlock(UIBlockType.Blocked)) await triggerZonesController.SellAllRemainingLogs(ct);

        // Stored before the rewards are shown, so the level stays completed even if the reward
        // screen is cut short.
        saveStateController.ModifyState(new CompleteTimberFellLevelCommand(
            levelController.IsCurrentLevelLastInSeason, levelController.IsCurrentLevelLastBeforeReferenceStrengthUpdate),
            SerializationTime.NextFrame);
        analyticsController.SendLevelCompleted(
            CompletedLevelCount, PassedTimeSinceLevelStartOrZero, playerCharacterController.GetRelativePlayerStrength());
        // Several rewards bring up one screen after another; an empty list shows none.
        foreach (var rewards in levelController.LevelRewards) await PayRewards(rewards, levelsBefore, ct);
    }

    /// <summary>
    /// Credits the game currency and pays the prize first, then shows the screen, and brings out
    /// the chests only when it has closed.
    /// </summary>
    private async Task PayRewards(LevelRewards rewards, int levelsBefore, CancellationToken ct)
    {
        economyController.GainLevelReward(rewards.GameCurrency);
        var winnings = prizeController.Pay(new(rewards.SoftCurrency, rewards.ExperienceAmount, ExperienceSource.TIMBERFELL_WIN)
        {
            Task = _currentTask, GameEconomy = economyController.CreateEconomyHandle(rewards.GameCurrency), IsCountedAtOnce = true,
        });
        // Read once, so that the open and close reports agree even if the ad's readiness changes
        // meanwhile.
        bool hasAd = winnings.Doubling.IsReadyToShow;
        analyticsController.SendRewardUIOpen(levelsBefore, hasAd);
        var screen = new LevelRewardsUIHandle(rewards.SoftCurrency, rewards.GameCurrency, () => winnings.ShowExperience(ct), winnings.Doubling);
        await uiController.ShowUI(screen, ct);
        // Both flags are false for any result other than a watched or a failed ad.
        analyticsController.SendRewardUIClose(levelsBefore, hasAd,
            screen.Result == OfferResult.Watched, screen.Result == OfferResult.WatchError);

        economyController.UpdateFromSaveState();
        await winnings.ShowChests(CHEST_SOURCE, ct, ChestDelay);
    }

    /// <summary>A level that is taken up again was reported before.</summary>
    private void SendLevelStartedAnalytics()
    {
        // Equal counts mean that this start was already sent: 3 completed and 3 tracked returns
        // here, 4 completed and 3 tracked goes on. The command below makes them equal again.
        if (saveStateController.GetTimberFellSaveState().Exists(static record => record.CompletedLevelCount == record.TrackedLevelCount)) return;
        saveStateController.ModifyState(new UpdateTrackedLevelTimberFellCommand(timeController.UtcNow), SerializationTime.NextFrame);
        analyticsController.SendLevelStarted(CompletedLevelCount);
    }

    private void SendLevelSuspendedAnalytics() => analyticsController.SendLevelLeftForHome(
        CompletedLevelCount, PassedTimeSinceLevelStartOrZero, levelController.CurrentLevelProgress.RoundToPrecision(Decimals),
        playerCharacterController.GetRelativePlayerStrength());
}
