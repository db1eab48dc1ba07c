namespace Quandrel.Application.Highlight;

using Quandrel.Runtime;

/// <summary>Cuts the free areas out of the dark cover; each shrinks into place and then follows its element.</summary>
public sealed class HighlightRenderer : Component
{
    private const float START_SCALE = 5, SHRINK_DURATION = 0.3f;

    public required HoleCover _cover;

    public void AddRectangleHighlight(RectTransform element)
    {
        var hole = _cover.Add(element);
        hole.Growth = START_SCALE;
        hole.Tween(ValueKind.Number, static h => h.Growth, static (h, v) => h.Growth = v, 1, SHRINK_DURATION).Ease(Ease.OutQuint);
    }

    public void RemoveAllHighlights()
    {
        foreach (var hole in _cover.Holes) Tweens.Kill(hole);
        _cover.Clear();
    }
}
