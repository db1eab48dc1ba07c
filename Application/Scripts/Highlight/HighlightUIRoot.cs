namespace Quandrel.Application.Highlight;

using Quandrel.Application.UI;
using Quandrel.Application.UIBlocker;
using Quandrel.Application.Utils;
using Quandrel.Runtime;
using R3;

/// <summary>
/// Covers everything but the highlighted elements. Touches pass only inside them, wherever they move, and a finger taps on those
/// that ask for one.
/// </summary>
public sealed class HighlightUIRoot : UIRoot<HighlightUIHandle>
{
    private const float FADE_DURATION = 0.3f;

    /// <summary>So long an element may still be on its way.</summary>
    private const float Patience = 1.5f;

    public required HighlightRenderer _highlightRenderer;
    public required Graphic _background;
    public required Template _tapIndicatorTemplate;
    public required Label _reason;

    private readonly List<(SceneObject Finger, RectTransform Element)> _highlightFingers = [];
    private HighlightReason? _spoken;
    private bool _isShown;
    private float _lastPressable;

    /// <summary>Nothing but the highlighted elements can be pressed now.</summary>
    public bool IsDark => _isShown && _background.Enabled && UIHandle.IsShown.CurrentValue;

    protected override void Init()
    {
        _background.Enabled = false;
        UIHandle.HighlightedAreas.ObserveAdd().Subscribe(added => AddHighlight(added.Value)).RegisterTo(DestroyToken);
        UIHandle.HighlightedAreas.ObserveReset().Subscribe(_ => ClearHighlights()).RegisterTo(DestroyToken);
    }

    protected override Task Show(CancellationToken ct)
    {
        ClearHighlights();      // areas that came since the start are among these
        foreach (var area in UIHandle.HighlightedAreas) AddHighlight(area);
        _background.Enabled = _isShown = true;
        _lastPressable = Clock.RealTime;
        float alpha = _background.Alpha;
        _background.Alpha = 0;
        return Wait.All(_background.TweenFade(alpha, FADE_DURATION).ToTask(ct), base.Show(ct));
    }

    protected override async Task Idle(CancellationToken ct)
    {
        await Wait.Until(() => !UIHandle.IsShown.CurrentValue || HasNothingToPress, ct);
        UIHandle.IsResting = UIHandle.IsShown.CurrentValue;
        ClearHighlights();
    }

    protected override Task Hide(CancellationToken ct) => Wait.All(_background.TweenFade(0, FADE_DURATION).ToTask(ct), base.Hide(ct));

    protected override bool HandleAndroidBackButton() => _background.Enabled;

    protected override void OnEnabled() => World.Current.Get<Darkness>().Add(this);

    protected override void OnDisabled() => World.Current.Get<Darkness>().Remove(this);

    protected override void OnLateUpdate()
    {
        if (_spoken != null) _reason.Rect.AnchoredPosition = new(0, _spoken.Height);
        if (_isShown)
        {
            _background.Enabled = !IsBehindAnotherScreen();
            _reason.Object.SetActive(_background.Enabled);
            if (!_background.Enabled || IsInputBlocked || UIHandle.HighlightedAreas.Any(static area => !area.IsAside && area.CanBePressed))
                _lastPressable = Clock.RealTime;
        }

        for (int i = _highlightFingers.Count - 1; i >= 0; i--)
        {
            var (finger, element) = _highlightFingers[i];
            if (element.Object != null)
            {
                finger.SetActive(element.Object.IsActive && _background.Enabled);
                finger.Transform.Position = new(element.ScreenRect.Centre, 0);
                continue;
            }

            finger.Destroy();
            _highlightFingers.RemoveAt(i);
        }
    }

    /// <summary>All that could be pressed has gone: a cover without a way out would shut the player in.</summary>
    private bool HasNothingToPress => Clock.RealTime > _lastPressable + Patience;

    /// <summary>While something plays that nobody may disturb, no key can be pressed; that passes.</summary>
    private static bool IsInputBlocked => Input.ElementAt(GameView.Size / 2)?.GetInParents<UIBlockerBehaviour>() != null;

    /// <summary>
    /// Whoever opened a screen a moment before has to close it first: with that screen over all that is highlighted, nothing at all could
    /// be pressed.
    /// </summary>
    private bool IsBehindAnotherScreen()
    {
        bool isBehind = false;
        foreach (var area in UIHandle.HighlightedAreas)
        {
            if (area.IsAside || area.Rect.Object == null || !area.Rect.Object.IsActive) continue;
            if (!IsCovered(area.Rect)) return false;
            isBehind = true;
        }

        return isBehind;
    }

    private bool IsCovered(RectTransform element) =>
        Input.ElementAt(element.ScreenRect.Centre)?.GetInParents<Canvas>() is { } above && element.Object.GetInParents<Canvas>() is { } own
            && above != own && above.Object != Object && IsHigher(above, own) && above.Object.Get<IUIRoot>() != null;

    private static bool IsHigher(Canvas one, Canvas other) => one.Band > other.Band || one.Band == other.Band && one.SortOrder > other.SortOrder;

    private void AddHighlight(HighlightArea area)
    {
        _highlightRenderer.AddRectangleHighlight(area.Rect);
        if (area.Rect.Object.Get<HighlightCaption>() is { } caption)
            foreach (var text in caption._captions) _highlightRenderer.AddRectangleHighlight(text);
        if (area.Rect.Object.Get<HighlightReason>() is { } reason)
        {
            _reason.Text = reason._text;
            _spoken = reason;
        }

        if (area.UseTapIndicator) _highlightFingers.Add((_tapIndicatorTemplate.Create(Object), area.Rect));
    }

    private void ClearHighlights()
    {
        _highlightRenderer.RemoveAllHighlights();
        _reason.Text = "";
        _spoken = null;
        foreach (var (finger, _) in _highlightFingers) finger.Destroy();
        _highlightFingers.Clear();
    }
}
