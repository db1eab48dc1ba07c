/*
 * Works out what an upgrade costs and how strong an attribute is at a level, from authored numbers
 * alone.
 */
namespace Quandrel.FuseSprint.Gameplay;

using Quandrel.Utils;

/// <summary>Prices and strengths by level.</summary>
public static class UpgradesDataConfigExtensions
{
    public static int CalculateCostForFireRateUpgrade(this IUpgradesDataConfig config, int currentLevel) =>
        CostOf(config.FireRate, currentLevel, config.RoundCostsTo);

    public static int CalculateCostForDamageUpgrade(this IUpgradesDataConfig config, int currentLevel) =>
        CostOf(config.Damage, currentLevel, config.RoundCostsTo);

    /// <summary>
    /// Linear, with no upper limit: base 2 and increase 0.5 give 3.5 at level 3.
    /// </summary>
    public static float CalculateStrength(this IAttributeConfig attribute, int level) => attribute.BaseValue + attribute.IncreasePerUpgrade * level;

    /// <summary>
    /// Rounds last, so interpolated costs also land on the step; negative levels cost as much as
    /// level 0.
    /// </summary>
    private static int CostOf(IAttributeConfig attribute, int level, int roundTo) => CalculationUtilities.CeilToNextMultiple(
        CalculationUtilities.CalculateResultFromConstantInterpolation(attribute.UpgradeCosts, Math.Max(level, 0), attribute.InterpolationConstant),
        roundTo);
}
