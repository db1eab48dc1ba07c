/*
 * Holds the payout numbers in public fields and shows them read-only through IRewardsDataConfig.
 * The level reward table alone has no default, so whoever creates the object must set it.
 * RewardsDataConfigExtensions reads that table together with the interpolation constant to find
 * the coins for a level.
 */
namespace Quandrel.FuseSprint.Gameplay;

/// <summary>What the game pays, as authored.</summary>
public sealed class RewardsDataConfig : IRewardsDataConfig
{
    public required int[] _levelRewards;
    public int _interpolationConstant = 10, _blockKillReward = 5, _midGameEnemyReward = 5, _endOfRunEnemyMultiplier = 5;
    public int _softCurrencyForLevel = 100, _expForSuccesfulLevel = 50, _expForFailedLevel = 10, _taskRewardEveryXLevels = 3;

    public IReadOnlyList<int> LevelRewards => _levelRewards;
    public int InterpolationConstant => _interpolationConstant;
    public int BlockKillReward => _blockKillReward;
    public int MidGameEnemyReward => _midGameEnemyReward;
    public int EndOfRunEnemyMultiplier => _endOfRunEnemyMultiplier;
    public int SoftCurrencyForLevel => _softCurrencyForLevel;
    public int ExpForSuccesfulLevel => _expForSuccesfulLevel;
    public int ExpForFailedLevel => _expForFailedLevel;
    public int TaskRewardEveryXLevels => _taskRewardEveryXLevels;
}
