/*
 * Gives the screens a level and two prices for each of six upgrades, and gives the game what those
 * levels are worth. Await Setup first. The levels and prices do not follow the save by themselves,
 * so whoever changes saved levels calls the matching update method afterwards.
 */
namespace Quandrel.GrillRush.Upgrade;

using Quandrel.Utils;
using R3;

/// <summary>How far the permanent upgrades have come, what the next steps cost, and what they are worth.</summary>
public interface IUpgradeController
{
    ReadOnlyReactiveProperty<int> MovementSpeedLevel { get; }
    ReadOnlyReactiveProperty<int> MovementSpeedCost { get; }
    ReadOnlyReactiveProperty<int> MovementSpeedPremiumCurrencyCost { get; }
    ReadOnlyReactiveProperty<int> CarryingCapacityLevel { get; }
    ReadOnlyReactiveProperty<int> CarryingCapacityCost { get; }
    ReadOnlyReactiveProperty<int> CarryingCapacityPremiumCurrencyCost { get; }
    ReadOnlyReactiveProperty<int> EarningMultiplierLevel { get; }
    ReadOnlyReactiveProperty<int> EarningMultiplierCost { get; }
    ReadOnlyReactiveProperty<int> EarningMultiplierPremiumCurrencyCost { get; }
    /// <summary>
    /// Empty while the three player upgrades cannot be offered together.
    /// </summary>
    ReadOnlyReactiveProperty<Option<ITripleUpgradeOffer>> TriplePlayerUpgradeOffer { get; }

    ReadOnlyReactiveProperty<int> EmployeeMovementSpeedLevel { get; }
    ReadOnlyReactiveProperty<int> EmployeeMovementSpeedCost { get; }
    ReadOnlyReactiveProperty<int> EmployeeMovementSpeedPremiumCurrencyCost { get; }
    ReadOnlyReactiveProperty<int> EmployeeCarryingCapacityLevel { get; }
    ReadOnlyReactiveProperty<int> EmployeeCarryingCapacityCost { get; }
    ReadOnlyReactiveProperty<int> EmployeeCarryingCapacityPremiumCurrencyCost { get; }
    ReadOnlyReactiveProperty<int> EmployeeAmountLevel { get; }
    ReadOnlyReactiveProperty<int> EmployeeAmountCost { get; }
    ReadOnlyReactiveProperty<int> EmployeeAmountPremiumCurrencyCost { get; }
    ReadOnlyReactiveProperty<Option<ITripleUpgradeOffer>> TripleEmployeeUpgradeOffer { get; }

    float MovementSpeed { get; }

    int CarryingCapacity { get; }

    float EarningMultiplier { get; }

    /// <summary>
    /// Observable, unlike the player's speed, so that a change reaches those who have already
    /// subscribed.
    /// </summary>
    Observable<float> EmployeeMovementSpeed { get; }

    int EmployeeCarryingCapacity { get; }

    Observable<int> EmployeeAmount { get; }

    /// <summary>
    /// Loads the configs and then fills the levels and prices from the save.
    /// </summary>
    Task Setup(CancellationToken ct);

    void UpdatePlayerLevelsFromSaveState();

    void UpdateWorkerLevelsFromSaveState();
}
