namespace Quandrel.Application.UI;

using Quandrel.Runtime;

/// <summary>Shakes something round when its button is clicked.</summary>
public sealed class RotateOnClickUITween : Component
{
    public required Transform _objectToRotate;
    public float _degrees = 45;
    public float _duration = 0.5f;

    public void Rotate() => _objectToRotate.TweenPunchRotation(new(0, 0, _degrees), _duration, 1, 0.5f).Ease(Ease.OutBack);
}
