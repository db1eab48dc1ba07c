namespace Quandrel.Application.Content;

using Quandrel.Application.UI;
using Quandrel.Application.Utils;
using Quandrel.Runtime;

/// <summary>For screens that stage their own entrance: there at once, and gone in a fade.</summary>
public sealed class Curtain : Component, IHideableUIComponent
{
    private const float FadeDuration = 0.25f;

    public required CanvasGroup Group;

    public Task Hide(CancellationToken ct) => Group.TweenFade(0, FadeDuration).ToTask(ct);
}
