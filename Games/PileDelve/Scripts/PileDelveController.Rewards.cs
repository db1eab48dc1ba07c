/*
 * Works out the milestone task of a level and pays for its result. Both phases call the prize
 * controller first, since their screens show what it returns, and then wait until the screen is
 * hidden. A victory also reports the opening and closing of its screen and shows the winnings at
 * the end; a defeat pays experience only and shows how many rings were left.
 */
namespace Quandrel.PileDelve;

using Quandrel.Application.Experience;
using Quandrel.Application.ExperienceAnalytics;
using Quandrel.Application.UI;
using Quandrel.PileDelve.UI;
using Quandrel.Runtime;
using Quandrel.Shared.MilestoneBar.GameTasks;
using Quandrel.Shared.Rounds;

/// <summary>What an attempt pays, and how the player sees it.</summary>
public sealed partial class PileDelveController
{
    private const string CHEST_SOURCE = "pd";

    /// <summary>The first levels have short tasks of their own; the count begins anew after them.</summary>
    private static GameTask CreateLevelTask(IPileDelveRewardsConfig config, int levelIndex)
    {
        // With three first levels, level index 4 is number 5 and becomes level 2 of the later
        // tasks.
        int levelNumber = levelIndex + 1, firstLevels = config.RewardsForFirstLevels.Length;
        return levelNumber <= firstLevels
            ? LevelGameTaskUtils.GetTaskFromLevels(levelNumber, config.LevelsForRewardsDuringFirstLevels, LevelGameTaskUtils.COMPLETE_LEVELS, default)
            : LevelGameTaskUtils.GetTaskFromLevels(levelNumber - firstLevels, config.LevelsForRewards, LevelGameTaskUtils.COMPLETE_LEVELS, default);
    }

    private async Task VictoryPhase(IPileDelveEngine engine, int levelIndex, int attempt, CancellationToken ct)
    {
        // The tutorial rewards apply to the first level, and to any level while this game heads
        // the list of unlocks.
        bool shouldUseTutorialRewards = levelIndex == 0 || IsFirstGame();
        var (softCurrencyAmount, experienceGained) = engine.RewardsConfig.GetRewardsForLevel(levelIndex, shouldUseTutorialRewards);
        var winnings = prizeController.Pay(new(softCurrencyAmount, experienceGained, ExperienceSource.PILEDELVE_WIN) { Task = _currentTask });

        // The screen names the next level: after index 3, which is level 4, it gets 5.
        var screen = new VictoryUIHandle(softCurrencyAmount, levelIndex + 2, winnings.Doubling, engine.Dive);
        int levelNumber = levelIndex + 1;
        // Read once, so that the opening and the closing report the same offer.
        bool hasAd = winnings.Doubling.HasVideo;
        analyticsController.SendRewardUIOpen(levelNumber, attempt, hasAd);
        uiController.ShowUI(screen, ct).Forget();
        await screen.WaitUntilHide(ct);         // the next level does not wait for it to sink away
        var result = screen.Result.Value;
        analyticsController.SendRewardUIClose(levelNumber, attempt, hasAd,
            result == VictoryUIHandle.ResultType.Watched, result == VictoryUIHandle.ResultType.WatchError);
        await winnings.Show(CHEST_SOURCE, ct);
    }

    private async Task GameOverPhase(IPileDelveEngine engine, CancellationToken ct)
    {
        var winnings = prizeController.Pay(new(0, engine.RewardsConfig.ExperienceForLoss, ExperienceSource.PILEDELVE_LOSS));
        // Never less than 1: with 40 rings and 25 broken it is 15, and with all 40 broken it is
        // still 1.
        int ringsLeft = Math.Max(1, engine.GetStackHeight() - engine.LevelProgress.CurrentValue);
        var screen = new GameOverUIHandle(winnings.ShowExperience, engine.Dive, ringsLeft);
        uiController.ShowUI(screen, ct).Forget();
        await screen.WaitUntilHide(ct);
    }

    private bool IsFirstGame()
    {
        // Returns on the first unlock, so only that one is compared; with no unlocks the answer is
        // false.
        foreach (var unlock in gameUnlockingController.GetUnlocks()) return unlock.GameId == gameId;
        return false;
    }
}
