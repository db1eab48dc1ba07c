/*
 * Registers the camera object, the touch blocker and the highlight under their asset paths. The
 * blocker and the highlight are wired by hand: their parts are created first, given to the
 * controlling component through its fields, and then added to the tree as the same instances. A
 * part that is only in a field would not be in the scene, and one that is only in the tree would
 * be unknown to its component.
 */
namespace Quandrel.Application.Content;

using Quandrel.Application.Highlight;
using Quandrel.Application.UI;
using Quandrel.Application.UIBlocker;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>What the screen framework itself shows: the camera object, the touch blocker, the highlight.</summary>
public sealed class ScreenFrameContent : Content
{
    public override void Register()
    {
        Assets.Register("UI/UICamera", static () => new SceneObject("UICamera") { new UICameraBehaviour() });
        Assets.Register("UIBlocker", Blocker);
        Assets.Register("Application/HighlightUtilityUI", Highlight);
    }

    private static SceneObject Blocker()
    {
        // Blocker and overlay both start inactive and are separate objects, so touches can be
        // blocked without the dimmer and the spinner being seen.
        var blocker = new SceneObject("Blocker", RectTransform.Fill(), active: false) { new InvisibleGraphic() };
        var overlay = new SceneObject("Overlay", RectTransform.Fill(), active: false)
        {
            new Image { Colour = Theme.Dimmer },
            new SceneObject("Spinner", RectTransform.At(Anchor.Centre, 0, 0, 150, 150)) { new Spinner() },
        };
        return new SceneObject("UIBlocker", Canvas.NewRect())
        {
            new Canvas { Band = CanvasBand.Cover, SortOrder = -1 },
            new UIBlockerBehaviour { _blocker = blocker, _overlay = overlay }, blocker, overlay,
        };
    }

    private static SceneObject Highlight()
    {
        var cover = new HoleCover { Colour = Theme.Dimmer };
        var reason = new Label("", Theme.Floating(68, Theme.Treat));
        var root = new HighlightUIRoot
        {
            _reason = reason,
            _background = cover,
            _highlightRenderer = new HighlightRenderer { _cover = cover },
            _tapIndicatorTemplate = new Template(TappingHand.OfLesson),
        };
        // The renderer was created inside the root's initialiser, so it is fetched back from the
        // field to sit beside the very cover it refers to.
        return new SceneObject("HighlightUtilityUI", Canvas.NewRect())
        {
            new Canvas { IsWide = true }, root, new SceneObject("Cover", RectTransform.Fill()) { cover, root._highlightRenderer },
            new SceneObject("Reason", RectTransform.At(Anchor.Bottom, Anchor.Centre, 0, HighlightReason.OverTheKeys, 1000, 104)) { reason },
        };
    }
}
