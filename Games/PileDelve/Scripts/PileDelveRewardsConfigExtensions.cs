namespace Quandrel.PileDelve;

/// <summary>Looks rewards up.</summary>
public static class PileDelveRewardsConfigExtensions
{
    public static (int SoftCurrency, int Experience) GetRewardsForLevel(
        this IPileDelveRewardsConfig config, int levelIndex, bool shouldUseTutorialRewards)
    {
        var first = config.RewardsForFirstLevels;
        if (shouldUseTutorialRewards && levelIndex < first.Length)
            return (first[levelIndex].SoftCurrencyForLevel, first[levelIndex].ExperienceForLevel);
        int depth = Math.Clamp(levelIndex, config.FirstGrowingLevelIndex, config.LastGrowingLevelIndex) - config.FirstGrowingLevelIndex;
        return (config.Rewards.SoftCurrencyForLevel + depth * config.RewardsGrowth.SoftCurrencyForLevel,
            config.Rewards.ExperienceForLevel + depth * config.RewardsGrowth.ExperienceForLevel);
    }
}
