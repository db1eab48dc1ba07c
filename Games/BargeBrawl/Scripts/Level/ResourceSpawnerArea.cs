/*
 * Describes one area of water by adjustable values and its own place, and decides whether the
 * player's raft is too near for anything to come up.
 */
namespace Quandrel.BargeBrawl;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>Lies around its own place.</summary>
public sealed class ResourceSpawnerArea : Component, IResourceSpawnerArea
{
    public ResourceType _resourceType = ResourceType.Wood;
    public float _spawnRadius = 10, _spawnBlockRadius = 15;
    public int _initialSpawnAmount = 5;
    public float _spawnIntervalInSeconds = 2;

    public ResourceType ResourceType => _resourceType;
    public float SpawnRadius => _spawnRadius;
    public int InitialSpawnAmount => _initialSpawnAmount;
    public TimeSpan SpawnInterval => TimeSpan.FromSeconds(_spawnIntervalInSeconds);
    public Vector2 CenterPosition => new(Transform.Position.X, Transform.Position.Z);

    /// <summary>
    /// Compares squares, which saves a root: at 14 units 196 &lt; 225 blocks, while at exactly 15
    /// it no longer does.
    /// </summary>
    public bool IsRaftInSpawnBlockArea(IRaft playerRaft) =>
        Vector2.DistanceSquared(playerRaft.Position, CenterPosition) < _spawnBlockRadius * _spawnBlockRadius;
}
