namespace Quandrel.Application.UI;

using Quandrel.Runtime;

/// <summary>Lays a screen's background over the game at once, and takes it away before the content goes: nothing is seen through it.</summary>
public sealed class TweenedUIBackground : Component, IShowableUIComponent, IHideableUIComponent
{
    public required CanvasGroup _canvasGroup;

    public Task Show(CancellationToken ct) => Lay(1);

    public Task Hide(CancellationToken ct) => Lay(0);

    private Task Lay(float alpha)
    {
        _canvasGroup.Alpha = alpha;
        return Task.CompletedTask;
    }

    protected override void OnCreated() => _canvasGroup.Alpha = 0;
}
