namespace Quandrel.SplashChute;

/// <summary>What races pay, and how often they fill the chest bar.</summary>
public interface ISplashChuteRewardsConfig
{
    int ChestEveryXInFirstLevels { get; }

    int ChestEveryXLevels { get; }

    /// <summary>One entry for each of the first races that are finished.</summary>
    IReadOnlyList<ISplashChuteLevelRewards> RewardsForFirstLevels { get; }

    /// <summary>All later ones.</summary>
    ISplashChuteLevelRewards Rewards { get; }

    /// <summary>Whoever comes in later is paid like the last of so many.</summary>
    int MaxContestants { get; }
}
