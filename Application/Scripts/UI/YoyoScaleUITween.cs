/*
 * Runs an endless there-and-back scale tween on its own transform from start until destruction,
 * when the transform's tweens are killed.
 */
namespace Quandrel.Application.UI;

using Quandrel.Runtime;

/// <summary>Breathes.</summary>
public sealed class YoyoScaleUITween : Component
{
    private const float SCALE = 1.1f, DURATION = 1.1f;

    protected override void OnStarted() => Transform.TweenScale(SCALE, DURATION).Ease(Ease.InOutSine).Endless(yoyo: true);

    protected override void OnDestroyed() => Transform.KillTweens();
}
