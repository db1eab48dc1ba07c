/*
 * Runs the duel between player and boss from the end of the road to the final kick.
 * EnterFightScene sets health, damage and flags, waits for the fight stance, then starts two
 * loops: one for the boss's strikes, one that drains the tempo. Attack answers the taps, and
 * _attacking and _bossAttacking keep punches and strikes apart. The last blow of either side is
 * recognised before it lands and gets its own animation; the boss's end goes through FinishBoss,
 * whose kick uses the tempo reached.
 */
namespace Quandrel.TitanDash;

using Quandrel.Runtime;
using Quandrel.TitanDash.UI;
using static TitanDashStatic;

/// <summary>The fight: a race of blows in which size counts, and the kick that ends it.</summary>
public sealed partial class TitanDashController
{
    private const float AtScoreWall = 0.2f;

    /// <summary>
    /// _enteredFight stays set until the next level is built, so that a death or a revive can tell
    /// the fight from the road.
    /// </summary>
    private bool _enteredFight, _attacking, _bossAttacking, _finalKickStarted;

    private bool IsFighting => _playerHp.Value > 0 && _bossHp.Value > 0 && !_closeAllUIs.Value;

    /// <summary>A punch and a strike never overlap: a tap meanwhile feeds the tempo at most.</summary>
    public async Task Attack()
    {
        if (!_bossAttacking) _fightTempoScore.Value = Math.Clamp(_fightTempoScore.Value + _config.FightTempoIncrease, 0, 1);
        if (_attacking || _bossAttacking) return;
        _attacking = true;
        // Damage equal to the health left already finishes: 30 against 30 goes to FinishBoss, 30
        // against 31 is a plain punch.
        if (_playerDamage < _bossHp.Value)
        {
            PlaySound(static sounds => sounds.PunchingSound);
            PlayLightHapticsFeedback();
            await _characterEngine.Attack(_levelToken);
        }
        else await FinishBoss();

        _bossHp.Value -= _playerDamage;
        _attacking = false;
    }

    private async Task FinishBoss()
    {
        // Ends the draining of the tempo before its value is handed to the kick.
        _finalKickStarted = true;
        int size = _playerSizeScore.Value;
        analyticsController.FightWon(
            _level.Value, _levelAttempts.Value, size, _playerHp.Value / (float)GetSizeAppliedStat(_config.PlayerBaseHp, size));
        PlaySound(static sounds => sounds.WhooshSound);
        await _characterEngine.PlayersFinishingAttack(_levelEngine, _fightTempoScore.Value, _kickLevel.Value, cameraController, _levelToken);
        ShowUIAndForget(new TitanDashFlyUiHandle(_hardWallHit, _levelStarted, _closeAllUIs));
    }

    private async Task EnterFightScene(bool enteredFromRun)
    {
        _enteredFight = true;
        _fightTempoScore.Value = 0;
        _attacking = _bossAttacking = false;
        _characterEngine.EndRageMode();
        _levelEngine.EndRageMode();
        _levelEngine.DisableBossLevelText();
        milestoneBarController.HideProgress();
        // The player's health is full again after a revive too, while _bossHp is left as it
        // stands.
        _playerHp.Value = GetSizeAppliedStat(_config.PlayerBaseHp, _playerSizeScore.Value);
        _playerDamage = GetSizeAppliedStat(_config.PlayerBaseDamage, _playerSizeScore.Value);
        await _characterEngine.EnterFightStance(
            _kickLevel.Value, _config.SoftAndHardWallSeparation, _config.DefaultWallDistance, _wallDistanceLevel.Value,
            _config.WallDistanceLevelEffect,
            _levelEngine.GetLevelVisuals(), cameraController, _levelToken);
        ShowUIAndForget(new TitanDashFightingUiHandle
        {
            FightTempoScore = _fightTempoScore, PlayerHp = _playerHp, BossHp = _bossHp, BossMaxHp = _bossMaxHp, CloseAllUIs = _closeAllUIs,
            Callbacks = this,
        });
        // Both loops end once the player's health is 0, so a revive has to start them anew.
        BossAttackLoop().Forget();
        FightTempoScoreLoop().Forget();
        if (enteredFromRun) analyticsController.StartFight(_level.Value, _levelAttempts.Value, _playerHp.Value / (float)_bossHp.Value);
    }

    private async Task FightTempoScoreLoop()
    {
        while (IsFighting && !_finalKickStarted)
        {
            // The loss follows the time passed, not the number of frames: with a reset time of 2
            // and a delta of 0.02, each frame takes 0.01.
            _fightTempoScore.Value = Math.Clamp(_fightTempoScore.Value - Clock.Delta / _config.FightTempoResetTime, 0, 1);
            await Wait.NextFrame(_levelToken);
        }
    }

    private async Task BossAttackLoop()
    {
        while (IsFighting)
        {
            await Wait.Seconds(_config.GetBossAttackInterval(_playerSizeScore.Value / (float)_bossSize), _levelToken);
            // The fight may have ended during the wait.
            if (IsFighting) await BossAttack();
        }
    }

    private async Task BossAttack()
    {
        // Raised before the wait below, so that no new punch begins while the running one ends.
        // That punch may have felled the boss, hence the check of his health afterwards.
        _bossAttacking = true;
        while (_attacking) await Wait.NextFrame(_levelToken);
        if (_bossHp.Value < 1) return;
        if (_bossDamage < _playerHp.Value)
        {
            PlaySound(static sounds => sounds.PunchingSound);
            PlayLightHapticsFeedback();
            await _levelEngine.BossAttack(_levelToken);
        }
        else
        {
            await _levelEngine.BossFinishingAttack(_characterEngine, cameraController, _levelToken);
            PlayCharacterDeathAnimation(DeathSource.boss);
        }

        _playerHp.Value -= _bossDamage;
        _bossAttacking = false;
    }

    /// <summary>The picture stays with each score wall for a moment, then follows the titan on.</summary>
    private async Task ScoreWallCollision(VirtualCamera camera, Transform titan, bool isHardWall, CancellationToken ct)
    {
        if (isHardWall) _hardWallHit.Value = true;
        camera.Follow = camera.LookAt = titan;
        _characterEngine.SetDynamicCamera(camera, cameraController);
        await Wait.Seconds(AtScoreWall, ct);
        _characterEngine.SetDynamicCamera(_levelEngine.GetScoreCamera, cameraController);
    }
}
