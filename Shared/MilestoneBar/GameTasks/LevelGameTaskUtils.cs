namespace Quandrel.Shared.MilestoneBar.GameTasks;

using Quandrel.Runtime;
using Quandrel.Utils;

/// <summary>Tasks of games that pay a reward every few levels.</summary>
public static class LevelGameTaskUtils
{
    public const string COMPLETE_LEVELS = "Complete <b>{0}/{1}</b> levels";

    /// <param name="levelNumber">The level about to be played; the first is 1.</param>
    public static GameTask GetTaskFromLevels(int levelNumber, int rewardEveryLevel, string startingText, Option<Sprite> icon)
    {
        long played = (long)levelNumber - 1;
        return new(startingText, (int)(rewardEveryLevel == 0 ? played : played % rewardEveryLevel), rewardEveryLevel, icon);
    }

    public static void IncreaseTaskProgress(GameTask task, int amount) => task.SetStepsProgress(task.StepsProgress.CurrentValue + amount);
}
