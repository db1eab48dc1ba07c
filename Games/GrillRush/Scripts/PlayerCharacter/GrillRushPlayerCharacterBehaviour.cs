/*
 * Turns the stick's direction into velocity, facing and animation in each physics step. StartMove,
 * UpdateMoveDirection and StopMove only store or clear the direction, and OnPhysicsStep acts on
 * it. Setup must supply the camera first, since without one the body stands still even if a
 * direction is set.
 */
namespace Quandrel.GrillRush.PlayerCharacter;

using System.Numerics;
using Quandrel.Application.Hats;
using Quandrel.Runtime;
using Quandrel.Shared.Camera;
using Quandrel.Utils;

/// <summary>The player's body, which walks as the stick is held, seen from the camera. Triggers know the player by it.</summary>
public sealed class GrillRushPlayerCharacterBehaviour : Component
{
    private const string ANIM_BOOL_IS_CARRYING = "isCarrying", ANIM_TRIGGER_DANCE = "dance", ANIM_FLOAT_SPEED = "speed", HatPlace = "Prop Slot";

    public required Animator _animator;
    public required Body _rigidbody;
    public float _moveSpeed = 5;

    private Option<Vector2> _currentMoveDirection;
    private Option<ICameraController> _cameraController;

    public bool IsMoving => _currentMoveDirection.HasValue;

    /// <summary>Something keeps him from walking, such as a lesson that shows him a place. He has not come to stand where he stands.</summary>
    public bool IsHeldUp { get; set; }

    public void Setup(Vector3 startingPosition, ICameraController cameraController)
    {
        _rigidbody.Transform.Position = startingPosition;
        _cameraController = cameraController.ToOption();
    }

    public void StartMove(Vector2 direction) => _currentMoveDirection = direction.ToOption();

    public void UpdateMoveDirection(Vector2 direction) => _currentMoveDirection = direction.ToOption();

    public void StopMove() => _currentMoveDirection = default;

    public void SetCarryingState(bool isCarrying) => _animator.Set(ANIM_BOOL_IS_CARRYING, isCarrying);

    public void SetMovementSpeed(float speed) => _moveSpeed = speed;

    public void HidePlayer() => _animator.Object.SetActive(false);

    public void ShowPlayer() => _animator.Object.SetActive(true);

    /// <summary>
    /// The task is complete as soon as the dance is triggered; it does not wait for the dance to
    /// end.
    /// </summary>
    public Task DoEntranceDance(CancellationToken ct)
    {
        _animator.Trigger(ANIM_TRIGGER_DANCE);
        return Task.CompletedTask;
    }

    public void SetupHats(IHatsController hatsController) => hatsController.AttachCurrentHatToObject(Transform, HatPlace, DestroyToken).Forget();

    protected override void OnPhysicsStep()
    {
        // Each loop runs once if its value is present and not at all if absent, so the code below
        // them is reached only when the direction or the camera is missing.
        foreach (var direction in _currentMoveDirection)
            foreach (var camera in _cameraController.FlatMap(static cameras => cameras.EngineCamera))
            {
                Walk(direction, camera.Transform);
                return;
            }

        // Only the horizontal part is stopped; the vertical velocity stays, so that he can go on
        // falling.
        _rigidbody.Velocity = _rigidbody.Velocity with { X = 0, Z = 0 };
        _animator.Set(ANIM_FLOAT_SPEED, 0f);
    }

    private void Walk(Vector2 direction, Transform view)
    {
        var wanted = (Flat(view.Right) * direction.X + Flat(view.Forward) * direction.Y) * _moveSpeed;
        // Adds just the difference to the wanted velocity, so that speed does not build up from
        // step to step.
        _rigidbody.AddVelocity(wanted - _rigidbody.Velocity);
        // Atan2 takes X first, so the angle is measured from straight ahead: a stick to the right
        // (1, 0) gives 90 degrees, and with the camera turned by 45 he faces 135.
        _rigidbody.Transform.Rotation = Angles3.ToRotation(0, MathF.Atan2(direction.X, direction.Y) * (180 / MathF.PI) + view.Angles.Y, 0);
        _animator.Set(ANIM_FLOAT_SPEED, Math.Clamp(_rigidbody.Velocity.Length() / _moveSpeed, 0, 1));
    }

    /// <summary>
    /// Without its height, the view of a camera that looks down does not press the walk into the
    /// ground.
    /// </summary>
    private static Vector3 Flat(Vector3 way) => (way with { Y = 0 }).Direction();
}
