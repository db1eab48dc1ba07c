namespace Quandrel.FuseSprint.Gameplay;

/// <summary>What the game pays.</summary>
public interface IRewardsDataConfig
{
    /// <summary>The game's own coins, by level index.</summary>
    IReadOnlyList<int> LevelRewards { get; }

    /// <summary>By so much the reward rises with each level beyond the list.</summary>
    int InterpolationConstant { get; }

    int BlockKillReward { get; }

    int MidGameEnemyReward { get; }

    /// <summary>For each hit point of a wall behind the finish line.</summary>
    int EndOfRunEnemyMultiplier { get; }

    int SoftCurrencyForLevel { get; }

    int ExpForSuccesfulLevel { get; }

    int ExpForFailedLevel { get; }

    /// <summary>After so many levels the chest bar is full.</summary>
    int TaskRewardEveryXLevels { get; }
}
