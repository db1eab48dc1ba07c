/*
 * Passes the player's input and outfit on to the character engine of the present scene. Initialize
 * subscribes to joystick and hats until Dispose, while SetupFromCurrentScene has to be called for
 * each scene, as it looks the engine up and hands it the start position, cameras, builder mode and
 * skin. The engine is held as an option: while it is empty no character is touched, though
 * IsCharacterMoving still follows the joystick. Hats take a longer way, since HatChanged starts
 * SetHatAsync, which loads the config and only then looks for an engine.
 */
namespace Quandrel.Shared.PlayerCharacter;

using System.Numerics;
using Quandrel.Application.Hats;
using Quandrel.Application.SaveState;
using Quandrel.Application.Skins;
using Quandrel.Runtime;
using Quandrel.Shared.Camera;
using Quandrel.Shared.Joystick;
using Quandrel.Shared.SceneEngines;
using Quandrel.Shared.WaypointGuide;
using Quandrel.Utils;
using R3;

/// <summary>Brings the character of the present scene together with the joystick, the cameras and the player's hat and skin.</summary>
public sealed class PlayerCharacterController(
    ISaveStateController saveStateController,
    ISceneEnginesController sceneEnginesController,
    IJoystickController joystickController,
    ICameraController cameraController,
    IHatsController hatsController,
    ISkinsController skinsController,
    IWaypointGuideController waypointGuideController,
    CancellationToken cancellationToken) : IPlayerCharacterController, IInitializable, IDisposable
{
    private readonly CompositeDisposable _compositeDisposable = [];
    private readonly ReactiveProperty<bool> _isCharacterMoving = new(false);
    /// <summary>
    /// Kept here and not only in the engine, so a mode set before the scene is set up still reaches
    /// it: the property gives its present value to each new subscriber.
    /// </summary>
    private readonly ReactiveProperty<bool> _isInBuilderMode = new(false);
    private readonly ReactiveProperty<Option<ICharacterInterActionPoint>> _currentInteractionPoint = new();
    private Option<IPlayerCharacterEngine> _engine;

    public ReadOnlyReactiveProperty<bool> IsCharacterMoving => _isCharacterMoving;
    public ReadOnlyReactiveProperty<Option<ICharacterInterActionPoint>> CurrentInteractionPoint => _currentInteractionPoint;

    public void Initialize()
    {
        joystickController.Pressed.Subscribe(HandleJoystickPressed).AddTo(_compositeDisposable);
        joystickController.DirectionChanged.Subscribe(HandleJoystickDirectionChanged).AddTo(_compositeDisposable);
        joystickController.Released.Subscribe(HandleJoystickReleased).AddTo(_compositeDisposable);
        hatsController.CurrentHat.Subscribe(HatChanged).AddTo(_compositeDisposable);
    }

    public void SetupFromCurrentScene(Vector3 startingPosition)
    {
        _engine = sceneEnginesController.GetEngineAtSceneRoot<IPlayerCharacterEngine>();
        foreach (var engine in _engine)
        {
            engine.Setup(startingPosition, cameraController, _isInBuilderMode);
            engine.SetSkin(skinsController.CurrentSkin);
            waypointGuideController.SetupWaypointCompass(engine.WaypointGuideCompass);
            engine.CurrentInteractionPoint.Subscribe(point => _currentInteractionPoint.Value = point).AddTo(_compositeDisposable);
        }

        // Has to follow SetSkin, because putting on a skin takes the hat off. The saved hat is
        // read here since CurrentHat need not change when a scene does.
        HatChanged(saveStateController.GetCurrentState().HatsSaveState.FlatMap(static hats => hats.CurrentHat));
    }

    public void UpdatePlayerCharacterVisuals(Option<HatId> equippedHatId, Option<string> equippedSkinId)
    {
        foreach (var engine in _engine)
        {
            foreach (string skin in equippedSkinId) engine.SetSkin(skin);
            // Comes after the skin, which would otherwise take the new hat off again. An empty id
            // does nothing in HatChanged, so it cannot remove a hat.
            HatChanged(equippedHatId);
        }
    }

    public void ActivateCharacterCamera()
    {
        foreach (var engine in _engine) engine.ActivateCamera(cameraController);
    }

    public void SetCharacterCameraTarget(Option<Transform> target)
    {
        foreach (var engine in _engine) engine.SetCameraTarget(target);
    }

    public Option<Vector3> GetCharacterPosition() => _engine.Map(static engine => engine.GetCharacterPosition());

    public Option<Transform> GetCharacterTransform() => _engine.Map(static engine => engine.GetCharacterTransform());

    public void SetBuilderMode(bool isInBuilderMode) => _isInBuilderMode.Value = isInBuilderMode;

    public void GoIntoGame(Vector3 position)
    {
        foreach (var engine in _engine) engine.GoIntoGame(position);
    }

    public void Dispose()
    {
        _compositeDisposable.Dispose();
        // A hat config that arrives after this finds no engine to dress.
        _engine = default;
    }

    private void HandleJoystickPressed(Vector2 direction)
    {
        _isCharacterMoving.Value = true;
        foreach (var engine in _engine) engine.StartMoving(direction);
    }

    private void HandleJoystickDirectionChanged(Vector2 direction)
    {
        foreach (var engine in _engine) engine.ChangeDirection(direction);
    }

    private void HandleJoystickReleased(Vector2 direction)
    {
        // Set before the engine is told, so whoever watches sees the walk end before StopMoving
        // may report a seat.
        _isCharacterMoving.Value = false;
        foreach (var engine in _engine) engine.StopMoving();
    }

    private void HatChanged(Option<HatId> hat)
    {
        foreach (var id in hat) SetHatAsync(id, cancellationToken).Forget();
    }

    private async Task SetHatAsync(HatId hatId, CancellationToken ct)
    {
        // The engine is read after the wait, so the hat goes to the character present by then.
        foreach (var config in await hatsController.GetHatConfig(hatId, ct))
            foreach (var engine in _engine) engine.SetHat(config);
    }
}
