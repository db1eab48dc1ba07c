namespace Quandrel.Shared.Content;

using System.Numerics;
using Quandrel.Application.Utils;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.PlayerCharacter;
using Quandrel.Shared.WaypointGuide;

/// <summary>What a scene needs for the player to walk about in it: the character itself, places to rest, and marked places.</summary>
public static class PlayerCharacterParts
{
    /// <summary>Degrees that the camera looks down, and its distance from the character.</summary>
    private const float Height = 45, Distance = 17, CloseHeight = 28, CloseDistance = 8.5f;

    /// <summary>How deep the body stands in a floor at its feet: what only just touches is not carried yet at the first step.</summary>
    private const float Sole = 0.001f;

    private const float ArmsLength = 0.75f;

    /// <summary>The cameras look a little over the feet.</summary>
    private const float Middle = 0.7f;

    /// <summary>
    /// The character with its cameras; a root object of the scene, beside the one that carries the camera brain.
    /// </summary>
    /// <param name="heading">Where the camera looks from above, in degrees clockwise from +z. "Up" on the joystick is that way.</param>
    /// <param name="height">Degrees that it looks down.</param>
    /// <param name="distance">From the character to the camera.</param>
    /// <param name="above">How far over the feet the middle of the picture lies.</param>
    /// <param name="ahead">How far in front of the character it lies, so that more is seen of where one goes.</param>
    /// <param name="near">From the character to the camera while it rests.</param>
    public static SceneObject Character(
        float heading = 0, float height = Height, float distance = Distance, float above = Middle, float ahead = 0,
        float near = CloseDistance)
    {
        var body = new Body { Locked = Axes.Turn };
        var skin = new SceneObject("Skin") { new SoftTurn(), new GlancesBack { Away = .6f }, new GreetsUs() };
        var attractor = new SceneObject("Attractor", active: false);
        var whirl = new SceneObject("Whirl", position: new(0, Middle, 0), active: false)
        {
            new Particles { Style = Whirl, IsEmitting = true, Burst = 24, Attractor = attractor.Transform },
        };
        var visuals = new PlayerCharacterVisuals { _characterContainer = skin.Transform, _gameEntryEffect = whirl, _particleAttractor = attractor };
        var needle = new SceneObject("Needle", position: new(0, 0.12f, 0), active: false)
        {
            new SceneObject("Arrow") { GuidingArrow.Drawn(), new ClearOfHead() },
        };
        var compass = new WaypointGuideCompass { _compassNeedle = needle.Transform, _hideDistance = 4.2f, _showDistance = 4.7f };
        var character = new SceneObject("Character", layer: Layers.Player, tag: "Player")
        {
            body, new CapsuleCollider { Radius = 0.36f, Height = 1.5f, Centre = new(0, 0.75f - Sole, 0) }, visuals, compass, skin,
            whirl, attractor, needle,
        };
        var follow = Shot(character, heading, height, distance, above, ahead);
        var focus = Shot(character, heading, CloseHeight, near);
        return new SceneObject("Player Character", angles: new(0, heading, 0))
        {
            new PlayerCharacterEngine
            {
                _characterVisuals = visuals,
                _characterRigidbody = body,
                _followCharacterCamera = follow,
                _characterFocusCamera = focus,
                _characterPalette = CharacterSkins.All(),
                _waypointGuideCompass = compass,
                _zoomOffset = Vector3.Transform(new(0, -1, 1), Angles3.ToRotation(0, heading, 0)),
            },
            character,
            new SceneObject("Focus Camera", angles: new(CloseHeight, 0, 0)) { focus },
            new SceneObject("Follow Camera", angles: new(height, 0, 0)) { follow },      // last, so that the first picture is its
        };
    }

    /// <summary>A place to sit: the surface of the seat, looking along +z.</summary>
    /// <param name="reach">From how far it is noticed.</param>
    public static SceneObject Seat(Vector3 position, float heading, float reach = ArmsLength) => Seat(position, heading, Round(reach));

    /// <param name="trigger">Whoever stops in there sits down.</param>
    /// <inheritdoc cref="Seat(Vector3, float, float)"/>
    public static SceneObject Seat(Vector3 position, float heading, Collider trigger) =>
        Spot("Seat", position, heading, CharacterInterActionPoint.PlayerInteraction.Sit, trigger);

    /// <summary>A place to lie: the middle of the mattress, the head towards -z.</summary>
    public static SceneObject Mattress(Vector3 position, float heading) =>
        Spot("Mattress", position, heading, CharacterInterActionPoint.PlayerInteraction.LayDown, Round(ArmsLength));

    /// <summary>A place to be guided to, with an arrow that hangs over it while it is active.</summary>
    /// <param name="aside">Moves the arrow to where nothing covers it.</param>
    public static SceneObject Waypoint(string name, Vector3 position, Vector3 aside = default)
    {
        var marker = Pointer(2.1f, 1.1f);
        marker.Transform.LocalPosition += aside;
        return new SceneObject(name, position) { new WaypointGuideTarget { _marker = marker.Transform }, marker };
    }

    private static SphereCollider Round(float reach) => new() { Radius = reach, IsTrigger = true };

    private static SceneObject Spot(string name, Vector3 position, float heading,
        CharacterInterActionPoint.PlayerInteraction interaction, Collider trigger)
    {
        var indicator = Pointer(1.3f, 0.45f, Rgba.White);        // only what leads somewhere is large and yellow
        return new SceneObject(name, position, new(0, heading, 0))
        {
            trigger,
            new CharacterInterActionPoint { _indicator = indicator, _interaction = interaction },
            indicator,
        };
    }

    /// <summary>An arrow that points down and bobs.</summary>
    private static SceneObject Pointer(float height, float size, Rgba? colour = null) => new("Pointer", position: new(0, height, 0), active: false)
    {
        new SceneObject("Arrow", angles: new(90, 0, 0), scale: size)
        {
            GuidingArrow.Drawn(colour), new YoyoMoveTween { _endValue = 0.22f, _duration = 0.45f },
        },
    };

    private static VirtualCamera Shot(SceneObject target, float heading, float height, float distance, float above = Middle, float ahead = 0)
    {
        var back = Vector3.Transform(-Vector3.UnitZ * distance, Angles3.ToRotation(height, heading, 0))
            + Vector3.Transform(Vector3.UnitZ * ahead, Angles3.ToRotation(0, heading, 0));
        return new() { Follow = target.Transform, FollowOffset = back + new Vector3(0, above, 0) };
    }

    private static readonly ParticleStyle Whirl = new()
    {
        Mesh = Play.PlainBall, Colours = [Palette.White, Palette.Yellow, Palette.VioletLight], Glow = 0.6f, Size = 0.14f, Speed = 3.5f, Spread = 90,
        Gravity = 0, Rate = 60, FreeFlight = 0.2f, Homing = 0.35f,
    };
}
