/*
 * Holds three lists of upgrade steps and a price in premium currency, and shows them read-only
 * through IWorkerUpgradeConfig. The lookups by level share At, which decides what happens past the
 * end of a list.
 */
namespace Quandrel.GrillRush.Workers;

/// <summary>The authored upgrades of the staff.</summary>
public sealed class WorkerUpgradeConfig : IWorkerUpgradeConfig
{
    public List<UpgradeAndCost> _carryingCapacity = [], _movementSpeed = [], _employeeAmount = [];
    public int _tripleUpgradePremiumCurrencyCost = 13;

    public IReadOnlyList<UpgradeAndCost> CarryingCapacity => _carryingCapacity;
    public IReadOnlyList<UpgradeAndCost> MovementSpeed => _movementSpeed;
    public IReadOnlyList<UpgradeAndCost> EmployeeAmount => _employeeAmount;
    public int TripleUpgradePremiumCurrencyCost => _tripleUpgradePremiumCurrencyCost;

    public UpgradeAndCost CarryingCapacityForLevel(int level) => At(_carryingCapacity, level);

    public UpgradeAndCost MovementSpeedForLevel(int level) => At(_movementSpeed, level);

    public UpgradeAndCost EmployeeAmountForLevel(int level) => At(_employeeAmount, level);

    /// <summary>
    /// Levels count from 0, and those past the end get the last step: with 3 steps, level 5 gives
    /// index 2. The list needs at least one step and the level must not be negative, or the index
    /// throws.
    /// </summary>
    private static UpgradeAndCost At(List<UpgradeAndCost> levels, int level) => levels[Math.Min(level, levels.Count - 1)];
}
