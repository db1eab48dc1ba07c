/*
 * Runs a pet's life as one async loop: BehaviorLoop picks a fight, a hole to dig, or idling and
 * wandering, and awaits it to the end before it picks again. Attack, TakeDamage and Die are called
 * from outside while the loop is waiting. The two sides meet in AttackTarget and _active, which
 * the loops test again after their waits, so a change takes effect only once the current wait is
 * over.
 */
namespace Quandrel.CritterCare;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>What it does from one moment to the next.</summary>
public sealed partial class PetBehavior
{
    /// <summary>Stands for <see cref="_defaultStoppingDistance"/>.</summary>
    private const float UsualDistance = 100;

    private const float Near = .5f, Stroll = 4, ShortestIdle = 1, LongestIdle = 5, Reach = 2, ChasePause = 1, FightPause = 2;
    private const float DigSeconds = .7f, RestAfterDigging = 4, HoleAhead = .5f, FlashPace = 2;

    private static readonly Rgba Pain = new(255, 0, 0);

    /// <summary>Hits whom it fights; its attack animation says when.</summary>
    public void Attack()
    {
        // The target may have gone between the start of the animation and its blow.
        if (AttackTarget == null) return;
        SnapFaceTarget(AttackTarget.Transform.Position);
        AttackTarget.TakeDamage(_attackDamage, Transform);
    }

    public void TakeDamage(Transform attacker)
    {
        _animator.Trigger("Take Damage");
        SnapFaceTarget(attacker.Position);
        AnimateDamage(DestroyToken).Forget();
    }

    public void Die()
    {
        // Cancels nothing: the loops see the flag after their current wait and run out. The
        // destination is cleared while the agent is still enabled.
        _active = false;
        _agent.Destination = null;
        _agent.Enabled = false;
        _animator.Trigger("Die");
    }

    public void MoveToTarget(Vector3 target, float stoppingDistance)
    {
        // 100 is a mark, not a distance: exactly that value picks the pet's own default, while .5,
        // say, is taken as it is.
        _agent.StoppingDistance = stoppingDistance == UsualDistance ? _defaultStoppingDistance : stoppingDistance;
        _agent.Speed = _moveSpeed;
        _agent.Destination = target;
    }

    private async Task BehaviorLoop(CancellationToken ct)
    {
        while (!ct.IsCancellationRequested && _active)
        {
            // A target goes before everything else. Without one, a chance of .25 digs in about one
            // round of four, and a chance of 0 never does.
            if (AttackTarget != null) await AttackLoop(ct);
            else if (_holeDigChance > Dice.Value) await DigHole(ct);
            else
            {
                await Idle(ct);
                await Wander(ct);
            }
        }
    }

    private async Task Idle(CancellationToken ct)
    {
        _idling = true;
        _animator.Trigger("Idle");
        int seconds = Dice.Range((int)ShortestIdle, (int)LongestIdle + 1);
        // Whichever ends first ends the idling: the rolled time, a player too far off for a pet
        // that follows him, or a new target.
        await Wait.Race(ct, token => Rest(seconds, token), PlayerTooFar, HasTarget);
        _idling = false;
    }

    private async Task Wander(CancellationToken ct)
    {
        // A target may have turned up, or the pet may have died, during the idling before.
        if (!_active || AttackTarget != null) return;
        _animator.Trigger("Move");
        bool isFar = IsPlayerFar;
        // A follower that has fallen behind aims close to the player, otherwise it strays as far
        // as _wanderRadius. The goal is fixed here and doesn't move along with him.
        var goal = MyTeam == Team.Player && _followPlayer
            ? _playerTransform.Position + Dice.InSphere() * (isFar ? 1 : _wanderRadius)
            : _home + Dice.InSphere() * _wanderRadius;
        MoveToTarget(goal, Near);
        // Without the 4 seconds, a goal that the agent can't reach would hold up the whole loop.
        await Wait.Race(ct, HasReachedDestination, token => Rest(Stroll, token));
    }

    private async Task AttackLoop(CancellationToken ct)
    {
        while (AttackTarget != null && _active)
        {
            // The target moves, so the way to it is set anew every second until it is within 2.
            while (AttackTarget != null && _active && Vector3.Distance(AttackTarget.Transform.Position, Transform.Position) > Reach)
            {
                _animator.Set("Attacking", false);      // no blow lands from afar
                _animator.Trigger("Move");
                MoveToTarget(AttackTarget.Transform.Position, Near);
                await Wait.Seconds(ChasePause, ct);
            }

            _agent.Destination = null;
            // The chase also ends when the target is lost or the pet dies, and then there is
            // nobody to strike.
            if (AttackTarget == null || !_active) break;
            Log.Info($"Attacking! {AttackTarget.Object.Name} ({nameof(Entity)})");
            _animator.Set("Attacking", true);
            // After 2 seconds the distance is measured again, so a target that has slipped away is
            // chased once more.
            await Wait.Race(ct, token => Rest(FightPause, token), NoTarget);
        }

        _animator.Set("Attacking", false);
    }

    private async Task DigHole(CancellationToken ct)
    {
        _animator.Trigger("Dig");
        await Wait.Seconds(DigSeconds, ct);
        var hole = _engine.HoleTemplate.Create(_engine.Object);
        (hole.Transform.Position, hole.Transform.Rotation) = (Transform.Position + Transform.Forward * HoleAhead, Transform.Rotation);
        // Neither wait in here is raced against HasTarget, so a target found while digging waits
        // up to 4.7 seconds.
        await Wait.Seconds(RestAfterDigging, ct);
    }

    private async Task AnimateDamage(CancellationToken ct)
    {
        // At a pace of 2 the red fades within half a second.
        for (float t = 0; t < 1; t += FlashPace * Clock.Delta)
        {
            Mesh.Cover = Pain.Fade(1 - t);
            await Wait.NextFrame(ct);
        }

        // The last step of the loop stops short of 1, at .97 for example, and would leave a trace
        // of red.
        Mesh.Cover = Rgba.Clear;
    }

    private bool IsPlayerFar => Vector3.Distance(_playerTransform.Position, Transform.Position) > _maxDistanceFromPlayer;

    private static async Task Rest(float seconds, CancellationToken ct) => await Wait.Seconds(seconds, ct);

    private async Task HasReachedDestination(CancellationToken ct) => await Wait.Until(() => _agent.RemainingDistance <= _agent.StoppingDistance, ct);

    private async Task PlayerTooFar(CancellationToken ct) => await Wait.Until(() => _followPlayer && IsPlayerFar, ct);

    private async Task HasTarget(CancellationToken ct) => await Wait.Until(() => AttackTarget != null, ct);

    private async Task NoTarget(CancellationToken ct) => await Wait.Until(() => AttackTarget == null, ct);
}
