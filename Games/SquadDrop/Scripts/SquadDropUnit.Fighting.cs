/*
 * Runs a unit's behaviour as one asynchronous loop, which Setup starts for fighters but not for
 * bases or card models. Each pass does one thing, walking up the lane, walking to the target or
 * striking, and awaits its end before choosing again. The loop stops when the health is gone, the
 * battle is over or the token is cancelled.
 */
namespace Quandrel.SquadDrop;

using System.Numerics;
using Quandrel.Application.Scripts.Utils;
using Quandrel.Runtime;

/// <content>What it does by itself: looks for a foe, goes to him, strikes.</content>
public sealed partial class SquadDropUnit
{
    private const float SECONDS_BETWEEN_THOUGHTS = .1f;

    private SquadDropUnit? _target;
    private bool _lastPunchRight;

    /// <summary>Looks up the lane, towards the other base.</summary>
    public void SetDefaultDirection() => Transform.Angles = new(0, _playerTeam ? 0 : 180, 0);

    private async Task MainLoop(CancellationToken ct)
    {
        while (_health > 0 && _engine.GameActive)
        {
            // A living target is kept, even when another foe comes nearer.
            if (_target == null || _target.Dead) _target = _engine.TryGetUnit(this);
            if (_target == null)
            {
                SetDefaultDirection();
                await MoveForward(ct);
            }
            else if (Vector3.Distance(Transform.Position, _target.NearestTo(Transform.Position)) > _attackDistance)
            {
                Transform.LookAt(_target.NearestTo(Transform.Position));
                await MoveForward(ct);
            }
            else await Attack(_target, ct);
        }

        if (_animator != null) _animator.Set("moving", false);
    }

    /// <summary>A few steps, before it thinks again.</summary>
    private async Task MoveForward(CancellationToken ct)
    {
        if (_animator != null) _animator.Set("moving", true);
        for (float left = SECONDS_BETWEEN_THOUGHTS; left > 0;)
        {
            Transform.Translate(new(0, 0, _speed * Clock.Delta));
            left -= Clock.Delta;
            await Wait.NextFrame(ct);
        }
    }

    private async Task Attack(SquadDropUnit target, CancellationToken ct)
    {
        if (_dead) return;
        Transform.LookAt(target.NearestTo(Transform.Position));
        if (_animator != null)
        {
            _animator.Set("moving", false);
            _animator.Trigger(_attackAnimationName.Length > 0 ? _attackAnimationName : NextPunch());
        }

        await _attackBeginDelay.Seconds(ct);
        foreach (var particles in _attackParticles) particles.Emit(1);
        // The striker may have died during the delay, so it is asked again. The distance is not,
        // so a blow once begun lands on a target that has stepped away.
        if (target != null && !_dead)
        {
            if (_projectile is { } shot)
            {
                var from = _projectileLaunchPoint?.Position ?? Transform.Position;
                shot.Create(from, Transform.Rotation).Setup(_projectileSpeed, _damage, _playerTeam, target.Transform);
            }
            else target.Takedamage(_damage, Transform);
        }

        await _attackCooldownDelay.Seconds(ct);
    }

    private string NextPunch()
    {
        // Turned over before it is read, so the first punch is a right one.
        _lastPunchRight = !_lastPunchRight;
        return _lastPunchRight ? "Right Punch" : "Left Punch";
    }
}
