/*
 * Creates wood logs, remembers the tree and kind of those spawned from a position, and hands them
 * over to a stack. Clean must run once the scene is there, because it looks up the areas that keep
 * landing points within reach. Logs get this object as their callback: when one is to be
 * collected, OnCollectingIntoStack decides, and a log that is taken leaves the dictionary, which
 * ObserveRemoveSpawnedLog reports.
 */
namespace Quandrel.TimberFell.WoodLogs;

using System.Numerics;
using Quandrel.Runtime;
using Quandrel.TimberFell.Trees;
using R3;

/// <inheritdoc cref="IWoodLogsEngine"/>
public sealed class WoodLogsEngine : Component, IWoodLogsEngine, WoodLogBehaviour.ICallbacks
{
    private const float AboveGround = 0.3f, LeastDistance = 0.00001f;

    /// <summary>One for each kind of tree.</summary>
    public required Template<WoodLogBehaviour>[] _woodLogTemplates;

    public float _logSpawnRadius = 3;

    private readonly ReactiveDictionary<WoodLogBehaviour, (TreeId TreeId, TreeType TreeType)> _spawnedLogs = new();
    private List<WoodLogSpawnArea> _spawnAreas = [];
    private bool _isCollecting = true;

    public Observable<(TreeId TreeId, TreeType TreeType)> ObserveRemoveSpawnedLog => _spawnedLogs.ObserveRemove().Select(static entry => entry.Value);

    public void Clean()
    {
        foreach (var log in _spawnedLogs.Keys) log.Object.Destroy();
        _spawnedLogs.Clear();
        _spawnAreas = Scenes.FindAll<WoodLogSpawnArea>();
        _isCollecting = true;
    }

    public void StopCollecting() => _isCollecting = false;

    public void SpawnInitialLogsFromPosition(TreeId treeId, TreeType treeType, int amount, Vector3 worldPosition)
    {
        for (int i = 0; i < amount; i++)
        {
            var log = GetLogTemplate(treeType).Create(DrawLandingPoint(worldPosition), Dice.Rotation(), Object);
            log.SpawnImmediately(this);
            _spawnedLogs.Add(log, (treeId, treeType));
        }
    }

    /// <summary>
    /// Such a log is not entered in _spawnedLogs, so Clean does not destroy it and no removal is
    /// reported for it.
    /// </summary>
    public void SpawnInitialLogIntoStack(TreeType treeType, IWoodLogCollectionStack stack)
    {
        var log = GetLogTemplate(treeType).Create(Object);
        log.Setup(this);
        stack.AddImmediately(log);
    }

    public void SpawnLogFromPosition(TreeId treeId, TreeType treeType, Vector3 worldPosition)
    {
        var log = GetLogTemplate(treeType).Create(worldPosition, Quaternion.Identity, Object);
        log.Spawn(DrawLandingPoint(worldPosition), this);
        _spawnedLogs.Add(log, (treeId, treeType));
    }

    bool WoodLogBehaviour.ICallbacks.OnCollectingIntoStack(WoodLogBehaviour woodLogBehaviour, IWoodLogCollectionStack stack)
    {
        // While collecting is stopped the stack is not even asked. A log that the stack refuses
        // stays in the dictionary.
        if (!_isCollecting || !stack.Add(woodLogBehaviour)) return false;
        _spawnedLogs.Remove(woodLogBehaviour);
        return true;
    }

    /// <summary>Nobody must run after a log to where nobody can go.</summary>
    internal static Vector3 CorrectWoodLogSpawnPosition(Vector3 point, IReadOnlyList<WoodLogSpawnArea> areas)
    {
        WoodLogSpawnArea? nearest = null;
        float least = float.PositiveInfinity;
        foreach (var area in areas)
        {
            // Below zero inside the area. The point (3, 0, 4) and a radius of 2 round the origin
            // give 25 - 4 = 21, and the point is drawn back to (1.2, 0, 1.6).
            float beyond = Vector3.DistanceSquared(area.Transform.Position, point) - area.Radius * area.Radius;
            if (beyond < least) (nearest, least) = (area, beyond);
        }

        if (nearest == null || least < 0) return point;
        var (centre, way) = (nearest.Transform.Position, point - nearest.Transform.Position);
        // A point at the very centre has no direction, and normalizing it would give NaN.
        return way.Length() < LeastDistance ? centre : centre + Vector3.Normalize(way) * nearest.Radius;
    }

    private Vector3 DrawLandingPoint(Vector3 origin)
    {
        var aside = Dice.InCircle() * _logSpawnRadius;
        return CorrectWoodLogSpawnPosition(origin + new Vector3(aside.X, AboveGround, aside.Y), _spawnAreas);
    }

    /// <summary>
    /// An index out of range takes the nearest template. The array needs an entry, since Math.Clamp
    /// throws when its upper bound is -1.
    /// </summary>
    private Template<WoodLogBehaviour> GetLogTemplate(TreeType treeType) =>
        _woodLogTemplates[Math.Clamp(treeType.Index, 0, _woodLogTemplates.Length - 1)];
}
