namespace Quandrel.SplashChute;

/// <summary>What a race pays, by place; the first place is 0.</summary>
public interface ISplashChuteLevelRewards
{
    IReadOnlyList<int> SoftCurrencyForLevelByRank { get; }

    IReadOnlyList<int> ExperienceForLevelByRank { get; }
}
