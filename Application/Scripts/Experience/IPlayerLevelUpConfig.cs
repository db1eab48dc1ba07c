namespace Quandrel.Application.Experience;

/// <summary>What one player level needs and brings.</summary>
public interface IPlayerLevelUpConfig
{
    /// <summary>The experience needed to come here from the level before.</summary>
    int ExperienceNeededForLevelUp { get; }

    /// <summary>The level that this describes.</summary>
    int PlayerLevelConfigIsFor { get; }

    int SoftCurrencyReward { get; }
    int PremiumCurrencyReward { get; }

    /// <summary>Whether the level opens the next game of the unlock order.</summary>
    bool UnlocksGame { get; }

    string LevelUpTitle { get; }
    IReadOnlyList<ItemAndAmount> RewardsItems { get; }
    IReadOnlyList<string> RewardsAccessories { get; }
    IReadOnlyList<string> RewardsPet { get; }
    IReadOnlyList<ItemAndAmount> RewardChests { get; }
}
