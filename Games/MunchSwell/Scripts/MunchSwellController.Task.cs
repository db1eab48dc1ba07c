namespace Quandrel.MunchSwell;

using Quandrel.Application;
using Quandrel.Runtime;
using Quandrel.Shared.MilestoneBar.GameTasks;
using Quandrel.Shared.Rounds;
using Quandrel.Utils;
using static MunchSwellStatic;

/// <summary>Some boss fights, won or lost, make up a task that fills the chest bar.</summary>
public sealed partial class MunchSwellController
{
    private const string FIGHT_THE_BOSS = "Fight the boss {0}/{1} times", TASK_SOURCE = "mq_task_complete";
    private const int EarlyExperience = 210, LaterExperience = 700, CoinStep = 5;
    private const float CoinsPerExperience = 0.75f;

    private Option<GameTask> _currentGameTask;

    private int TotalBossFights => Read(static record => record.TotalBossFights);

    private int GetGameTaskTotalSteps() => TotalBossFights < TOTAL_FTUE_FIGHTS ? REQUIRED_FIGHTS_IN_FTUE : REQUIRED_FIGHTS_PER_TASK;

    /// <param name="isIncrease">A task that has just been finished shows as full, not as the next one's start.</param>
    private int GetGameTaskProgress(bool isIncrease)
    {
        int fights = TotalBossFights, steps = GetGameTaskTotalSteps();
        int progress = (fights < TOTAL_FTUE_FIGHTS ? fights : fights - TOTAL_FTUE_FIGHTS) % steps;
        return progress != 0 || !isIncrease ? progress : fights == TOTAL_FTUE_FIGHTS ? REQUIRED_FIGHTS_IN_FTUE : steps;
    }

    private void ValidateCurrentGameTask()
    {
        if (_currentGameTask.HasValue || GetCurrentLevel() <= TUTORIAL_LEVELS) return;
        int progress = GetGameTaskProgress(isIncrease: false), steps = GetGameTaskTotalSteps();
        var task = new GameTask(FIGHT_THE_BOSS, progress, steps, default) { Coins = Coins(Experience(TotalBossFights + steps - progress)) };
        _currentGameTask = task.ToOption();
        milestoneBarController.SetTask(task);
    }

    private static int Experience(int fights) => fights >= TOTAL_FTUE_FIGHTS ? LaterExperience : EarlyExperience;

    private static int Coins(int experience) => CalculationUtilities.CeilToNextMultiple((int)(experience * CoinsPerExperience), CoinStep);

    /// <summary>Paid with the fight that completes the task, and shown later: whoever leaves in between has it too.</summary>
    private Winnings? PayTask()
    {
        if (GetCurrentLevel() <= TUTORIAL_LEVELS || !_currentGameTask.Exists(task => GetGameTaskProgress(isIncrease: true) >= task.TotalSteps))
            return null;
        int experience = Experience(TotalBossFights);
        return prizeController.Pay(new(Coins(experience), experience, TASK_SOURCE) { ChestProgress = Permille.Whole, IsCountedAtOnce = true });
    }

    /// <summary>Shows the bar without a task too: a new player may have to press its way home.</summary>
    private async Task AdvanceTask(Winnings? winnings, CancellationToken ct)
    {
        milestoneBarController.ShowMilestoneBar(default, default, default);
        milestoneBarController.SetReturnHomeInteractable(false);
        foreach (var task in _currentGameTask)
        {
            task.SetStepsProgress(GetGameTaskProgress(isIncrease: true));
            await Wait.Seconds(TaskSeconds, ct);
        }

        if (winnings is null) return;
        await winnings.ShowExperience(ct);
        await winnings.ShowChests(_gameId.ToString(), ct);
        milestoneBarController.UpdateNotifications();
        _currentGameTask = default;
    }
}
