/*
 * Makes its canvas group transparent on creation, then fades it to 1 on show and to 0 on hide.
 * UIRoot awaits the returned tasks together with those of the screen's other parts.
 */
namespace Quandrel.Application.UI;

using Quandrel.Application.Utils;
using Quandrel.Runtime;

/// <summary>Fades a screen's background in and out.</summary>
public sealed class TweenedUIBackground : Component, IShowableUIComponent, IHideableUIComponent
{
    public required CanvasGroup _canvasGroup;
    public float _fadeDuration = 0.5f;

    public Task Show(CancellationToken ct) => _canvasGroup.TweenFade(1, _fadeDuration).ToTask(default);

    public Task Hide(CancellationToken ct) => _canvasGroup.TweenFade(0, _fadeDuration).ToTask(default);

    protected override void OnCreated() => _canvasGroup.Alpha = 0;
}
