namespace Quandrel.TimberFell.WoodLogs;

using System.Numerics;
using Quandrel.TimberFell.Trees;

/// <summary>Drops logs, and remembers those that lie about or are carried.</summary>
public interface IWoodLogsController
{
    Task SetupAfterLevelLoad(CancellationToken ct);

    /// <summary>Puts a stored load back; the first one lies at the bottom.</summary>
    void SpawnInitialLogsIntoStack(IEnumerable<TreeType> logs, IWoodLogCollectionStack stack);

    /// <summary>Puts stored logs back around their tree.</summary>
    void SpawnInitialLogs(TreeId treeId, TreeType treeType, Vector3 spawnOriginLocation, int amount);

    void SpawnLogs(TreeId treeId, TreeType treeType, Vector3 spawnOriginLocation, int amount);

    /// <summary>The level is over: a log that was still picked up would be carried into the next one.</summary>
    void StopCollecting();
}
