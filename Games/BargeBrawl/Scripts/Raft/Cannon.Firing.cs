/*
 * Runs a cannon from its Setup until its destroy token is cancelled: wait for a target, charge,
 * shoot, choose again. The target is shared with the aiming half of the class, which may drop or
 * replace it at any wait, so it is checked again before a shot. The height of the meter is itself
 * the charge. Die takes the cannon off its raft, lets it fall and destroys it at the end.
 */
namespace Quandrel.BargeBrawl;

using System.Numerics;
using Quandrel.Runtime;

// Charging, shooting, and how it ends.
public sealed partial class Cannon
{
    private const float EMPTYING_SECONDS = 0.1f, RECOIL_SECONDS = 0.5f, DEATH_SECONDS = 0.8f, DEATH_HEIGHT = 2, DEATH_DEPTH = -3, THROW = 2;

    private static readonly Vector3 Recoil = new(0.1f), TippedOver = new(-100, 0, 0);

    /// <summary>Throws it off its raft, away from who has hit it.</summary>
    public void Die(Vector3 direction)
    {
        if (_isDying)
        {
            Log.Warning("Attempt to kill a cannon that is already dying.");
            return;
        }

        // From here on Shoot does nothing, although the loop still runs during the fall.
        _isDying = true;
        Transform.KillTweens();
        // Taken off before the place is read, so that the raft neither carries it along nor takes
        // it down with it.
        Object.SetParent(null);
        Transform.Rotation = Angles3.Look(-direction);
        var place = Transform.Position;
        bool hasSplashed = false;
        // Hit in direction 1, 0, 0 it comes down 2 units further along x at a height of -3, after
        // 0.8 seconds.
        Tweens.Sequence()
            .Append(Transform.TweenJump(new(place.X + THROW * direction.X, DEATH_DEPTH, place.Z + THROW * direction.Z), DEATH_HEIGHT, DEATH_SECONDS))
            .Join(_modelRotator.TweenLocalRotate(TippedOver, DEATH_SECONDS))
            .For(this)
            .OnUpdate(() =>
            {
                // Runs on every update of the fall, and the flag lets only the first one at height
                // 0 or below make a splash.
                if (hasSplashed || Transform.Position.Y > 0) return;
                hasSplashed = true;
                _splashEffect.Create(Transform.Position, Quaternion.Identity);
            })
            .OnComplete(Object.Destroy);
    }

    private async Task CannonLoop(CancellationToken ct)
    {
        while (true)
        {
            if (!_currentTarget.HasValue || _isShootingDisabled)
            {
                // Also reached with a target while shooting is disabled. The wait is then over at
                // once but for its one frame, which keeps this loop from spinning.
                await WaitForTarget(ct);
                continue;
            }

            await Charge(ct);
            Shoot();
            Retarget();
        }
    }

    /// <summary>Takes a frame at least.</summary>
    private async Task WaitForTarget(CancellationToken ct)
    {
        _chargeMeter.KillTweens();
        var emptying = _chargeMeter.TweenScaleY(0, EMPTYING_SECONDS).Ease(Ease.Linear);
        await Wait.Until(() => _currentTarget.HasValue, ct);
        // Stops the emptying where it is, so a new charge starts from what is left in the meter.
        emptying.Kill();
    }

    /// <summary>Until the meter is full or the target is lost. One that is destroyed meanwhile is replaced, and the charge goes on.</summary>
    private async Task Charge(CancellationToken ct)
    {
        _chargeMeter.KillTweens();
        // Retargeting never ends by itself, so the race is decided by a lost target or a full
        // meter. Shoot follows either way; if no target remains it fires nothing and only empties
        // the meter.
        await Wait.Race(ct,
            RetargetWhenTargetIsDestroyed,
            token => Wait.Until(() => Target is not { HasBeenTargeted: true }, token),
            FillMeter);
    }

    private async Task FillMeter(CancellationToken ct)
    {
        long begun = Clock.FrameCount;
        await _chargeMeter.TweenScaleY(1, ChargeTimeSeconds).Ease(Ease.Linear).Finished(ct);
        if (Clock.FrameCount == begun) await Wait.NextFrame(ct);       // even a cannon that needs no time fires once a frame at most
    }

    private async Task RetargetWhenTargetIsDestroyed(CancellationToken ct)
    {
        while (true)
        {
            await Wait.Until(() => Target is { IsDestroyed: true }, ct);
            Retarget();
        }
    }

    private void Shoot()
    {
        if (_isDying || _isShootingDisabled) return;
        ValidateCurrentTarget();
        foreach (var (target, _) in _currentTarget)
            foreach (var raft in _raft) ShootTarget(target, raft);
        _chargeMeter.KillTweens();
        _chargeMeter.LocalScale = _chargeMeter.LocalScale with { Y = 0 };
    }

    private void ShootTarget(ICannonTargetable target, IRaft raft)
    {
        // Completing the last recoil brings the model back to its full size first; cut off
        // halfway, it would leave a wrong scale for the next one to start from.
        _modelRotator.KillTweens(complete: true);
        _modelRotator.TweenPunchScale(Recoil, RECOIL_SECONDS);
        var direction = (target.Position - Transform.Position).Direction();
        // The ball is given the place where the target is now, not the target itself.
        _cannonBall.Create(_projectileSpawnPoint.Position, _rotatingContainer.Rotation)
            .FlyToTarget(target.Position, direction, raft, ProjectileUnitsPerSecond);
        _muzzleBlastParticles.Emit(_muzzleBlastParticles.Burst);
    }
}
