/*
 * Flies a cannon ball in an arc to a point and destroys it at the end. Fly starts the jump and,
 * beside it, the wait for the splash. A ball that meets no block sinks to GROUND after landing;
 * one that does breaks it in OnTriggerEnter, which ends the flight early.
 */
namespace Quandrel.Rafts;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>A ball that breaks the first block that it touches, whoever that belongs to.</summary>
public sealed class Projectile : Component, ITriggerEnter
{
    private const float ARC = 1.2f, SECONDS_PER_UNIT = .1f, GROUND = -3, SINK_SECONDS = 1, IN_THE_AIR_SECONDS = .3f;

    public required Template _explosionEffect;
    public required Template _splashEffect;

    private bool _hit;

    public void Fly(Vector3 target, float distance)
    {
        // The flight lasts longer the farther the target is: 5 units take .5 s.
        Transform.TweenJump(target, ARC, distance * SECONDS_PER_UNIT)
            .OnComplete(() => Transform.TweenMoveY(GROUND, SINK_SECONDS).Ease(Ease.Linear).OnComplete(Object.Destroy));
        SplashEffect(DestroyToken).Forget();
    }

    public void OnTriggerEnter(Collider other)
    {
        // One ball breaks one block, even if it touches two before it is gone.
        if (_hit || !other.Object.TryGet<RaftBlock>(out var block)) return;
        _hit = true;
        _explosionEffect.Create(Transform.Position, Quaternion.Identity);
        block.BreakDown(Transform);
        Transform.KillTweens();
        Object.Destroy();
    }

    private async Task SplashEffect(CancellationToken ct)
    {
        await Wait.Seconds(IN_THE_AIR_SECONDS, ct);
        await Wait.Until(() => Transform.Position.Y <= 0, ct);
        _splashEffect.Create(Transform.Position, Quaternion.Identity);
    }
}
