namespace Quandrel.GrillRush.PlayerCharacter;

/// <summary>What the upgrades of the player bring and cost, by level from 0.</summary>
public interface IPlayerUpgradeConfig
{
    IReadOnlyList<UpgradeAndCost> CarryingCapacity { get; }
    IReadOnlyList<UpgradeAndCost> MovementSpeed { get; }
    IReadOnlyList<UpgradeAndCost> EarningMultiplier { get; }

    UpgradeAndCost CarryingCapacityForLevel(int level);

    UpgradeAndCost MovementSpeedForLevel(int level);

    UpgradeAndCost EarningMultiForLevel(int level);

    int TripleUpgradePremiumCurrencyCost { get; }
}
