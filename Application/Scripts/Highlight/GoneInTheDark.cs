namespace Quandrel.Application.Highlight;

using Quandrel.Runtime;

/// <summary>Takes away what a lesson makes useless: a dark key looks broken, and who is shown fewer of them feels less locked in.</summary>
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
