/*
 * Shrinks an icon and lets it spring back at each fly impact. The other callbacks do nothing, and
 * Animate returns a finished task, so awaiting it adds no time.
 */
namespace Quandrel.Application.TweenedIcons;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>Lets the counter's icon pop with each one that arrives.</summary>
public sealed class TweenedIconsUITargetIconExtension : Component, ITweenedIconsTargetExtension
{
    private const float POP_SCALE = 0.75f, POP_DURATION = 0.25f;

    public required RectTransform _icon;

    public void Setup(Vector2 fromScreenPosition, Vector2 toScreenPosition, int fromAmount, int toAmount) { }

    public Task Animate(CancellationToken ct) => Task.CompletedTask;

    public void OnParentAnimationSplashStart() { }

    public void OnParentAnimationSplashEnd() { }

    public void OnParentAnimationFlyStart() { }

    public void OnParentAnimationFlyImpact()
    {
        // An impact within 0.25 s of the last finds a tween still running; killed first, it cannot
        // fight the new one.
        _icon.KillTweens();
        _icon.LocalScale = new(POP_SCALE);
        _icon.TweenScale(1, POP_DURATION).Ease(Ease.OutBack);
    }

    public void OnParentAnimationFlyEnd() { }
}
