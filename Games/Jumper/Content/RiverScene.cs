/*
 * Builds the river game as a list of scene objects. Build first makes the jumper with the parts he
 * steers, then the first back, the camera, light, water, sound and screen. The one jumper is
 * handed to the components that follow him, and the meter and the death screen are given to him
 * and to the canvas alike, so that he can switch what is on the screen. The small methods below
 * each make one piece; the splashes and petals are passed on as methods, from which templates make
 * their objects later.
 */
namespace Quandrel.Jumping;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>A green river that comes towards us along z, who wants to cross it, and the jungle that he leaves.</summary>
public static class RiverScene
{
    /// <summary>The water, seen from the backs on which one stands.</summary>
    public const float WaterHeight = -RiverMeshes.Back;

    /// <summary>
    /// FirstBack is a scale along z; the others place the camera.
    /// </summary>
    private const float Heading = 191, Pitch = 31, Distance = 16.2f, FieldOfView = 28, FirstBack = 2;

    /// <summary>
    /// The flower hint shows for scores of 1 to 5, so it is gone at this one.
    /// </summary>
    private const int Beginner = 6;

    /// <summary>
    /// The splashes and petals are copies of this made by "with": what they do not name, such as
    /// SizeSpread, comes from here, so a change here reaches them too.
    /// </summary>
    private static readonly ParticleStyle Drops = new()
    {
        Mesh = Diner.Puff, Size = .13f, SizeSpread = .5f, Speed = 3.2f, Spread = 50, Gravity = 9, Life = .7f, Radius = .5f, Growth = .3f,
        Colours = [Palette.White, 0xC9F6E6],
    };

    /// <summary>
    /// Runs piece by piece as the caller enumerates it, and enumerating twice builds two separate
    /// scenes.
    /// </summary>
    public static IEnumerable<SceneObject> Build()
    {
        var model = PogoFigure.Build(out var spring);
        var water = new Water { ShoreReach = 12 };
        var mood = Light();
        var bar = new BarFace { IsHealth = true, LowHealth = 0, Tone = Theme.Treat };
        // Has no look of its own. Jumper writes the charge into its height, 3.5 of 7 giving .5,
        // and ChargeBar gets the same transform as its meter.
        var fill = new SceneObject("Fill");
        var meter = new SceneObject("Charge", RectTransform.At(Anchor.TopRight, Anchor.Centre, -92, -350, 56, 300))
        {
            fill, new ChargeBar { Meter = fill.Transform, Bar = bar },
            new SceneObject("Bar", Upright(RectTransform.At(Anchor.Centre, 0, 0, 300, 56))) { bar },
        };
        // The box reaches from 0 to .2 in height, so its underside is level with the player's own
        // origin, which a landing puts at 0.
        var feet = new SceneObject("Feet", layer: Layers.Player)
        {
            new BoxCollider { IsTrigger = true, Size = new(.3f, .2f, .3f), Centre = new(0, .1f, 0) },
        };
        // A leap moves this whole object, but the squash and the sinking move only the model in
        // it, so feet and shade take no part in those.
        var player = new SceneObject("Jumper") { model, feet, new SceneObject("Shade") { new ContactShade { Radius = .42f, Floor = .01f } } };
        var score = new Label("0", Theme.Title(140, Theme.Go));
        var death = Lost(out var cry, out var ride);
        var jumper = new global::Jumper
        {
            // A full charge takes (7 - .5) / 3.6, about 1.8 seconds, as the shortest jump stays at
            // its default of .5. Keep the greatest platform distance, 5.4, below the longest jump,
            // 7, or the middle of a back could be out of reach.
            _maxJumpDistance = 7, _jumpChargeSpeed = 3.6f, _nextPlatformMinDistance = 2.4f, _nextPlatformMaxDistance = 5.4f,
            _nextPlatformMinScale = 1.3f, _nextPlatformMaxScale = 2.2f,
            _chargeMeterParent = meter, _chargeMeter = fill.Transform, _player = player.Transform, _deathScreen = death, _landEffect = new(Splash),
            _characterAnimator = model.Require<Animator>(), _scoreText = score, _platformTemplate = new(HippoLook.Platform),
        };
        // Jumper needs the player's transform and the collider needs the jumper, so the feet get
        // their collider only now.
        feet.Add(new JumperCollider { _jumper = jumper });
        player.Add(jumper);
        yield return player;
        yield return new SceneObject("Landing Mark") { RiverMeshes.Halo.Airy(), new LandingMark { Jumper = jumper } };

        var first = HippoLook.Bare();
        first.Transform.LocalScale = new(1, 1, FirstBack);
        yield return first;
        yield return Camera(jumper);
        // Hours holds the very mood and water that stand in the scene, not copies of them.
        yield return new SceneObject("Air") { mood, new Hours { Jumper = jumper, Mood = mood, Water = water } };
        yield return new SceneObject("River", new Vector3(0, WaterHeight, 0)) { water };
        var river = new GrowingRiver { Jumper = jumper, Water = water };
        yield return new SceneObject("Banks") { river };
        // Bullseye gets a source of its own, apart from the one that JumperFeel uses.
        var (source, notes) = (new SoundSource(), new SoundSource());
        var jolt = new ImpulseSource { Strength = new(.03f, -.09f, 0), Seconds = .3f };
        var words = new Label("", Theme.Title(84, Theme.Treat));
        // Unseen at first, with the words still empty; Bullseye holds both.
        var face = new CanvasGroup { Alpha = 0, BlocksTouches = false };
        var bullseye = new Bullseye { Jumper = jumper, Words = words, Face = face, Source = notes, Petals = new(Petals) };
        yield return new SceneObject("Feel")
        {
            source, notes, jolt, bullseye, new JumperFeel { Jumper = jumper, Spring = spring, Source = source, Jolt = jolt, River = river,
                Splash = new(BigSplash), Cry = cry, Ride = ride, Bullseye = bullseye },
        };
        yield return Ambience.Of(SoundBook.Meadow);
        yield return new SceneObject("Screen", Canvas.NewRect())
        {
            new Canvas { Band = CanvasBand.Labels, CatchesTouches = false },
            new SceneObject("Score", RectTransform.At(Anchor.Top, Anchor.Centre, 0, -130, 400, 170)) { score },
            new SceneObject("Cheer", RectTransform.At(Anchor.Top, Anchor.Centre, 0, -262, 900, 110))
            {
                face, new SceneObject("Words", RectTransform.Fill()) { words },
            },
            meter, HintLine.While(() => jumper.Score is > 0 and < Beginner && bullseye.Hits == 0 && !jumper.IsDead ? "Land on the flower!" : ""),
            HintLine.Until(() => !jumper.IsOnGround, "Hold, then let go!", taps: true), death,
        };
    }

    /// <summary>
    /// Turned a quarter, 300 by 56 fills the 56 by 300 of the meter.
    /// </summary>
    private static RectTransform Upright(RectTransform place)
    {
        place.LocalAngles = new(0, 0, 90);
        return place;
    }

    /// <summary>
    /// Fog starts at 20, beyond the camera's distance of 16.2, so what the camera is aimed at stays
    /// clear.
    /// </summary>
    private static Mood Light() => new()
    {
        Sun = new Vector3(1.08f, .98f, .66f) * .74f, SkyLight = new Vector3(.86f, 1.04f, .96f) * .56f,
        GroundLight = new Vector3(.84f, 1.06f, .82f) * .50f,
        SunAside = 58, SunHeight = 50, ShadowReach = 6.5f, Clouding = 0, SkyTop = 0x9FE0B8, SkyHorizon = 0xF6F8C8, SkyBottom = 0xD8F2C0,
        FogFrom = 20, FogTo = 42, FogMost = .85f, GroundHeight = WaterHeight,
    };

    /// <summary>
    /// The camera sits 16.2 back along its own line of sight, so it looks at the origin of Eyes
    /// whichever way RiverView moves or turns that. A heading of 191 is nearly a half turn: the
    /// camera stands some 13.6 further along z and looks back at him.
    /// </summary>
    private static SceneObject Camera(global::Jumper jumper) => new("Eyes")
    {
        new RiverView { Jumper = jumper },
        new SceneObject("Camera", -Vector3.Transform(Vector3.UnitZ, Angles3.ToRotation(Pitch, Heading, 0)) * Distance, new(Pitch, Heading, 0))
        {
            new OutputCamera { FieldOfView = FieldOfView, FarClip = 120 },
        },
    };

    private static SceneObject Splash() => new("Splash", new Vector3(0, -.3f, 0)) { new Particles { Style = Drops, Burst = 12, IsPassing = true } };

    /// <summary>A pillar of water, a crown around it, and bubbles where he went down.</summary>
    private static SceneObject BigSplash() => new("Big Splash")
    {
        new Particles { Style = Drops with { Size = .26f, Speed = 7.5f, SpeedSpread = .5f, Spread = 40, Gravity = 16, Life = .8f, Radius = .7f },
            Burst = 34, IsPassing = true },
        new SceneObject("Crown")
        {
            new Particles { Style = Drops with { Size = .2f, Speed = 5.2f, Spread = 72, Gravity = 12, Life = .8f }, Burst = 44, IsPassing = true },
        },
        new SceneObject("Bubbles")
        {
            new Particles { Style = Drops with { Size = .2f, Speed = .5f, Gravity = 0, Life = 2.6f, Radius = .8f, Growth = 1 },
                Burst = 16, IsPassing = true },
        },
    };

    private static SceneObject Petals() => new("Petals")
    {
        new Particles
        {
            Style = Drops with
            {
                Mesh = RiverMeshes.Petal, Size = .32f, Speed = 4.6f, Spread = 58, Gravity = 5, Life = .8f,
                Spin = 240, Colours = [Palette.White, Palette.Yellow, 0xFF9EC4]
            },
            Burst = 34, IsPassing = true,
        },
    };

    /// <summary>
    /// Hands out both labels, empty as yet, because JumperFeel needs them, while the jumper only
    /// switches the whole screen off at the start and on at his death.
    /// </summary>
    private static SceneObject Lost(out Label cry, out Label ride)
    {
        (cry, ride) = (new("", Theme.Title(180, Theme.Way)), new("", Theme.Floating(64, Theme.Way)));
        return new("Lost", RectTransform.Fill())
        {
            new AsksAgain(), new SceneObject("Lost Text", RectTransform.At(Anchor.Top, Anchor.Centre, 0, -330, 900, 190)) { cry },
            new SceneObject("Ride", RectTransform.At(Anchor.Top, Anchor.Centre, 0, -450, 900, 80)) { ride },
        };
    }
}
