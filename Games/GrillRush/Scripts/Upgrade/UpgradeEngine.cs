/*
 * Passes on the flags of two trigger zones that are set in the scene, one for each office, and
 * keeps no state of its own.
 */
namespace Quandrel.GrillRush.Upgrade;

using Quandrel.Runtime;
using R3;

/// <summary>Knows both offices of the scene.</summary>
public sealed class UpgradeEngine : Component, IUpgradeEngine
{
    public required UpgradeTriggerZone _playerUpgradeTriggerZone, _staffUpgradeTriggerZone;

    public ReadOnlyReactiveProperty<bool> IsInPlayerUpgradeZone => _playerUpgradeTriggerZone.IsInZone;

    public ReadOnlyReactiveProperty<bool> IsInStaffUpgradeZone => _staffUpgradeTriggerZone.IsInZone;
}
