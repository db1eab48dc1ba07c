namespace Quandrel.TimberFell.WoodLogs;

using System.Numerics;
using Quandrel.TimberFell.Trees;
using R3;

/// <summary>The logs that lie in the level.</summary>
public interface IWoodLogsEngine
{
    /// <summary>Takes all of them away and learns where logs of this level may land.</summary>
    void Clean();

    /// <summary>What lies about stays there until the next <see cref="Clean"/>.</summary>
    void StopCollecting();

    void SpawnInitialLogsFromPosition(TreeId treeId, TreeType treeType, int amount, Vector3 worldPosition);

    void SpawnInitialLogIntoStack(TreeType treeType, IWoodLogCollectionStack stack);

    void SpawnLogFromPosition(TreeId treeId, TreeType treeType, Vector3 worldPosition);

    /// <summary>Somebody has picked one up.</summary>
    Observable<(TreeId TreeId, TreeType TreeType)> ObserveRemoveSpawnedLog { get; }
}
