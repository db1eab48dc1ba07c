/*
 * Runs the raft game as a loop over levels and holds the state they share. Run shows the stick
 * once, then calls LevelLoop until that returns another game's id or the token is cancelled.
 * LevelLoop resets the flags and the collected count, begins a round with the game's scene, and
 * gives PlayLevel a token that ends with the level. Level and attempt numbers are not kept in
 * fields but read from the save state on each use, so they change as soon as it does.
 */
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
    IBargeBrawlAnalyticsController _analyticsController,
    IRoundController _roundController,
    IPrizeController _prizeController,
    IMilestoneBarController _milestoneBarController,
    ISaveStateController _saveStateController,
    IUIController _uiController,
    IJoystickController _joystickController,
    IRaftController _raftController,
    ILevelController _levelController,
    IResourceController _resourceController,
    IObjectiveController _objectiveController,
    ICameraController _cameraController,
    IHatsController _hatsController,
    IUIBlockerController _uiBlockerController,
    ITimeController _timeController,
    IGameFlowController _gameFlowController,
    GameId _gameId) : IGameController
{
    private const string GAME_SCENE = "BargeBrawl/BargeBrawl";

    private bool _isLevelCompleted, _isLevelFailed, _isLevelOver;
    private Option<GameTask> _currentTask;
    /// <summary>
    /// Stays at 0 until SetupPlayerRaft puts the raft's own live count in its place.
    /// </summary>
    private ReadOnlyReactiveProperty<int> _rescuedPeopleOnPlayerRaft = new ReactiveProperty<int>(0);

    private Option<IBargeBrawlSaveState> SaveState => _saveStateController.GetGameSaveState();

    /// <summary>
    /// Without a save state the index is 0, which reports as level 1; AttemptNumber likewise
    /// becomes 1.
    /// </summary>
    private int LevelIndex => SaveState.Match(static record => record.CurrentLevelIndex, static () => 0);

    private int TotalLevelNumber => LevelIndex + 1;

    private int AttemptNumber => SaveState.Match(static record => record.CurrentAttemptIndex, static () => 0) + 1;

    public async Task<GameId> Run(CancellationToken ct)
    {
        await ShowJoystickUI(ct);
        using var block = _uiBlockerController.AddUIBlock(UIBlockType.Blocked);
        // Beginning with its own id is what lets the loop start.
        var gameToRunNext = _gameId;
        while (!ct.IsCancellationRequested && gameToRunNext == _gameId) gameToRunNext = await LevelLoop(gameToRunNext, ct);
        return gameToRunNext;
    }

    /// <summary>What the level has started ends before its scene is gone.</summary>
    private async Task<GameId> LevelLoop(GameId gameToRunNext, CancellationToken ct)
    {
        _analyticsController.SendLevelStart(TotalLevelNumber, AttemptNumber);
        _milestoneBarController.SetReturnHomeInteractable(_gameFlowController.IsPlayerAllowedHome || _gameFlowController.ShouldReturnHome);
        // These fields outlive a level: a flag left from the last one would end the next at once
        // in PlayUntilDecided.
        _isLevelCompleted = _isLevelFailed = _isLevelOver = false;
        _objectiveController.SetCollected(0);
        _milestoneBarController.ShowProgress();
        // Disposal runs in reverse order: the token source first, then the round, and this
        // LevelRun last.
        using var level = new LevelRun(_timeController, gameToRunNext);
        await using var round = await _roundController.Begin(GAME_SCENE, ct);
        using var levelCTS = CancellationTokenSource.CreateLinkedTokenSource(ct);
        // The await must stay inside the try: returning the bare task would cancel the token while
        // the level has barely begun. The finally cancels after a normal end too, which stops
        // loops started with Forget, such as SetupDebugKeys, before the round is disposed.
        try { return await PlayLevel(level, round, levelCTS.Token); }
        finally { levelCTS.Cancel(); }
    }
}
