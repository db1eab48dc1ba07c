namespace Quandrel.TimberFell;

using Quandrel.Application.BoostTokens;
using Quandrel.Application.GameFlow;
using Quandrel.Application.GameInitialization;
using Quandrel.Application.Hats;
using Quandrel.Application.LoadingScreen;
using Quandrel.Application.SaveState;
using Quandrel.Application.Sounds;
using Quandrel.Application.Time;
using Quandrel.Application.UI;
using Quandrel.Application.UIBlocker;
using Quandrel.Runtime;
using Quandrel.Shared.Camera;
using Quandrel.Shared.Joystick;
using Quandrel.Shared.MilestoneBar;
using Quandrel.Shared.MilestoneBar.GameTasks;
using Quandrel.Shared.Rounds;
using Quandrel.TimberFell.Analytics;
using Quandrel.TimberFell.Economy;
using Quandrel.TimberFell.Environment;
using Quandrel.TimberFell.Level;
using Quandrel.TimberFell.LevelTransition;
using Quandrel.TimberFell.PlayerCharacter;
using Quandrel.TimberFell.PowerUp;
using Quandrel.TimberFell.PremiumCurrencyConversion;
using Quandrel.TimberFell.SaveState;
using Quandrel.TimberFell.Trees;
using Quandrel.TimberFell.TriggerZones;
using Quandrel.TimberFell.WoodLogs;
using Quandrel.Utils;
using R3;

/// <summary>
/// Runs the game: one scene, and in it level after level until the player goes home. Its other files: one level from start to end,
/// and the boosts.
/// </summary>
public sealed partial class TimberFellController(
    IRoundController roundController,
    IPrizeController prizeController,
    ILevelController levelController,
    ILoadingScreenController loadingScreenController,
    ICameraController cameraController,
    IJoystickController joystickController,
    IPlayerCharacterController playerCharacterController,
    ITreeController treeController,
    ITriggerZonesController triggerZonesController,
    ISaveStateController saveStateController,
    IEconomyController economyController,
    IUIBlockerController uiBlockerController,
    IUIController uiController,
    IWoodLogsController woodLogsController,
    ILevelTransitionController levelTransitionController,
    IPowerUpController powerUpController,
    ITimeController timeController,
    IHatsController hatsController,
    IGameFlowController gameFlowController,
    IEnvironmentController environmentController,
    ITimberFellAnalyticsController analyticsController,
    IMilestoneBarController milestoneBarController,
    IPremiumCurrencyConversionController premiumCurrencyConversionController,
    CancellationToken cancellationToken,
    IBoostTokensController boostTokensController,
    ISoundsController soundsController) : ITimberFellController
{
    private const string SCENE = "TimberFellScene";

    private readonly IRoundController _roundController = roundController;
    private readonly IPrizeController _prizeController = prizeController;
    private readonly ILevelController _levelController = levelController;
    private readonly ILoadingScreenController _loadingScreenController = loadingScreenController;
    private readonly ICameraController _cameraController = cameraController;
    private readonly IJoystickController _joystickController = joystickController;
    private readonly IPlayerCharacterController _playerCharacterController = playerCharacterController;
    private readonly ITreeController _treeController = treeController;
    private readonly ITriggerZonesController _triggerZonesController = triggerZonesController;
    private readonly ISaveStateController _saveStateController = saveStateController;
    private readonly IEconomyController _economyController = economyController;
    private readonly IUIBlockerController _uiBlockerController = uiBlockerController;
    private readonly IUIController _uiController = uiController;
    private readonly IWoodLogsController _woodLogsController = woodLogsController;
    private readonly ILevelTransitionController _levelTransitionController = levelTransitionController;
    private readonly IPowerUpController _powerUpController = powerUpController;
    private readonly ITimeController _timeController = timeController;
    private readonly IHatsController _hatsController = hatsController;
    private readonly IGameFlowController _gameFlowController = gameFlowController;
    private readonly IEnvironmentController _environmentController = environmentController;
    private readonly ITimberFellAnalyticsController _analyticsController = analyticsController;
    private readonly IMilestoneBarController _milestoneBarController = milestoneBarController;
    private readonly IPremiumCurrencyConversionController _premiumCurrencyConversionController = premiumCurrencyConversionController;
    private readonly CancellationToken _cancellationToken = cancellationToken;
    private readonly IBoostTokensController _boostTokensController = boostTokensController;
    private readonly ISoundsController _soundsController = soundsController;

    private bool _isRestartRequested;
    private Option<GameTask> _currentTask;

    private int CompletedLevelCount => _saveStateController.GetCompletedTimberFellLevels();

    private TimeSpan PassedTimeSinceLevelStartOrZero =>
        _saveStateController.GetTimberFellSaveState().Match(record => _timeController.UtcNow - record.CurrentLevelStartDate,
            static () => TimeSpan.Zero);

    public async Task<GameId> Run(CancellationToken ct)
    {
        using var block = _uiBlockerController.AddUIBlock(UIBlockType.Blocked);
        await using var round = await _roundController.Begin(SCENE, ct);
        await SetupSceneFeatures(round, ct);
        while (!await PlayLevel(round, ct)) { }
        return CommonGameIds.HOME;
    }

    public void RequestRestart() => _isRestartRequested = true;

    private async Task SetupSceneFeatures(Round round, CancellationToken ct)
    {
        round.GetEngine<ISoundGenerator>().Setup(_soundsController);
        _cameraController.SetupFromCurrentScene();
        _economyController.SetupAfterSceneLoad();
        await _treeController.SetupAfterSceneLoad(ct);
        _powerUpController.SetupAfterSceneLoad();
        await _playerCharacterController.SetupAfterSceneLoad(ct);
        _triggerZonesController.SetupAfterSceneLoad();
        await _levelTransitionController.SetUpAfterSceneLoad(ct);
        _environmentController.SetupAfterSceneLoad();
        _joystickController.SetJoystickEnabled(false);
        await _joystickController.ShowUI(false).FirstAsync(static state => state == UIState.Idle, ct);
        ShowOverlayUI();
    }
}
