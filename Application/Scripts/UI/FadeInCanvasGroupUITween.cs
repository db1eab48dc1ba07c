namespace Quandrel.Application.UI;

using Quandrel.Runtime;

/// <summary>Fades its group in and grows it, some time after it came up.</summary>
public sealed class FadeInCanvasGroupUITween : Component
{
    public float _delay;
    public float _fadeInDuration = 1;
    public float _startScale = 1;
    public float _scaleInDuration;

    private Sequence? _tween;
    private bool _tweenCompleted;

    /// <summary>Jumps to the end, also when it has not begun yet.</summary>
    public void CompleteTween()
    {
        _tweenCompleted = true;
        _tween?.Complete();
    }

    protected override void OnStarted()
    {
        var canvasGroup = Object.Require<CanvasGroup>();
        canvasGroup.Alpha = 0;
        Transform.LocalScale = new(_startScale);
        _tween = Tweens.Sequence()
            .Wait(_delay)
            .Append(canvasGroup.TweenFade(1, _fadeInDuration))
            .Join(Transform.TweenScale(1, _scaleInDuration));
        if (_tweenCompleted) _tween.Complete();
    }

    protected override void OnDestroyed() => _tween?.Kill();
}
