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

    private bool _isRestartRequested;
    private Option<GameTask> _currentTask;

    private int CompletedLevelCount => saveStateController.GetCompletedTimberFellLevels();

    private TimeSpan PassedTimeSinceLevelStartOrZero =>
        saveStateController.GetTimberFellSaveState().Match(record => timeController.UtcNow - record.CurrentLevelStartDate,
            static () => TimeSpan.Zero);

    public async Task<GameId> Run(CancellationToken ct)
    {
        using var block = uiBlockerController.AddUIBlock(UIBlockType.Blocked);
        await using var round = await roundController.Begin(SCENE, ct);
        await SetupSceneFeatures(round, ct);
        while (!await PlayLevel(round, ct)) { }
        return CommonGameIds.HOME;
    }

    public void RequestRestart() => _isRestartRequested = true;

    private async Task SetupSceneFeatures(Round round, CancellationToken ct)
    {
        round.GetEngine<ISoundGenerator>().Setup(soundsController);
        cameraController.SetupFromCurrentScene();
        economyController.SetupAfterSceneLoad();
        await treeController.SetupAfterSceneLoad(ct);
        powerUpController.SetupAfterSceneLoad();
        await playerCharacterController.SetupAfterSceneLoad(ct);
        hatsController.WearFirstHat((hat, token) => playerCharacterController.SetupHat(new(hat), token), ct).Forget();
        triggerZonesController.SetupAfterSceneLoad();
        await levelTransitionController.SetUpAfterSceneLoad(ct);
        environmentController.SetupAfterSceneLoad();
        joystickController.SetJoystickEnabled(false);
        await joystickController.ShowUI(false).FirstAsync(static state => state == UIState.Idle, ct);
        ShowOverlayUI();
    }
}
