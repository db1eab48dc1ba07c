/*
 * Builds the garden at night: the hill with its ground and edges, the lawns with the land for
 * sale, and the plants, lanterns, birds and fireflies around them. Build hands the objects out one
 * by one while the caller enumerates, and gives the grid its land after the last plot, so it has
 * to be enumerated to the end. Scenes adds the scenery through the small builders below it. The
 * generators made here have fixed seeds, so the plants drawn from them come out alike each time.
 */
namespace Quandrel.OlderHome;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.Content;
using global::Home;

/// <summary>A living room under the stars around the foot of the tree: its hill, its lawns, its light, and the wild land beside it.</summary>
internal static class OldGarden
{
    /// <summary>
    /// The first four are the inner faces of the walls in Bounds. Middle is the z halfway between
    /// South and North, (-11.9 - 3.3) / 2 = -7.6, and has to move with them; West has the same
    /// number but is an x.
    /// </summary>
    private const float East = 8.1f, West = -7.6f, South = -11.9f, North = -3.3f, DoorHalf = 1.1f, WallHeight = 3, Middle = -7.6f, PostHeight = 1.53f;

    private static readonly Rgba Lamplight = new(0xFF, 0xC0, 0x60, 130);

    /// <summary>0 at the top, wide enough for all the land there is.</summary>
    private static readonly MeshRecipe Hill = new("Home Hill", 7000, static () => Kit.Lathe(
        [(5, -8, 0), (7.4f, -5, 1.5f), (7.2f, -2.9f, .8f), (6.4f, -1.55f, .6f), (5.5f, -.62f, .6f), (4.8f, -.12f, .6f), (4.2f, 0, .5f), (3, 0, 0),
            (1.5f, 0, 0), (0, 0, 0)], 72, static angle => 1 + .025f * MathF.Sin(3 * angle) + .02f * MathF.Sin(5 * angle + 1))
        .Deform(static p => new(p.X * 2.15f, p.Y, p.Z * (p.Z < 0 ? 3.1f : 1.5f)))
        .Paint(static (p, normal) => normal.Y > .55f ? Rgba.Lerp(0x3F9A80, 0x55B283, .5f + .5f * MathF.Sin(p.X * .9f + MathF.Sin(p.Z * .7f) * 1.6f))
            : Rgba.Lerp(0x6A4A86, 0x3D8C8A, Math.Clamp(normal.Y * 1.5f + .2f, 0, 1))));

    /// <summary>
    /// The arm ends at (.34, 1.46, 0), which Post repeats as the place of its lantern. Change both
    /// together, and PostHeight too, where the birds sit.
    /// </summary>
    private static readonly MeshRecipe PostShape = new("Lantern Post", 900, static () => new Shape(
        Kit.Cylinder(.05f, 1.35f, .02f, 10).Paint(0x54386A), Kit.Cylinder(.12f, .08f, .03f, 14).Paint(0x54386A),
        Kit.Tube(Kit.Curve(4, new(0, 1.3f, 0), new(.06f, 1.52f, 0), new(.26f, 1.55f, 0), new(.34f, 1.46f, 0)), .028f, 6, .02f).Paint(0x54386A)));

    public static Mood Night() => new()
    {
        Sun = new Vector3(1.12f, .84f, .58f) * .66f, SkyLight = new Vector3(.56f, .70f, 1.28f) * .54f,
        GroundLight = new Vector3(1.2f, .66f, .74f) * .46f,
        SunAside = 48, SunHeight = 38, SkyTop = 0x1D2470, SkyHorizon = 0x5B62C8, SkyBottom = 0xC98FD8, Horizon = .42f,
        GlowAt = new(.72f, .80f), GlowSize = .34f, GlowStrength = .30f, FogFrom = 34, FogTo = 80, FogMost = .9f,
        MistHeight = -.6f, MistDepth = 3.4f, MistColour = 0xB58AE0,
    };

    public static IEnumerable<SceneObject> Build(GridManager grid)
    {
        yield return new SceneObject("Hill") { Hill.Drawn() };
        // The box is 1 high with its centre at -.5, so its top is at 0, level with the top of the
        // hill.
        yield return new SceneObject("Ground", layer: Layers.Ground, tag: "Ground")
        {
            new BoxCollider { Size = new(30, 1, 26), Centre = new(0, -.5f, -6) },
        };
        yield return Bounds();
        // Plots find the land they depend on here by id, so Plot.All has to list a plot after
        // those named in its After; otherwise the lookup throws.
        var land = new Dictionary<string, GroundSegment>();
        foreach (var plot in Plot.All)
        {
            var lawn = new SceneObject("Lawn " + plot.Id, plot.Middle + new Vector3(0, -.012f, 0)) { plot.Lawn.Airy() };
            yield return lawn;
            // A plot without an id is just lawn: it has no price, no wild plants and no entry in
            // the grid.
            if (plot.Id.Length == 0) continue;
            var segment = new GroundSegment
            {
                unlockID = plot.Id, unlockPrice = plot.Price,
                ReqSegmentGroups = Array.ConvertAll(plot.After, group => new ReqSegmentGroup(Array.ConvertAll(group, id => land[id]))),
            };
            land[plot.Id] = segment;
            lawn.Add(segment);
            lawn.Add(new ClipPlayer(HomeEffects.LandRises));
            yield return Wilds(plot, segment);
        }

        grid.groundSegments = [.. land.Values];
        foreach (var thing in Scenes()) yield return thing;
        foreach (var thing in Festoon.Build()) yield return thing;
    }

    /// <summary>Beside the lawns and the path.</summary>
    private static bool IsWild(float x, float z) => !Array.Exists(Plot.All, plot => plot.Contains(x, z, .1f)) && (MathF.Abs(x) > 1.2f || z < -5.6f);

    /// <summary>Nobody falls off the hill, or walks through the tree.</summary>
    private static SceneObject Bounds()
    {
        var bounds = new SceneObject("Bounds", layer: Layers.IgnorePicks);
        float wide = East - West, deep = North - South, middle = (East + West) / 2;
        // Each box is 1 thick and set half of that outwards, so its inner face lies on the edge.
        // The north side has two pieces with a gap for the door: the western one is 6.5 wide
        // around -4.35, from -7.6 to -1.1, and the eastern one starts at 1.1.
        foreach (var (x, z, width, depth) in ((float, float, float, float)[])
        [
            (middle, South - .5f, wide + 2, 1), (West - .5f, (North + South) / 2, 1, deep + 2), (East + .5f, (North + South) / 2, 1, deep + 2),
            ((West - DoorHalf) / 2, North + .5f, -DoorHalf - West, 1), ((East + DoorHalf) / 2, North + .5f, East - DoorHalf, 1),
        ])
            bounds.Add(new SceneObject("Edge", new Vector3(x, WallHeight / 2, z), layer: Layers.IgnorePicks)
            {
                new BoxCollider { Size = new(width, WallHeight, depth) },
            });
        return bounds;
    }

    private static SceneObject Wilds(Plot plot, GroundSegment segment)
    {
        // The seed comes from the plot's place, so a plot always grows the same plants. The factor
        // keeps swapped places apart: (1, 2) gives 33, (2, 1) gives 63.
        var random = new Random(plot.X * 31 + plot.Y);
        var wild = new SceneObject("Wild " + plot.Id, plot.Middle) { new Overgrown { Land = segment } };
        for (int i = 0; i < plot.Width * plot.Depth; i++)
        {
            // Of nine equal chances a bush has two and a tuft three, the others one each. The
            // shade also sorts them: plants with 0 are drawn airy, larger and without a contact
            // shade.
            var (kind, shade) = random.Next(9) switch
            {
                0 => (Nature.Rock, .5f), 1 => (Nature.Mushroom, .2f), 2 => (Nature.Stump, .4f), 3 or 4 => (Nature.Bush, .5f),
                5 => (Nature.Flower, 0f), _ => (Nature.Tuft, 0f),
            };
            // One plant to a cell, counted from the middle: a width of 4 gives columns at -1.5,
            // -.5, .5 and 1.5. The shift of at most .4 either way keeps it inside its cell.
            float x = i % plot.Width - (plot.Width - 1) / 2f + random.NextSingle() * .8f - .4f;
            float z = i / plot.Width - (plot.Depth - 1) / 2f + random.NextSingle() * .8f - .4f;
            // Rocks, stumps and bushes give way, low plants stay. Skipping comes before the draws
            // for turn and size, so other limits here also change the plants that follow.
            if (MathF.Abs(x) < 1.3f && MathF.Abs(z) < 1 && shade > .3f) continue;       // room for its price
            var plant = new SceneObject(kind.Name, new Vector3(x, 0, z), new(0, random.Next(360), 0),
                (shade > 0 ? .8f : 1.5f) + random.NextSingle() * .5f);
            plant.Add(shade > 0 ? kind.Drawn() : kind.Airy());
            if (shade > 0) plant.Add(new ContactShade { Radius = shade });
            wild.Add(plant);
        }

        return wild;
    }

    private static IEnumerable<SceneObject> Scenes()
    {
        for (int i = 0; i < 3; i++)
            yield return new SceneObject("Stone", new Vector3(.14f * MathF.Sin(i * 2.1f), .03f, -2.95f - i * .55f), new(0, i * 80, 0), .25f)
            {
                Play.Patch.Airy(0xF2E2D2),
            };
        yield return Light(0, -3.6f, 1.9f);
        // The arm points along +x, and 180 turns it to -x, so the lanterns hang on the side away
        // from the path.
        foreach (var (x, z, turn) in ((float, float, float)[])[(-1.45f, -3.42f, 180), (1.45f, -3.42f, 0), (-3.56f, -8.52f, 180), (3.56f, -8.52f, 0)])
            yield return Post(x, z, turn);
        // These places repeat those of three posts above and have to move with them.
        yield return Sleeper(-3.56f, -8.52f);
        yield return Sleeper(3.56f, -8.52f);
        yield return Sleeper(1.45f, -3.42f);
        // Even numbers go left, odd ones right, each farther out than the last: -1.9, 2.32, -2.74
        // and so on.
        for (int i = 0; i < 14; i++) yield return AnyFlower((i % 2 * 2 - 1) * (1.9f + i * .42f), -3.05f + i % 3 * .12f);
        foreach (var (x, z, size) in ((float, float, float)[])[(2.1f, -3.1f, 1.5f), (2.4f, -3.25f, 1), (-2.3f, -3.15f, 1.2f), (-5.2f, -3.6f, 1.6f),
            (6.1f, -3.4f, 1.3f)])
            yield return new SceneObject("Mushroom", new Vector3(x, 0, z), new(0, x * 60, 0), size)
            {
                Nature.Mushroom.Drawn(), new ContactShade { Radius = .2f },
            };
        // Shared by everything below that draws from it, so one more draw changes all that comes
        // after it.
        var random = new Random(8);
        // Growth works around 0, the garden around Middle. The test adds Middle to z and the loop
        // then moves the plant by the same amount; if the two differed, plants would come up on
        // the lawns.
        foreach (var plant in Art.Ground.Growth(8, 420, 10.5f, 6.5f, static (x, z) => IsWild(x, z + Middle)))
        {
            plant.Transform.LocalPosition += new Vector3(0, 0, Middle);
            yield return plant;
        }

        foreach (int side in (int[])[-1, 1])
        {
            for (float z = -12.2f; z < -2; z += 1.15f)        // a hedge of blue leaves, lower where it would hide the player
            {
                // The last term grows from about 0 at the front to .27 at z = -3, on top of a
                // random .75 to 1.1.
                float size = .75f + random.NextSingle() * .35f + (z + 12) * .03f;
                yield return Leaves(side * (8.7f + random.NextSingle() * .5f), z, size, random.Next(360));
            }

            foreach (var (x, z, size) in ((float, float, float)[])[(4.6f, -1.6f, 1), (6.1f, -2.2f, 1.15f), (7.6f, -1.2f, 1.35f), (5.2f, .6f, 1.3f),
                (7.2f, 1.4f, 1.5f), (9.4f, .4f, 1.6f)])
                yield return Leaves(side * x, z, size, random.Next(360));
            for (int i = 0; i < 22; i++)
            {
                float x = side * (3.2f + i * .23f), z = -2.75f + .35f * MathF.Sin(i * 1.9f);
                yield return new SceneObject("Lavender", new Vector3(x, 0, z), new(0, i * 70, 0), .75f + random.NextSingle() * .3f)
                {
                    Lavender.Far.Airy(i % 4 == 0 ? Palette.Pink : Palette.Violet),
                };
            }
        }

        for (int i = 0; i < 9; i++)
        {
            // Even ones fly on the left, odd ones on the right, 5 to 8 from the middle, and each
            // is .8 nearer the front than the one before.
            var place = new Vector3(i % 2 == 0 ? -5 - random.NextSingle() * 3 : 5 + random.NextSingle() * 3, .8f + random.NextSingle(), -4 - i * .8f);
            yield return new SceneObject("Firefly", place)
            {
                new Wandering { Phase = i * 1.3f }, new SceneObject("Body", scale: .09f) { Diner.Puff.Airy(0xFFF3A8) },
                TreeLook.Halo(default, .26f, .7f, 0xFFE070),
            };
        }
    }

    /// <summary>Another one on each visit, or none, never quite in the same place.</summary>
    private static SceneObject AnyFlower(float x, float z) => new("Any Flower", new Vector3(x, 0, z), new(0, x * 70, 0), 1.7f)
    {
        new VariablePosition { _range = new(.7f, 0, .5f) },
        new SelectRandom { Alternatives = [Flower(Palette.Pink), Flower(Palette.Yellow), Flower(Palette.White), Flower(Palette.BlueLight), null] },
    };

    private static Template Flower(Rgba colour) => new(() => new("Flower") { Nature.Flower.Airy(colour) });

    /// <summary>Sits on a lantern until somebody comes near.</summary>
    private static SceneObject Sleeper(float x, float z)
    {
        var bird = SmallBird.Build(1.2f, out var animator);
        bird.Transform.LocalPosition = new(x, PostHeight, z);
        bird.Transform.LocalAngles = new(0, x * 90, 0);
        // Lowered below the perch, since the player comes by underneath, and it meets nothing but
        // his layer.
        bird.Add(new SphereCollider { Radius = 1.5f, Centre = new(0, -1, 0), IsTrigger = true, Meets = Layers.Mask(Layers.Player) });
        bird.Add(new global::BirdBehavior { _animator = animator, _bird = bird.Transform });
        animator.Trigger("Idle");
        return bird;
    }

    private static SceneObject Leaves(float x, float z, float size, float turn)
    {
        // Picks the leaves by whether the turn is even, so callers have to pass whole degrees, as
        // random.Next does; a turn with a fraction would always get Foliage.
        var leaves = (turn % 2 == 0 ? HomeTree.Leafage : HomeTree.Foliage).Drawn();
        return new("Hedge", new Vector3(x, size * .35f, z), new(0, turn, 0), size) { leaves, new ContactShade { Radius = 1, Floor = 0 } };
    }

    /// <summary>
    /// The pool of light is a contact shade in a warm colour, lying just above the ground.
    /// </summary>
    private static SceneObject Light(float x, float z, float radius) =>
        new("Lamplight", new Vector3(x, .045f, z)) { new ContactShade { Radius = radius, Colour = Lamplight } };

    /// <summary>
    /// Lantern, halo and pool of light share the x of the arm's end and are children of the post,
    /// so they turn with it.
    /// </summary>
    private static SceneObject Post(float x, float z, float turn)
    {
        return new("Lantern Post", new Vector3(x, 0, z), new(0, turn, 0))
        {
            PostShape.Drawn(), new ContactShade { Radius = .22f }, new CapsuleCollider { Radius = .12f, Height = 1.6f, Centre = new(0, .8f, 0) },
            new SceneObject("Lantern", new Vector3(.34f, 1.46f, 0)) { HomeTree.Lantern.Airy() }, TreeLook.Halo(new(.34f, 1.12f, 0), .6f, .5f),
            new SceneObject("Lamplight", new Vector3(.34f, .045f, 0)) { new ContactShade { Radius = 1.3f, Colour = Lamplight } },
        };
    }
}
