/*
 * Holds the adjustable values of one waiting enemy and hands them out read-only through
 * IEnemySpawner; LevelController reads them for each spawner when it creates and builds that
 * enemy's raft.
 */
namespace Quandrel.BargeBrawl;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>Puts an enemy's raft where it stands.</summary>
public sealed class EnemySpawner : Component, IEnemySpawner
{
    public required RaftPreset _raftPreset;
    public float _raftSpeed = 2.5f;

    /// <summary>In seconds.</summary>
    public float _cannonChargeTime = 4;

    public Vector2 Position => new(Transform.Position.X, Transform.Position.Z);
    public IRaftPreset RaftPreset => _raftPreset;
    public float RaftSpeed => _raftSpeed;
    public float CannonChargeTime => _cannonChargeTime;
}
