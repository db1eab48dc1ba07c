namespace Quandrel.Shared.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.PlayerCharacter;

/// <summary>The player of the older games, ready to be put among the roots of a scene: who walks, the stick, and the camera behind him.</summary>
public static class OlderPlayer
{
    private const float Radius = .36f, Height = 1.5f, Sole = .001f;

    /// <summary>Somebody who walks where the stick points. Change what you like on the component before the scene starts.</summary>
    /// <param name="look">None: the one that the scene's <see cref="Manager"/> brings along.</param>
    public static SceneObject Build(Vector3 position = default, CharacterVisuals? look = null, float heading = 0) =>
        new("Player", position, new(0, heading, 0), layer: Layers.Player, tag: "Player")
        {
            new PlayerController { cv = look }, new PlayerGroundDetection(), new Body { Locked = Axes.Turn },
            new CapsuleCollider { Radius = Radius, Height = Height, Centre = new(0, Height / 2 - Sole, 0) },
        };

    /// <summary>What he looks like, at first as everywhere else; a root of its own, which goes where he goes.</summary>
    /// <param name="pallette">None: all figures, with empty hands.</param>
    public static SceneObject Look(CharacterPallette? pallette = null)
    {
        pallette ??= CharacterSkins.All() with { RightHandItems = [] };
        int own = Array.FindIndex(pallette.Characters, static character =>
            PlayerSkin.All.TryGetValue(character.model.Inert.Name, out var outfit) && outfit == PlayerSkin.Current.Outfit);
        var slot = new SceneObject("Figure") { new SoftTurn(), new GreetsUs() };
        var look = new CharacterVisuals { characterSlot = slot.Transform, pallette = pallette, characterIndex = Math.Max(own, 0) };
        slot.Add(new GlancesBack
        {
            Away = .6f, LiesFlat = () => look.animator != null && look.animator.StateOf() == CharacterVisuals.ANIM_TRIGGER_FLY,
        });
        return new("Look") { look, slot };
    }

    /// <summary>A stick that comes up wherever the screen is touched; the keys steer as well.</summary>
    /// <param name="share">How much of the screen's width is for it, from the left; the rest can turn the camera (<see cref="TurningArea"/>).</param>
    public static SceneObject Stick(float share = 1)
    {
        var ring = RectTransform.At(Anchor.Centre, 0, 0, JoystickContent.RingSize, JoystickContent.RingSize);
        var knob = RectTransform.At(Anchor.Centre, 0, 0, JoystickContent.KnobSize, JoystickContent.KnobSize);
        var stick = RectTransform.At(Anchor.Bottom, Anchor.Centre, 0, 360, JoystickContent.RingSize, JoystickContent.RingSize);
        var joystick = new global::Joystick
        {
            m_wasdEnabled = true, m_joystickParent = stick, m_knob = knob, m_bg = ring, m_movementMargin = JoystickContent.KnobMargin,
        };
        return new("Stick", Canvas.NewRect())
        {
            new Canvas { Band = CanvasBand.Input }, new Joysticks { Move = joystick },
            new SceneObject("Area", new RectTransform { AnchorMin = Vector2.Zero, AnchorMax = new(share, 1), SizeDelta = Vector2.Zero })
            {
                new InputReceiver(), joystick,
                new SceneObject("Base", stick)
                {
                    new CanvasGroup { BlocksTouches = false },
                    new SceneObject("Ring", ring) { JoystickContent.Pane() }, new SceneObject("Knob", knob) { JoystickContent.Disc(RestingStick.Held) },
                },
            },
        };
    }

    /// <summary>Turns the camera when it is dragged: the rest of the screen beside the stick.</summary>
    public static SceneObject TurningArea(float from = .5f) => new("Turning", Canvas.NewRect())
    {
        new Canvas { Band = CanvasBand.Input },
        new SceneObject("Area", new RectTransform { AnchorMin = new(from, 0), AnchorMax = Vector2.One, SizeDelta = Vector2.Zero })
        {
            new InputReceiver(), new CameraAdjust(),
        },
    };

    /// <summary>Follows him from behind and above.</summary>
    /// <param name="height">Degrees that it looks down.</param>
    public static SceneObject Camera(float height = 40, float distance = 17, float fieldOfView = 30)
    {
        var pivot = new SceneObject("Camera Pivot", Vector3.Zero, new(height, 0, 0));
        pivot.Add(new SceneObject("Camera", new Vector3(0, 0, -distance))
        {
            new OutputCamera { FieldOfView = fieldOfView },
            new IngameCamera { m_parent = pivot.Transform, StartXAngle = height, Distance = distance, FOV = fieldOfView },
        });
        return pivot;
    }
}
