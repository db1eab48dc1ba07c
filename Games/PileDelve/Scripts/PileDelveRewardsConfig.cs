namespace Quandrel.PileDelve;

/// <summary>The authored rewards. A task takes one level at least.</summary>
public sealed class PileDelveRewardsConfig : IPileDelveRewardsConfig
{
    public required int _levelsForRewardsDuringFirstLevels, _levelsForRewards, _experienceForLoss, _firstGrowingLevelIndex, _lastGrowingLevelIndex;
    public required PileDelveLevelRewards[] _rewardsForFirstLevels;
    public required PileDelveLevelRewards _rewards, _rewardsGrowth;

    public int LevelsForRewardsDuringFirstLevels => Math.Max(_levelsForRewardsDuringFirstLevels, 1);
    public int LevelsForRewards => Math.Max(_levelsForRewards, 1);
    public IPileDelveLevelRewards[] RewardsForFirstLevels => _rewardsForFirstLevels;
    public IPileDelveLevelRewards Rewards => _rewards;
    public IPileDelveLevelRewards RewardsGrowth => _rewardsGrowth;
    public int FirstGrowingLevelIndex => _firstGrowingLevelIndex;
    public int LastGrowingLevelIndex => _lastGrowingLevelIndex;
    public int ExperienceForLoss => _experienceForLoss;
}
