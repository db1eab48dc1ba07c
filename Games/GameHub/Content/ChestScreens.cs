/*
 * Builds the canvas of chest bubbles, whose root makes them in the container from the
 * ChestBubble.Build template.
 */
namespace Quandrel.GameHub.Content;

using Quandrel.Application.Content;
using Quandrel.GameHub.House.Chests;
using Quandrel.Runtime;

/// <summary>The bubbles over the chests of the house.</summary>
public static class ChestScreens
{
    public static SceneObject Overlay()
    {
        // The container carries this group and the root holds it too, so both act on the same one.
        var group = new CanvasGroup();
        var container = new SceneObject("Boxes", RectTransform.Fill()) { group };
        return ScreenParts.Display(
            "ChestSlotOverlayUI",
            new ChestSlotOverlayUIRoot { _overlayContainer = container, _overlayCanvasGroup = group, _overlayTemplate = new(ChestBubble.Build) },
            CanvasBand.Labels, container);
    }
}
