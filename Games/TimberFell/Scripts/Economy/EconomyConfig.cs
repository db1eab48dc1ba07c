/*
 * Keeps upgrade prices and multipliers in public fields for filling in, and offers them read-only
 * through IEconomyConfig; the properties return the very same lists, so a later change to one
 * shows there too.
 */
namespace Quandrel.TimberFell.Economy;

/// <summary>The authored prices.</summary>
public sealed class EconomyConfig : IEconomyConfig
{
    public List<int> _strengthUpgradeCosts = [];
    public List<int> _capacityUpgradeCosts = [];
    public float _costMultiplierPerLateUpgrade;
    public float _coinsPerLogMultiplierPerSeason = 4.5f;

    public IReadOnlyList<int> StrengthUpgradeCosts => _strengthUpgradeCosts;
    public IReadOnlyList<int> CapacityUpgradeCosts => _capacityUpgradeCosts;
    public float CostMultiplierPerLateUpgrade => _costMultiplierPerLateUpgrade;
    public float CoinsPerLogMultiplierPerSeason => _coinsPerLogMultiplierPerSeason;
}
