/*
 * Builds the stick as one tree in which ring, knob and lesson share a centre, and registers it as
 * JoystickUI. The same rectangles go into the tree and into JoystickBehaviour, so the behaviour
 * works on the very ones that are seen. RestingStick runs beside it, fading the face and switching
 * the lesson's hand on and off. Pane, Disc and the sizes also serve the stick of the older games,
 * so a change here shows there too.
 */
namespace Quandrel.Shared.Content;

using Quandrel.Application.Content;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.Joystick;

/// <summary>The stick: a glass ring, a white knob, and a hand that shows a new player how to walk.</summary>
public sealed class JoystickContent : Content
{
    internal const float RingSize = 320, KnobSize = 136, KnobMargin = 40;
    private const float FromBottom = 360, HandSize = 190;

    private static readonly Rgba Glass = new(255, 255, 255, 95), Rim = new(255, 255, 255, 190);

    public override void Register() => Assets.Register("JoystickUI", Build);

    private static SceneObject Build()
    {
        var ring = RectTransform.At(Anchor.Centre, 0, 0, RingSize, RingSize);
        var knobPlace = RectTransform.At(Anchor.Centre, 0, 0, KnobSize, KnobSize);
        var knob = new SceneObject("Knob", RectTransform.Fill()) { Disc() };
        var sparks = new SparksFace();
        // It swings 320 / 2 - 40 = 120 to each side; with the disc's own radius of 68 it passes
        // the ring's edge at 160 by 28. It starts switched off, and RestingStick sets it anew on
        // each update.
        var guide = new GuidingHand { Reach = RingSize / 2 - KnobMargin, Enabled = false };
        // The hand's centre lies about 53 to the right of the disc's and 72 below it. Both offsets
        // are shares of HandSize, so a hand of another size touches the disc with the same point.
        var finger = Widgets.Icon(RectTransform.At(Anchor.Centre, HandSize * 0.28f, -HandSize * 0.38f, HandSize, HandSize), "Hand");
        finger.SetActive(false);
        // While this is inactive, IsTeaching stays false and RestingStick's waiting time stands
        // still, so neither hand nor hint comes up.
        var tutorial = new SceneObject("Tutorial", RectTransform.At(Anchor.Centre, 0, 0, RingSize, RingSize), active: false)
        {
            new SceneObject("Guide", RectTransform.At(Anchor.Centre, 0, 0, KnobSize, KnobSize))
            {
                Disc(), guide, finger,
            },
        };
        var stick = RectTransform.At(Anchor.Bottom, Anchor.Centre, 0, FromBottom, RingSize, RingSize);
        var face = new CanvasGroup();
        var joystick = new JoystickBehaviour { _joystickParent = stick, _knob = knobPlace, _bg = ring, _movementMargin = KnobMargin };
        var resting = new RestingStick { Stick = joystick, Face = face, Tutorial = tutorial, Guide = guide, Finger = finger };
        return ScreenParts.Display("JoystickUI", new JoystickUIRoot
        {
            _joystick = joystick, _joystickTutorialSceneObject = tutorial, _knob = knob, _tutorialCompletedEffect = sparks,
        }, CanvasBand.Input,
            new SceneObject("Joystick", RectTransform.Fill())
            {
                new InvisibleGraphic(), joystick,
                new SceneObject("Stick", stick)
                {
                    face, resting,
                    new SceneObject("Ring", ring) { Pane() },
                    new SceneObject("Knob Place", knobPlace) { knob },
                    tutorial,
                    new SceneObject("Sparks", RectTransform.At(Anchor.Centre, 0, 0, 10, 10)) { sparks },
                },
            }, HintLine.While(() => resting.IsTeaching ? "Drag to move" : ""));
    }

    /// <summary>The shadow keeps it visible on snow and clouds.</summary>
    internal static PanelFace Pane() => new()
    {
        Skin = new Skin { Top = Glass, Bottom = Glass, Edge = Rim, Border = 8, Radius = RingSize / 2 }, ShadowSoftness = 16, ShadowDrop = 4,
    };

    /// <summary>
    /// The radius is half of KnobSize, so it is a full circle only in a square of 136, as the knob
    /// and the guide have.
    /// </summary>
    internal static PanelFace Disc(float alpha = 1) => new()
    {
        Alpha = alpha,
        Skin = new Skin { Top = 0xFFFFFF, Bottom = 0xEFECFF, Edge = Theme.Paper.Lip, Radius = KnobSize / 2, Lip = 8 },
        ShadowSoftness = 16, ShadowDrop = 12,
    };
}
