/*
 * Runs the camera flights by handing them to each transition engine at the scene root, one after
 * another. Around them it blocks the UI and publishes two flags, for the intro and for the open
 * map, which HomeSounds listens to. Opening the map turns the joystick off until the way back has
 * ended, so the two map calls belong together.
 */
namespace Quandrel.Home;

using Quandrel.Application.UIBlocker;
using Quandrel.Shared.Camera;
using Quandrel.Shared.Joystick;
using Quandrel.Shared.PlayerCharacter;
using Quandrel.Shared.SceneEngines;
using R3;

/// <inheritdoc/>
public sealed class TransitionController(
    ISceneEnginesController sceneEnginesController, ICameraController cameraController, IPlayerCharacterController playerCharacterController,
    IUIBlockerController uIBlockerController, IJoystickController joystickController) : ITransitionController
{
    private readonly ReactiveProperty<bool> _isPlayingIntroTransition = new(false);
    private readonly ReactiveProperty<bool> _isMapOpen = new(false);

    public ReadOnlyReactiveProperty<bool> IsPlayingIntroTransition => _isPlayingIntroTransition;

    public Observable<bool> IsMapOpen => _isMapOpen;

    public async Task PlayIntroTransition(CancellationToken ct)
    {
        // Released when the method is left, also by an exception or a cancellation.
        using var block = uIBlockerController.AddUIBlock(UIBlockType.Blocked);
        foreach (var engine in sceneEnginesController.GetEngineAtSceneRoot<ITransitionEngine>())
        {
            // Set inside the loop, so in a scene without an engine the flag stays false.
            _isPlayingIntroTransition.Value = true;
            await engine.PlayIntroTransition(cameraController, playerCharacterController, ct);
            _isPlayingIntroTransition.Value = false;
        }
    }

    public async Task PlayMapOpenTransition(CancellationToken ct)
    {
        // Raised before the flight, so observers learn of the map while the camera is still on its
        // way.
        _isMapOpen.Value = true;
        joystickController.SetJoystickEnabled(false);
        using var block = uIBlockerController.AddUIBlock(UIBlockType.Blocked);
        foreach (var engine in sceneEnginesController.GetEngineAtSceneRoot<ITransitionEngine>())
            await engine.PlayOpenMapTransition(cameraController, ct);
    }

    public async Task PlayExitMapTransition(CancellationToken ct)
    {
        using var block = uIBlockerController.AddUIBlock(UIBlockType.Blocked);
        foreach (var engine in sceneEnginesController.GetEngineAtSceneRoot<ITransitionEngine>())
        {
            await engine.PlayExitMapTransition(cameraController, ct);
            // The engine has applied its own camera for the flight, so the character's has to be
            // put back.
            playerCharacterController.ActivateCharacterCamera();
        }

        _isMapOpen.Value = false;
        joystickController.SetJoystickEnabled(true);
    }
}
