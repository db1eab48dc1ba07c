/*
 * Chooses between a level's own early reward and the common one.
 */
namespace Quandrel.PileDelve;

/// <summary>Looks rewards up.</summary>
public static class PileDelveRewardsConfigExtensions
{
    public static (int SoftCurrency, int Experience) GetRewardsForLevel(
        this IPileDelveRewardsConfig config, int levelIndex, bool shouldUseTutorialRewards)
    {
        var first = config.RewardsForFirstLevels;
        // With three early rewards, levels 0 to 2 use them and level 3 gets the common one.
        var rewards = shouldUseTutorialRewards && levelIndex < first.Length ? first[levelIndex] : config.Rewards;
        return (rewards.SoftCurrencyForLevel, rewards.ExperienceForLevel);
    }
}
