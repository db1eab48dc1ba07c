namespace Quandrel.Application.Highlight;

using Quandrel.Utils;

/// <summary>Darkens the screen but for the elements that the player shall touch.</summary>
public interface IHighlightController
{
    /// <summary>Ends at once when the elements highlight themselves or none is found, else when the highlight is removed.</summary>
    Task HighlightFromIds(bool useFingerForAllHighlights, CancellationToken ct, params string[] ids);

    Task Highlight(CancellationToken ct, params HighlightArea[] highlightedAreas);

    /// <summary>Closes every highlight opened so far.</summary>
    void RemoveHighlight();

    Option<HighlightUIHandle> LatestHandle { get; }
}
