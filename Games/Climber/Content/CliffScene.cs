/*
 * Puts together the whole climbing scene in code. Build is an iterator that hands out the top
 * objects one after another: view, light, spectators, cliff, sea, engine, climbers and finally the
 * screen. Labels, the lost screen and the names canvas are made early because the engine takes
 * references to them, though some are placed in the scene only later. The view's transform ties
 * much together, as the shadows, the growing cliff and the engine all get it. The private methods
 * each build one branch.
 */
namespace Quandrel.Climbing;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>A cliff of ice in the sea at dawn, five who climb it, and the one who waits below.</summary>
public static class CliffScene
{
    /// <summary>
    /// StartHeight is used three times: the player starts there, the view .6 below it, and the
    /// first hint ends .6 above it.
    /// </summary>
    private const float Heading = 7, Pitch = 8, Distance = 19.6f, FieldOfView = 29, AimAbove = .55f, SeaStart = -2.3f, StartHeight = 2.6f;

    /// <summary>So far below the middle of the picture the water waits.</summary>
    private const float WaterBelow = -3.7f;

    private const float CheerSeconds = .9f;

    /// <summary>From his middle to a hand that swings.</summary>
    private const float ArmsLength = 1.5f;
    /// <summary>
    /// The place of "Chomp!" in the order of appearing; the reason for the loss comes two later, so
    /// the word is seen first.
    /// </summary>
    private const int UntilEaten = 20;
    /// <summary>
    /// The flight clip addresses the object by this name, so clip and object must share it.
    /// </summary>
    private const string Lens = "Lens";

    /// <summary>Where the finger of the first lesson taps: over the sea, beside the shark.</summary>
    private static readonly Vector2 Finger = new(-425, 350);

    private static readonly ParticleStyle Drops = new()
    {
        Mesh = Diner.Puff, Size = .24f, SizeSpread = .6f, Speed = 5.5f, Spread = 32, Gravity = 11, Life = .9f, Radius = .45f, Growth = .4f,
        Colours = [Palette.White, 0xD6F6FF],
    };

    /// <summary>
    /// Where their right hands hold: the left ones must find ice, too. The higher one hangs, the quicker he swings, and so he climbs: there is
    /// somebody to race for everyone.
    /// </summary>
    private static readonly (string Name, float X, float Y, float Swing, Rgba Colour)[] Rivals =
    [
        ("Luna", 1.6f, 4.2f, 2, Palette.Violet), ("Otto", .6f, 5.4f, 1.8f, Palette.Pink), ("Mia", 1.5f, 9, 1.6f, Palette.Mint),
        ("Finn", .7f, 15, 1.4f, Palette.Blue), ("Ida", 1, 21, 1.2f, Palette.Red),
    ];

    /// <summary>
    /// Kept apart from the floes because each berg needs its own turn; a floe's turn is worked out
    /// from its X.
    /// </summary>
    private static readonly (float X, float Z, float Size, float Turn)[] Bergs = [(7.2f, 52, 1.7f, 20), (-11, 90, 3.2f, 140), (-5.2f, 30, .7f, 70)];
    private static readonly (float X, float Z, float Size)[] Floes = [(-2.9f, -1.4f, .5f), (2.7f, -2, .62f), (-3.6f, 4.5f, .8f), (4.4f, 3, .7f)];

    /// <summary>
    /// Nothing is built until the result is enumerated, and each enumeration builds a new scene.
    /// </summary>
    public static IEnumerable<SceneObject> Build()
    {
        var (place, score) = (new Label("", Theme.Title(92, Theme.Way)), new Label("Climbed: 0m", Theme.Floating(56, Theme.Way)));
        var chomp = Widgets.Text(RectTransform.At(Anchor.Bottom, Anchor.Centre, 0, 500, 900, 140), "Chomp!", Theme.Title(132, Theme.Way),
            "Lost Text");
        chomp.Add(new Appearing { Turn = UntilEaten });
        var reason = new Label("", Theme.Floating(56, Theme.Way));
        var death = new SceneObject("Lost", RectTransform.Fill())
        {
            new AsksAgain(), chomp, new WhyLost { Text = reason },
            new SceneObject("Reason", RectTransform.At(Anchor.Bottom, Anchor.Centre, 0, 385, 900, 80))
            {
                reason, new Appearing { Turn = UntilEaten + 2 },
            },
        };
        // Touches pass through this canvas, so a name over a climber does not swallow a tap.
        var names = new SceneObject("Names", Canvas.NewRect()) { new Canvas { Band = CanvasBand.Labels, CatchesTouches = false } };
        var view = View(out var flight);
        yield return view;
        yield return new SceneObject("Dawn") { Light(), new ShadowsAround { Target = view.Transform } };
        // Each entry gives X, height and turn; the depth follows from the ice face at that spot.
        foreach (var (x, y, turn) in ((float, float, float)[])[(1.45f, -.1f, 200), (.1f, -.75f, 180), (-2, .95f, 160)])
            yield return Spectator(x, y, turn);
        yield return new SceneObject("Cliff") { new GrowingCliff { View = view.Transform } };

        var sea = Sea();
        yield return sea;
        // One instance serves the player and all rivals.
        var prints = new Prints();
        var engine = new ClimberEngine
        {
            _water = sea.Transform, _waterRiseSpeed = 2.6f, _deathScreen = death, _scoreText = score, _placementText = place,
            _camereParent = view.Transform, CharacterUITemplate = new(Name),
            CharacterUICanvas = names, WaterStopOffset = WaterBelow, _cameraAnimation = flight,
        };
        // The engine already holds the sea, the view and the labels, so those had to be made
        // before it.
        yield return new SceneObject("Engine") { engine, new PaleBesideHim { Engine = engine } };
        // A climber consists of several top objects, so its parts are handed on one by one.
        foreach (var part in ClimberFigure.Build(new(.75f, StartHeight), Outfit.Player, 0xF2863A, "You", isPlayer: true, prints)) yield return part;
        for (int i = 0; i < Rivals.Length; i++)
        {
            var (name, x, y, swing, colour) = Rivals[i];
            // The guest outfit goes by index, but its shirt takes the rival's own colour, the same
            // one that is passed on for the figure.
            foreach (var part in ClimberFigure.Build(new(x, y), Outfit.Guest(i) with { Shirt = colour }, colour, name, isPlayer: false,
                prints, swing)) yield return part;
        }

        yield return Ambience.Of(SoundBook.Sea);
        yield return names;
        var words = new Label("", Theme.Title(64, Theme.Treat));
        // Starts inactive; Overtaking holds the object and its label in order to show it.
        var cheer = new SceneObject("Cheer", RectTransform.At(Anchor.Top, Anchor.Centre, 0, -190, 900, 90), active: false)
        {
            words, new Passing { Seconds = CheerSeconds }, new Appearing(),
        };
        // The hint lasts until the player's height passes 2.6 + .6 = 3.2. The var pattern also
        // matches null, hence the separate check while there is no player.
        var hint = HintLine.Until(() => engine.Player is var player && player != null && player.Character.Position.Y > StartHeight + .6f,
            "Tap when your free hand is up!", taps: true);
        ((RectTransform)hint.Find("Hand")!.Transform).AnchoredPosition = Finger;
        yield return new SceneObject("Screen", Canvas.NewRect())
        {
            cheer, new Overtaking { Engine = engine, Cheer = cheer, Words = words },
            new Canvas { Band = CanvasBand.Hud, CatchesTouches = false },
            new SceneObject("Placement", RectTransform.At(Anchor.TopLeft, Anchor.Left, 170, -92, 210, 120)) { place },
            new SceneObject("Score", RectTransform.At(Anchor.Top, Anchor.Centre, 110, -92, 480, 80)) { score },
            hint, death,
        };
    }

    /// <summary>At the end it steps back, so that one sees how high one came.</summary>
    private static SceneObject View(out ClipPlayer flight)
    {
        var turn = Angles3.ToRotation(Pitch, Heading, 0);
        // The near place lies Distance back along the line of sight from a point AimAbove over the
        // view's origin, so that point stays in the middle of the picture. The far one is 3
        // further left, .7 lower and 3.2 further back.
        Vector3 near = new Vector3(0, AimAbove, 0) - Vector3.Transform(Vector3.UnitZ, turn) * Distance, far = near + new Vector3(-3, -.7f, -3.2f);
        flight = new(new Clip("Flight", 2.6f).Move(Lens, [(0, near), (1, far)]).Turn(Lens,
            [(0, new(Pitch, Heading, 0)), (1, new(Pitch + 1, Heading + 8, 0))]));
        // The camera has an object of its own below the lens: the clip sets the lens's place, and
        // Sidestep works on the child without the two writing over each other.
        var camera = new OutputCamera { FieldOfView = FieldOfView, FarClip = 300 };
        return new("View", new Vector3(0, StartHeight - .6f, 0))
        {
            flight, new SceneObject(Lens, near, new(Pitch, Heading, 0))
            {
                new SceneObject("Eye") { camera, new Sidestep { Camera = camera, Whom = MiddleOfPlayer, Room = ArmsLength } },
            },
        };
    }

    /// <summary>Between the hand that holds and the farthest place of the free one.</summary>
    private static Vector3? MiddleOfPlayer()
    {
        // Without an engine, or with a player missing or dead, there is nobody to make room for,
        // and null says so.
        var player = Scenes.Find<ClimberEngine>()?.Player;
        if (player == null || player.Dead) return null;
        // The pivot is at the holding hand, so the middle lies half the span towards the other
        // one. With hands at -.5 and .5 the span is 1: holding on the right gives half a unit to
        // the left of the pivot.
        float apart = player._rightPoint.LocalPosition.X - player._leftPoint.LocalPosition.X;
        return player._pivotPoint.Position + Vector3.UnitX * (player._lastPointWasRight ? -apart / 2 : apart / 2);
    }

    /// <summary>
    /// The vectors give the tint and may pass 1, because the factor behind them sets the strength:
    /// the sun's red is 1.05 * .84 = .882.
    /// </summary>
    private static Mood Light() => new()
    {
        Sun = new Vector3(1.05f, .80f, .62f) * .84f, SkyLight = new Vector3(.86f, .95f, 1.18f) * .60f,
        GroundLight = new Vector3(.90f, .98f, 1.08f) * .52f,
        SunAside = 48, SunHeight = 34, ShadowReach = 6.5f, Clouding = 0, SkyTop = 0x86B8F4, SkyHorizon = 0xFFD9CC, SkyBottom = 0xA9DCF0,
        Horizon = .60f,
        FogFrom = 40, FogTo = 150, GlowAt = new(.85f, .62f), GlowSize = .35f, GlowStrength = .5f,
    };

    private static SceneObject Sea()
    {
        // Two types are called Water, hence the full names: this one carries the splash and is
        // also given to the shark, while the runtime's takes the colours and the shore.
        var water = new global::Water { _waterSplashEffect = new(static () =>
            new("Splash") { new Particles { Style = Drops, Burst = 30, IsPassing = true } }) };
        // The trigger box is 6 high and centred 3 below, so its top lies exactly at the surface.
        // All of this hangs on the sea object and rises with it.
        var sea = new SceneObject("Sea", new Vector3(0, SeaStart, 0))
        {
            water, new BoxCollider { IsTrigger = true, Size = new(30, 6, 12), Centre = new(0, -3, 0) },
            new Quandrel.Runtime.Water { Shallow = 0x6FE0E0, Middle = 0x2FB7DE, Deep = 0x45BDE6, ShoreReach = 10, Shore = Cliff }, Shark.Build(water),
        };
        // Turning by 50 times X makes equal meshes look different: X of -2.9 gives -145 degrees.
        foreach (var (x, z, size) in Floes) sea.Add(new SceneObject("Floe", new Vector3(x, 0, z), new(0, x * 50, 0),
            size) { ClimbMeshes.Floe.Drawn() });
        // Set .2 below the surface, so that their feet are under water.
        foreach (var (x, z, size, turn) in Bergs) sea.Add(new SceneObject("Berg", new Vector3(x, -.2f, z), new(0, turn, 0),
            size) { ClimbMeshes.Berg.Drawn() });
        return sea;
    }

    /// <summary>
    /// Distance in plan from the cliff's foot, which is bounded at both sides and in front at -.2
    /// but open to the back. Within the cliff both parts are zero and the result is -.02; straight
    /// in front at -1.2 it is 1 - .02 = .98.
    /// </summary>
    private static float Cliff(Vector2 p) => new Vector2(MathF.Max(MathF.Abs(p.X) - IceWall.Right, 0), MathF.Max(-.2f - p.Y, 0)).Length() - .02f;

    /// <summary>On a ledge where nobody climbs.</summary>
    public static SceneObject Spectator(float x, float y, float turn)
    {
        var penguin = Pet.Create(Pets.Penguin);
        (penguin.Transform.LocalAngles, penguin.Transform.LocalScale) = (new(0, turn, 0), new(1.05f));
        penguin.Add(new Animator(PetClips.Moves));
        penguin.Add(new Shy());
        // The ice face is uneven, so its depth is asked for at this very spot and the figure is
        // set .35 nearer to the camera.
        return new("Spectator", new Vector3(x, y, IceWall.Face(x, y) - .35f))
        {
            penguin, new SceneObject("Ledge", new Vector3(0, -.06f, 0), new(0, x * 50, 0), .42f) { ClimbMeshes.Floe.Drawn() },
        };
    }

    /// <summary>
    /// The engine gets this method as a template, so each call must make a new label and StickTo;
    /// sharing them would tie several climbers to one name.
    /// </summary>
    private static SceneObject Name()
    {
        var (label, place) = (new Label("", Theme.Floating(38, Theme.Video)), new StickTo());
        return new("Name", RectTransform.At(Anchor.Centre, 0, 0, 260, 60))
        {
            label, place, new CharacterUI { _name = label, _place = place, _offset = new(0, .12f, 0) },
        };
    }
}
