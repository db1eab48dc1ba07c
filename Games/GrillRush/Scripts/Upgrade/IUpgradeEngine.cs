namespace Quandrel.GrillRush.Upgrade;

using R3;

/// <summary>Tells whether the player stands in one of the offices.</summary>
public interface IUpgradeEngine
{
    ReadOnlyReactiveProperty<bool> IsInPlayerUpgradeZone { get; }

    ReadOnlyReactiveProperty<bool> IsInStaffUpgradeZone { get; }
}
