namespace Quandrel.PileDelve;

using Quandrel.Application.Experience;
using Quandrel.PileDelve.UI;
using Quandrel.Shared.MilestoneBar.GameTasks;

/// <summary>What an attempt pays, and how the player sees it.</summary>
public sealed partial class PileDelveController
{
    private const string CHEST_SOURCE = "pd";

    /// <summary>The first levels have short tasks of their own; the count begins anew after them.</summary>
    private static GameTask CreateLevelTask(IPileDelveRewardsConfig config, int levelIndex)
    {
        int levelNumber = levelIndex + 1, firstLevels = config.RewardsForFirstLevels.Length;
        return levelNumber <= firstLevels
            ? LevelGameTaskUtils.GetTaskFromLevels(levelNumber, config.LevelsForRewardsDuringFirstLevels, LevelGameTaskUtils.COMPLETE_LEVELS, default)
            : LevelGameTaskUtils.GetTaskFromLevels(levelNumber - firstLevels, config.LevelsForRewards, LevelGameTaskUtils.COMPLETE_LEVELS, default);
    }

    private async Task VictoryPhase(IPileDelveRewardsConfig rewards, int levelIndex, int attempt, CancellationToken ct)
    {
        bool shouldUseTutorialRewards = levelIndex == 0 || IsFirstGame();
        var (softCurrencyAmount, experienceGained) = rewards.GetRewardsForLevel(levelIndex, shouldUseTutorialRewards);
        var winnings = _prizeController.Pay(new(softCurrencyAmount, experienceGained, ExperienceSource.PILEDELVE_WIN) { Task = _currentTask });

        var screen = new VictoryUIHandle(softCurrencyAmount, levelIndex + 2, winnings.Doubling, out var result);
        int levelNumber = levelIndex + 1;
        bool hasAd = winnings.Doubling.IsReadyToShow;
        _analyticsController.SendRewardUIOpen(levelNumber, attempt, hasAd);
        await _uiController.ShowUI(screen, ct);
        _analyticsController.SendRewardUIClose(levelNumber, attempt, hasAd,
            result.CurrentValue == VictoryUIHandle.ResultType.Watched, result.CurrentValue == VictoryUIHandle.ResultType.WatchError);
        await winnings.Show(CHEST_SOURCE, ct);
    }

    private Task GameOverPhase(IPileDelveRewardsConfig rewards, CancellationToken ct)
    {
        var winnings = _prizeController.Pay(new(0, rewards.ExperienceForLoss, ExperienceSource.PILEDELVE_LOSS));
        return _uiController.ShowUI(new GameOverUIHandle(winnings.ShowExperience), ct);
    }

    private bool IsFirstGame()
    {
        foreach (var unlock in _gameUnlockingController.GetUnlocks()) return unlock.GameId == _gameId;
        return false;
    }
}
