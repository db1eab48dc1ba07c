/*
 * Holds the authored values in public fields and shows them through the read-only properties of
 * ITitanDashConfig. Most are passed on as they stand; the titan's attack interval is chosen from
 * three by size, and the other part of the class picks levels and chunks. The nested Provider
 * loads the config by its key.
 */
namespace Quandrel.TitanDash;

using Quandrel.AddressableResources;
using Quandrel.Runtime;

/// <summary>The authored numbers, levels and chunks. A level index always gives the same level, on every device.</summary>
public sealed partial class TitanDashConfig : ITitanDashConfig
{
    public int _playerBaseDamage, _playerBaseHp, _bossBaseHp, _bossBaseDamage;
    /// <summary>
    /// The first three are seconds between strikes, by the titan's size against the runner's. The
    /// last is half the width of the band around 1 in which the two count as equal.
    /// </summary>
    public float _smallBossAttackInterval, _mediumBossAttackInterval, _bigBossAttackInterval, _bossSizeRatioForAttackInterval;
    public int _softAndHardWallSeparation, _defaultWallDistance, _defaultKickDistanceSteps;
    public double _scoreMultiplierStep;
    public int _rewardPerXLevels = 10;
    public float _kickLevelEffect, _wallDistanceLevelEffect;
    public required int[] _kickLevelCosts, _wallDistanceLevelCosts;
    public float _visualSizeMultiplier, _scaleEffectOnStatsMultiplier;
    public float _fightTempoResetTime, _fightTempoIncrease;
    public float _rageModeRadius, _rageModeDuration, _reviveImmortalityDuration;
    public int _rageScoreReduceAmount;

    /// <summary>For the levels after the last of <see cref="_levelConfigs"/>.</summary>
    public required TitanDashLevelConfig[] _generatedLevelConfigs;
    /// <summary>
    /// Index is the level, from 0. GetLevelConfig hands an entry out as not null, so each level
    /// that is played needs its slot filled.
    /// </summary>
    public required TitanDashLevelConfig?[] _levelConfigs;
    /// <summary>
    /// Start, middle and end chunks lie together here; the drawing sorts them by their ChunkType.
    /// </summary>
    public required Template<LevelChunkVisual>[] _chunkTemplates;

    public int PlayerBaseDamage => _playerBaseDamage;
    public int PlayerBaseHp => _playerBaseHp;
    public int BossBaseDamage => _bossBaseDamage;
    public int BossBaseHp => _bossBaseHp;
    public int DefaultKickDistanceSteps => _defaultKickDistanceSteps;
    /// <summary>
    /// The caller gets the array itself under a read-only type, not a copy.
    /// </summary>
    public IReadOnlyList<int> KickLevelCosts => _kickLevelCosts;
    public IReadOnlyList<int> WallDistanceLevelCosts => _wallDistanceLevelCosts;
    /// <summary>
    /// Entries may be null, so whoever goes through the list has to check each.
    /// </summary>
    public IReadOnlyList<ITitanDashLevelConfig?> LevelConfigs => _levelConfigs;
    public float KickLevelEffect => _kickLevelEffect;
    public float WallDistanceLevelEffect => _wallDistanceLevelEffect;
    public float VisualSizeMultiplier => _visualSizeMultiplier;
    public float ScaleEffectOnStatsMultiplier => _scaleEffectOnStatsMultiplier;
    public float FightTempoResetTime => _fightTempoResetTime;
    public float FightTempoIncrease => _fightTempoIncrease;
    public int RageScoreReduceAmount => _rageScoreReduceAmount;
    public float RageModeRadius => _rageModeRadius;
    public float RageModeDuration => _rageModeDuration;
    public float ReviveImmortalityDuration => _reviveImmortalityDuration;
    public double ScoreMultiplierStep => _scoreMultiplierStep;
    public int RewardPerXLevels => _rewardPerXLevels;
    public int SoftAndHardWallSeparation => _softAndHardWallSeparation;
    public int DefaultWallDistance => _defaultWallDistance;

    /// <summary>
    /// The ratio is the runner's size by the titan's, so a low one means a big titan. With a band
    /// of .2, anything below .8 takes the big interval, .8 up to just under 1.2 the medium, and 1.2
    /// or more the small.
    /// </summary>
    public double GetBossAttackInterval(float sizeRatio) =>
        sizeRatio < 1 - _bossSizeRatioForAttackInterval ? _bigBossAttackInterval
        : sizeRatio < 1 + _bossSizeRatioForAttackInterval ? _mediumBossAttackInterval
        : _smallBossAttackInterval;

    /// <summary>Loads the config of the game.</summary>
    public sealed class Provider : AddressableResourcesProvider<TitanDashConfig, ITitanDashConfig>
    {
        protected override IEnumerable<string> AddressableKeys => ["TitanDashConfig"];
    }
}
