namespace Quandrel.SplashChute;

using Quandrel.Shared.MilestoneBar.GameTasks;

/// <summary>Looks rewards up.</summary>
public static class SplashChuteRewardsConfigExtensions
{
    /// <param name="rankIndex">0 for the first place. Whoever comes in later than the tables know is paid like their last.</param>
    /// <param name="levelIndex">How many races were finished before; less than none, from a damaged save, counts as none.</param>
    public static (int SoftCurrency, int Experience) GetRewardsForRankOnLevel(this ISplashChuteRewardsConfig config, int rankIndex, int levelIndex)
    {
        var first = config.RewardsForFirstLevels;
        var rewards = levelIndex < first.Count ? first[Math.Max(levelIndex, 0)] : config.Rewards;
        return (At(rewards.SoftCurrencyForLevelByRank), At(rewards.ExperienceForLevelByRank));

        int At(IReadOnlyList<int> table) => table[Math.Min(rankIndex, table.Count - 1)];
    }

    /// <summary>The first races have short tasks of their own; the count begins anew after them.</summary>
    /// <param name="levelNumber">Of the race about to begin; the first is 1.</param>
    public static GameTask GetTask(this ISplashChuteRewardsConfig config, int levelNumber)
    {
        int firstLevels = config.RewardsForFirstLevels.Count;
        return levelNumber > firstLevels
            ? LevelGameTaskUtils.GetTaskFromLevels(levelNumber - firstLevels, config.ChestEveryXLevels, LevelGameTaskUtils.COMPLETE_LEVELS, default)
            : LevelGameTaskUtils.GetTaskFromLevels(levelNumber, config.ChestEveryXInFirstLevels, LevelGameTaskUtils.COMPLETE_LEVELS, default);
    }
}
