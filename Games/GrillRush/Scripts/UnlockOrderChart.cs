/*
 * Holds the unlock and upgrade order as lists that are filled in from outside, and hands them out
 * read-only through its interface.
 */
namespace Quandrel.GrillRush;

using Quandrel.Utils;

/// <summary>The authored order in which the restaurant grows.</summary>
public sealed class UnlockOrderChart : IUnlockOrderChart
{
    public List<PrerequisitesAndUnlocks> _prerequisitesAndUnlocks = [];
    public List<PrerequisitesAndUpgrades> _upgradeUnlocks = [];

    public IReadOnlyList<PrerequisitesAndUnlocks> PrerequisitesAndUnlocks => _prerequisitesAndUnlocks;

    public IReadOnlyList<PrerequisitesAndUpgrades> UpgradeUnlocks => _upgradeUnlocks;

    /// <summary>
    /// Takes the first row in list order, so of two rows for one id only the earlier counts.
    /// </summary>
    public Option<PrerequisitesAndUnlocks> FindPrerequisitsFor(string id) => _prerequisitesAndUnlocks.Find(row => row.Unlock == id).ToOption();
}
