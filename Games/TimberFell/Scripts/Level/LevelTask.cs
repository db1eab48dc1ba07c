namespace Quandrel.TimberFell.Level;

using Quandrel.Application.SaveState;
using Quandrel.Shared.MilestoneBar;
using Quandrel.Shared.MilestoneBar.GameTasks;
using Quandrel.TimberFell.Economy;
using Quandrel.TimberFell.SaveState;
using Quandrel.Utils;

/// <summary>What the bar at the top asks for: a prize every few levels, and the game for good after enough of them.</summary>
public sealed class LevelTask(
    IMilestoneBarController milestoneBarController,
    ILevelController levelController,
    IEconomyController economyController,
    ISaveStateController saveStateController)
{
    public Option<GameTask> Current { get; private set; }

    public void Show()
    {
        int levelNumber = levelController.CurrentLevelIndex.CurrentValue + 1;
        Current = LevelGameTaskUtils.GetTaskFromLevels(
            levelNumber, levelController.RewardsEveryXLevels, LevelGameTaskUtils.COMPLETE_LEVELS, default).ToOption();
        milestoneBarController.ShowMilestoneBar(new(levelNumber), new(new GameCurrency(economyController.Coins, default)), Current);
    }

    public void Hide() => milestoneBarController.HideMilestoneBar();

    /// <returns>True when the level that was just completed has opened the game for good.</returns>
    public Task<bool> TryUnlockGame(CancellationToken ct) =>
        milestoneBarController.TryUnlockGameThroughMilestoneReached(saveStateController.GetCompletedTimberFellLevels(), ct);
}
