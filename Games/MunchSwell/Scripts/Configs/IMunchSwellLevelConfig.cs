namespace Quandrel.MunchSwell.Configs;

using System.Numerics;
using Quandrel.MunchSwell.Level;
using Quandrel.Runtime;
using static MunchSwellStatic;

/// <summary>All numbers of one level.</summary>
public interface IMunchSwellLevelConfig
{
    string SceneID { get; }
    Sprite BossIcon { get; }
    Vector3 StartPosition { get; }

    /// <summary>A bonus level: what counts is how much was eaten.</summary>
    bool DisableBoss { get; }

    bool DisableUpgrades { get; }

    /// <summary>It lasts until enough has been eaten to beat the boss.</summary>
    bool DisableTimer { get; }

    bool IsTutorial { get; }
    Template<BossVisual>? BossTemplate { get; }

    /// <summary>Scales all sizes of the level.</summary>
    float SizeFactor { get; }

    /// <summary>For each unit of eaten size.</summary>
    float SizeExperience { get; }

    /// <summary>How much the creature grows with each level.</summary>
    float PlayerLevelSizePow { get; }

    float MassRelationToSizePow { get; }

    /// <summary>Seconds.</summary>
    int LevelDuration { get; }

    int BossHp { get; }

    int GetLevelCoinReward(IMunchSwellLevelState levelState);

    int GetStatCap(UpgradeType upgradeType);

    float GetPlayerSize(int playerLevel);

    /// <summary>What it takes to leave a size level; <see cref="int.MaxValue"/> at the last one.</summary>
    int GetExperienceRequirementForLevel(int level);

    /// <summary>0 to 1: of the boss, or of all that could be eaten.</summary>
    float GetLevelCompletePercentage(IMunchSwellLevelState levelState);
}
