/*
 * Resolves ids to elements, and either lets these highlight themselves or lays a cover around
 * them. Highlight alternates between showing the cover through a HighlightUIHandle and resting
 * until an area can be pressed. Each call has a flag of its own, which RemoveHighlight sets to
 * false to end either state.
 */
namespace Quandrel.Application.Highlight;

using Quandrel.Application.UI;
using Quandrel.Application.UIBlocker;
using Quandrel.Runtime;
using Quandrel.Utils;
using R3;

/// <summary>
/// Finds elements by their names and shows the cover around them. While none of them can be pressed, the cover rests and the player is free:
/// also of a block that whoever waits for the press holds, or nothing would ever end it.
/// </summary>
public sealed class HighlightController(IUIController uiController, IUIBlockerController uiBlockerController) : IHighlightController
{
    private readonly List<ReactiveProperty<bool>> _openHighlights = [];
    /// <summary>
    /// Shared by all calls: a new Highlight replaces the areas that a cover still open shows.
    /// </summary>
    private readonly ReactiveCollection<HighlightArea> _highlightedRectTransforms = new();
    private Option<HighlightUIHandle> _latestHandle;

    public Option<HighlightUIHandle> LatestHandle => _latestHandle;

    public Task HighlightFromIds(bool useFingerForAllHighlights, CancellationToken ct, params string[] ids)
    {
        var highlightables = new List<IHighlightable>();
        var areas = new List<HighlightArea>();
        foreach (string id in ids)
        {
            foreach (var element in UIElementIdentifierUtils.FindIdentifiersByString(id))
            {
                if (element.Get<IHighlightable>() is { } highlightable) highlightables.Add(highlightable);
                else if (element.Transform is RectTransform rect) areas.Add(new(rect, useFingerForAllHighlights));
            }
        }

        foreach (var highlightable in highlightables) highlightable.Highlight();
        // Elements that highlight themselves take precedence: with one of those and two plain
        // areas found, the areas are dropped and no cover appears.
        return highlightables.Count > 0 || areas.Count == 0 ? Task.CompletedTask : Highlight(ct, [.. areas]);
    }

    public async Task Highlight(CancellationToken ct, params HighlightArea[] highlightedAreas)
    {
        _highlightedRectTransforms.Clear();
        foreach (var area in highlightedAreas) _highlightedRectTransforms.Add(area);
        var isShown = new ReactiveProperty<bool>(true);
        _openHighlights.Add(isShown);
        while (isShown.Value)
        {
            var handle = new HighlightUIHandle(isShown, _highlightedRectTransforms);
            _latestHandle = handle.ToOption();
            await uiController.ShowUI(handle, ct);
            _latestHandle = default;
            // HighlightUIRoot sets this when nothing could be pressed for 1.5 seconds though the
            // flag still holds; otherwise the highlight is over.
            if (!handle.IsResting) return;
            // Belongs to one pass of the loop, so it is given back before the cover is shown
            // again.
            using var freedom = uiBlockerController.AddUIBlock(UIBlockType.None);
            await Wait.Until(() => !isShown.Value || _highlightedRectTransforms.Any(static area => !area.IsAside && area.CanBePressed), ct);
        }
    }

    public void RemoveHighlight()
    {
        // Setting a flag can run its subscribers at once; the copy keeps the loop valid if they
        // change the list.
        foreach (var isShown in _openHighlights.ToArray()) isShown.Value = false;
        _openHighlights.Clear();
    }
}
