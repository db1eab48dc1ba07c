namespace Quandrel.Application.Highlight;

using Quandrel.Runtime;

/// <summary>Takes away a hand or a hint while a lesson points at something else.</summary>
public sealed class GoneInTheDark : Component
{
    private const float Seconds = .3f;

    public required CanvasGroup _group;

    protected override void OnLateUpdate()
    {
        float step = Clock.Delta / Seconds;
        _group.Alpha += World.Current.Get<Darkness>().HasFallen ? -step : step;
    }
}
