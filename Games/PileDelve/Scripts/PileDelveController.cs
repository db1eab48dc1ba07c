namespace Quandrel.PileDelve;

using Quandrel.Application.ChestRewards;
using Quandrel.Application.Experience;
using Quandrel.Application.GameFlow;
using Quandrel.Application.GameInitialization;
using Quandrel.Application.GameUnlocking;
using Quandrel.Application.Haptics;
using Quandrel.Application.Hats;
using Quandrel.Application.LoadingScreen;
using Quandrel.Application.SaveState;
using Quandrel.Application.SoftCurrency;
using Quandrel.Application.Sounds;
using Quandrel.Application.UI;
using Quandrel.Application.UIBlocker;
using Quandrel.PileDelve.Analytics;
using Quandrel.PileDelve.SaveState;
using Quandrel.Runtime;
using Quandrel.Shared.MilestoneBar;
using Quandrel.Shared.MilestoneBar.GameTasks;
using Quandrel.Shared.MultiplyRewardsByAd;
using Quandrel.Shared.PressInput;
using Quandrel.Shared.SceneEngines;
using Quandrel.Utils;
using R3;

/// <summary>
/// Runs the game: one attempt after the other, each in a fresh scene at the saved level, until the player goes home.
/// </summary>
public sealed partial class PileDelveController(
    IUIController uiController,
    ISceneEnginesController sceneEnginesController,
    IChestRewardsController chestRewardsController,
    ILoadingScreenController loadingScreenController,
    ISaveStateController saveStateController,
    IExperienceController experienceController,
    ISoftCurrencyController softCurrencyController,
    IHatsController hatsController,
    IMilestoneBarController milestoneBarController,
    IGameFlowController gameFlowController,
    IPileDelveAnalyticsController analyticsController,
    IHapticsController hapticsController,
    IMultiplyRewardsByAdController multiplyRewardsByAdController,
    IUIBlockerController uiBlockerController,
    IGameUnlockingController gameUnlockingController,
    ISoundsController soundsController,
    GameId gameId) : IGameController, IDisposable
{
    private const string GAME_SCENE = "PileDelve/PileDelve";

    private readonly IUIController _uiController = uiController;
    private readonly ISceneEnginesController _sceneEnginesController = sceneEnginesController;
    private readonly IChestRewardsController _chestRewardsController = chestRewardsController;
    private readonly ILoadingScreenController _loadingScreenController = loadingScreenController;
    private readonly ISaveStateController _saveStateController = saveStateController;
    private readonly IExperienceController _experienceController = experienceController;
    private readonly ISoftCurrencyController _softCurrencyController = softCurrencyController;
    private readonly IHatsController _hatsController = hatsController;
    private readonly IMilestoneBarController _milestoneBarController = milestoneBarController;
    private readonly IGameFlowController _gameFlowController = gameFlowController;
    private readonly IPileDelveAnalyticsController _analyticsController = analyticsController;
    private readonly IHapticsController _hapticsController = hapticsController;
    private readonly IMultiplyRewardsByAdController _multiplyRewardsByAdController = multiplyRewardsByAdController;
    private readonly IUIBlockerController _uiBlockerController = uiBlockerController;
    private readonly IGameUnlockingController _gameUnlockingController = gameUnlockingController;
    private readonly ISoundsController _soundsController = soundsController;
    private readonly GameId _gameId = gameId;

    private Option<IPileDelveEngine> _engine;
    private Option<IPressInputEngine> _pressEngine;
    private Option<GameTask> _currentTask;
    private Scene? _sceneHandle;
    private int _levelIndex, _tapReleasesCount;

    /// <summary>How often the saved level was begun.</summary>
    public int Attempt => _saveStateController.GetPileDelveSaveState().Match(static record => record.AttemptCount, static () => 1);

    private int SavedLevelIndex => _saveStateController.GetPileDelveSaveState().GetLevelIndex();

    public Task<GameId> Run(CancellationToken ct) => RunGameLoop(ct);

    public void Dispose()
    {
        UnloadGameScene().Forget();
        DetachFromEngine();
    }

    private async Task<GameId> RunGameLoop(CancellationToken ct)
    {
        while (!ct.IsCancellationRequested)
            foreach (var next in await RunAttempt(ct)) return next;
        return CommonGameIds.HOME;
    }

    /// <summary>One attempt from the loading of the scene to its end; absent when another shall follow.</summary>
    private async Task<Option<GameId>> RunAttempt(CancellationToken ct)
    {
        using var subscriptions = new CompositeDisposable();
        try
        {
            await LoadGameScene(ct);
            await SetupLevel(subscriptions, ct);
            return await PlayLevel(ct) ? new(CommonGameIds.HOME) : default;
        }
        finally
        {
            _milestoneBarController.HideMilestoneBar();
            DetachFromEngine();
            var unloading = UnloadGameScene();
            ct.ThrowIfCancellationRequested();      // whoever closes the game awaits no next one
            await unloading;
        }
    }

    private async Task LoadGameScene(CancellationToken ct)
    {
        _sceneHandle = await Scenes.Load(GAME_SCENE, ct);
        Scenes.Active = _sceneHandle;
        _sceneEnginesController.SetupWithScene(_sceneHandle);
        _engine = _sceneEnginesController.GetEngineAtSceneRoot<IPileDelveEngine>();
        _pressEngine = _sceneEnginesController.GetEngineAtSceneRoot<IPressInputEngine>();
        // Without an engine every attempt would be lost at once, over and over.
        if (!_engine.HasValue) throw new InvalidOperationException($"The scene \"{GAME_SCENE}\" has no engine.");
    }

    private async Task SetupLevel(CompositeDisposable subscriptions, CancellationToken ct)
    {
        _levelIndex = SavedLevelIndex;
        var hat = await _saveStateController.GetPlayerHatConfig(_hatsController, ct);
        foreach (var engine in _engine)
        {
            int streak = 0;
            foreach (var press in _pressEngine)
            {
                press.Initialize(_uiController, ct);
                engine.InitialSetup(_levelIndex, press.PressStatus);
                press.PressStatus.Subscribe(status =>
                {
                    if (status != PressStatus.Up) return;
                    _tapReleasesCount++;
                    streak = 0;
                }).AddTo(subscriptions);
            }

            engine.LevelProgress.Subscribe(progress =>
            {
                if (progress >= 1) PlayPop(++streak);
            }).AddTo(subscriptions);
            engine.OnBoostStarted += SendBoostEvent;
            engine.PlaySoundEvent += PlaySoundEvent;
            foreach (var worn in hat) await engine.InitializeHats(worn, ct);
        }
    }

    /// <summary>Shows the level, lets it be played and pays for it. True when the player leaves.</summary>
    private async Task<bool> PlayLevel(CancellationToken ct)
    {
        var startScreenFlag = await OpenUIs(ct);
        using var block = _uiBlockerController.AddUIBlock(UIBlockType.Blocked);
        await _loadingScreenController.HideLoadingScreen(ct);
        if (await CheckForForcingPlayerHome(startScreenFlag, ct))
        {
            await _loadingScreenController.ShowLoadingScreen(LoadingScreenType.Secondary, ct);
            return true;
        }

        using var attempt = CancellationTokenSource.CreateLinkedTokenSource(ct);
        bool shouldGoHome;
        using (_uiBlockerController.AddUIBlock(UIBlockType.None))
            shouldGoHome = await Wait.First(ct, Game(attempt.Token), _milestoneBarController.WaitUntilUserConfirmedToGoHome(attempt.Token)) == 1;
        attempt.Cancel();

        bool hasUnlockedGame = await _milestoneBarController.TryUnlockGameThroughMilestoneReached(SavedLevelIndex, ct);
        await _loadingScreenController.ShowLoadingScreen(LoadingScreenType.Secondary, ct);
        return shouldGoHome || hasUnlockedGame;
    }

    private Task UnloadGameScene() => _sceneHandle is { IsLoaded: true } scene ? Scenes.Unload(scene) : Task.CompletedTask;

    private void DetachFromEngine()
    {
        foreach (var engine in _engine)
        {
            engine.OnBoostStarted -= SendBoostEvent;
            engine.PlaySoundEvent -= PlaySoundEvent;
        }
    }
}
