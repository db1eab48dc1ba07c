namespace Quandrel.GrillRush.SaveState;

/// <summary>The base of changes of the permanent upgrades.</summary>
public abstract class CurrentUpgradesSaveStateCommand : CurrentLevelSaveStateCommand
{
    protected override void ExecuteWithNonNullLevel(GrillRushLevel level) => ExecuteWithNonNullUpgrades(level.Upgrades ??= new());

    protected abstract void ExecuteWithNonNullUpgrades(GrillRushUpgrades upgrades);
}
