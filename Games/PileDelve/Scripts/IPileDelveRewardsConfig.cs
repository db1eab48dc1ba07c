namespace Quandrel.PileDelve;

/// <summary>What the game pays, and how many levels a task takes.</summary>
public interface IPileDelveRewardsConfig
{
    int LevelsForRewardsDuringFirstLevels { get; }
    int LevelsForRewards { get; }

    /// <summary>By level index; all later levels pay <see cref="Rewards"/>.</summary>
    IPileDelveLevelRewards[] RewardsForFirstLevels { get; }

    IPileDelveLevelRewards Rewards { get; }

    int ExperienceForLoss { get; }
}
