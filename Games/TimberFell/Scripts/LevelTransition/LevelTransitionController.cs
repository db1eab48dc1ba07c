namespace Quandrel.TimberFell.LevelTransition;

using System.Numerics;
using Quandrel.AddressableResources;
using Quandrel.Application.Sounds;
using Quandrel.Application.UIBlocker;
using Quandrel.Runtime;
using Quandrel.Shared.Camera;
using Quandrel.Shared.SceneEngines;
using Quandrel.TimberFell.PlayerCharacter;
using Quandrel.TimberFell.Sounds;
using Quandrel.Utils;

/// <inheritdoc cref="ILevelTransitionController"/>
public sealed class LevelTransitionController(
    IAddressableResourcesProvider<ISoundsConfig> soundsConfigProvider,
    ISceneEnginesController sceneEnginesController,
    IUIBlockerController uiBlockerController,
    ICameraController cameraController,
    IPlayerCharacterController playerCharacterController,
    ISoundsController soundsController) : ILevelTransitionController
{
    private const float ArrivalSeconds = 1.5f, DepartureSeconds = 1;

    private readonly IAddressableResourcesProvider<ISoundsConfig> _soundsConfigProvider = soundsConfigProvider;
    private readonly ISceneEnginesController _sceneEnginesController = sceneEnginesController;
    private readonly IUIBlockerController _uiBlockerController = uiBlockerController;
    private readonly ICameraController _cameraController = cameraController;
    private readonly IPlayerCharacterController _playerCharacterController = playerCharacterController;
    private readonly ISoundsController _soundsController = soundsController;
    private Option<ILevelTransitionEngine> _engine;
    private Option<ISoundsConfig> _soundsConfig;

    public async Task SetUpAfterSceneLoad(CancellationToken ct)
    {
        _soundsConfig = await _soundsConfigProvider.Get(ct);
        _engine = _sceneEnginesController.GetEngineAtSceneRoot<ILevelTransitionEngine>();
    }

    public async Task StartLevelTransition(CancellationToken ct)
    {
        _soundsController.Play(_soundsConfig, static sounds => sounds.CarTransitionEnterSound);
        foreach (var engine in _engine)
        {
            using var block = Begin(engine);
            engine.StartLevelTransition();
            await Wait.Seconds(ArrivalSeconds, ct);
            _playerCharacterController.ShowPlayer();
            _playerCharacterController.SetPlayerPosition(Vector3.Zero);
        }
    }

    public async Task ExitLevelTransition(CancellationToken ct)
    {
        _soundsController.Play(_soundsConfig, static sounds => sounds.CarTransitionExitSound);
        foreach (var engine in _engine)
        {
            using var block = Begin(engine);
            engine.ExitLevelTransition();
            await Wait.Seconds(DepartureSeconds, ct);
        }
    }

    private IUIBlock Begin(ILevelTransitionEngine engine)
    {
        var block = _uiBlockerController.AddUIBlock(UIBlockType.Blocked);
        _playerCharacterController.HidePlayer();
        engine.ActivateCamera(_cameraController);
        return block;
    }
}
