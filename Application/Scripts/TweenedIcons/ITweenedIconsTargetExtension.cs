namespace Quandrel.Application.TweenedIcons;

using System.Numerics;

/// <summary>Something that a counter does while icons fly into it.</summary>
public interface ITweenedIconsTargetExtension
{
    void Setup(Vector2 fromScreenPosition, Vector2 toScreenPosition, int fromAmount, int toAmount);

    Task Animate(CancellationToken ct);

    void OnParentAnimationSplashStart();

    void OnParentAnimationSplashEnd();

    void OnParentAnimationFlyStart();

    void OnParentAnimationFlyImpact();

    void OnParentAnimationFlyEnd();
}
