/*
 * Turns the authored numbers of a level into player sizes, growth requirements, completion and
 * coins. Completion is read from the state of the attempt, as eaten size or as damage to the boss,
 * and the coin reward is built on that share. The methods change nothing, so their results depend
 * only on these fields and on the arguments.
 */
namespace Quandrel.MunchSwell.Configs;

using System.Numerics;
using Quandrel.MunchSwell.Level;
using Quandrel.Runtime;
using static MunchSwellStatic;

/// <summary>An authored level.</summary>
public sealed class MunchSwellLevelConfig : IMunchSwellLevelConfig
{
    /// <summary>Beyond it a level counts as done.</summary>
    private const float Done = 0.9999f;

    public required string _sceneId;
    public required Sprite _bossIcon;
    public Vector3 _startPosition;
    public bool _disableBoss, _disableUpgrades, _disableTimer;
    public Template<BossVisual>? _bossTemplate;
    public float _sizeFactor = 1, _sizeExperience, _playerLevelSizePow, _massRelationToSizePow;
    public int _sizeUpgradeCap, _timeUpgradeCap, _expUpgradeCap;
    public int _levelDuration, _bossHp;
    public int _minCoinReward, _baseCoinReward, _bossKillReward;

    /// <summary>Entry n is what it takes to leave size level n + 1.</summary>
    public required int[] _levelExperienceRequirements;

    public string SceneID => _sceneId;
    public Sprite BossIcon => _bossIcon;
    public Vector3 StartPosition => _startPosition;
    public bool DisableBoss => _disableBoss;
    public bool DisableUpgrades => _disableUpgrades;
    public bool DisableTimer => _disableTimer;
    /// <summary>
    /// Derived from two flags: setting both also takes the level out of the repetition in
    /// MunchSwellConfig.
    /// </summary>
    public bool IsTutorial => _disableTimer && _disableUpgrades;
    public Template<BossVisual>? BossTemplate => _bossTemplate;
    public float SizeFactor => _sizeFactor;
    public float SizeExperience => _sizeExperience;
    public float PlayerLevelSizePow => _playerLevelSizePow;
    public float MassRelationToSizePow => _massRelationToSizePow;
    public int LevelDuration => _levelDuration;
    public int BossHp => _bossHp;

    public int GetLevelCoinReward(IMunchSwellLevelState levelState)
    {
        float share = GetLevelCompletePercentage(levelState);
        // Runs from the minimum to the base reward: with 10 and 50, half a level gives 10 + 20 =
        // 30.
        int reward = _minCoinReward + (int)MathF.Round(share * (_baseCoinReward - _minCoinReward));
        // The kill reward comes on top for a full share, in a level without a boss too, where the
        // share is of eaten size.
        return share > Done ? reward + _bossKillReward : reward;
    }

    public int GetStatCap(UpgradeType upgradeType) => upgradeType switch
    {
        UpgradeType.Size => _sizeUpgradeCap,
        UpgradeType.Time => _timeUpgradeCap,
        UpgradeType.Exp => _expUpgradeCap,
        _ => 0,
    };

    /// <summary>
    /// Level 0 has exactly the size factor. With base 1.5 and factor 2, level 2 gives 2.25 * 2 =
    /// 4.5.
    /// </summary>
    public float GetPlayerSize(int playerLevel) => MathF.Pow(_playerLevelSizePow, playerLevel) * _sizeFactor;

    /// <summary>
    /// Levels count from 1: with two entries, level 2 reads the second and level 3 has no reachable
    /// requirement.
    /// </summary>
    public int GetExperienceRequirementForLevel(int level) =>
        level <= _levelExperienceRequirements.Length ? _levelExperienceRequirements[level - 1] : int.MaxValue;

    public float GetLevelCompletePercentage(IMunchSwellLevelState levelState)
    {
        // The float pair of the first branch makes the whole tuple float, so boss points are not
        // divided as integers.
        var (done, all) = _disableBoss
            ? (levelState.TotalSizeCollected.Value, levelState.TotalSizeInLevel.Value)
            : (levelState.BossMaxHp.Value - levelState.BossHp.Value, levelState.BossMaxHp.Value);
        // A total of 0 gives 0 instead of a division by zero, and the cap keeps damage beyond the
        // last point from exceeding 1.
        return all > 0 ? MathF.Min(done / all, 1) : 0;
    }
}
