/*
 * Stores one level for each permanent upgrade of the player, the staff and the earnings. Commands
 * derived from CurrentUpgradesSaveStateCommand receive this object to change, while readers see it
 * through the interface, which has no setters.
 */
namespace Quandrel.GrillRush.SaveState;

using System.Text.Json;
using System.Text.Json.Serialization;

/// <summary>The record of the permanent upgrades.</summary>
public sealed class GrillRushUpgrades : IGrillRushUpgrades
{
    /// <summary>
    /// These levels start at 0, so a new record means that nothing has been bought.
    /// </summary>
    public int CarryingCapacityUpgradeLevel;
    public int MovementSpeedUpgradeLevel;
    public int EarningsMultiplierLevel;
    public int EmployeeCarryingCapacityUpgradeLevel;
    public int EmployeeMovementSpeedUpgradeLevel;
    public int EmployeeAmountLevel;
    [JsonInclude, JsonExtensionData] private Dictionary<string, JsonElement>? _unknownFields;

    int IGrillRushUpgrades.CarryingCapacityUpgradeLevel => CarryingCapacityUpgradeLevel;
    int IGrillRushUpgrades.MovementSpeedUpgradeLevel => MovementSpeedUpgradeLevel;
    int IGrillRushUpgrades.EarningsMultiplierLevel => EarningsMultiplierLevel;
    int IGrillRushUpgrades.EmployeeCarryingCapacityUpgradeLevel => EmployeeCarryingCapacityUpgradeLevel;
    int IGrillRushUpgrades.EmployeeMovementSpeedUpgradeLevel => EmployeeMovementSpeedUpgradeLevel;
    int IGrillRushUpgrades.EmployeeAmountLevel => EmployeeAmountLevel;
}
