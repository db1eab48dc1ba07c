/*
 * Passes the controller's wishes on to the body, the cameras and the effects, and shares _isMoving
 * with the stack's code. Setup must run before the cameras and sounds can work: until then both
 * options are empty, and zooms and sounds quietly do nothing. StartMoving and StopMoving each
 * change the body, the stack and the flag together, so movement should go through them rather than
 * straight to the body. Doors report back through the two callback interfaces, and their sounds
 * leave by PlaySoundEvent.
 */
namespace Quandrel.GrillRush.PlayerCharacter;

using System.Numerics;
using Quandrel.Application.Hats;
using Quandrel.GrillRush.Animations;
using Quandrel.GrillRush.Sounds;
using Quandrel.Runtime;
using Quandrel.Shared.Camera;
using Quandrel.Shared.WaypointGuide;
using Quandrel.Utils;
using R3;

/// <summary>The player in the scene: body, cameras, what he carries, and what flies to and from him.</summary>
public sealed partial class GrillRushPlayerCharacterEngine : Component, IGrillRushPlayerCharacterEngine, IDoorOpenCallbacks, IDoorCloseCallbacks
{
    private const int MoneyParticles = 20;

    public required GrillRushPlayerCharacterBehaviour _characterBehaviour;
    public required VirtualCamera _followCharacterCamera, _zoomCamera;
    public required WaypointGuideCompass _waypointGuideCompass;

    /// <summary>Shown while a boost runs.</summary>
    public required SceneObject _backpack, _movementSpeedEffect;

    /// <summary>Plays when it is switched on, and switches itself off.</summary>
    public required SceneObject? _upgradeEffect;

    public required Particles _moneyParticles;
    public IReadOnlyList<DoorTriggerBehaviour> _doors = [];

    /// <summary>
    /// Read when an item hops on and again when it lands, to choose between the tilted and the
    /// upright place.
    /// </summary>
    private bool _isMoving;
    private Option<ICameraController> _cameraController;
    private Option<ISoundsConfig> _soundsConfig;

    public event Action<SoundClip>? PlaySoundEvent;

    public Vector3 PlayerPosition => PlayerTransform.Position;

    public Transform PlayerTransform => _characterBehaviour.Transform;

    public IWaypointGuideCompass WaypointGuideCompass => _waypointGuideCompass;

    public void Setup(
        Vector3 startingPosition, ICameraController cameraController, ReadOnlyReactiveProperty<bool> showBackpack,
        ReadOnlyReactiveProperty<bool> showMovementBoostEffect, ReadOnlyReactiveProperty<bool> isCarryingMaxCapacity,
        Option<ISoundsConfig> soundsConfig)
    {
        _characterBehaviour.Setup(startingPosition, cameraController);
        _cameraController = cameraController.ToOption();
        ActivateCamera(cameraController);
        // A reactive property hands over its current value on subscribing, so the backpack is
        // right at once. The subscription ends with this component.
        showBackpack.Subscribe(_backpack.SetActive).RegisterTo(DestroyToken);
        showMovementBoostEffect.Subscribe(_movementSpeedEffect.SetActive).RegisterTo(DestroyToken);
        // Stored before the doors are set up, so that a door which reports finds its sounds.
        _soundsConfig = soundsConfig;
        foreach (var door in _doors) door.Setup(this, this);
    }

    public void StartMoving(Vector2 direction)
    {
        _characterBehaviour.StartMove(direction);
        // Each new walk applies the following camera again, whatever camera was applied meanwhile.
        foreach (var cameras in _cameraController) ActivateCamera(cameras);
        TiltStack();
        _isMoving = true;
    }

    public void ChangeDirection(Vector2 direction) => _characterBehaviour.UpdateMoveDirection(direction);

    public void StopMoving()
    {
        _characterBehaviour.StopMove();
        UnTiltStack();
        _isMoving = false;
    }

    public void SetHeldUp(bool isHeldUp) => _characterBehaviour.IsHeldUp = isHeldUp;

    public Vector3 GetCharacterPosition() => PlayerPosition;

    public Transform GetCharacterTransform() => PlayerTransform;

    public void ActivateCamera(ICameraController cameraController) => cameraController.ApplyCamera(_followCharacterCamera);

    /// <summary>
    /// Without a target the camera returns to the player.
    /// </summary>
    public void SetCameraTarget(Option<Transform> target) => _followCharacterCamera.Follow = target.GetOrElse(PlayerTransform);

    public void SetCarriedItems(int count, CarryableItemType carriedItemType)
    {
        // Only an empty load changes the pose here; a count of 1 or more leaves it as it is, and
        // SetCarriedState(true) must start the carrying.
        if (count < 1) SetCarriedState(false);
    }

    public void SetCarriedState(bool isCarrying) => _characterBehaviour.SetCarryingState(isCarrying);

    public void EmitMoneyParticles() => _moneyParticles.Emit(MoneyParticles);

    public Task AnimateEntranceDance(CancellationToken ct) => _characterBehaviour.DoEntranceDance(ct);

    public void SetupAttributes(float movementSpeed) => _characterBehaviour.SetMovementSpeed(movementSpeed);

    public void SetHat(IHatsController hatsController) => _characterBehaviour.SetupHats(hatsController);

    public void PlayUpgradeEffect()
    {
        if (_upgradeEffect != null) _upgradeEffect.SetActive(true);
    }

    /// <summary>
    /// The caller must dispose the result to end the zoom. There is one zoom camera, so a second
    /// call turns it to the new target even if the first zoom still runs.
    /// </summary>
    public IDisposable ZoomTo(Transform target)
    {
        foreach (var cameras in _cameraController)
        {
            // Set before the push, so that the camera already has its target when it takes over.
            _zoomCamera.Follow = target;
            return cameras.PushCamera(_zoomCamera);
        }

        return Disposable.Empty;
    }

    void IDoorOpenCallbacks.OnOpen() => PlaySound(static sounds => sounds.DoorOpenSound);

    void IDoorCloseCallbacks.OnClose() => PlaySound(static sounds => sounds.DoorCloseSound);

    /// <summary>
    /// Needs both a sounds config and a subscriber; if either is missing, nothing is played and
    /// choose is not called.
    /// </summary>
    private void PlaySound(Func<ISoundsConfig, SoundClip> choose)
    {
        foreach (var sounds in _soundsConfig) PlaySoundEvent?.Invoke(choose(sounds));
    }
}
