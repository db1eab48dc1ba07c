/*
 * Holds the numbers shared by all levels and answers the questions that need more than a stored
 * value: the price of a stat step, the config behind a level number and the experience for a bite.
 * Level numbers count from 1 and array entries from 0, so both look-ups by level shift by one.
 * Experience joins a stat factor kept here with two values of the level config that the caller
 * passes in.
 */
namespace Quandrel.MunchSwell.Configs;

using Quandrel.AddressableResources;
using Quandrel.MunchSwell.Level;
using Quandrel.Runtime;
using static MunchSwellStatic;

/// <summary>The authored levels, skins and prices.</summary>
public sealed class MunchSwellConfig : IMunchSwellConfig
{
    public required MunchSwellLevelConfig[] _levelConfigs;
    public int _timeAdRewardSeconds, _timeIncreasePerTimeLevel, _timeIncreasePerSkinLevel = 1;
    public int _menuAdBoostCoinAmount;
    public float _menuAdBoostSpeedMultiplier;
    public int _menuAdBoostSize;

    /// <summary>What each level of the stat makes of the experience for a bite.</summary>
    public float _expLevelPowEffect;

    /// <summary>Entry n raises a stat from level n + 1.</summary>
    public required int[] _sizeUpgradeCosts, _timeUpgradeCosts, _expUpgradeCosts;

    public required MunchSwellSkinConfig[] _skinConfigs;
    public required Template<BossRoom> _bossRoom;

    public int TimeAdRewardSeconds => _timeAdRewardSeconds;
    public int TimeIncreasePerTimeLevel => _timeIncreasePerTimeLevel;
    public int TimeIncreasePerSkinLevel => _timeIncreasePerSkinLevel;
    public IReadOnlyList<IMunchSwellSkinConfig> SkinConfigs => _skinConfigs;
    public int MenuAdBoostCoinAmount => _menuAdBoostCoinAmount;
    public float MenuAdBoostSpeedMultiplier => _menuAdBoostSpeedMultiplier;
    public int MenuAdBoostSize => _menuAdBoostSize;
    public Template<BossRoom> BossRoomTemplate => _bossRoom;

    public bool GetUpgradeCost(UpgradeType upgradeType, int level, out int cost)
    {
        cost = 0;
        int[]? costs = upgradeType switch
        {
            UpgradeType.Size => _sizeUpgradeCosts,
            UpgradeType.Time => _timeUpgradeCosts,
            UpgradeType.Exp => _expUpgradeCosts,
            _ => null,
        };
        // A type without a price list gives true with cost 0, which tells it apart from a stat
        // that has no further step.
        if (costs is null) return true;
        // With three prices, levels 1 to 3 have a cost and level 4 gives false. Level 0 would
        // index before the array and throw.
        if (level > costs.Length) return false;
        cost = costs[level - 1];
        return true;
    }

    public IMunchSwellLevelConfig GetLevelConfig(int level)
    {
        int index = level - 1;
        if (index < _levelConfigs.Length) return _levelConfigs[index];
        // With ten levels, three of them tutorials, level 11 has index 10 and gives entry 0 of the
        // other seven; level 18 starts them again. At least one level must not be a tutorial, or
        // the remainder divides by zero.
        var returning = Array.FindAll(_levelConfigs, static config => !config.IsTutorial);
        return returning[(index - _levelConfigs.Length) % returning.Length];
    }

    /// <summary>
    /// Dividing by the size factor evens out levels of different scale. Effect 1.5 at stat level 2,
    /// 10 experience per unit, size 4 and factor 2 give 2.25 * 40 / 2 = 45.
    /// </summary>
    public float GetExperienceOfSize(float size, int playerExpLevel, IMunchSwellLevelConfig levelConfig) =>
        MathF.Pow(_expLevelPowEffect, playerExpLevel) * (levelConfig.SizeExperience * size) / levelConfig.SizeFactor;

    /// <summary>Loads the config of the game.</summary>
    public sealed class Provider : AddressableResourcesProvider<MunchSwellConfig, IMunchSwellConfig>
    {
        protected override IEnumerable<string> AddressableKeys => ["MunchSwellConfig"];
    }
}
