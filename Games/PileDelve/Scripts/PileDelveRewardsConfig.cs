/*
 * Exposes the authored numbers through the interface, raising only the task lengths where needed.
 */
namespace Quandrel.PileDelve;

/// <summary>The authored rewards. A task takes one level at least.</summary>
public sealed class PileDelveRewardsConfig : IPileDelveRewardsConfig
{
    public required int _levelsForRewardsDuringFirstLevels, _levelsForRewards, _experienceForLoss;
    public required PileDelveLevelRewards[] _rewardsForFirstLevels;
    public required PileDelveLevelRewards _rewards;

    /// <summary>
    /// An authored 0 or -2 counts as 1; 3 stays 3.
    /// </summary>
    public int LevelsForRewardsDuringFirstLevels => Math.Max(_levelsForRewardsDuringFirstLevels, 1);
    public int LevelsForRewards => Math.Max(_levelsForRewards, 1);
    /// <summary>
    /// The authored array itself, not a copy: writing to it would change the config.
    /// </summary>
    public IPileDelveLevelRewards[] RewardsForFirstLevels => _rewardsForFirstLevels;
    public IPileDelveLevelRewards Rewards => _rewards;
    public int ExperienceForLoss => _experienceForLoss;
}
