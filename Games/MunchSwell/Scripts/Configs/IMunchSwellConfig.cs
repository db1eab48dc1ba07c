namespace Quandrel.MunchSwell.Configs;

using Quandrel.MunchSwell.Level;
using Quandrel.Runtime;
using static MunchSwellStatic;

/// <summary>The numbers that hold for all levels.</summary>
public interface IMunchSwellConfig
{
    /// <summary>What a video adds when the time is up.</summary>
    int TimeAdRewardSeconds { get; }

    int TimeIncreasePerTimeLevel { get; }
    int TimeIncreasePerSkinLevel { get; }

    /// <summary>False when there is no further step.</summary>
    bool GetUpgradeCost(UpgradeType upgradeType, int level, out int cost);

    /// <summary>After the last level all but the tutorials come again.</summary>
    IMunchSwellLevelConfig GetLevelConfig(int level);

    /// <summary>The first one is the player's from the start.</summary>
    IReadOnlyList<IMunchSwellSkinConfig> SkinConfigs { get; }

    int MenuAdBoostCoinAmount { get; }

    /// <summary>Added to the creature's speed, as a share of it.</summary>
    float MenuAdBoostSpeedMultiplier { get; }

    /// <summary>Size levels.</summary>
    int MenuAdBoostSize { get; }

    float GetExperienceOfSize(float size, int playerExpLevel, IMunchSwellLevelConfig levelConfig);

    Template<BossRoom> BossRoomTemplate { get; }
}
