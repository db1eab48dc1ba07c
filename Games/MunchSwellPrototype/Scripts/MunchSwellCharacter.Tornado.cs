namespace Quandrel.MunchSwell;

using System.Numerics;
using Quandrel.Runtime;

public sealed partial class MunchSwellCharacter
{
    private const float LookSeconds = .1f;

    /// <summary>A whirlwind instead of a mouth.</summary>
    public bool _isTornado;

    /// <summary>Seconds for a turn of the funnel, and until it has taken a thing in.</summary>
    public float _spinTime = 1, _sucktime = 3;

    /// <summary>The funnel, and its middle, around which things are scattered.</summary>
    public Transform? _suckPointsParent, _suckPoint;
    public float _suckPointRadius = 2;
    public Func<float, float> _suckMoveCurve = static t => t, _suckScaleCurve = static t => t;

    private void Spin() => _suckPointsParent?.TweenTurn(new(0, 360, 0), _spinTime).Ease(Ease.Linear).Endless();

    private void SuckIn(Eatable food)
    {
        food.Eat();
        var (thing, middle) = (food.Transform, _suckPoint!);
        Tweens.Sequence().Append(thing.TweenLookAt(middle.Position, LookSeconds)).Call(() => WhirlUp(food, middle)).For(thing);
    }

    private void WhirlUp(Eatable food, Transform middle)
    {
        food.Object.SetParent(middle.Object);
        var thing = food.Transform;
        Tweens.Sequence().Append(thing.TweenLocalMove(Dice.InSphere() * _suckPointRadius, _sucktime).Ease(_suckMoveCurve))
            .Join(thing.TweenScale(0, _sucktime).Ease(_suckScaleCurve)).Call(() => RegisterMeal(food)).For(thing);
    }
}
