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
    private readonly ISceneEnginesController _sceneEnginesController = sceneEnginesController;
    private readonly ICameraController _cameraController = cameraController;
    private readonly IPlayerCharacterController _playerCharacterController = playerCharacterController;
    private readonly IUIBlockerController _uIBlockerController = uIBlockerController;
    private readonly IJoystickController _joystickController = joystickController;
    private readonly ReactiveProperty<bool> _isPlayingIntroTransition = new(false);
    private readonly ReactiveProperty<bool> _isMapOpen = new(false);

    public ReadOnlyReactiveProperty<bool> IsPlayingIntroTransition => _isPlayingIntroTransition;

    public Observable<bool> IsMapOpen => _isMapOpen;

    public async Task PlayIntroTransition(CancellationToken ct)
    {
        using var block = _uIBlockerController.AddUIBlock(UIBlockType.Blocked);
        foreach (var engine in _sceneEnginesController.GetEngineAtSceneRoot<ITransitionEngine>())
        {
            _isPlayingIntroTransition.Value = true;
            await engine.PlayIntroTransition(_cameraController, _playerCharacterController, ct);
            _isPlayingIntroTransition.Value = false;
        }
    }

    public async Task PlayMapOpenTransition(CancellationToken ct)
    {
        _isMapOpen.Value = true;
        _joystickController.SetJoystickEnabled(false);
        using var block = _uIBlockerController.AddUIBlock(UIBlockType.Blocked);
        foreach (var engine in _sceneEnginesController.GetEngineAtSceneRoot<ITransitionEngine>())
            await engine.PlayOpenMapTransition(_cameraController, ct);
    }

    public async Task PlayExitMapTransition(CancellationToken ct)
    {
        using var block = _uIBlockerController.AddUIBlock(UIBlockType.Blocked);
        foreach (var engine in _sceneEnginesController.GetEngineAtSceneRoot<ITransitionEngine>())
        {
            await engine.PlayExitMapTransition(_cameraController, ct);
            _playerCharacterController.ActivateCharacterCamera();
        }

        _isMapOpen.Value = false;
        _joystickController.SetJoystickEnabled(true);
    }
}
