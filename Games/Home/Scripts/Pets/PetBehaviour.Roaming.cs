/*
 * Runs the pet's endless round: perhaps a hole, then Idle, then Wander, until the token is
 * cancelled. Idle and Wander both wait while _busy is set, so eating or sitting pauses the round
 * without ending it. Each walk races arrival against a time limit and an interruption, which keeps
 * a blocked pet from being stuck. MoveToTargetAsync offers the same race to the walk to the
 * player's seat.
 */
namespace Quandrel.Home.Pets;

using System.Numerics;
using Quandrel.Runtime;
using Quandrel.Utils;

/// <content>Its rounds of digging, idling and wandering.</content>
public sealed partial class PetBehaviour
{
    private const int LeastIdleSeconds = 1, MostIdleSeconds = 5;
    private const float WanderStoppingDistance = .5f, MostWaySeconds = 8;
    private const float Unreachable = 1000, StandingSpeed = .1f;
    private const float DigSeconds = .7f, RestAfterDiggingSeconds = 4, HoleProbe = .4f, ProbeHeight = 5, LookSeconds = .6f;
    private const string GROUND_TAG = "Ground";

    /// <summary>
    /// _interrupted is a request that stays set until Interrupted picks it up; _canBeInterrupted
    /// says that a walk is listening for one.
    /// </summary>
    private bool _canBeInterrupted, _interrupted;

    private async Task BehaviorLoop(CancellationToken ct)
    {
        while (!ct.IsCancellationRequested)
        {
            // It digs only when left to itself, neither lying in a spot nor following the player.
            if (_mySpot == null && !_followPlayer && Dice.Value < _holeDigChance)
            {
                var hole = Transform.Position + Transform.Forward;
                // The point ahead and four more, .4 to each side, must all be ground, so a hole
                // doesn't overlap an edge or a thing.
                if (HasEmptyGround(hole)) await DigHole(hole, ct);
            }

            await Idle(ct);
            await Wander(ct);
        }
    }

    // ---- holes -----------------------------------------------------------------------------------------------------

    private static bool HasEmptyGround(Vector3 point) =>
        CheckWithRaycast(point) && CheckWithRaycast(point + new Vector3(HoleProbe, 0, 0)) && CheckWithRaycast(point - new Vector3(HoleProbe, 0, 0))
        && CheckWithRaycast(point + new Vector3(0, 0, HoleProbe)) && CheckWithRaycast(point - new Vector3(0, 0, HoleProbe));

    /// <summary>
    /// The ray falls from 5 above the point, so a thing standing on the ground is hit first and
    /// rules the place out.
    /// </summary>
    private static bool CheckWithRaycast(Vector3 point) =>
        Physics.Raycast(point + new Vector3(0, ProbeHeight, 0), -Vector3.UnitY, out var hit) && hit.Object.Tag == GROUND_TAG;

    private async Task DigHole(Vector3 position, CancellationToken ct)
    {
        _animator.Trigger(ANIM_TRIGGER_DIG);
        await Wait.Seconds(DigSeconds, ct);
        // The hole becomes a sibling of the pet, not a child, and so stays behind when the pet
        // walks on.
        _holeTemplate.Create(position, Transform.Rotation, Object.Parent);
        await Wait.Seconds(RestAfterDiggingSeconds, ct);
    }

    // ---- idling ----------------------------------------------------------------------------------------------------

    private async Task Idle(CancellationToken ct)
    {
        await WaitUntilNotBusy(ct);
        _idling = true;
        // Not awaited: the pet may still be slowing down while its idle time already runs.
        SetIdleWhenStopped(Object.DisableToken).Forget();
        if (_mySpot != null) await GoToMySpot(ct);
        else if (_followPlayer) await Wait.Race(ct, WaitForARandomWhile, PlayerTooFar);
        else await WaitForARandomWhile(ct);
        _idling = false;
    }

    /// <summary>
    /// The squared speed is compared, so .1 means a speed of about .32. If a new wander has begun
    /// by then, _moving keeps the idle animation from replacing the walk.
    /// </summary>
    private async Task SetIdleWhenStopped(CancellationToken ct)
    {
        while (_agent.Velocity.LengthSquared() > StandingSpeed) await Wait.NextFrame(ct);
        if (!_moving) _animator.Trigger(ANIM_TRIGGER_IDLE);
        if (_idling && DistanceToPlayer < _lookDistance) TweenLookAtPlayer();
    }

    /// <summary>
    /// The player's point is taken at the pet's own height, or the whole body would tilt.
    /// </summary>
    private void TweenLookAtPlayer() => Transform.TweenLookAt(_playerTransform.Position with { Y = Transform.Position.Y }, LookSeconds);

    private async Task GoToMySpot(CancellationToken ct)
    {
        // The delay runs beside the wait: after it, a player who comes close enough makes OnUpdate
        // call ExitSpot, and that ends the wait.
        ActivateAfterDelay(ct).Forget();
        await Wait.Until(() => _mySpot == null, ct);
    }

    private static async Task WaitForARandomWhile(CancellationToken ct) => await Wait.Seconds(Dice.Range(LeastIdleSeconds, MostIdleSeconds + 1), ct);

    /// <summary>
    /// Cuts the idling short when the player walks off. Beyond _disengageDistance OnUpdate clears
    /// _followPlayer, and then only the random while ends the race.
    /// </summary>
    private async Task PlayerTooFar(CancellationToken ct) => await Wait.Until(() => _followPlayer && DistanceToPlayer > _maxDistanceFromPlayer, ct);

    private async Task WaitUntilNotBusy(CancellationToken ct) => await Wait.Until(() => !_busy, ct);

    // ---- wandering -------------------------------------------------------------------------------------------------

    private async Task Wander(CancellationToken ct)
    {
        await WaitUntilNotBusy(ct);
        if (_mySpot != null) return;        // it has lain down while it was idling
        _moving = true;
        _animator.Trigger(ANIM_TRIGGER_MOVE);
        // Left behind, it aims within 1 of the player instead of _wanderRadius, and so really
        // catches up.
        bool isLeftBehind = _followPlayer && DistanceToPlayer > _maxDistanceFromPlayer;
        var middle = _followPlayer ? _playerTransform.Position : Transform.Position;
        MoveToTarget(middle + Dice.InSphere() * (isLeftBehind ? 1 : _wanderRadius), WanderStoppingDistance);
        // The empty option makes ReachedTarget use the agent's own stopping distance, .5 here.
        await Wait.Race(ct, token => ReachedTarget(token, default), TimeOut, Interrupted);
        _moving = false;
    }

    private void MoveToTarget(Vector3 position, float stoppingDistance)
    {
        _agent.StoppingDistance = stoppingDistance;
        _agent.Speed = _moveSpeed;
        _agent.Destination = position;
    }

    /// <returns>False when something else has become more important on the way.</returns>
    private async Task<bool> MoveToTargetAsync(Vector3 position, float stoppingDistance, CancellationToken ct)
    {
        MoveToTarget(position, stoppingDistance);
        // The race gives the place of the winner: 0 for arrival, 1 for the time-out, 2 for an
        // interruption. A time-out therefore counts as true.
        return await Wait.Race(ct, token => ReachedTarget(token, new(stoppingDistance)), TimeOut, Interrupted) < 2;
    }

    private async Task ReachedTarget(CancellationToken ct, Option<float> stoppingDistance) =>
        await Wait.Until(() => GetRemainingDistance() <= stoppingDistance.GetOrElse(_agent.StoppingDistance), ct);

    /// <summary>
    /// An agent that is off or not on the ground has no usable distance; 1000 is above both
    /// stopping distances, so it never passes for arrived.
    /// </summary>
    private float GetRemainingDistance() => _agent.IsRunning && _agent.IsOnGround ? _agent.RemainingDistance : Unreachable;

    private static async Task TimeOut(CancellationToken ct) => await Wait.Seconds(MostWaySeconds, ct);

    private async Task Interrupted(CancellationToken ct)
    {
        _canBeInterrupted = true;
        try
        {
            await Wait.Until(() => _interrupted, ct);
            _interrupted = false;
        }
        finally
        {
            // Also runs when the wait is cancelled, so later interrupts aren't kept for a walk
            // that is over.
            _canBeInterrupted = false;
        }
    }

    /// <summary>Lost when nobody listens.</summary>
    private void Interrupt() => _interrupted |= _canBeInterrupted;
}
