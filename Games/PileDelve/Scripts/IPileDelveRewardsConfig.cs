namespace Quandrel.PileDelve;

/// <summary>What the game pays, and how many levels a task takes.</summary>
public interface IPileDelveRewardsConfig
{
    int LevelsForRewardsDuringFirstLevels { get; }
    int LevelsForRewards { get; }

    /// <summary>By level index; all later levels pay <see cref="Rewards"/> and more the deeper they are.</summary>
    IPileDelveLevelRewards[] RewardsForFirstLevels { get; }

    IPileDelveLevelRewards Rewards { get; }

    /// <summary>What a later level pays besides for each level that is deeper than <see cref="FirstGrowingLevelIndex"/>.</summary>
    IPileDelveLevelRewards RewardsGrowth { get; }

    int FirstGrowingLevelIndex { get; }

    /// <summary>From this level index on it grows no further.</summary>
    int LastGrowingLevelIndex { get; }

    int ExperienceForLoss { get; }
}
