/*
 * Gives its base class the one key under which the upgrade steps are loaded, and offers them as
 * IWorkerUpgradeConfig.
 */
namespace Quandrel.GrillRush.Workers;

using Quandrel.AddressableResources;

/// <summary>Loads the upgrades of the staff.</summary>
public sealed class WorkerUpgradeConfigProvider : AddressableResourcesProvider<WorkerUpgradeConfig, IWorkerUpgradeConfig>
{
    protected override IEnumerable<string> AddressableKeys => ["GrillRush/WorkerUpgradeConfig"];
}
