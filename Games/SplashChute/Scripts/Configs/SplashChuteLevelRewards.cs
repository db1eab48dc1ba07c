/*
 * Keeps what a race pays in two tables by place, index 0 for the first.
 */
namespace Quandrel.SplashChute;

/// <summary>The authored rewards of a race.</summary>
public sealed record SplashChuteLevelRewards : ISplashChuteLevelRewards
{
    private const int Places = 8;

    /// <summary>
    /// Must not be authored empty: GetRewardsForRankOnLevel falls back on the last entry.
    /// </summary>
    public int[] _softCurrencyForLevelByRank = new int[Places], _expForLevelByRank = new int[Places];

    public IReadOnlyList<int> SoftCurrencyForLevelByRank => _softCurrencyForLevelByRank;
    public IReadOnlyList<int> ExperienceForLevelByRank => _expForLevelByRank;
}
