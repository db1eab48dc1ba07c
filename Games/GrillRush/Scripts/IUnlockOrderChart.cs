/*
 * Gives the order of purchases as read-only lists, with a lookup by id that may find nothing.
 */
namespace Quandrel.GrillRush;

using Quandrel.Utils;

/// <summary>What can be bought after what.</summary>
public interface IUnlockOrderChart
{
    Option<PrerequisitesAndUnlocks> FindPrerequisitsFor(string id);

    IReadOnlyList<PrerequisitesAndUnlocks> PrerequisitesAndUnlocks { get; }

    IReadOnlyList<PrerequisitesAndUpgrades> UpgradeUnlocks { get; }
}
