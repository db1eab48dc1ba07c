namespace Quandrel.PileDelve;

using Quandrel.Application;
using Quandrel.Application.Chests;
using Quandrel.Application.Experience;
using Quandrel.PileDelve.UI;
using Quandrel.Runtime;
using Quandrel.Shared;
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

    private async Task VictoryPhase(int levelIndex, int attempt, CancellationToken ct)
    {
        foreach (var engine in _engine)
        {
            bool shouldUseTutorialRewards = levelIndex == 0 || IsFirstGame();
            var (softCurrencyAmount, experienceGained) = engine.RewardsConfig.GetRewardsForLevel(levelIndex, shouldUseTutorialRewards);
            _milestoneBarController.ShowSoftCurrency();
            _softCurrencyController.AddSoftCurrency(softCurrencyAmount, false);
            var experienceStep = _experienceController.AddExperience(experienceGained, ExperienceSource.PILEDELVE_WIN).ToList();
            var progressionStep = CompleteTaskStep();

            var extraRewards = _multiplyRewardsByAdController.CreateGenericDoubleRewardsHandler(
                softCurrencyAmount, _softCurrencyController, new EmptyEconomyHandle());
            var screen = new VictoryUIHandle(softCurrencyAmount, levelIndex + 2, extraRewards, out var result);
            int levelNumber = levelIndex + 1;
            bool hasAd = extraRewards.IsReadyToShow;
            _analyticsController.SendRewardUIOpen(levelNumber, attempt, hasAd);
            await _uiController.ShowUI(screen, ct);
            _analyticsController.SendRewardUIClose(levelNumber, attempt, hasAd,
                result.CurrentValue == VictoryUIHandle.ResultType.Watched, result.CurrentValue == VictoryUIHandle.ResultType.WatchError);

            _softCurrencyController.UpdateCurrentAmountFromSaveState();
            await _milestoneBarController.ShowExperienceProgress(experienceStep, ct);
            if (progressionStep.Count > 0) await _chestRewardsController.ShowChestRewardProgress(progressionStep, 0, CHEST_SOURCE, ct);
        }
    }

    private async Task GameOverPhase(CancellationToken ct)
    {
        foreach (var engine in _engine)
        {
            var steps = _experienceController.AddExperience(engine.RewardsConfig.ExperienceForLoss, ExperienceSource.PILEDELVE_LOSS).ToList();
            await _uiController.ShowUI(new GameOverUIHandle(token => _milestoneBarController.ShowExperienceProgress(steps, token)), ct);
        }
    }

    /// <summary>A finished task fills the chest bar once.</summary>
    private List<ChestProgressionStep> CompleteTaskStep()
    {
        foreach (var task in _currentTask)
        {
            LevelGameTaskUtils.IncreaseTaskProgress(task, 1);
            if (task.IsFinished) return [.. _chestRewardsController.IncreaseChestProgression(_gameId, Permille.Whole)];
        }

        return [];
    }

    private bool IsFirstGame()
    {
        foreach (var unlock in _gameUnlockingController.GetUnlocks()) return unlock.GameId == _gameId;
        return false;
    }
}
