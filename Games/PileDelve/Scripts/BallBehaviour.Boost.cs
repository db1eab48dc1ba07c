/*
 * Runs the ball's boost: falling fills a meter, a full meter lights the fire, and a timer puts it
 * out. OnUpdate drains the meter at rest or lets Fall fill it, then calls RunBoost and ReportBoost
 * in that order, so the engine hears of a change in the same frame. While the fire burns, the
 * meter stays at Cold.
 */
namespace Quandrel.PileDelve;

public sealed partial class BallBehaviour
{
    /// <summary>Where the meter begins after a fire, and where rest drains it to: so many seconds of falling come before anything shows.</summary>
    private const float Cold = -0.5f;

    /// <summary>Who hits something hard so soon after a fire has trusted in it too long.</summary>
    private const float JustBurntOut = 0.5f;

    private bool _boosting;
    /// <summary>
    /// Starting at the largest float keeps a hard hit before the first fire from counting as just
    /// burnt out.
    /// </summary>
    private float _boostActivationTimer, _boostTimer, _sinceBoost = float.MaxValue;

    /// <summary>Whether it breaks what is hard, too.</summary>
    public bool IsBurning => _boosting;

    private bool IsJustBurntOut => _sinceBoost < JustBurntOut;

    public float GetShortenedBoostTime(float amount) => _boostTime - amount;

    private void DrainBoost(float delta)
    {
        // The last step may end slightly below Cold. At the default rate of 0.4, draining from 0
        // to -0.5 takes 1.25 seconds.
        if (_boostActivationTimer > Cold) _boostActivationTimer -= delta * _boostDecreaseRate;
    }

    private void FillBoost(float delta)
    {
        if (_boosting) return;
        _boostActivationTimer += delta;
        if (_boostActivationTimer >= _boostRequirement) ActivateBoost();
    }

    private void RunBoost(float delta)
    {
        _sinceBoost += delta;
        if (_boostTimer <= 0) return;
        _boostTimer -= delta;
        // Gets past here only in the frame in which the timer runs out, so the fire is put out
        // once.
        if (_boostTimer > 0) return;
        _sinceBoost = 0;
        DeActivateBoost();
    }

    private void ReportBoost()
    {
        // Below zero the meter is reported as hidden and empty; with the default requirement of
        // 10, a meter of 2.5 gives 0.25.
        bool isFilling = _boostActivationTimer > 0, isRunning = _boostTimer > 0;
        _engine.UpdateBoostActivationTime(isFilling, isFilling ? _boostActivationTimer / _boostRequirement : 0);
        _engine.UpdateBoostTimer(isRunning, isRunning ? _boostTimer / _boostTime : 0);
    }

    private void ActivateBoost()
    {
        _boostActivationTimer = Cold;
        _boosting = true;
        _boostTimer = _boostTime;
        _currentFallSpeed = _fallspeed * _boostSpeedIncrease;
        _boostStartEffect.SetActive(true);
        _boostActiveEffect.SetActive(true);
        ShowBoostEffect(true);
        _engine.RaiseBoostStarted();
    }

    private void DeActivateBoost()
    {
        _boosting = false;
        _currentFallSpeed = _fallspeed;
        _stack!.SetRotateSpeed(1);
        _boostStartEffect.SetActive(false);
        _boostActiveEffect.SetActive(false);
        ShowBoostEffect(false);
    }

    private void ShowBoostEffect(bool isShown)
    {
        _boostEffect.SetActive(isShown);
        _basicTrail.Enabled = !isShown;
    }
}
