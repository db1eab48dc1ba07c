/*
 * Sets its target to scale zero at the start and, after the delay, grows it to 1 while the group
 * fades to opaque.
 */
namespace Quandrel.Application.UI;

using Quandrel.Runtime;

/// <summary>Grows something from nothing, some time after it came up.</summary>
public sealed class ScaleFromZeroUITween : Component
{
    private const float FADE_DURATION = 0.5f;

    public required CanvasGroup _canvasGroup;
    public required Transform _transform;
    public bool _fadeInFromZeroOpacity;
    public float _delay;
    public float _scaleInDuration = 1;

    protected override void OnStarted()
    {
        _transform.LocalScale = System.Numerics.Vector3.Zero;
        // The fade runs either way: without this it begins at the group's present alpha, so at 1
        // nothing visible changes.
        if (_fadeInFromZeroOpacity) _canvasGroup.Alpha = 0;
        Tweens.Sequence()
            .Wait(_delay)
            .Append(_transform.TweenScale(1, _scaleInDuration).Ease(Ease.OutBack))
            .Join(_canvasGroup.TweenFade(1, FADE_DURATION));
    }
}
