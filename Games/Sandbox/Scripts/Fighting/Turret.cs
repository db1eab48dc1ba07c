/*
 * Aims at one living enemy at a time and fires pooled projectiles at it. OnUpdate drives it all:
 * without a target it starts CheckForTargets, which runs on across frames and sets target to the
 * nearest enemy; with one it turns the head, counts time and calls Shoot. A target is kept until
 * it dies or is farther away than attackDistance, even if another comes nearer.
 */
namespace SandBox;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>Keeps its eye on the nearest enemy, and fires at it.</summary>
public sealed class Turret : Component
{
    /// <summary>Of the pause between two shots, so much is over when it finds somebody.</summary>
    private const float Readiness = .7f;

    private const float LookDelay = .1f, LookPause = .4f, ReturnSeconds = 1;
    private const int FirstShots = 20, MostShots = 200, MostSeen = 256;

    private readonly Collider[] seen = new Collider[MostSeen];

    public required Template<Projectile> projectileTemplate;
    public float attackPower = 1;
    public float attackDistance = 2;

    /// <summary>Seconds from one shot to the next.</summary>
    public float shootingInterval = 1;

    /// <summary>The head, which turns.</summary>
    public required Transform turret;

    /// <summary>Where shots appear, and which way they fly.</summary>
    public required Transform shootPoint;

    private TemplatePool _projectilePool = null!;
    private float time;
    /// <summary>
    /// True from the start of a search to the end of its pause, so that OnUpdate starts no second
    /// one beside it.
    /// </summary>
    private bool checking;
    private Tween? homeward;

    public NPC? target { get; private set; }

    public event Action? Shot;

    /// <summary>Nothing, while all shots are in the air.</summary>
    public void Shoot()
    {
        if (_projectilePool.Get() is not { } shot) return;
        (shot.Position, shot.Rotation) = (shootPoint.Position, shootPoint.Rotation);
        // Shots are reused, so the damage is written anew each time.
        shot.Object.Require<Projectile>().damage = attackPower;
        Shot?.Invoke();
    }

    protected override void OnStarted()
    {
        time = shootingInterval * Readiness;
        _projectilePool = TemplatePool.GetPool(projectileTemplate, FirstShots, MostShots);
    }

    /// <summary>
    /// Disabling ends the waits in CheckForTargets before its last line; a flag left true would
    /// keep OnUpdate from searching again.
    /// </summary>
    protected override void OnDisabled() => checking = false;

    protected override void OnUpdate()
    {
        if (!checking && target == null) CheckForTargets().Forget();
        if (target == null) return;
        if (!target.dead && Vector3.Distance(target.Transform.Position, Transform.Position) <= attackDistance)
        {
            // A turn home that still runs would pull the head away from the target.
            homeward?.Kill();
            turret.LookAt(target.Transform.Position);
            time += Clock.Delta;
            if (time < shootingInterval) return;
            time = 0;
            Shoot();
            return;
        }

        target = null;
        // With an interval of 1, time restarts at .7, so the next enemy is shot at after .3
        // seconds of aiming.
        time = shootingInterval * Readiness;
        homeward = turret.TweenRotate(Vector3.Zero, ReturnSeconds);
    }

    private async Task CheckForTargets()
    {
        checking = true;
        await Wait.Seconds(LookDelay, DisableToken);
        int count = Physics.OverlapSphere(Transform.Position, attackDistance, seen, Layers.Mask(Layers.Default), triggers: true);
        float least = float.MaxValue;
        foreach (var collider in seen.AsSpan(0, count))
        {
            if (collider.Object.Get<NPC>() is not { type: NPC.Type.Enemy, dead: false } enemy) continue;
            float distance = Vector3.DistanceSquared(enemy.Transform.Position, Transform.Position);
            if (distance < least) (least, target) = (distance, enemy);
        }

        // The array serves the next search too; cleared, it holds on to no colliders in between.
        Array.Clear(seen, 0, count);
        await Wait.Seconds(LookPause, DisableToken);
        checking = false;
    }
}
