namespace Quandrel.GrillRush.SaveState;

/// <summary>The levels of the permanent upgrades; 0 is nothing bought.</summary>
public interface IGrillRushUpgrades
{
    int CarryingCapacityUpgradeLevel { get; }

    int MovementSpeedUpgradeLevel { get; }

    int EarningsMultiplierLevel { get; }

    int EmployeeCarryingCapacityUpgradeLevel { get; }

    int EmployeeMovementSpeedUpgradeLevel { get; }

    int EmployeeAmountLevel { get; }
}
