/*
 * Builds each level from the config and the saved record, shows its menu and starts its run.
 * BuildCurrentLevel closes the old screens, refreshes the runtime values, loads the road and
 * resets the state before the menu opens. The first sideways movement then starts the run through
 * StartOrContinueLevel, which a revive on the road uses as well. The screens watch shared values
 * such as _levelStarted and _closeAllUIs. Values copied from the record go stale when a command
 * changes it, until UpdateRunTimeValuesToMatchConfigsAndSave is called again.
 */
namespace Quandrel.TitanDash;

using Quandrel.Application.SaveState;
using Quandrel.Application.UI;
using Quandrel.Runtime;
using Quandrel.Shared.MilestoneBar.GameTasks;
using Quandrel.Shared.Upgrades;
using Quandrel.TitanDash.SaveState;
using Quandrel.TitanDash.UI;
using Quandrel.Utils;

/// <summary>From one level to the next: building it, its menu, its start.</summary>
public sealed partial class TitanDashController
{
    /// <summary>More than the road pays at the wall's feet: whoever is kicked into it mostly flies on for some steps.</summary>
    private const double WallBonus = 1.4;

    /// <summary>
    /// Reads the record itself, which is one ahead of _level between a victory and the next build.
    /// </summary>
    private int SavedLevel => ReadRecord(static record => record.Level);

    /// <summary>A finger that still taps, as the fight wanted it to, starts nothing: only one that is drawn to a side does.</summary>
    public void OnMovement(float amount)
    {
        // Once the road's end is reached, movement is ignored, so the fight's taps cannot steer
        // the runner.
        if (_runSegmentCompleted.Value || (!_levelStarted.Value && amount == 0)) return;
        if (!_levelStarted.Value) StartOrContinueLevel(isFromStart: true);
        _characterEngine.OnMovementInputChange(amount);
    }

    private async Task BuildCurrentLevel(CancellationToken ct)
    {
        // The order matters from here on: the level number must be fresh before the config is
        // looked up, the boss's size known before the level is loaded, and the level loaded before
        // its boss animator is fetched and its colours and texts are set.
        await CloseAllScreens(ct);
        UpdateRunTimeValuesToMatchConfigsAndSave();
        _currentLevelConfig = _config.GetLevelConfig(_level.Value);
        _levelStarted.Value = _runSegmentCompleted.Value = false;
        var chunks = _config.GetGeneratedChunkVisuals(_level.Value, _currentLevelConfig);
        // A generated level gets a boss as large as its chunks can make the runner grow by their
        // own count: chunks of 12, 8 and 10 give 30. Without chunks the config names the size.
        _bossSize = chunks.Count == 0 ? _currentLevelConfig.BossSize : chunks.Sum(static chunk => chunk.Inert.SizeIncreaseInChunk);

        _characterEngine.EndRageMode();
        _levelEngine.EndRageMode();
        _characterEngine.ReturnToStart();
        _characterEngine.SetMenuCamera(cameraController);
        await _levelEngine.LoadLevel(
            _currentLevelConfig.LevelTemplate, chunks, _characterEngine.GetPlayerFightAnimator(), ScoreWallCollision,
            _config.ScoreMultiplierStep, _bossSize,
            _config.VisualSizeMultiplier, _config.KickLevelEffect, ct);
        _characterEngine.InitializePlayer(_levelEngine.GetLevelVisuals().BossAnimator, _config.DefaultKickDistanceSteps);
        ResetLevelState();
        ShowMenu();
    }

    private async Task CloseAllScreens(CancellationToken ct)
    {
        // The flag asks the screens to close, and the wait lasts until each one is done. Lowering
        // the flag earlier could leave an old screen open, and leaving it up would close the new
        // menu and keep IsFighting false.
        _closeAllUIs.Value = true;
        await Wait.Until(() => _activeUiHandles.TrueForAll(static handle => handle.State == UIState.Done), ct);
        _activeUiHandles.Clear();
        _closeAllUIs.Value = false;
    }

    private void ResetLevelState()
    {
        SetColor(_currentLevelConfig.StartingColor);
        SetPlayerSizeScore(0);
        _levelEngine.SetHardWallLevelText(_hardWallMultiplier.Value);
        _attacking = _bossAttacking = _finalKickStarted = _enteredFight = _hardWallHit.Value = false;
        _rageScore.Value = _coinsCollected.Value = _charactersCollected.Value = 0;
        // Unscaled values for the run; EnterFightScene replaces them with ones that fit the size
        // reached.
        _playerHp.Value = _config.PlayerBaseHp;
        _playerDamage = _config.PlayerBaseDamage;
        _bossDamage = GetSizeAppliedStat(_config.BossBaseDamage, _bossSize);
        // The boss's size is fixed for the level, so his health is worked out once here and not
        // again on entering the fight. That is what lets damage dealt to him outlast a revive.
        _bossHp.Value = _bossMaxHp = GetSizeAppliedStat(_config.BossBaseHp, _bossSize);
    }

    private void ShowMenu()
    {
        ShowUIAndForget(new TitanDashMovementInputUIHandle(_runSegmentCompleted, _closeAllUIs, this));
        ShowUIAndForget(new TitanDashMenuUIHandle
        {
            LevelStarted = _levelStarted, KickLevel = _kickLevel, WallDistanceLevel = _wallDistanceLevel,
            CurrentKickLevelCost = _currentKickLevelCost,
            CoinsInBank = _coinInBank, Level = _level, CurrentWallDistanceLevelCost = _currentWallDistanceLevelCost,
            HardWallMultiplier = _hardWallMultiplier, AdLoaded = adsController.ADLoaded, CloseAllUIs = _closeAllUIs, Callbacks = this,
        });

        // Levels count from 0 in the record and from 1 on the milestone bar.
        int number = _level.Value + 1;
        // An unfinished task is carried on from level to level; a new one is made only when there
        // is none or the last is finished.
        if (!_currentGameTask.Exists(static task => !task.IsFinished))
            _currentGameTask = LevelGameTaskUtils.GetTaskFromLevels(number, _config.RewardPerXLevels, LevelGameTaskUtils.COMPLETE_LEVELS, default)
                .ToOption();
        milestoneBarController.HideMilestoneBar();
        milestoneBarController.ShowMilestoneBar(new(number), default, _currentGameTask);
        milestoneBarController.ShowSoftCurrency();
        milestoneBarController.ShowProgress();
        analyticsController.ShowMenu(_level.Value, _levelAttempts.Value);
    }

    /// <summary>The values that screens show, from the record and the prices.</summary>
    private void UpdateRunTimeValuesToMatchConfigsAndSave()
    {
        _levelAttempts.Value = ReadRecord(static record => record.LevelAttempts);
        _level.Value = SavedLevel;
        _coinInBank.Value = ReadRecord(static record => record.Coins);
        _kickLevel.Value = ReadRecord(static record => record.KickLevel);
        _wallDistanceLevel.Value = ReadRecord(static record => record.WallDistanceLevel);
        float wallDistance = _config.WallDistanceLevelEffect * _wallDistanceLevel.Value + _config.DefaultWallDistance;
        // With a step of 0.1 and a wall distance of 20, this gives 2 + 1.4 = 3.4. It depends on
        // _wallDistanceLevel, which must be read first.
        _hardWallMultiplier.Value = _config.ScoreMultiplierStep * wallDistance + WallBonus;
        _currentKickLevelCost.Value = CostOf(_config.KickLevelCosts, _kickLevel.Value);
        _currentWallDistanceLevelCost.Value = CostOf(_config.WallDistanceLevelCosts, _wallDistanceLevel.Value);

        // The entry at the current level is the price of the next one. With two prices, levels 0
        // and 1 can be raised, and level 2 shows TopLevel in place of a price.
        static int CostOf(IReadOnlyList<int> costs, int level) => level < costs.Count ? costs[level] : UpgradeKey.TopLevel;
    }

    /// <summary>Absent and damaged values count as 0.</summary>
    private int ReadRecord(Func<ITitanDashSaveState, int> value) =>
        Math.Max(saveStateController.GetTitanDashGameSaveState(gameId).Match(value, static () => 0), 0);

    /// <summary>Lets the runner run: from the start, or from where he was brought back to life.</summary>
    private void StartOrContinueLevel(bool isFromStart)
    {
        _levelStarted.Value = true;
        _runSegmentCompleted.Value = false;
        _characterEngine.StartRunningLogic();
        _characterEngine.SetRunningCamera(cameraController, 0, _levelToken).Forget();
        // Rage won by a video in the menu has no timer yet; it starts here, so time spent in the
        // menu costs nothing.
        if (IsRageModeOn) ResetRageModeAfterDelay(_config.RageModeDuration).Forget();
        // A revived run belongs to the same attempt: its screen is already listed, and it must not
        // be counted or reported as a new start.
        if (!isFromStart) return;

        ShowUIAndForget(new TitanDashMovementUIHandle
        {
            MaxRageScore = _currentLevelConfig.MaxRageScore, RageDuration = _config.RageModeDuration, BossSize = _bossSize,
            PlayerSize = _playerSizeScore,
            RunSegmentCompleted = _runSegmentCompleted, RageScore = _rageScore, Level = _level, CharactersCollected = _charactersCollected,
            CoinsCollected = _coinsCollected, CloseAllUIs = _closeAllUIs,
        });
        _levelEngine.OnLevelStart();
        saveStateController.ModifyState(new TitanDashLevelStartCommand(gameId), SerializationTime.NextFrame);
        // Read again after the command, so that the report below carries the count with this
        // attempt in it.
        UpdateRunTimeValuesToMatchConfigsAndSave();
        analyticsController.StartLevel(_level.Value, _levelAttempts.Value);
    }

    private void ShowUIAndForget<THandle>(THandle handle) where THandle : class, IUIHandle
    {
        // Listed so that CloseAllScreens can wait for it; a handle that never gets to Done would
        // hold up the next level.
        _activeUiHandles.Add(handle);
        uiController.ShowUI(handle, _visitToken).Forget();
    }
}
