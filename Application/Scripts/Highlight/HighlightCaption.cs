namespace Quandrel.Application.Highlight;

using Quandrel.Runtime;

/// <summary>What says why its element matters stays as bright as the element, while it is there.</summary>
public sealed class HighlightCaption : Component
{
    public required IReadOnlyList<RectTransform> _captions;
}
