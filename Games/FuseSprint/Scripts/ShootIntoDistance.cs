namespace Quandrel.FuseSprint;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>Hurls its object towards an upper corner of the picture, spinning and ever smaller.</summary>
public sealed class ShootIntoDistance : Component
{
    /// <summary>In shares of the picture, from its lower left corner.</summary>
    public Vector2[] _viewportTargets = [new(0.2f, 0.9f), new(0.8f, 0.9f)];

    public float _distance = 100, _duration = 1, _endScale = 0.5f;

    /// <summary>Whole turns.</summary>
    public float _rotationSpins = 1.5f;

    public Ease _moveEase = Ease.OutCirc, _rotationEase = Ease.OutSine, _scaleEase = Ease.Linear;

    public void Shoot(bool destroyAtEnd, Action? callback = null)
    {
        var goal = _viewportTargets[Dice.Next(_viewportTargets.Length)] * GameView.Size;
        var flight = Tweens.Sequence()
            .Append(Transform.TweenMove(Stage.Current.ScreenRay(goal).At(_distance), _duration).Ease(_moveEase))
            .Join(Transform.TweenScale(_endScale, _duration).Ease(_scaleEase))
            .Join(Transform.TweenTurn(Vector3.Normalize(Dice.InSphere()) * (_rotationSpins * 360), _duration).Ease(_rotationEase));
        flight.OnComplete(() =>
        {
            callback?.Invoke();
            if (destroyAtEnd) Object.Destroy();
        });
    }

    /// <summary>Shoots, and puts everything back.</summary>
    public void Test()
    {
        var (place, turn, size) = (Transform.Position, Transform.Rotation, Transform.LocalScale);
        Shoot(destroyAtEnd: false, () => (Transform.Position, Transform.Rotation, Transform.LocalScale) = (place, turn, size));
    }
}
