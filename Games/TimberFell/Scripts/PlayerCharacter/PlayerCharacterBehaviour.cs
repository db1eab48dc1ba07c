/*
 * Moves the character's body and sets its animator. Stick calls only store a direction;
 * OnPhysicsStep turns it into velocity and facing, and an empty direction means standing still.
 * Blows come from the animation through OnChopAnimationImpact, power-ups from the trigger
 * detector, and both go to the callbacks given to Setup, so they are heard only after it has run.
 * The loops over an Option run once when it holds a value and not at all when it is empty.
 */
namespace Quandrel.TimberFell.PlayerCharacter;

using System.Numerics;
using Quandrel.Application.Utils.Engine;
using Quandrel.Runtime;
using Quandrel.Shared.Camera;
using Quandrel.TimberFell.PowerUp;
using Quandrel.Utils;
using R3;

/// <summary>The body of the lumberjack: it walks, and shows what it does.</summary>
public sealed class PlayerCharacterBehaviour : Component
{
    private const string ANIM_BOOL_MOVING = "moving", ANIM_BOOL_HARVESTING = "harvesting", ANIM_FLOAT_ATTACK_SPEED = "AttackSpeed";
    private const string ANIM_BOOL_HARVESTING_WITH_POWERUP = "Harvesting With Powerup", ANIM_BOOL_AXE_VISIBLE = "Axe Visible";
    private const string RightHand = "Slot.R";

    public required Animator _animator;
    public required Body _rigidbody;
    public required Template _axeTemplate;
    public required PowerUpTriggerDetector _powerUpTriggerDetector;
    public float _moveSpeed = 5;

    private Option<Vector2> _currentMoveDirection;
    private Option<ICameraController> _cameraController;
    private Option<ICallbacks> _callbacks;
    /// <summary>
    /// Empty until a speed is first set, and till then nothing is written to the animator.
    /// </summary>
    private Option<float> _cachedChoppingSpeed;

    /// <summary>Hears what happens to the body.</summary>
    public interface ICallbacks
    {
        void OnChopImpact();

        void OnCollectPowerUp(IPowerUp powerUp);
    }

    /// <summary>
    /// A held stick counts as moving even at a zero vector, for only StopMove empties the
    /// direction.
    /// </summary>
    public bool IsMoving => _currentMoveDirection.HasValue;

    /// <summary>
    /// Takes the first camera that is there, and gives 0 degrees without a controller or a camera.
    /// </summary>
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

    public void Setup(Vector3 startingPosition, ICameraController cameraController, ICallbacks callbacks)
    {
        Transform.Position = startingPosition;
        (_cameraController, _callbacks) = (cameraController.ToOption(), callbacks.ToOption());
        // Each call adds an axe to the hand, so a second Setup of the same body would leave two.
        foreach (var hand in _animator.Object.FindRecursive(RightHand)) _axeTemplate.Create(hand.Object);
    }

    public void StartMove(Vector2 direction)
    {
        _animator.Set(ANIM_BOOL_MOVING, true);
        _currentMoveDirection = new(direction);
        _animator.Set(ANIM_BOOL_AXE_VISIBLE, true);
    }

    public void UpdateMoveDirection(Vector2 direction) => _currentMoveDirection = new(direction);

    public void StopMove()
    {
        _animator.Set(ANIM_BOOL_MOVING, false);
        _currentMoveDirection = default;
    }

    public void SetChoppingSpeed(float speed)
    {
        _cachedChoppingSpeed = new(speed);
        ApplyChoppingSpeed();
    }

    public void SetMovementSpeed(float speed) => _moveSpeed = speed;

    public void SetChopping(bool isChopping)
    {
        _animator.Set(ANIM_BOOL_HARVESTING, isChopping);
        ApplyChoppingSpeed();
    }

    public void SetPowerUpChopping(bool isPowerful)
    {
        _animator.Set(ANIM_BOOL_HARVESTING_WITH_POWERUP, isPowerful);
        ApplyChoppingSpeed();
    }

    public void HidePlayer() => _animator.Object.SetActive(false);

    public void ShowPlayer() => _animator.Object.SetActive(true);

    public void OnChopAnimationImpact()
    {
        foreach (var callbacks in _callbacks) callbacks.OnChopImpact();
    }

    protected override void OnCreated() => _powerUpTriggerDetector.DetectedPowerUp.Subscribe(powerUp =>
    {
        foreach (var callbacks in _callbacks) callbacks.OnCollectPowerUp(powerUp);
    }).RegisterTo(DestroyToken);

    protected override void OnEnabled() => ApplyChoppingSpeed();

    protected override void OnPhysicsStep()
    {
        // Only the sideways speed is stopped; the vertical part is kept so that a standing body
        // can still fall.
        if (!_currentMoveDirection.HasValue) _rigidbody.Velocity = new(0, _rigidbody.Velocity.Y, 0);
        foreach (var direction in _currentMoveDirection)
        {
            var way = direction.Direction();
            // Adding the difference, not the wanted speed, keeps the steps from piling up: with 5
            // wanted along X and 3 present, 2 is added.
            _rigidbody.AddVelocity(new Vector3(way.X, 0, way.Y) * _moveSpeed - _rigidbody.Velocity);
            // A zero direction keeps the last facing. X goes first so that angles count from
            // forward: (0, 1) gives 0 degrees and (1, 0) gives 90, before the camera's heading is
            // added.
            if (way != Vector2.Zero) Transform.Rotation = Angles3.ToRotation(0, MathF.Atan2(way.X, way.Y) * (180 / MathF.PI) + CameraHeading, 0);
        }
    }

    private void ApplyChoppingSpeed()
    {
        foreach (float speed in _cachedChoppingSpeed) _animator.Set(ANIM_FLOAT_ATTACK_SPEED, speed);
    }
}
