/*
 * Builds the canvas over the yard and hands out the two things that the scene has to wire up: the
 * stick for the porter and the label for the store. The rects of the stick are made first, because
 * both the joystick behaviour and the objects that are drawn need them.
 */
namespace Quandrel.Playtest;

using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.Joystick;

/// <summary>What lies over the yard: the stick, and the number of logs that were brought home.</summary>
internal static class YardControls
{
    private const float Ring = 320, Knob = 136;

    public static SceneObject Build(out JoystickBehaviour stick, out Label score)
    {
        var place = RectTransform.At(Anchor.Bottom, Anchor.Centre, 0, 300, Ring, Ring);
        var ring = RectTransform.At(Anchor.Centre, 0, 0, Ring, Ring);
        var knob = RectTransform.At(Anchor.Centre, 0, 0, Knob, Knob);
        // This goes on the object that fills the screen, not on the ring, so that a touch need not
        // begin on the ring.
        stick = new JoystickBehaviour { _joystickParent = place, _bg = ring, _knob = knob, _movementMargin = 40 };
        var counter = Widgets.Counter(RectTransform.At(Anchor.TopRight, -Theme.Margin, -54, 260, 0), "Log", "0");
        // The counter must contain a label; without one the store would be handed null.
        score = counter.GetInChildren<Label>()!;
        return new SceneObject("Controls", Canvas.NewRect())
        {
            new Canvas { Band = CanvasBand.Input },
            new SceneObject("Touch", RectTransform.Fill())
            {
                new InvisibleGraphic(), stick,
                new SceneObject("Stick", place)
                {
                    new SceneObject("Ring", ring) { Disc(Ring, Rgba.White.Fade(.35f)) },
                    new SceneObject("Knob", knob) { Disc(Knob, Rgba.White) },
                },
            },
            counter,
        };
    }

    /// <summary>
    /// A radius of half the size makes the panel round, so the size has to be that of the rect it
    /// fills. Fading the colour leaves the white edge as it is.
    /// </summary>
    private static PanelFace Disc(float size, Rgba colour) =>
        new()
        {
            Skin = new Skin { Top = colour, Bottom = colour, Edge = Rgba.White, Border = 6, Radius = size / 2 }, ShadowSoftness = 16, ShadowDrop = 6,
        };
}
