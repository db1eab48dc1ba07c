/*
 * Runs an archer from Setup until his health is gone. Setup starts BaseLoop, which fires at once
 * and then again after each pause; FireArrow takes the nearest target that the fort offers, turns
 * to it, draws and sends an arrow. TakeDamage does nothing until he is alive and has a fort, both
 * of which Setup sees to. It reports each hit to the fort, and a deadly one clears Alive, which
 * ends the loop at its next check.
 */
namespace Quandrel.RampartRaise;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>Stands on the highest block of a column and shoots once a second at whatever his fort finds in its reach.</summary>
public sealed class RampartRaiseArcher : Component
{
    private const float Pause = 1, TurnSeconds = .3f, DrawSeconds = .04f, Spread = .5f, AimHeight = .5f, PunchSeconds = .1f;
    private static readonly Vector3 Punch = new(.3f);

    public Template<RampartRaiseProjectile>? _projectileTemplate;
    public required Transform _shootPoint;

    /// <summary>Trigger "shoot".</summary>
    public required Animator _animator;
    public float _health = 5;
    public Template? _deathEffect;

    /// <summary>Seconds that an arrow takes for each unit of its way: at people and forts, and at archers.</summary>
    public float _characterTargetFlySpeed = .03f, _fortTargetFlySpeed = .2f;
    public RampartRaiseFort? MyFort;
    public int Id;
    public bool Alive;

    public void TakeDamage(float damage)
    {
        if (!Alive || MyFort == null) return;
        // A punch still running is brought to its end first; cut off halfway, it would leave a
        // wrong size for the next one to start from.
        Transform.KillTweens(complete: true);
        Transform.TweenPunchScale(Punch, PunchSeconds);
        _health -= damage;
        // Health of exactly 0 is death too: from 5, hits of 2 leave 3, then 1, and the third
        // kills.
        if (_health > 0)
        {
            MyFort.ArcherDamage(this);
            return;
        }

        Alive = false;
        if (_deathEffect is { } effect)
        {
            var colours = Scenes.Find<RampartRaiseEngine>()?.IdColors ?? [];
            var gone = effect.Create(Transform.Position, Quaternion.Identity);
            // Without an engine the colours are empty, and the effect then keeps its own.
            if (Id < colours.Length && gone.GetInChildren<Particles>() is { } particles) particles.StartColour = colours[Id];
        }

        MyFort.ArcherDied(this);
    }

    /// <summary>Puts him to work.</summary>
    internal void Setup(RampartRaiseFort fort, int id)
    {
        (MyFort, Id, Alive) = (fort, id, true);
        BaseLoop(DestroyToken).Forget();
    }

    private async Task BaseLoop(CancellationToken ct)
    {
        while (Alive)
        {
            // Not awaited, so the pause runs from the start of the shot. Turning and drawing take
            // .34 seconds of it, which leaves one shot finished before the next begins.
            FireArrow(ct).Forget();
            await Wait.Seconds(Pause, ct);
        }
    }

    private async Task FireArrow(CancellationToken ct)
    {
        if (MyFort == null || _projectileTemplate is null || FindTarget() is not { } target) return;
        _animator.Trigger("shoot");
        Transform.TweenLookAt(target.Position with { Y = Transform.Position.Y }, TurnSeconds);
        await Wait.Seconds(TurnSeconds, ct);
        // The target may have been destroyed while he turned.
        if (target.Object == null) return;

        bool isArcher = target.Object.Get<RampartRaiseArcher>() is not null;
        var aim = target.Object.TryGet<RampartRaiseCharacter>(out var character)
            ? character.ShootTarget.Position + new Vector3(Dice.InCircle() * Spread, 0) : target.Position + new Vector3(0, AimHeight, 0);
        // Time grows with distance, so the speed stays the same: at 10 units an arrow takes 2
        // seconds to an archer and .3 to anything else.
        float seconds = (isArcher ? _fortTargetFlySpeed : _characterTargetFlySpeed) * Vector3.Distance(_shootPoint.Position, aim);
        await Wait.Seconds(DrawSeconds, ct);
        var arrow = _projectileTemplate.Create(_shootPoint.Position, Quaternion.Identity);
        arrow.Side = MyFort.Id;
        arrow.Fly(target, aim, seconds, collides: !isArcher);
    }

    private Transform? FindTarget()
    {
        var (nearest, least) = ((Transform?)null, float.MaxValue);
        // Squared distances give the same order without a root. On a tie the first one stays, and
        // with no targets the null makes FireArrow skip this shot.
        foreach (var target in MyFort!.GetTargets())
        {
            float distance = Vector3.DistanceSquared(target.Position, Transform.Position);
            if (distance < least) (nearest, least) = (target, distance);
        }

        return nearest;
    }
}
