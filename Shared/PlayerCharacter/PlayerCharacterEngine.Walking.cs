/*
 * Turns the joystick's direction into movement of the body. StartMoving, ChangeDirection and
 * StopMoving store the state that OnPhysicsStep reads to set the velocity, turn the visuals and
 * look for a step to hop on. A hop is a tween on the body's height: _jump tells whether it still
 * runs, and _readyToJump bars the next one. StartMoving also ends a rest, and StopMoving begins
 * one when a place has been chosen.
 */
namespace Quandrel.Shared.PlayerCharacter;

using System.Numerics;
using Quandrel.Runtime;
using Quandrel.Utils;

/// <summary>How the character walks, and hops onto what is low enough.</summary>
public sealed partial class PlayerCharacterEngine
{
    private const string ClimbableTag = "Climbable";
    private const float HoldDown = 5, StepClearance = 0.1f, JumpSeconds = 0.4f, JumpRestSeconds = 0.8f;
    private static readonly Vector3 StepProbe = new(0.3f, 0.1f, 0.1f);

    private bool _readyToJump = true;
    private Tween? _jump;
    private bool _isMoving;
    private Vector2 _currentDirection;

    public void StartMoving(Vector2 direction)
    {
        _isMoving = true;
        _currentInteractionPoint.Value = default;
        _characterVisuals.AnimMove();
        ChangeDirection(direction);
        if (_interacting) StandUp();
        ShowFromBehind();
    }

    public void ChangeDirection(Vector2 direction) => _currentDirection = direction.Direction();

    public void StopMoving()
    {
        _isMoving = false;
        _currentDirection = Vector2.Zero;
        _characterVisuals.AnimStopMove();
        if (_interactionPoint != null) InterActWith(_interactionPoint);
    }

    protected override void OnPhysicsStep()
    {
        if (!_isMoving)
        {
            _characterRigidbody.Velocity = new(0, _characterRigidbody.Velocity.Y, 0);
            return;
        }

        var way = Transform.Right * _currentDirection.X + Transform.Forward * _currentDirection.Y;
        // Adds just the difference to the wanted velocity, so speed does not build up. Wanting (0,
        // 0, 5) at (2, -5, 0) adds (-2, 5, 5); the fall is cancelled too, and HoldDown then brings
        // it back to 5.
        _characterRigidbody.AddVelocity(way * _moveSpeed - _characterRigidbody.Velocity);
        Face();
        if (_readyToJump && !_interacting && FindStep(out float height)) Jump(height);
        if (_jump is not { IsActive: true }) _characterRigidbody.AddVelocity(new(0, -HoldDown, 0));        // else the feet would catch on the edge
    }

    private void Face()
    {
        // X comes first so that zero is forward and angles grow to the right: (0, 1) gives 0 and
        // (1, 0) gives 90, which a camera heading of 30 makes 120.
        float heading = MathF.Atan2(_currentDirection.X, _currentDirection.Y) * (180 / MathF.PI);
        _characterVisuals.Transform.Rotation = Angles3.ToRotation(0, heading + CameraHeading, 0);
    }

    private float CameraHeading
    {
        get
        {
            foreach (var cameras in _cameraController)
                foreach (var camera in cameras.EngineCamera)
                    if (camera != null) return camera.Transform.Angles.Y;
            return 0;
        }
    }

    /// <summary>Looks down a little way ahead, for something to climb that lies higher than the feet.</summary>
    private bool FindStep(out float height)
    {
        var body = _characterRigidbody.Transform;
        var above = body.Position + body.Forward * _jumpDetectionOffset + new Vector3(0, _maxJumpHeight, 0);
        bool found = Physics.BoxCast(above, StepProbe, body.Rotation, -Vector3.UnitY, out var hit, _maxJumpHeight, _jumpLayer);
        height = hit.Point.Y;
        return found && hit.Object.Tag == ClimbableTag && height > body.Position.Y + StepClearance;
    }

    private void Jump(float height)
    {
        _readyToJump = false;
        _characterVisuals.AnimJump();
        // A step at 0.5 lifts the body to 0.6, just clear of the edge.
        _jump = _characterRigidbody.Transform.TweenMoveY(height + StepClearance, JumpSeconds).Ease(Ease.OutCubic);
        RestFromJump(DestroyToken).Forget();
    }

    private async Task RestFromJump(CancellationToken ct)
    {
        // Counted from the start of the hop: 0.8 seconds less 0.4 for the tween leave 0.4 before
        // the next.
        await Wait.Seconds(JumpRestSeconds, ct);
        _readyToJump = true;
    }
}
