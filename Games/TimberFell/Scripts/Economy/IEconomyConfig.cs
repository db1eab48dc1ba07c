namespace Quandrel.TimberFell.Economy;

/// <summary>What upgrades cost, and how much better logs pay from season to season.</summary>
public interface IEconomyConfig
{
    IReadOnlyList<int> StrengthUpgradeCosts { get; }
    IReadOnlyList<int> CapacityUpgradeCosts { get; }

    /// <summary>From one level to the next, beyond the lists.</summary>
    float CostMultiplierPerLateUpgrade { get; }

    float CoinsPerLogMultiplierPerSeason { get; }
}
