/*
 * Joins the fight clips to the code that waits for them. A clip calls one of the IFighterEvents
 * methods, which sets a flag and may make the opponent react, and the matching wait ends when it
 * sees the flag. Each wait clears its flag as it begins, so it has to be started before the moment
 * it waits for.
 */
namespace Quandrel.TitanDash;

using Quandrel.Runtime;

/// <summary>What the clips of the fight tell at their moments, and who waits for it.</summary>
public sealed partial class TitanDashFightAnimator : IFighterEvents
{
    private bool _kickCameraCanBeSet, _flyCameraCanBeSet, _punchImpactHappened, _finalKickImpactHappened;

    public void RightPunchImpact() => HitOpponent(RECEIVE_RIGHT_PUNCH);

    public void LeftPunchImpact() => HitOpponent(RECEIVE_LEFT_PUNCH);

    public void KickImpact()
    {
        if (_player && _opponent != null) _opponent._animator.Trigger(RECEIVE_KICK);
        // Set for either fighter and even without an opponent, so the wait for the kick ends in
        // any case.
        _finalKickImpactHappened = true;
    }

    /// <summary>Only the titan flies.</summary>
    public void KickImpactLaunch()
    {
        if (!_player || _opponent == null) return;
        // The numbers are the kicker's own, while the body that flies is the opponent's.
        _opponent.FlyBack(_defaultFlyDistance, _kickLevel, _fightTempoScore, _kickLevelDistance, _flySpeedPerUnit, _flyHeight,
            _flyEndForce, _flyEndTorque)
            .Forget();
    }

    public void SetKickCamera() => _kickCameraCanBeSet = true;

    public void SetFlyCamera() => _flyCameraCanBeSet = true;

    public async Task WaitForPunchImpact()
    {
        // Without this, the impact of the punch before would end the new wait at once.
        _punchImpactHappened = false;
        await Wait.Until(() => _punchImpactHappened, DestroyToken);
    }

    public async Task WaitForFinalKickImpact()
    {
        _finalKickImpactHappened = false;
        await Wait.Until(() => _finalKickImpactHappened, DestroyToken);
    }

    public async Task WaitForProperKickCameraSetTime()
    {
        _kickCameraCanBeSet = false;
        await Wait.Until(() => _kickCameraCanBeSet, DestroyToken);
    }

    public async Task WaitForProperFlyCameraSetTime()
    {
        _flyCameraCanBeSet = false;
        await Wait.Until(() => _flyCameraCanBeSet, DestroyToken);
    }

    private void HitOpponent(string reaction)
    {
        // Comes before the check for an opponent, so a punch at nobody still ends the wait.
        _punchImpactHappened = true;
        if (_opponent == null) return;
        _opponent._animator.Trigger(reaction);
        _opponent._impulseSource.Shake();
    }
}
