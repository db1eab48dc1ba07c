/*
 * Builds the race's scene as a lazy stream of root objects, the racers first, because the view,
 * the lanes, the coach and AlleyFeel are handed references to them. The figures go into one array
 * by lane, from which AlleyFeel picks who cheers and who is sad. Room lays out the floor, lights,
 * colliders and walking ground, and Wall dresses the far end. The end screen is shared state: it
 * starts inactive, AlleyFeel switches it on, and Coach falls silent once it is active.
 */
namespace Quandrel.BlasterRally.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>A bowling alley by night, far too long for bowling.</summary>
public static class AlleyScene
{
    /// <summary>
    /// Boards is the step at which pieces of floor and neon repeat along the lanes; Side is half
    /// the width of the walking ground.
    /// </summary>
    private const float Boards = 36, Side = 4.7f, Pitch = 25;

    /// <summary>A long lens from far away: it brings the pins close to the racers, who run in the lower part of the picture.</summary>
    private const float Lens = 24, Away = 43.9f, Ahead = 9.3f;

    /// <summary>From the end of the lanes to the middle of the stand, and from there to the wall.</summary>
    private const float BeforeStand = 3.8f, BehindStand = 3.2f;

    private static readonly MeshRecipe Back = new("Alley Wall", 400, static () => Kit.Box(40, 9, .5f, .05f, 1, 3).Paint(0x4A1B66, 0x2E1250));

    public static IEnumerable<SceneObject> Build()
    {
        // The first object must hold the figure: it goes into looks, and AlleyFeel searches
        // beneath it for "Rig".
        SceneObject[] own = [.. Racers.Player(out var player)];
        foreach (var part in own) yield return part;
        yield return Ambience.Of(SoundBook.Breeze);
        // Gives 0 or 2, the two outer lanes, so exactly one rival is built with the flag set.
        int slower = Dice.Next(2) * 2;
        var looks = new SceneObject[Lanes.Colours.Length];
        looks[Lanes.Own] = own[0];
        foreach (int lane in (int[])[0, 2])
        {
            SceneObject[] parts = [.. Racers.Rival(lane, lane == slower)];
            looks[lane] = parts[0];
            foreach (var part in parts) yield return part;
        }

        // The lambda captures the variable, not its present null. Sought may therefore be called
        // only after the coach is assigned further down, or it fails on null.
        Coach? coach = null;
        var view = new SceneObject("View") { new OwnLane { Racer = player.Transform, Sought = () => coach!.Goal } };
        yield return view;
        yield return new SceneObject("Far End", new Vector3(0, 0, Lanes.Length + BeforeStand)) { Wall(), Gallery.Build() };
        foreach (var thing in Lanes.Build(player.Require<BlasterRallyCharacter>())) yield return thing;
        foreach (var thing in Room()) yield return thing;
        yield return new SceneObject("Disco Lights") { new DiscoLights { View = view.Transform } };
        // Along the lanes, so that the stick pushed straight up leads to the pins.
        yield return SceneCamera.Build(SceneCamera.Follow(view.Transform, Pitch, 0, Away, Lens, new(0, 0, Ahead)));
        var stick = OlderPlayer.Stick();
        yield return stick;
        var racer = player.Require<BlasterRallyCharacter>();
        Label text = new("", Theme.Title(150, Theme.Treat)), winner = new("", Theme.Floating(64, Theme.Way));
        // One label per lane, shared: PinsLeft places them on the plates and AlleyFeel writes the
        // numbers.
        var counts = Array.ConvertAll(Lanes.Colours, static _ => new Label("", Theme.OnColour(50, Theme.Way)));
        // Must start inactive, since its active state is what tells AlleyFeel and Coach that the
        // race is over.
        var end = new SceneObject("Over", RectTransform.Fill(), active: false) { new AsksAgain(),
            new SceneObject("Over Text", RectTransform.At(Anchor.Top, 0, -170, 1000, 200)) { text },
            new SceneObject("Winner", RectTransform.At(Anchor.Top, 0, -360, 1000, 90)) { winner } };
        var guide = new SceneObject("Guide");
        yield return guide;
        coach = new Coach { Racer = racer, End = end, Guide = guide.Transform };
        yield return new SceneObject("Screen", Canvas.NewRect())
        {
            new Canvas { Band = CanvasBand.Labels, CatchesTouches = false }, PinsLeft(counts), end,
            HintLine.While(() => coach.Advice),
        };
        // AlleyFeel changes the pitch of notes before each clip it plays there, so the other
        // sounds need a source of their own to keep theirs.
        var (source, notes) = (new SoundSource(), new SoundSource());
        var feel = new AlleyFeel
        {
            Racer = racer, Stick = stick, Looks = looks, Source = source, Notes = notes, End = end, Text = text, Winner = winner, Counts = counts,
        };
        end.About(looks[Lanes.Own]);
        // The coach is made before the screen, whose hint reads it, but becomes a component only
        // here, beside the arrow that asks it for the goal.
        yield return new SceneObject("Feel")
        {
            source, notes, coach, new WayOut { Walker = guide.Transform, Place = () => coach.Goal, IsThere = coach.Knows }, feel,
        };
    }

    /// <summary>A plate in the colour of each lane, in the order in which they lie.</summary>
    private static SceneObject PinsLeft(Label[] counts)
    {
        // The row is 3 * 150 + 2 * 14 = 478 wide with plates at 0, 164 and 328. The 3 is fixed, so
        // a fourth lane would stick out on the right.
        const float width = 150, height = 84, gap = 14;
        var row = new SceneObject("Pins Left", RectTransform.At(Anchor.Top, 0, -48, 3 * width + 2 * gap, height));
        for (int i = 0; i < counts.Length; i++)
            row.Add(new SceneObject(Lanes.Names[i], RectTransform.At(Anchor.Left, i * (width + gap), 0, width, height))
            {
                new Image { Colour = Lanes.Colours[i], Radius = 30 },
                new SceneObject("Count", RectTransform.Fill(10, 8, 10, 8)) { counts[i] },
            });
        return row;
    }

    private static IEnumerable<SceneObject> Room()
    {
        yield return new SceneObject("Air")
        {
            new Mood
            {
                Sun = new Vector3(1.00f, .88f, .96f) * .60f, SkyLight = new Vector3(.86f, .70f, 1.16f) * .52f,
                GroundLight = new Vector3(1.10f, .62f, 1.0f) * .50f, SunAside = 58, SunHeight = 52,
                SkyTop = 0x2B1148, SkyHorizon = 0x5A1F74, SkyBottom = 0x5A1F74, Horizon = .85f, FogFrom = 56, FogTo = 92, FogMost = .6f,
                ShadowReach = 9, Clouding = 0,
            },
        };
        // Pieces lie at 4, 40, 76 and so on. Going on for half a step past the end keeps the last
        // one from falling short: a length of 60 would still get the piece at 76.
        for (float z = 4; z < Lanes.Length + Boards / 2; z += Boards)
        {
            for (int i = -2; i <= 2; i++)
                yield return new SceneObject("Lane", new Vector3(i * Lanes.Apart, 0, z)) { Alley.Lane.Airy(i == 0 ? (Rgba)0xA04FB4 : 0x8A3F9E) };
            // Five lanes have four lines between them, at -1.5, -.5, .5 and 1.5 times Apart. The
            // outer two take the colours of lanes 0 and 2, the inner two the player's.
            for (int i = -2; i <= 1; i++)
            {
                var light = Lanes.Colours[i switch { -2 => 0, 1 => 2, _ => Lanes.Own }];
                yield return new SceneObject("Neon", new Vector3((i + .5f) * Lanes.Apart, 0, z)) { Alley.Neon.Airy(light) };
            }
        }

        // Five arrows form a chevron before each start: the middle one lies at z = -2.3, the
        // outermost at -3.4, just above the boards so that the surfaces don't flicker.
        for (int lane = 0; lane < Lanes.Colours.Length; lane++)
            foreach (var (aside, before) in ((float, float)[])[(-.84f, 0), (-.42f, .55f), (0, 1.1f), (.42f, .55f), (.84f, 0)])
                yield return new SceneObject("Mark", new Vector3(Lanes.XOf(lane) + aside, .012f, before - 3.4f), scale: .42f)
                {
                    Play.Arrow.Airy(Lanes.Colours[lane])
                };

        // Odd lanes start half a step later, at 6.5 instead of 3, so the stars are staggered. The
        // & also gives 1 for -1, where % would give -1 and shift that lane backwards.
        for (int i = -2; i <= 2; i++)
            for (float z = 3 + (i & 1) * 3.5f; z < Lanes.Length; z += 7)
                yield return new SceneObject("Painted Star", new Vector3(i * Lanes.Apart, .02f, z), new(90, 0, i * 30 + z * 9), .62f)
                {
                    Alley.Star.Airy(i == 0 ? (Rgba)0xBC7BE0 : 0xB266C8)
                };

        // The light on the boards has no seams.
        for (int i = -2; i <= 1; i++)
        {
            var light = Lanes.Colours[i switch { -2 => 0, 1 => 2, _ => Lanes.Own }];
            // A single strip per line, centred on the lanes and reaching half of Boards beyond
            // either end, instead of one for each piece of floor.
            yield return new SceneObject("Shine", new Vector3((i + .5f) * Lanes.Apart, 0, Lanes.Length / 2))
            {
                new ContactShade { Sides = new(1.7f, Lanes.Length + Boards), Colour = new(light.R, light.G, light.B, i == 1 ? (byte)24 : (byte)85) },
            };
        }

        // One high and centred at -.5, so its top is at 0, the height that the walking ground
        // reports too.
        yield return new SceneObject("Ground", new Vector3(0, -.5f, Lanes.Length / 2), layer: Layers.Ground)
        {
            new BoxCollider { Size = new(24, 1, Lanes.Length + 40) }
        };
        // The side walls are 1 thick, so half of Apart + 1 puts their inner faces at half of
        // Apart: just the middle lane stays open. They run 10 beyond both ends, past the cross
        // walls, which leaves no gap at the corners.
        float side = (Lanes.Apart + 1) / 2;
        foreach (var (x, z, wide, deep) in ((float, float, float, float)[])[(-side, Lanes.Length / 2, 1, Lanes.Length + 20),
            (side, Lanes.Length / 2, 1, Lanes.Length + 20), (0, -2.5f, 12, 1), (0, Lanes.Length + 4, 12, 1)])
            yield return new SceneObject("Edge", new Vector3(x, 2, z), layer: Layers.Walls) { new BoxCollider { Size = new(wide, 6, deep) } };
        yield return new SceneObject("Ways", new Vector3(0, 0, Lanes.Length / 2))
        {
            new WalkGround { Size = new(Side * 2, Lanes.Length + 6), HeightOf = static (_, _) => 0 }
        };
    }

    /// <summary>With stars and pins of light, behind those who watch.</summary>
    private static IEnumerable<SceneObject> Wall()
    {
        // Places here are relative to "Far End", so the wall stands at Lanes.Length + 3.8 + 3.2.
        yield return new SceneObject("Wall", new Vector3(0, -.3f, BehindStand)) { Back.Airy() };
        // The last number picks the lane colour. The tilt comes from x, about -40 degrees at -4.4,
        // and the stars hang .6 nearer than the wall so as not to sink into it.
        foreach (var (x, y, size, light) in ((float, float, float, int)[])[(-4.4f, 1.6f, .9f, 0), (-1.4f, 2.2f, 1.2f, 1), (1.9f, 2, 1.1f, 2),
            (4.6f, 1.5f, .8f, 0),
            (-7.6f, 2.6f, 1.1f, 2), (7.8f, 2.4f, 1.2f, 1), (-10.8f, 1.8f, 1, 1), (11, 2, 1, 0), (-3.6f, 5, .45f, 1),
            (-1.9f, 4.3f, .35f, 2), (-.2f, 5.3f, .5f, 0), (1.5f, 4.4f, .4f, 1), (3.2f, 5.1f, .45f, 2), (5, 4.4f, .35f, 0), (-5.2f, 4.2f, .4f, 0)])
            yield return new SceneObject("Star", new Vector3(x, y, BehindStand - .6f), new(0, 0, x * 9),
                size) { Alley.Star.Airy(Lanes.Colours[light]) };
        foreach (var (x, y, turn, light) in ((float, float, float, int)[])[(-2.9f, 1.3f, 8, 2), (.25f, 1.5f, -6, 0),
            (3.3f, 1.3f, 7, 1), (-6, 1.5f, -8, 1), (6.2f, 1.5f, 6, 2)])
            yield return new SceneObject("Neon Pin", new Vector3(x, y, BehindStand - .6f), new(0, 0, turn), 1.3f)
            {
                Alley.NeonPin.Airy(Lanes.Colours[light])
            };
    }
}
