namespace Quandrel.MunchSwell.Level;

using Quandrel.MunchSwell.Configs;

/// <summary>What a bite is worth.</summary>
public static class MunchSwellExperienceHelper
{
    /// <summary>From this share of the creature's size on, a bite counts in full.</summary>
    private const float FullShare = 0.2f;

    /// <summary>Crumbs feed no giant: below a fifth of his size they count ever less.</summary>
    public static float GetExperienceForItem(
        IMunchSwellConfig config, IMunchSwellLevelConfig levelConfig, int playerExpLevel, int playerSizeLevel, int playerSizeBonus, float itemSize)
    {
        float share = Math.Clamp(itemSize / levelConfig.GetPlayerSize(playerSizeLevel + playerSizeBonus), 0, 1) / FullShare;
        return config.GetExperienceOfSize(itemSize, playerExpLevel, levelConfig) * MathF.Min(share * share, 1);
    }
}
