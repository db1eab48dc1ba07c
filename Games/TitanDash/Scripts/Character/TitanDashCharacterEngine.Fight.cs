/*
 * Takes the runner out of the run for the closing fight or for death, and readies him for another
 * go. The steps hang on clips: a punch or kick is started on the fight animator, and the task then
 * waits until the clip reports its moment there. EnterFightStance and DeathAnimation both end the
 * run, and ReviveCharacter does not start it again, so StartRunningLogic has to follow before he
 * moves.
 */
namespace Quandrel.TitanDash;

using System.Numerics;
using Quandrel.Runtime;
using Quandrel.Shared.Camera;
using static TitanDashStatic;

/// <summary>The runner's part of the fight, his death and his return.</summary>
public sealed partial class TitanDashCharacterEngine
{
    private const float ApproachTimes = 2, LyingSeconds = 1.5f;

    public async Task<bool> EnterFightStance(
        int kickLevel, int softAndHardWallSeparation, int defaultWallDistance, int wallDistanceLevel, float wallDistanceLevelEffect,
        TitanDashLevelVisuals levelVisuals, ICameraController cameraController, CancellationToken ct)
    {
        // Comes before the tween: while he runs, the visuals write his position every frame and
        // would pull him off the walk.
        EndRunningLogic();
        var runner = _playerCharacterVisuals.Transform;
        // Stops short of the fighting position in proportion to his scale, so a runner at scale 2
        // stands twice as far off as one at scale 1.
        var place = levelVisuals.GetFightingPosition() - Vector3.UnitZ * runner.LocalScale.X * CHARACTER_REACH_PER_SCALE;
        SetActiveCamera(levelVisuals.FightCamera, cameraController);
        // ApproachTimes makes the walk take twice as long as at road speed: 10 units at 5 a second
        // take 4 seconds.
        float seconds = Vector3.Distance(runner.Position, place) / _playerCharacterVisuals.GetMovementSpeedPerSecond * ApproachTimes;
        await runner.TweenMove(place, seconds).Ease(Ease.Linear).Finished(ct);

        DisableLevelText();
        _playerCharacterVisuals.FightAnimator.SetCombatStance();
        levelVisuals.BossAnimator.SetCombatStance();
        levelVisuals.ShowMultiplierRoad(softAndHardWallSeparation, defaultWallDistance, wallDistanceLevel, wallDistanceLevelEffect);
        return true;
    }

    public Task Attack(CancellationToken ct)
    {
        _playerCharacterVisuals.FightAnimator.AnimatePunch();
        return _playerCharacterVisuals.FightAnimator.WaitForPunchImpact();
    }

    public async Task PlayersFinishingAttack(
        ITitanDashLevelEngine levelEngine, float fightTempoScore, int kickLevel, ICameraController cameraController, CancellationToken ct)
    {
        var fighter = _playerCharacterVisuals.FightAnimator;
        fighter.SetKickLevel(kickLevel, fightTempoScore);
        var levelVisuals = levelEngine.GetLevelVisuals();
        // Both camera waits begin before the kick, because beginning a wait clears its flag; a
        // moment told earlier than that would be lost.
        ApplyWhen(fighter.WaitForProperKickCameraSetTime(), levelVisuals.KickCamera, cameraController).Forget();
        ApplyWhen(fighter.WaitForProperFlyCameraSetTime(), levelVisuals.KickFlyFollowCamera, cameraController).Forget();
        fighter.FinalKick();
        await fighter.WaitForFinalKickImpact();
        PlaySound(static sounds => sounds.FinalBlowSound);
        LightHapticsEvent?.Invoke();
        // Not awaited, so this task ends at the impact while the flight is still going on.
        levelEngine.InvokeBossFlyingStopsWhenItStops(ct).Forget();
    }

    public async Task DeathAnimation(ITitanDashLevelEngine levelEngine, DeathSource deathSource, float delay, CancellationToken ct)
    {
        DisableLevelText();
        PlaySound(static sounds => sounds.PlayerDieSound);
        LightHapticsEvent?.Invoke();
        // A runner who is still running keeps going through this delay; only after it does he fall
        // and stop.
        await Wait.Seconds(delay, ct);
        _playerCharacterVisuals.FightAnimator.DeathAnimation();
        EndRunningLogic();
        await Wait.Seconds(LyingSeconds, ct);
        levelEngine.InvokePlayerDied(deathSource);
    }

    public void ReviveCharacter(float immortalityDuration)
    {
        // He stays where he is; only the label, the wall mark, the fighter's state and the speed
        // are put back.
        _playerCharacterVisuals.EnableLevelText();
        _playerCharacterVisuals.SetImmortalTime(immortalityDuration);
        _playerCharacterVisuals.ResetRightColorWallTrigger();
        _playerCharacterVisuals.FightAnimator.SetAlive();
        _playerCharacterVisuals.SetStartSlowDown();
    }

    private async Task ApplyWhen(Task moment, VirtualCamera camera, ICameraController cameraController)
    {
        await moment;
        SetActiveCamera(camera, cameraController);
    }
}
