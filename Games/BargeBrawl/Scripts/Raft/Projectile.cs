namespace Quandrel.BargeBrawl;

using System.Numerics;
using Quandrel.Runtime;
using Quandrel.Utils;

/// <summary>A cannon ball. It flies in one arc to where its target was, and hits the first piece of another raft on its way.</summary>
public sealed class Projectile : Component
{
    private const float JUMP_HEIGHT = 1.2f;

    /// <summary>Where it hits.</summary>
    public required Template _explosionEffect;

    /// <summary>Where it falls into the water.</summary>
    public required Template _splashEffect;

    private Option<IRaft> _sourceRaft;

    /// <summary>From the cannon to its target.</summary>
    public Vector3 Direction { get; set; }

    /// <summary>It has hit already.</summary>
    public bool IsExploding { get; set; }

    public Vector3 CurrentPosition => Transform.Position;

    public void FlyToTarget(Vector3 target, Vector3 direction, IRaft? sourceRaft, float unitsPerSecond)
    {
        _sourceRaft = sourceRaft.ToOption();
        Direction = direction;
        Fly(target, unitsPerSecond, DestroyToken).Forget();
    }

    public void Explode()
    {
        if (IsExploding) return;
        IsExploding = true;
        _explosionEffect.Create(Transform.Position, Quaternion.Identity, Object.Parent);
        Object.Destroy();
    }

    public bool IsFromRaft(IRaft raft) => _sourceRaft.Exists(source => ReferenceEquals(source, raft));

    private async Task Fly(Vector3 target, float unitsPerSecond, CancellationToken ct)
    {
        await Transform.TweenJump(target, JUMP_HEIGHT, Vector3.Distance(target, Transform.Position) / unitsPerSecond).Finished(ct);
        if (IsExploding) return;
        _splashEffect.Create(Transform.Position with { Y = 0 }, Quaternion.Identity);
        Object.Destroy();
    }
}
