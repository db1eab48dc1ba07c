/*
 * Carries one level from its setup through play to its reward. PlayLevel builds everything first,
 * lets the round open, and only then starts the enemies through LevelRun.Begin; after that it
 * waits for a win, a loss or a confirmed wish to leave. The outcome travels in _isLevelCompleted
 * and _isLevelFailed, which deliveries, the raft's destruction and a developer key set. LevelRun
 * carries the rest: the rafts, the kill count, what must be disposed of, and the game to run next.
 */
namespace Quandrel.BargeBrawl;

using Quandrel.Application.GameInitialization;
using Quandrel.Application.SaveState;
using Quandrel.Application.UIBlocker;
using Quandrel.BargeBrawl.SaveState;
using Quandrel.Runtime;
using Quandrel.Shared;
using Quandrel.Shared.MilestoneBar.GameTasks;
using Quandrel.Shared.Rounds;
using Quandrel.Utils;
using R3;

// One level, from its building to its prize.
public sealed partial class BargeBrawlController
{
    private const string WIN_SOURCE = "bb_win", LOSE_SOURCE = "bb_lose";

    private async Task<GameId> PlayLevel(LevelRun level, Round round, CancellationToken ct)
    {
        var isGameplayBlocked = SetupLevel(level, ct);
        if (await round.Open(ct))       // a new player was sent home instead
        {
            SendLevelCancel(level);
            return CommonGameIds.HOME;
        }

        level.Begin();          // nobody is shot at while he is called home
        FollowPlayerRaft(level);
        await PlayUntilDecided(level, isGameplayBlocked, ct);
        _milestoneBarController.HideProgress();
        // A win is asked for first, so it counts if both flags were set by now. With neither set
        // the player has left, and the round closes without a prize.
        if (_isLevelCompleted) await HandleWin(level, ct);
        else if (_isLevelFailed) await HandleLoss(level, ct);
        bool hasUnlockedGame = await round.Close(LevelIndex, ct);
        // LevelLoop gave this game's own id to the LevelRun; as long as that id comes back, Run
        // plays another level. Leaving or an unlocked game answers HOME and ends the loop.
        return hasUnlockedGame ? CommonGameIds.HOME : level.GameToRunNext;
    }

    /// <returns>Whether another screen covers the game.</returns>
    private ReadOnlyReactiveProperty<bool> SetupLevel(LevelRun level, CancellationToken ct)
    {
        // The order matters: the level must be loaded before its spawn points and island are asked
        // for, and the player's raft must exist before the resources, the home arrow and the home
        // focus are set up with it.
        _raftController.SetupAfterSceneLoad();
        _cameraController.SetupFromCurrentScene();
        _levelController.LoadLevel(LevelIndex);
        foreach (var spawnPoint in _levelController.GetPlayerSpawnPoint()) level.Disposables.Add(spawnPoint.PushStartupCamera(_cameraController));
        level.PlayerRaft = CreatePlayerRaft(level, ct);
        _resourceController.SetupAfterLevelLoad(level.PlayerRaft, _levelController.GetLevelArea());
        SpawnEnemies(level, ct);
        SetupRescueWaypointTargetUI(ct);
        var homeIsland = _levelController.GetHomeIsland();
        // PlayerRaft holds one raft or none. Without one this body is skipped, and neither the
        // spawner areas nor the milestone bar nor the home arrow start.
        foreach (var raft in level.PlayerRaft)
        {
            _levelController.RunResourceSpawnerAreas(raft, ct).Forget();
            ShowMilestoneBar();
            SetupHomeWaypointTargetUI(raft, homeIsland.Map(static island => island.WaypointGuideTarget), ct);
        }

        SetupEnemyRaftWaypointTargetUI(level.EnemyRafts, ct);
        var isGameplayBlocked = ShowNameTagUI(level.EnemyRafts, ct);
        ShowObjectiveUI(ct);
        SetupDebugKeys(ct).Forget();
        foreach (var (raft, island) in (level.PlayerRaft, homeIsland).Join()) FocusHomeOnce(level, island, raft, isGameplayBlocked, ct).Forget();
        return isGameplayBlocked;
    }

    private void SpawnEnemies(LevelRun level, CancellationToken ct)
    {
        var enemies = _levelController.SpawnEnemies();
        level.EnemyRafts = [.. enemies.Select(static enemy => enemy.Raft)];
        foreach (var (navigator, enemy) in enemies)
        {
            level.Disposables.Add(navigator);
            enemy.RaftDestroyed += () =>
            {
                // Counted up before it is sent, so the first raft sunk reports 1.
                level.KillCount++;
                _analyticsController.SendEnemyRaftDefeat(
                    TotalLevelNumber, AttemptNumber, level.KillCount, level.PlayerRaftSize, level.PlayerCannonCount, level.Duration);
            };
            // The chase is only registered here and waits for level.Begin, so no enemy moves on
            // the player while the round is still opening. PlayerRaft is read at that moment, not
            // now.
            level.Begins += () =>
            {
                foreach (var raft in level.PlayerRaft) navigator.StartAILoop(enemy, raft, ct).Forget();
            };
        }
    }

    private void ShowMilestoneBar()
    {
        // The task is built anew for each level from its number. _currentTask keeps it for
        // HandleWin, which hands it to the prize.
        var task = LevelGameTaskUtils.GetTaskFromLevels(
            TotalLevelNumber, _levelController.GetRewardsPerXLevel(), LevelGameTaskUtils.COMPLETE_LEVELS, default);
        _currentTask = new(task);
        _milestoneBarController.ShowMilestoneBar(new(TotalLevelNumber), default, _currentTask);
    }

    private void FollowPlayerRaft(LevelRun level)
    {
        foreach (var raft in level.PlayerRaft)
        {
            foreach (var camera in _raftController.FollowRaftWithCamera(raft)) level.Disposables.Add(camera);
            // Going home needs no confirmation until the raft's pieces first change; from then on
            // it does, for the rest of the level.
            _milestoneBarController.SetGoHomeConfirmationRequired(false);
            raft.RaftPieceExpansionUpdated += (_, _) => _milestoneBarController.SetGoHomeConfirmationRequired(true);
        }
    }

    private async Task PlayUntilDecided(LevelRun level, ReadOnlyReactiveProperty<bool> isGameplayBlocked, CancellationToken ct)
    {
        // Run holds a Blocked for the whole game; this None is added only for the time of play, up
        // to the moment when no screen covers the game any more.
        using (_uiBlockerController.AddUIBlock(UIBlockType.None))
        {
            await Wait.First(ct, Wait.Until(() => _isLevelCompleted || _isLevelFailed, ct), LeaveWhenConfirmed(level, ct));
            // Set for leaving too, not just for a win or a loss. It holds
            // WaitAndFocusHomeWhenReadyToDeliver in its loop, so no look at the island begins
            // while the level is ending.
            _isLevelOver = true;
            await WaitUntilNothingIsBlockingGameplay(isGameplayBlocked, ct);
        }
    }

    /// <summary>Goes on when the level is decided: whoever asks to leave then still gets home after the prize.</summary>
    private async Task LeaveWhenConfirmed(LevelRun level, CancellationToken ct)
    {
        await _milestoneBarController.WaitUntilUserConfirmedToGoHome(ct);
        SendLevelCancel(level);
        level.GameToRunNext = CommonGameIds.HOME;
    }

    /// <summary>Developers win by holding N.</summary>
    private async Task SetupDebugKeys(CancellationToken ct)
    {
        // Has no end of its own: the level's token stops it through Wait.NextFrame.
        while (true)
        {
            if (DeveloperKeys.IsHeld(Key.N)) _isLevelCompleted = true;
            await Wait.NextFrame(ct);
        }
    }

    private void SendLevelCancel(LevelRun level) =>
        _analyticsController.SendLevelCancel(TotalLevelNumber, AttemptNumber, level.KillCount, level.PlayerRaftSize, level.Duration);

    /// <summary>All is stored and paid before it is shown: who closes the window now loses nothing.</summary>
    private async Task HandleWin(LevelRun level, CancellationToken ct)
    {
        int enemiesLeft = level.EnemyRafts.Count(static raft => !raft.IsDestroyed);
        // Sent before the save state is modified, because TotalLevelNumber and AttemptNumber are
        // read from it on each use and must name the level just played.
        _analyticsController.SendLevelWin(
            TotalLevelNumber, AttemptNumber, level.PlayerRaftSize, level.PlayerCannonCount, enemiesLeft, level.Duration);
        _saveStateController.ModifyState(new LevelUpCommand(), SerializationTime.NextFrame);
        int coins = _levelController.GetSoftCurrencyReward();
        var winnings = _prizeController.Pay(
            new(coins, _levelController.GetExperienceReward(), WIN_SOURCE) { Task = _currentTask, IsCountedAtOnce = true });
        await ShowLevelCompletedUI(coins, winnings.Doubling, ct);
        await winnings.ShowExperience(ct);
        await winnings.ShowChests(BargeBrawlConstants.GAME_ID.ToString(), ct);
    }

    private async Task HandleLoss(LevelRun level, CancellationToken ct)
    {
        _analyticsController.SendLevelFail(TotalLevelNumber, AttemptNumber, level.KillCount, level.Duration);
        _saveStateController.ModifyState(new LevelFailCommand(), SerializationTime.NextFrame);
        // A loss still pays experience, but 0 coins; it names no task and shows no chests.
        var winnings = _prizeController.Pay(new(0, _levelController.GetExperienceReward(), LOSE_SOURCE));
        await ShowLevelFailedUI(ct);
        await winnings.ShowExperience(ct);
    }
}
