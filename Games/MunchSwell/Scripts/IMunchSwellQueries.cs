namespace Quandrel.MunchSwell;

using Quandrel.MunchSwell.Configs;
using static MunchSwellStatic;

/// <summary>What screens and scenes may ask about the player's progress.</summary>
public interface IMunchSwellQueries
{
    bool IsStatMaxLevel(UpgradeType type);

    int GetStatLevel(UpgradeType type);

    /// <summary>0 where it is free now, or cannot be had.</summary>
    int GetUpgradeCost(UpgradeType type);

    int GetPlayerCoins();

    int GetCurrentLevel();

    /// <summary>Attempts that were begun at the current level.</summary>
    int GetCurrentLevelAttempts();

    bool IsSkinUnlocked(IMunchSwellSkinConfig? skinConfig);
}
