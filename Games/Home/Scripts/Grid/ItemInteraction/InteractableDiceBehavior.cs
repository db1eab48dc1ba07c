/*
 * Rolls a die: each use draws one of six resting turns, then plays a toss and a fall that both end
 * on it. The drawn index is kept, so closing rolls again to the same face. One sequence is held at
 * a time: a new roll completes the last, and destruction kills it.
 */
namespace Quandrel.Home.Grid;

using System.Numerics;
using Quandrel.Runtime;
using Quandrel.Utils;

/// <summary>A dice that rolls when it is used.</summary>
public sealed class InteractableDiceBehavior : Component, IInteractableItem
{
    /// <summary>
    /// RestHeight is half the model's width, so that with its origin in its middle it lies on the
    /// floor.
    /// </summary>
    private const float TossSeconds = .25f, FallSeconds = .5f, TossHeight = 1.5f, RestHeight = .25f;

    private readonly List<Vector3> _dicePositions = [new(90, 0, 0), new(0, 0, 90), new(0, 0, 180), new(0, 0, 0), new(0, 0, -90), new(-90, 0, 0)];

    /// <summary>Half a unit wide, with its middle on its own origin.</summary>
    public required Transform _model;
    public Vector3 _punch = new(.2f, -.2f, .2f);

    private int _result;
    private Option<Sequence> _animation;

    public void Interact()
    {
        _result = Dice.Range(0, _dicePositions.Count);
        Animate();
    }

    public void Close() => Animate();

    protected override void OnDestroyed()
    {
        foreach (var animation in _animation) animation.Kill();
    }

    private void Animate()
    {
        foreach (var animation in _animation) animation.Complete();
        var face = _dicePositions[_result];
        // Join runs beside the step before it, Append after it: .25 seconds up, then .5 down, .75
        // in all.
        _animation = new(Tweens.Sequence().For(this)
            .Append(_model.TweenTurn(face * Dice.Range(2f, 3f), TossSeconds))
            .Join(_model.TweenPunchScale(_punch, TossSeconds, 1, .2f))
            .Join(_model.TweenRotate(face, TossSeconds).Ease(Ease.InQuad))
            .Join(_model.TweenLocalMoveY(TossHeight, TossSeconds).Ease(Ease.OutBack))
            .Append(_model.TweenLocalMoveY(RestHeight, FallSeconds).Ease(Ease.OutBounce))
            .Join(_model.TweenRotate(face, FallSeconds).Ease(Ease.InQuad)));
    }
}
