namespace Quandrel.TitanDash;

using Quandrel.Runtime;

/// <summary>All numbers of the game, and which level and which chunks belong to a level index.</summary>
public interface ITitanDashConfig
{
    int PlayerBaseDamage { get; }
    int PlayerBaseHp { get; }
    int BossBaseDamage { get; }
    int BossBaseHp { get; }

    /// <summary>How far the kick sends the titan without any upgrade.</summary>
    int DefaultKickDistanceSteps { get; }

    IReadOnlyList<int> KickLevelCosts { get; }
    IReadOnlyList<int> WallDistanceLevelCosts { get; }
    IReadOnlyList<ITitanDashLevelConfig?> LevelConfigs { get; }
    float KickLevelEffect { get; }
    float WallDistanceLevelEffect { get; }

    /// <summary>Scale that every point of size adds.</summary>
    float VisualSizeMultiplier { get; }

    /// <summary>Share of its base that every point of size adds to a fighter's health and damage.</summary>
    float ScaleEffectOnStatsMultiplier { get; }

    float FightTempoResetTime { get; }
    float FightTempoIncrease { get; }
    int RageScoreReduceAmount { get; }
    float RageModeRadius { get; }
    float RageModeDuration { get; }
    float ReviveImmortalityDuration { get; }

    /// <summary>What each step of the score road adds to the multiplier.</summary>
    double ScoreMultiplierStep { get; }

    int RewardPerXLevels { get; }
    int SoftAndHardWallSeparation { get; }
    int DefaultWallDistance { get; }

    /// <param name="level">The first level is 0.</param>
    ITitanDashLevelConfig GetLevelConfig(int level);

    /// <summary>Seconds between two strikes of the titan.</summary>
    /// <param name="sizeRatio">The runner's size by the titan's.</param>
    double GetBossAttackInterval(float sizeRatio);

    /// <summary>In the order of the road; empty when the level is built by hand.</summary>
    IReadOnlyList<Template<LevelChunkVisual>> GetGeneratedChunkVisuals(int level, ITitanDashLevelConfig levelConfig);
}
