/*
 * Holds the player's upgrade levels as public lists to be filled with data, and shows them
 * read-only through IPlayerUpgradeConfig.
 */
namespace Quandrel.GrillRush.PlayerCharacter;

/// <summary>The authored upgrades of the player.</summary>
public sealed class PlayerUpgradeConfig : IPlayerUpgradeConfig
{
    public List<UpgradeAndCost> _carryingCapacity = [], _movementSpeed = [], _earningMultiplier = [];
    public int _tripleUpgradePremiumCurrencyCost = 13;

    public IReadOnlyList<UpgradeAndCost> CarryingCapacity => _carryingCapacity;
    public IReadOnlyList<UpgradeAndCost> MovementSpeed => _movementSpeed;
    public IReadOnlyList<UpgradeAndCost> EarningMultiplier => _earningMultiplier;
    public int TripleUpgradePremiumCurrencyCost => _tripleUpgradePremiumCurrencyCost;

    public UpgradeAndCost CarryingCapacityForLevel(int level) => At(_carryingCapacity, level);

    public UpgradeAndCost MovementSpeedForLevel(int level) => At(_movementSpeed, level);

    public UpgradeAndCost EarningMultiForLevel(int level) => At(_earningMultiplier, level);

    /// <summary>
    /// Levels count from 0, and those past the end get the last entry: with 3 entries, level 5
    /// reads index 2. An empty list gives index -1 and throws, as does a negative level.
    /// </summary>
    private static UpgradeAndCost At(List<UpgradeAndCost> levels, int level) => levels[Math.Min(level, levels.Count - 1)];
}
