namespace Quandrel.FuseSprint.Gameplay;

using Quandrel.Utils;

/// <summary>Looks rewards up.</summary>
public static class RewardsDataConfigExtensions
{
    /// <summary>The game's own coins for a level that was won; the first level is 0.</summary>
    public static int CalculateRewardForLevel(this IRewardsDataConfig config, int levelIndex) =>
        CalculationUtilities.CalculateResultFromConstantInterpolation(config.LevelRewards, Math.Max(levelIndex, 0), config.InterpolationConstant);
}
