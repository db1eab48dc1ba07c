namespace Quandrel.Shared.PlayerCharacter;

using System.Numerics;
using Quandrel.Application.Hats;
using Quandrel.Runtime;
using Quandrel.Shared.Camera;
using Quandrel.Shared.WaypointGuide;
using Quandrel.Utils;
using R3;

/// <summary>The scene side of the player's character. Directions are those of the joystick.</summary>
public interface IPlayerCharacterEngine
{
    WaypointGuideCompass WaypointGuideCompass { get; }
    Observable<Option<ICharacterInterActionPoint>> CurrentInteractionPoint { get; }

    void Setup(Vector3 startingPosition, ICameraController cameraController, Observable<bool> isInBuilderMode);

    void StartMoving(Vector2 direction);

    void ChangeDirection(Vector2 direction);

    /// <summary>Also seats the character, when a seat is within reach.</summary>
    void StopMoving();

    void SetHat(IHatConfig hatConfig);

    /// <summary>A skin that the palette lacks changes nothing.</summary>
    void SetSkin(string skinId);

    void ActivateCamera(ICameraController cameraController);

    void SetCameraTarget(Option<Transform> target);

    Vector3 GetCharacterPosition();

    Transform GetCharacterTransform();

    void GoIntoGame(Vector3 position);
}
