/*
 * Moves a bird by tweens: FlyToTarget brings it in and lets it idle, FlyAway sends it off and
 * destroys it. A collider tagged as the player sets off the flight away. _sequence is set only by
 * that flight and keeps a second one from starting.
 */
namespace Quandrel.Home.Animals;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>Flies in, sits, and is off when somebody comes too near.</summary>
public sealed class BirdBehavior : Component, ITriggerEnter
{
    private const string ANIM_TRIGGER_TAKE_OFF = "TakeOff", ANIM_TRIGGER_IDLE = "Idle", PLAYER_TAG = "Player";
    private const float TurnSeconds = .1f, TurnRate = 40, FleeAside = 30, FleeLow = 10, FleeHigh = 15;
    /// <summary>
    /// Spread 40 degrees to either side of -180, so landed birds do not all face the same way.
    /// </summary>
    private const int LeastYaw = -220, MostYaw = -140;

    public required Animator _animator;

    /// <summary>What moves; the bird is gone with it.</summary>
    public required Transform _bird;

    /// <summary>How high it arcs on its way.</summary>
    public float _speed = 2;
    public float _flightDuration = 3;

    private Sequence? _sequence;

    public void FlyToTarget(Vector3 target)
    {
        _animator.Trigger(ANIM_TRIGGER_TAKE_OFF);
        _bird.LookAt(target);
        _bird.TweenJump(target, _speed, _flightDuration).OnComplete(() =>
        {
            _bird.TweenRotate(new Vector3(0, Dice.Range(LeastYaw, MostYaw + 1), 0), TurnSeconds);
            _animator.Trigger(ANIM_TRIGGER_IDLE);
        });
    }

    public void FlyAway()
    {
        if (_sequence is { IsActive: true }) return;        // it is off already
        var from = _bird.Position;
        var target = from + new Vector3(Dice.Range(-FleeAside, FleeAside), Dice.Range(FleeLow, FleeHigh), Dice.Range(-FleeAside, FleeAside));
        // Ends a landing still under way, which would otherwise pull the bird towards its old
        // target during the flight away.
        _bird.KillTweens();
        _bird.Rotation = Quaternion.Slerp(_bird.Rotation, Angles3.Look(target - from), Clock.Share(TurnRate));
        _animator.Trigger(ANIM_TRIGGER_TAKE_OFF);
        _sequence = Tweens.Sequence().Append(_bird.TweenJump(target, _speed, _flightDuration)).Call(() => _bird.Object.Destroy());
    }

    void ITriggerEnter.OnTriggerEnter(Collider other)
    {
        if (other.Object.Tag == PLAYER_TAG) FlyAway();
    }

    /// <summary>
    /// Tweens left running would go on moving a bird whose component is gone.
    /// </summary>
    protected override void OnDestroyed() => _bird.KillTweens();
}
