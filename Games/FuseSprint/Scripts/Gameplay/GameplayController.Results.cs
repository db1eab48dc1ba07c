/*
 * Carries a run from its end to the decision about what comes next. Play races WaitForSuccess
 * against WaitForFailure. The success side goes from the finish line through payout, chests and
 * milestone bar to the question of where to go, and returns the answer as a GameplayResult. Reward
 * must run before the chests are shown, because it fills the _winnings field they come from.
 */
namespace Quandrel.FuseSprint.Gameplay;

using Quandrel.Application.Experience;
using Quandrel.Application.ExperienceAnalytics;
using Quandrel.Application.SaveState;
using Quandrel.Application.UI;
using Quandrel.Application.UIBlocker;
using Quandrel.FuseSprint.Levels.SaveState;
using Quandrel.FuseSprint.UI;
using Quandrel.Runtime;
using Quandrel.Shared;
using Quandrel.Shared.Rounds;
using Quandrel.Utils;

/// <summary>What follows the finish line, and what follows a crash.</summary>
public sealed partial class GameplayController
{
    private const string CHEST_SOURCE = "fs";
    private const float IntoPortal = 1;

    /// <summary>A new player is sent home after these levels, and plays on after the others until he may choose.</summary>
    private const int FirstHomeLevel = 3, SecondHomeLevel = 6;

    private async Task<GameplayResult> WaitForSuccess(CancellationToken ct)
    {
        await _characterController.WaitUntilReachedFinishLine(ct);
        // The block covers only the stretch from the finish line to the level's end; the using
        // lifts it even if the wait is cancelled, so the reward screens can be tapped.
        using (_uiBlockerController.AddUIBlock(UIBlockType.Blocked))
        {
            _characterController.ActivateFinalRunCamera();
            await _characterController.WaitUntilReachedLevelEnd(ct);
            _characterController.StopRunning();
        }

        _characterController.ActivateEndCamera();
        var portal = Scenes.Find<EndPortal>(includeInactive: true);
        if (portal != null) portal.Object.SetActive(true);
        // Taken before Reward raises the saved level, so that AskWhereToGo still works with the
        // level just played.
        int level = LevelNumber;
        int coins = await Reward(level, ct);
        _characterController.RevertFinalRunCharacterToNormal();
        await _characterController.PlayFinalRewardCoinEffect(coins, ct);
        await _winnings!.ShowChests(CHEST_SOURCE, ct);
        if (await _milestoneBarController.TryUnlockGameThroughMilestoneReached(_levelController.CurrentLevelIndex, ct))
            return GameplayResult.ReadyToExit;
        // Only GoHome leads out of the game; any other answer starts the next run.
        if (await AskWhereToGo(level, ct) != PostGameUIResult.GoHome) return GameplayResult.ReadyForReload;
        if (portal != null) await LeaveThrough(portal, ct);
        return GameplayResult.ReadyToExit;
    }

    /// <summary>
    /// Null until the first win; Reward replaces it each time, and WaitForSuccess reads it
    /// afterwards.
    /// </summary>
    private Winnings? _winnings;

    /// <summary>All of it is stored before any screen shows it: whoever leaves early loses nothing.</summary>
    /// <returns>The game's own coins.</returns>
    private async Task<int> Reward(int level, CancellationToken ct)
    {
        // Read before the level command below changes the save, so that all analytics calls here
        // report the attempt that was won.
        int attempt = AttemptNumber;
        _fuseSprintAnalyticsController.SendRunFinished(level, attempt);
        int levelIndex = _levelController.CurrentLevelIndex;
        // Without an engine in the scene all three amounts are 0, yet the level still counts as
        // won.
        var (coins, softCurrency, experience) = Engine.Map(static engine => engine.RewardConfig).Match(
            config => (config.CalculateRewardForLevel(levelIndex), config.SoftCurrencyForLevel, config.ExpForSuccesfulLevel), static () => (0, 0, 0));
        _gameCurrency.Value += coins;
        _saveStateController.ModifyState(new IncreaseCurrentFuseSprintLevelCommand(), SerializationTime.NextFrame);
        _winnings = _prizeController.Pay(new(softCurrency, experience, ExperienceSource.FUSESPRINT_WIN)
        {
            Task = _currentTask, GameEconomy = new BasicGameEconomyIncreaseHandle(coins, _gameCurrency), IsCountedAtOnce = true,
        });
        _characterController.CloseInputUI();

        // The local copy ties the screen's callback to this run's winnings, even if the field is
        // set again later.
        var winnings = _winnings;
        bool hasAd = winnings.Doubling.HasVideo;
        var screen = new LevelCompletedUIHandle(coins, softCurrency, () => winnings.ShowExperience(ct), winnings.Doubling);
        _fuseSprintAnalyticsController.SendRewardUIOpen(level, attempt, hasAd);
        await _uiController.ShowUI(screen, ct);
        var result = screen.Result.Value;
        _fuseSprintAnalyticsController.SendRewardUIClose(
            level, attempt, hasAd, result == LevelCompletedUIHandle.ResultType.Watched, result == LevelCompletedUIHandle.ResultType.WatchError);
        return coins;
    }

    private async Task<PostGameUIResult> AskWhereToGo(int level, CancellationToken ct)
    {
        // While the player may not choose, levels 1, 2, 4 and 5 offer only the next run, levels 3
        // and 6 only the way home, and from level 7 on both are open. A player who may choose has
        // both at every level.
        bool mayChoose = _gameFlowController.IsPlayerAllowedHome, isHomeLevel = level is FirstHomeLevel or SecondHomeLevel;
        bool isGoHomeEnabled = mayChoose || isHomeLevel || level > SecondHomeLevel;
        var screen = new PostGameUIHandle(
            nextLevelNumber: level + 1,
            isGoHomeEnabled,
            isPlayAgainEnabled: mayChoose || !isHomeLevel,
            shouldShowChestNotification: isGoHomeEnabled && _saveStateController.GetCurrentState().RewardChests.Any(),
            shouldShowUnlockNotification: isGoHomeEnabled && _saveStateController.CanPayForExpansion(),
            _experienceController.HasPendingLevel,
            out var result) { IsWantedAtHome = _gameFlowController.ShouldReturnHome };
        await _uiController.ShowUI(screen, ct);
        return result.CurrentValue;
    }

    private async Task LeaveThrough(EndPortal portal, CancellationToken ct)
    {
        portal.PlayGoToHomeAnimation(_cameraController);
        _characterController.PlaySendHomeSound();
        _characterController.ScaleFinalRunCharacterToZero();
        // Holds the run open for IntoPortal seconds, because the loading screen is called up once
        // the result is returned.
        await Wait.Seconds(IntoPortal, ct);
    }

    /// <summary>
    /// Sends no command that raises the level, so the reload that follows a crash brings the same
    /// one.
    /// </summary>
    private async Task WaitForFailure(CancellationToken ct)
    {
        await _characterController.WaitUntilCrashed(ct);
        _hapticsController.HeavyFeedback();
        _fuseSprintAnalyticsController.SendRunFailed(LevelNumber, AttemptNumber);
        // The loop runs once if the scene has an engine. Without one there is neither experience
        // nor a game over screen, and the run simply ends.
        foreach (var engine in Engine)
        {
            var winnings = _prizeController.Pay(new(0, engine.RewardConfig.ExpForFailedLevel, ExperienceSource.FUSESPRINT_LOSS));
            await _uiController.ShowUI(new GameOverUIHandle(winnings.ShowExperience), ct);
        }
    }
}
