/*
 * Keeps the authored payments and chest intervals and hands them out read-only through
 * ISplashChuteRewardsConfig.
 */
namespace Quandrel.SplashChute;

/// <summary>The authored rewards.</summary>
public sealed class SplashChuteRewardsConfig : ISplashChuteRewardsConfig
{
    public required int _chestEveryXInFirstLevels, _chestEveryXLevels;
    /// <summary>
    /// Its length also sets where the later rules begin: with four entries the fifth race is paid
    /// from _rewards and counts as the first towards _chestEveryXLevels.
    /// </summary>
    public required SplashChuteLevelRewards[] _rewardsForFirstLevels;
    public required SplashChuteLevelRewards _rewards;
    public required int _maxContestants;

    public int ChestEveryXInFirstLevels => _chestEveryXInFirstLevels;
    public int ChestEveryXLevels => _chestEveryXLevels;
    public IReadOnlyList<ISplashChuteLevelRewards> RewardsForFirstLevels => _rewardsForFirstLevels;
    public ISplashChuteLevelRewards Rewards => _rewards;
    public int MaxContestants => _maxContestants;
}
