namespace Quandrel.GrillRush.PlayerCharacter;

using System.Numerics;
using Quandrel.Application.Hats;
using Quandrel.GrillRush.Sounds;
using Quandrel.Runtime;
using Quandrel.Shared.Camera;
using Quandrel.Shared.WaypointGuide;
using Quandrel.Utils;
using R3;

/// <summary>The player in the scene: the body, the stack in its arms, and its cameras.</summary>
public interface IGrillRushPlayerCharacterEngine
{
    event Action<SoundClip>? PlaySoundEvent;

    Vector3 PlayerPosition { get; }

    Transform PlayerTransform { get; }

    IWaypointGuideCompass WaypointGuideCompass { get; }

    void Setup(
        Vector3 startingPosition, ICameraController cameraController, ReadOnlyReactiveProperty<bool> showBackpack,
        ReadOnlyReactiveProperty<bool> showMovementBoostEffect, ReadOnlyReactiveProperty<bool> isCarryingMaxCapacity,
        Option<ISoundsConfig> soundsConfig);

    void StartMoving(Vector2 direction);

    void ChangeDirection(Vector2 direction);

    void StopMoving();

    /// <summary>The stick is taken away from the player, or given back.</summary>
    void SetHeldUp(bool isHeldUp);

    Vector3 GetCharacterPosition();

    Transform GetCharacterTransform();

    void ActivateCamera(ICameraController cameraController);

    void SetCameraTarget(Option<Transform> target);

    void SetCarriedItems(int count, CarryableItemType carriedItemType);

    void SetCarriedState(bool isCarrying);

    void EmitMoneyParticles();

    /// <summary>Lets a thing fly onto the stack; 0 is the lowest place.</summary>
    Task AnimateItem(SceneObject item, int stackIndex, CarryableItemType itemType, CancellationToken ct);

    Task AnimateMoneyToPlayer(IReadOnlyList<SceneObject> moneys, CancellationToken ct);

    /// <summary>Lets the highest thing fly off the stack; absent when there is none.</summary>
    Task<Option<SceneObject>> AnimateRemoval(Vector3 to, CancellationToken ct);

    /// <summary>Shows that his hands hold something else than what he reaches for. May be asked as often as one likes.</summary>
    void ShakeStack();

    Task AnimateEntranceDance(CancellationToken ct);

    void SetupAttributes(float movementSpeed);

    void SetHat(IHatsController hatsController);

    void AnimateMoneyFromPlayer(int amount, Vector3 to, TimeSpan depositDelay);

    void PlayUpgradeEffect();

    /// <summary>Looks at something until disposed.</summary>
    IDisposable ZoomTo(Transform target);
}
