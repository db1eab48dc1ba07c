namespace Quandrel.GrillRush.Workers;

/// <summary>What the upgrades of the staff bring and cost, by level from 0.</summary>
public interface IWorkerUpgradeConfig
{
    IReadOnlyList<UpgradeAndCost> CarryingCapacity { get; }
    IReadOnlyList<UpgradeAndCost> MovementSpeed { get; }
    IReadOnlyList<UpgradeAndCost> EmployeeAmount { get; }

    UpgradeAndCost CarryingCapacityForLevel(int level);

    UpgradeAndCost MovementSpeedForLevel(int level);

    UpgradeAndCost EmployeeAmountForLevel(int level);

    int TripleUpgradePremiumCurrencyCost { get; }
}
