/*
 * Handles what the runner meets on the road and what follows from it. Callbacks for collectables,
 * gates, walls and traps change his size, colour and rage, and return a result to their caller.
 * Deaths by wall or trap go through Die, which zeroes the health and plays the animation;
 * PlayerDiedVisually then opens the fail screen, where the player either gives up, which ends the
 * level, or revives. Reaching the road's end leads into the fight through RunSegmentCompleted.
 * Size is changed through SetPlayerSizeScore and colour through SetColor, so that values and
 * visuals stay in step.
 */
namespace Quandrel.TitanDash;

using Quandrel.Runtime;
using Quandrel.TitanDash.UI;
using static TitanDashStatic;

/// <summary>The run: what makes the runner larger and smaller, what stops him, and how he comes back.</summary>
public sealed partial class TitanDashController
{
    /// <summary>
    /// WallDeathDelay is the time, in seconds, in which a wall death can still be called off;
    /// LeftByWall is the share of size kept after an uncoloured wall.
    /// </summary>
    private const float WallDeathDelay = 0.22f, AfterWall = 0.2f, LeftByWall = 0.75f;
    private const int GatePulses = 3;

    /// <summary>
    /// Kept from the moment the fail screen opens, so that a later revive can be reported with its
    /// cause.
    /// </summary>
    private DeathSource _currentDeathSource;

    public void RageAdvertisementPopupOpen() =>
        ShowUIAndForget(new TitanDashRageAdvertisementPopupUIHandle(adsController.ADLoaded, _closeAllUIs, this));

    public async Task<bool> PreGameRageAdWatch()
    {
        if (!await adsController.ShowRagePregameAd(_levelToken)) return false;
        // A full score is what rage mode goes by. No timer is started here, as
        // StartOrContinueLevel does that when the run begins.
        _rageScore.Value = _currentLevelConfig.MaxRageScore;
        StartRageMode();
        return true;
    }

    public async Task<bool> ReviveAdWatch()
    {
        if (!await adsController.ShowReviveAd(_levelToken)) return false;
        Revive();
        analyticsController.ReviveAdRewarded(_level.Value, _levelAttempts.Value, _currentDeathSource, LevelCompletePercentage);
        return true;
    }

    public void FailScreenContinueClick() => GiveUp(CloseSource.click);

    public void FailScreenAutomaticContinue() => GiveUp(CloseSource.automatic);

    private float LevelCompletePercentage => _levelEngine.GetLevelCompletePercentage(_characterEngine);

    private void GiveUp(CloseSource source)
    {
        analyticsController.CloseFailScreen(_level.Value, _levelAttempts.Value, source, LevelCompletePercentage);
        _isLevelOver = true;
    }

    /// <summary>What size makes of a fighter's health or damage. Whoever is smaller than nothing still has a little.</summary>
    private int GetSizeAppliedStat(int baseStat, int size)
    {
        float effect = _config.ScaleEffectOnStatsMultiplier;
        // With an effect of 0.1 and a base of 100, size 5 gives 1.5 * 100 = 150, and size -2 gives
        // 0.9 * 0.9 * 100 = 81. A straight line would reach 0 at size -10, where the power still
        // leaves 35; the lower bound of 1 catches what rounds to 0.
        return size >= 0
            ? (int)MathF.Round((effect * size + 1) * baseStat)
            : Math.Max((int)MathF.Round(MathF.Pow(1 - effect, -size) * baseStat), 1);
    }

    private void SetPlayerSizeScore(int target)
    {
        // Size stops at 0: losing 10 at size 4 leaves 0, and the next gain counts from there.
        _playerSizeScore.Value = Math.Max(target, 0);
        _characterEngine.OnSetPlayerSizeScore(_playerSizeScore.Value, _config.VisualSizeMultiplier);
    }

    private void SetColor(Color color)
    {
        _playerColor = color;
        _characterEngine.SetColor(color);
        // The level is told as well as the runner, so each colour change has to come through here.
        _levelEngine.OnPlayerColorSet(color);
    }

    private bool CollectableCollected(CollectableType type, Color color, CancellationToken ct)
    {
        PlayLightHapticsFeedback();
        switch (type)
        {
            case CollectableType.Gem:
                PlaySound(static sounds => sounds.CollectCoinSound);
                _coinsCollected.Value++;
                break;
            // In rage mode every character counts as a match, so the case below sees only wrong
            // colours outside of it.
            case CollectableType.Character when color == _playerColor || IsRageModeOn:
                PlaySound(static sounds => sounds.CollectPositiveSound);
                _charactersCollected.Value++;
                AddToRageScore();
                SetPlayerSizeScore(_playerSizeScore.Value + 1);
                break;
            case CollectableType.Character:
                PlaySound(static sounds => sounds.CollectNegativeSound);
                ReduceRageScore();
                SetPlayerSizeScore(_playerSizeScore.Value - 1);
                break;
        }

        return true;
    }

    private void AddToRageScore()
    {
        // Asked twice on purpose: the first check keeps the score still during rage, the second
        // catches the one step that switches it on. Thus the start, the report and the timer come
        // once per rage.
        if (IsRageModeOn) return;
        _rageScore.Value++;
        if (!IsRageModeOn) return;
        StartRageMode();
        analyticsController.EnterRageMode(_level.Value, _levelAttempts.Value, LevelCompletePercentage);
        ResetRageModeAfterDelay(_config.RageModeDuration).Forget();
    }

    /// <summary>
    /// Held at 0 or above: a score of 2 less a reduction of 5 gives 0.
    /// </summary>
    private void ReduceRageScore() =>
        _rageScore.Value = Math.Clamp(_rageScore.Value - _config.RageScoreReduceAmount, 0, _currentLevelConfig.MaxRageScore);

    private void StartRageMode()
    {
        _characterEngine.StartRageMode(_levelEngine, _config.RageModeRadius, _levelToken);
        _levelEngine.StartRageMode();
    }

    private async Task ResetRageModeAfterDelay(float seconds)
    {
        await Wait.Seconds(seconds, _levelToken);
        // Rage may have ended by other means during the wait, such as a new level resetting the
        // score.
        if (!IsRageModeOn) return;
        _rageScore.Value = 0;
        _characterEngine.EndRageMode();     // the sky keeps its fire until the fight
    }

    private bool ColorGatePass(Color color, CancellationToken ct)
    {
        SetColor(color);
        PlaySound(static sounds => sounds.PassGateSound);
        PlayRepeatHapticsFeedback(GatePulses).Forget();
        return true;
    }

    private bool SizeColorGatePass(Color color, int amount, CancellationToken ct)
    {
        // Only the colour decides here; rage mode does not help as it does with characters and
        // walls. At size 10, a gate of 4 leads to 14 in the runner's own colour and to 6 in
        // another.
        bool isOwn = color == _playerColor;
        SetPlayerSizeScore(_playerSizeScore.Value + (isOwn ? amount : -amount));
        if (isOwn) PlaySound(static sounds => sounds.PassGateSound);
        PlayRepeatHapticsFeedback(GatePulses).Forget();
        return isOwn;
    }

    /// <returns>Cancelling it within the first moments lets the runner live.</returns>
    private CancellationTokenSource WallCollision(Color color, int wallLevel, CancellationToken ct)
    {
        _characterEngine.SetSpecialRunningCamera(cameraController, 0, _levelToken).Forget();
        PlaySound(static sounds => sounds.WallCollisionSound);
        PlayRepeatHapticsFeedback(GatePulses).Forget();
        var undoing = new CancellationTokenSource();
        // Rage breaks through anything. Otherwise an uncoloured wall asks for size, where 20
        // passes level 20 and 19 does not, and a coloured one asks only for its own colour.
        bool isThrough = IsRageModeOn || (color == Color.NoColor ? _playerSizeScore.Value >= wallLevel : color == _playerColor);
        if (isThrough) _characterEngine.SetRunningCamera(cameraController, AfterWall, _levelToken).Forget();
        else DieAtWall(color, undoing.Token).Forget();
        return undoing;
    }

    private async Task DieAtWall(Color color, CancellationToken undone)
    {
        // Either the caller's change of mind or the end of the level stops the wait, and then
        // neither size nor health is touched.
        using var either = CancellationTokenSource.CreateLinkedTokenSource(undone, _levelToken);
        await Wait.Seconds(WallDeathDelay, either.Token);
        // Size is lost before the death is reported, and a revived runner goes on with the rest:
        // 10 becomes 7.5 and rounds to 8, 6 becomes 4.5 and rounds to 4. Coloured walls cost no
        // size.
        if (color == Color.NoColor) SetPlayerSizeScore((int)MathF.Round(_playerSizeScore.Value * LeftByWall));
        Die(color == Color.NoColor ? DeathSource.wall : DeathSource.wall_colored);
    }

    private bool TrapCollision(VirtualCamera trapCamera, DeathSource source, CancellationToken ct)
    {
        _characterEngine.SetDynamicCamera(trapCamera, cameraController);
        PlayRepeatHapticsFeedback(GatePulses).Forget();
        // Unlike a wall, a trap kills at once and offers nothing to cancel.
        Die(source);
        return false;
    }

    private void Die(DeathSource source)
    {
        // Zero health also makes IsFighting false. The boss's last blow does not come this way, as
        // BossAttack takes off the health itself.
        _playerHp.Value = 0;
        PlayCharacterDeathAnimation(source);
    }

    private void PlayCharacterDeathAnimation(DeathSource source) => _characterEngine.DeathAnimation(_levelEngine, source, 0, _levelToken).Forget();

    private bool PlayerDiedVisually(DeathSource source, CancellationToken ct)
    {
        _currentDeathSource = source;
        _characterEngine.DisableLevelText();
        milestoneBarController.HideMilestoneBar();
        ShowUIAndForget(new TitanDashFailScreenUIHandle(adsController.ADLoaded, _levelStarted, _closeAllUIs, source, this));
        int level = _level.Value, attempt = _levelAttempts.Value, size = _playerSizeScore.Value;
        // A fight death is reported with the share of health the boss has left, a road death with
        // the distance covered and the cause.
        if (_enteredFight)
        {
            _characterEngine.SetDeathCamera(cameraController);
            analyticsController.PlayerDiedFighting(level, attempt, size, _bossHp.Value / (float)_bossMaxHp);
        }
        else analyticsController.PlayerDiedRunning(level, attempt, size, LevelCompletePercentage, source);

        return true;
    }

    /// <summary>On the road he runs on from where he fell; in the fight he stands up again, and the titan is as weak as he was.</summary>
    private void Revive()
    {
        milestoneBarController.ShowMilestoneBar(new(_level.Value + 1), default, default);
        _characterEngine.ReviveCharacter(_config.ReviveImmortalityDuration);
        // The fight is entered again from its stance, without a second report of its start.
        if (_enteredFight) EnterFightScene(enteredFromRun: false).Forget();
        else StartOrContinueLevel(isFromStart: false);
    }

    private bool RunSegmentCompleted(CancellationToken ct)
    {
        // Lets only the first arrival begin the fight. The flag also shuts off steering in
        // OnMovement, and StartOrContinueLevel lowers it again.
        if (_runSegmentCompleted.Value) return false;
        _runSegmentCompleted.Value = true;
        EnterFightScene(enteredFromRun: true).Forget();
        return true;
    }
}
