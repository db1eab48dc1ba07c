namespace Quandrel.Application.Utils;

using Quandrel.Runtime;

/// <summary>Lets its object sink and rise for ever.</summary>
public sealed class YoyoMoveTween : Component
{
    /// <summary>How deep it sinks.</summary>
    public float _endValue = 0.2f;

    /// <summary>Seconds for one way.</summary>
    public float _duration = 1;

    protected override void OnStarted() => Transform.TweenMoveY(Transform.Position.Y - _endValue, _duration).Ease(Ease.InOutSine).Endless(yoyo: true);
}
