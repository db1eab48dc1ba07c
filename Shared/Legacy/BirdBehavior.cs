/*
 * Waits for a collider on the player's layer, then sends the bird off once to a random place above
 * it and destroys it when the jump is over.
 */
using System.Numerics;
using Quandrel.Runtime;

/// <summary>Flies off when the player comes near.</summary>
public sealed class BirdBehavior : Component, ITriggerEnter
{
    private const string TakeOff = "TakeOff";
    private const float Wide = 30, Lowest = 10, Highest = 15, TurnRate = 40;

    public required Animator _animator;
    public required Transform _bird;

    /// <summary>The height of the arc in which it flies.</summary>
    public float _speed = 2;
    public float _flightDuration = 3;

    private bool isGone;

    public void OnTriggerEnter(Collider other)
    {
        if (isGone || other.Object.Layer != Layers.Player) return;
        // Stays true, or a player who enters again during the flight would start a second jump.
        isGone = true;
        var goal = _bird.Position + new Vector3(Dice.Range(-Wide, Wide), Dice.Range(Lowest, Highest), Dice.Range(-Wide, Wide));
        _bird.Rotation = Quaternion.Slerp(_bird.Rotation, Angles3.Look(goal - _bird.Position), Clock.Share(TurnRate));
        _animator.Trigger(TakeOff);
        _bird.TweenJump(goal, _speed, _flightDuration).OnComplete(_bird.Object.Destroy);
    }
}
