namespace Quandrel.BargeBrawl;

using Quandrel.Application.GameFlow;
using Quandrel.Application.GameInitialization;
using Quandrel.Application.Hats;
using Quandrel.Application.SaveState;
using Quandrel.Application.Time;
using Quandrel.Application.UI;
using Quandrel.Application.UIBlocker;
using Quandrel.BargeBrawl.SaveState;
using Quandrel.Shared.Camera;
using Quandrel.Shared.Joystick;
using Quandrel.Shared.MilestoneBar;
using Quandrel.Shared.MilestoneBar.GameTasks;
using Quandrel.Shared.Rounds;
using Quandrel.Utils;
using R3;

/// <summary>
/// Plays level after level, each in a new scene, until the player goes home. Its other files: one level from start to end, the player's
/// raft with everybody on it, and the screens over the sea.
/// </summary>
public sealed partial class BargeBrawlController(
    IBargeBrawlAnalyticsController analyticsController,
    IRoundController roundController,
    IPrizeController prizeController,
    IMilestoneBarController milestoneBarController,
    ISaveStateController saveStateController,
    IUIController uiController,
    IJoystickController joystickController,
    IRaftController raftController,
    ILevelController levelController,
    IResourceController resourceController,
    IObjectiveController objectiveController,
    ICameraController cameraController,
    IHatsController hatsController,
    IUIBlockerController uiBlockerController,
    ITimeController timeController,
    IGameFlowController gameFlowController,
    GameId gameId) : IGameController
{
    private const string GAME_SCENE = "BargeBrawl/BargeBrawl";

    private readonly IBargeBrawlAnalyticsController _analyticsController = analyticsController;
    private readonly IRoundController _roundController = roundController;
    private readonly IPrizeController _prizeController = prizeController;
    private readonly IMilestoneBarController _milestoneBarController = milestoneBarController;
    private readonly ISaveStateController _saveStateController = saveStateController;
    private readonly IUIController _uiController = uiController;
    private readonly IJoystickController _joystickController = joystickController;
    private readonly IRaftController _raftController = raftController;
    private readonly ILevelController _levelController = levelController;
    private readonly IResourceController _resourceController = resourceController;
    private readonly IObjectiveController _objectiveController = objectiveController;
    private readonly ICameraController _cameraController = cameraController;
    private readonly IHatsController _hatsController = hatsController;
    private readonly IUIBlockerController _uiBlockerController = uiBlockerController;
    private readonly ITimeController _timeController = timeController;
    private readonly IGameFlowController _gameFlowController = gameFlowController;
    private readonly GameId _gameId = gameId;

    private bool _isLevelCompleted, _isLevelFailed, _isLevelOver;
    private Option<GameTask> _currentTask;
    private ReadOnlyReactiveProperty<int> _rescuedPeopleOnPlayerRaft = new ReactiveProperty<int>(0);

    private Option<IBargeBrawlSaveState> SaveState => _saveStateController.GetGameSaveState();

    private int LevelIndex => SaveState.Match(static record => record.CurrentLevelIndex, static () => 0);

    private int TotalLevelNumber => LevelIndex + 1;

    private int AttemptNumber => SaveState.Match(static record => record.CurrentAttemptIndex, static () => 0) + 1;

    public async Task<GameId> Run(CancellationToken ct)
    {
        await ShowJoystickUI(ct);
        using var block = _uiBlockerController.AddUIBlock(UIBlockType.Blocked);
        var gameToRunNext = _gameId;
        while (!ct.IsCancellationRequested && gameToRunNext == _gameId) gameToRunNext = await LevelLoop(gameToRunNext, ct);
        return gameToRunNext;
    }

    /// <summary>What the level has started ends before its scene is gone.</summary>
    private async Task<GameId> LevelLoop(GameId gameToRunNext, CancellationToken ct)
    {
        _analyticsController.SendLevelStart(TotalLevelNumber, AttemptNumber);
        _milestoneBarController.SetReturnHomeInteractable(_gameFlowController.IsPlayerAllowedHome || _gameFlowController.ShouldReturnHome);
        _isLevelCompleted = _isLevelFailed = _isLevelOver = false;
        _objectiveController.SetCollected(0);
        _milestoneBarController.ShowProgress();
        using var level = new LevelRun(_timeController, gameToRunNext);
        await using var round = await _roundController.Begin(GAME_SCENE, ct);
        using var levelCTS = CancellationTokenSource.CreateLinkedTokenSource(ct);
        try { return await PlayLevel(level, round, levelCTS.Token); }
        finally { levelCTS.Cancel(); }
    }
}
