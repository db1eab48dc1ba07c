/*
 * Moves and fades a screen's content in and out. The running sequence is kept in _currentTween,
 * and Show, Hide and destruction complete it first, so a new movement starts from a finished
 * position and two never pull at the same content.
 */
namespace Quandrel.Application.UI;

using Quandrel.Application.Utils;
using Quandrel.Runtime;
using Quandrel.Utils;

/// <summary>Lets a screen's content rise from below, a little too high, and sink away again.</summary>
public sealed class TweenedUIContent : Component, IShowableUIComponent, IHideableUIComponent
{
    private const float OFF_SCREEN_TARGET = -500;
    private const float OFF_SCREEN_TARGET_HIDE = -1500;
    private const float SHOW_FADE_DURATION = 0.3f, OVERSHOOT = 25, SETTLE_DURATION = 0.1f;

    public required CanvasGroup _canvasGroup;
    public required RectTransform _rectTransform;
    public float _fadeDuration = 0.3f;
    public float _moveDuration = 0.25f;
    public bool _useCustomDurationForShow;
    public float _customDurationForShow = 0.5f;
    public bool _useCustomDurationForHide;
    public float _customDurationForHide = 0.5f;

    private Option<Sequence> _currentTween;

    public Task Show(CancellationToken ct)
    {
        CompleteCurrentTween();
        // The rise to 25 and the fade run side by side; the appended step then brings the content
        // down to its resting place at 0.
        var show = Tweens.Sequence()
            .Join(_canvasGroup.TweenFade(1, SHOW_FADE_DURATION))
            .Join(_rectTransform.TweenAnchoredY(OVERSHOOT, _moveDuration).Ease(Ease.OutQuad))
            .Append(_rectTransform.TweenAnchoredY(0, SETTLE_DURATION).Ease(Ease.OutQuad));
        _currentTween = show.ToOption();
        // A custom duration changes only when the caller goes on, not the speed of the tweens: the
        // sequence may end before or after it.
        return _useCustomDurationForShow ? Wait.Seconds(_customDurationForShow, ct) : show.ToTask(ct);
    }

    public Task Hide(CancellationToken ct)
    {
        CompleteCurrentTween();
        var hide = Tweens.Sequence()
            .Join(_rectTransform.TweenAnchoredY(OFF_SCREEN_TARGET_HIDE, _moveDuration))
            .Join(_canvasGroup.TweenFade(0, _fadeDuration))
            .Ease(Ease.OutQuad);
        _currentTween = hide.ToOption();
        return _useCustomDurationForHide ? Wait.Seconds(_customDurationForHide, ct) : hide.ToTask(ct);
    }

    protected override void OnCreated()
    {
        // A move with duration 0, meant to place the content and not to animate it.
        _rectTransform.TweenMoveY(OFF_SCREEN_TARGET, 0);
        _canvasGroup.Alpha = 0;
    }

    protected override void OnDestroyed() => CompleteCurrentTween();

    private void CompleteCurrentTween()
    {
        // The option holds one sequence or none, so this loop runs at most once.
        foreach (var tween in _currentTween) tween.Complete();
        _currentTween = default;
    }
}
