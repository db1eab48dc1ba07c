namespace Quandrel.Application.Highlight;

using Quandrel.Runtime;

/// <summary>An element to leave free, perhaps with a tapping finger on it.</summary>
public sealed class HighlightArea(RectTransform rect, bool useTapIndicator)
{
    public RectTransform Rect { get; } = rect;

    public bool UseTapIndicator { get; } = useTapIndicator;
}
