/*
 * Lets the controller steer the character and read its config, stack and compass without knowing
 * the scene's components. Once SetupCharacter and SetupCallbacks have run, blows and pick-ups flow
 * back through the callbacks; the other calls go one way, as commands.
 */
namespace Quandrel.TimberFell.PlayerCharacter;

using System.Numerics;
using Quandrel.Application.Hats;
using Quandrel.Shared.Camera;
using Quandrel.Shared.WaypointGuide;
using Quandrel.TimberFell.WoodLogs;
using R3;

/// <summary>The scene side of the character.</summary>
public interface IPlayerCharacterEngine
{
    IPlayerCharacterConfig PlayerCharacterConfig { get; }
    IWoodLogCollectionStack WoodLogCollectionStack { get; }
    IWaypointGuideCompass WaypointGuideCompass { get; }

    void SetupCharacter(Vector3 startPosition, ICameraController cameraController);

    void SetupJoystickMovement(Observable<Vector2> pressed, Observable<Vector2> directionChanged, Observable<Vector2> released);

    void SetupCallbacks(IPlayerCharacterEngineCallbacks callbacks);

    void SetChopping(bool isChopping);

    void PlayUpgradeEffect();

    /// <summary>With all that it carries.</summary>
    void HidePlayer();

    void ShowPlayer();

    void SetPlayerPosition(Vector3 position);

    void SetChoppingSpeedUpActive(bool isActive);

    void SetMovementSpeedUpActive(bool isActive);

    /// <summary>
    /// Changes only how the chopping looks; the added strength is worked out by the controller.
    /// </summary>
    void SetChopPowerActive(bool isActive);

    Task SetupHats(IHatConfig hatConfig, CancellationToken ct);
}
