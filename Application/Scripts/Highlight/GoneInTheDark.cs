namespace Quandrel.Application.Highlight;

using Quandrel.Runtime;

/// <summary>Takes away what a lesson makes useless: a dark key looks broken, and who is shown fewer of them feels less locked in.</summary>
public sealed class GoneInTheDark : Component
{
    private const float LooksEvery = .1f, Seconds = .3f;

    public required CanvasGroup _group;

    private float _nextLook;
    private bool _isGone;

    protected override void OnLateUpdate()
    {
        if (Clock.RealTime >= _nextLook)
        {
            _nextLook = Clock.RealTime + LooksEvery;
            _isGone = Scenes.Find<HighlightUIRoot>() is { IsDark: true };
        }

        float step = Clock.Delta / Seconds;
        _group.Alpha += _isGone ? -step : step;
    }
}
