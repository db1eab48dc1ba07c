/*
 * Each physics step turns the steering into velocity, lets the refloating code override it, and
 * then moves the camera target. The lean that the camera target follows is worked out once a frame
 * from what the cannons aim at. Collisions count the touches between an enemy raft and the
 * player's, and a waiting task clears them once the two have moved apart.
 */
namespace Quandrel.BargeBrawl;

using System.Numerics;
using Quandrel.Runtime;
using Quandrel.Utils;

// How it moves: it slides wherever it is steered, without ever turning.
public sealed partial class RaftBehaviour : ICollisionEnter, ICollisionExit
{
    /// <summary>What is left of its speed after each physics step without steering.</summary>
    private const float GLIDE = 0.97f;

    private Option<Vector2> _moveInput;
    private Option<float> _playerSquaredDistanceDuringLastTouch;
    private Vector3 _currentCameraTargetOffset, _currentCameraOffsetVelocity;
    private int _touches;
    private bool _moving, _isWaitingForPlayerToMoveAway;

    public void SetMoveInput(Option<Vector2> moveInput) => _moveInput = moveInput;

    public void OnCollisionEnter(in Impact impact)
    {
        // The player's raft keeps no touches of its own; the other raft records them.
        if (_isPlayerRaft || GetPlayerRaft(impact.Other) is not { } player) return;
        _touches++;
        _isTouchingPlayer.Value = true;
        _playerSquaredDistanceDuringLastTouch = new(Vector2.DistanceSquared(Position, player.Position));
        WaitForPlayerToMoveAwayAndResetTouchingValue(player, DestroyToken).Forget();
    }

    /// <summary>Rafts touch with several pieces at a time.</summary>
    public void OnCollisionExit(Collider other)
    {
        if (_isPlayerRaft || GetPlayerRaft(other) is null) return;
        // Held at 0, because the waiting task may have cleared the count before the last exits
        // arrive.
        _touches = Math.Max(_touches - 1, 0);
        if (_touches == 0) _isTouchingPlayer.Value = false;
    }

    protected override void OnPhysicsStep()
    {
        FixedUpdateMoveByInput();
        // After the steering, since a raft that is aground gets its velocity replaced here.
        FixedUpdateAground();
        FixedUpdateCameraPositionFromTarget();
    }

    protected override void OnUpdate() => UpdateCameraTarget();

    private static IRaft? GetPlayerRaft(Collider other)
    {
        var body = other.Body;
        return body != null && body.Get<IRaft>() is { IsPlayerRaft: true } raft ? raft : null;
    }

    private void FixedUpdateMoveByInput()
    {
        var velocity = _rigidbody.Velocity;
        foreach (var way in _moveInput)
        {
            // The length of the way counts too, so half a push gives half the speed. The vertical
            // speed is left as it was.
            _rigidbody.Velocity = new(way.X * _moveSpeed, velocity.Y, way.Y * _moveSpeed);
            _moving = true;
            // With x first, the angle runs from world z towards world x: (0, 1) gives 0 and (1, 0)
            // gives 90 degrees.
            float angle = MathF.Atan2(way.X, way.Y) * (180 / MathF.PI);
            foreach (var piece in _raftPieces)
                foreach (var person in piece.CurrentCharacter) (person as ICharacterResource)?.StartRowingAtAngle(angle);
            return;
        }

        // Fades by 3 percent a step, so about 23 steps halve the speed.
        _rigidbody.Velocity = new(velocity.X * GLIDE, velocity.Y, velocity.Z * GLIDE);
        // Rowers are told to stop once, on the first step without steering.
        if (!_moving) return;
        _moving = false;
        foreach (var piece in _raftPieces)
            foreach (var person in piece.CurrentCharacter) (person as ICharacterResource)?.StopRowingAnimation();
    }

    private void UpdateCameraTarget()
    {
        var (sum, count) = (Vector3.Zero, 0);
        foreach (var piece in _raftPieces)
            foreach (var way in piece.CurrentCannonTargetVector) (sum, count) = (sum + way, count + 1);
        // The mean over all cannons that have a target; without any the camera target returns to
        // the middle.
        _currentCameraTargetOffset = count == 0 ? Vector3.Zero : (sum / count).Direction();
    }

    /// <summary>
    /// The velocity field carries the smoothing from step to step and must not be reset between
    /// them.
    /// </summary>
    private void FixedUpdateCameraPositionFromTarget() => _cameraTarget.LocalPosition = CriticalDamping.Follow(
        _cameraTarget.LocalPosition, _currentCameraTargetOffset * _cameraOffsetDistance, ref _currentCameraOffsetVelocity,
        _cameraOffsetChangeDamping, _cameraOffsetChangeMaxSpeed, Clock.Delta);

    /// <summary>Two that slide along each other part for moments only: the touch counts until they are really apart.</summary>
    private async Task WaitForPlayerToMoveAwayAndResetTouchingValue(IRaft player, CancellationToken ct)
    {
        // Several pieces touching start this several times, but one wait is enough. It keeps the
        // distance with which it began.
        if (_isWaitingForPlayerToMoveAway) return;
        _isWaitingForPlayerToMoveAway = true;
        // Both sides compare squared distances: with a threshold of 1.5, a touch at 2 units (4)
        // ends beyond 2.5 units (6.25), or below about 1.3 (1.75).
        float before = _playerSquaredDistanceDuringLastTouch.GetOrElse(0), threshold = _touchResetThreshold * _touchResetThreshold;
        // A destroyed player's raft ends the wait before its position is read.
        await Wait.Until(() => player.IsDestroyed || MathF.Abs(Vector2.DistanceSquared(Position, player.Position) - before) > threshold, ct);
        _touches = 0;
        _isTouchingPlayer.Value = _isWaitingForPlayerToMoveAway = false;
    }
}
