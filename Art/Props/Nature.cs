/*
 * Builds plants, stones, a cloud and a campfire as meshes, mostly from profiles spun round the y
 * axis and from lumps melted together. The recipes hold the sizes and seeds; the helpers at the
 * end hold what several of them share, such as trunks, crowns, logs and boulders. A shape is put
 * together first, and Ground and Occlude mostly come last, as they work on whatever the shape
 * holds at that moment. Chance comes from fixed seeds, so a recipe does not vary by itself.
 * Foliage and PalmLeaf are open to the rest of the assembly, so a change to them can reach beyond
 * these recipes.
 */
namespace Quandrel.Art;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>What grows and lies about outdoors. All stand on y = 0.</summary>
public static class Nature
{
    /// <summary>An egg of leaves; 2.3 tall, for places where one walks among the trees.</summary>
    public static readonly MeshRecipe Tree = new("Tree", 4000, () => LeafTree(8,
        (new(0, .15f, 0), .60f), (new(.36f, -.16f, -.14f), .44f), (new(-.38f, -.14f, .05f), .44f), (new(.05f, -.18f, .38f), .42f),
        (new(.1f, .48f, .05f), .40f)));

    /// <summary>A taller, rounder crown.</summary>
    public static readonly MeshRecipe RoundTree = new("Round Tree", 3800, () => LeafTree(3,
        (new(0, 0, 0), .62f), (new(.30f, .22f, .1f), .46f), (new(-.34f, .10f, -.1f), .46f), (new(0, .50f, 0), .42f), (new(.05f, -.1f, -.38f), .40f)));

    /// <summary>
    /// Shares its three tiers with PlainPine, which repeats their numbers by hand. Change the size
    /// or place of a tier in both, or the near and the far form no longer match.
    /// </summary>
    public static readonly MeshRecipe Pine = new("Pine", 2700, () => NeedleTree(28, 3));

    /// <summary>The plain forms of both: for woods of hundreds and for the far shore.</summary>
    public static readonly MeshRecipe PlainTree = new("Plain Tree", 400, () => new Shape(
        Kit.Lathe([(.22f, 0, 0), (.14f, .2f, 0), (.12f, .9f, 0)], 7, null, 1).Paint(Palette.WoodDark, Palette.Wood),
        Kit.Crown(3, .80f, 7, 2).Scale(1, 1.12f, 1).At(0, 1.42f, 0).PaintLeaves(Palette.LeafDark, Palette.Leaf, Palette.LeafLight))
            .Occlude(.6f, .35f));

    /// <summary>
    /// Uses the tiers of NeedleTree with 9 flat sides and without waves or rounding.
    /// </summary>
    public static readonly MeshRecipe PlainPine = new("Plain Pine", 150, () =>
    {
        // The profile ends at the rim, so the top of the trunk is open. At y = .5 it lies above
        // the underside of the lowest tier, which is at most .36 + .12 = .48, and stays out of
        // sight.
        var tree = Kit.Lathe([(.16f, 0, 0), (.13f, .5f, 0)], 6, null, 1).Paint(Palette.WoodDark, Palette.Wood);
        // With 9 sides a step is 40 degrees, so turning by 20 puts the edges of one tier between
        // those of the tier below. The light colour climbs .45, .72, .99 and stays within the
        // range of the blend.
        for (int i = 0; i < 3; i++)
            tree.Add(Kit.Lathe([(0, .12f, 0), (.80f - i * .17f, 0, 0), (.03f, .86f - i * .04f, 0)], 9, null, 1).TurnY(i * 20)
                .At(0, .36f + i * .46f, 0)
                .PaintLeaves(Palette.PineDark, Rgba.Lerp(Palette.Pine, Palette.PineLight, i * .06f),
                    Rgba.Lerp(Palette.Pine, Palette.PineLight, .45f + i * .27f)));
        return tree.Occlude(.8f, .35f);
    });

    /// <summary>Leans over a beach; its leaves hang in arches.</summary>
    public static readonly MeshRecipe Palm = new("Palm", 2800, () =>
    {
        Span<Vector3> trunk = [new(0, 0, 0), new(.06f, .5f, 0), new(.18f, 1.0f, 0), new(.36f, 1.5f, 0), new(.58f, 1.95f, 0)];
        var palm = new Shape(Kit.Tube(trunk, .16f, 12, .095f).Paint(Palette.WoodDark, Palette.WoodLight));
        // Runs from 1 to 6 of 7, leaving the foot and the head of the trunk without a ring.
        for (int i = 1; i < 7; i++)
        {
            // Follows the bend of the trunk by a square instead of its points. For i = 6, t is
            // .857, which gives x = .446 at y = 1.67, where the trunk itself is at .444. Bend the
            // trunk and this must be fitted again.
            float t = i / 7f, lean = t * t * .58f + .02f;
            palm.Add(Kit.Torus(.135f - t * .05f, .022f, 10, 1).TurnZ(-t * 26).At(lean, t * 1.95f, 0).Paint(Palette.Bark));
        }

        // Each odd leaf is turned 9 degrees further and hangs .05 lower, so the gaps alternate
        // between 54 and 36 degrees. All start at x = .58, the head of the trunk.
        for (int i = 0; i < 8; i++) palm.Add(PalmLeaf().TurnY(i * 45 + i % 2 * 9).At(.58f, 1.98f - i % 2 * .05f, 0));
        // 2.1 radians are about 120 degrees, so three nuts go once round the trunk.
        for (int i = 0; i < 3; i++) palm.Add(Kit.Ball(.095f, 2).At(.58f + .12f * MathF.Cos(i * 2.1f), 1.86f, .12f * MathF.Sin(i * 2.1f))
            .Paint(Palette.WoodDark));
        return palm.Ground().Occlude(.5f, .3f);
    });

    /// <summary>
    /// Squashed to .8, the crown reaches about .34 down from its middle at .24, hence below y = 0.
    /// That is why Ground comes after At.
    /// </summary>
    public static readonly MeshRecipe Bush = new("Bush", 350, () =>
        Kit.Crown(2, .42f, 8, 2).Scale(1.1f, .8f, 1).At(0, .24f, 0).PaintLeaves(Palette.LeafDark, Palette.Leaf, Palette.LeafLight).Ground()
            .Occlude(.5f, .3f));

    /// <summary>Lies along x, touching the floor; 0.86 x 0.30.</summary>
    public static readonly MeshRecipe Log = new("Log", 400, () => LogOf(.86f, .15f));

    /// <summary>A fallen trunk to sit on.</summary>
    public static readonly MeshRecipe BenchLog = new("Bench Log", 400, () => LogOf(1.15f, .17f));

    /// <summary>
    /// Paint picks a colour from position and normal: upward faces above y = .2 get rings, the rest
    /// bark. The close pairs .17/.165 and .11/.105 keep the change of tone narrow: .165 / .22 = .75
    /// is light, .11 / .22 = .5 is not. The wave takes a whole multiple of the angle, 4, so that it
    /// meets itself after a full turn.
    /// </summary>
    public static readonly MeshRecipe Stump = new("Stump", 600, () =>
        Kit.Lathe([(0, 0, 0), (.34f, 0, .02f), (.24f, .12f, .1f), (.22f, .30f, .03f), (.17f, .30f, 0), (.165f, .30f, 0), (.11f, .30f, 0),
            (.105f, .3f, 0), (0, .3f, 0)],
            16, t => 1 + .06f * MathF.Sin(4 * t + 1))
                .Paint((p, n) => n.Y > .9f && p.Y > .2f ? Rings(new Vector2(p.X, p.Z).Length() / .22f) : Palette.Bark).Occlude(.6f, .2f));

    /// <summary>Tint A colours the petals. Like tufts, flowers stand in hundreds.</summary>
    public static readonly MeshRecipe Flower = new("Flower", 150, () => new Shape(
        Kit.Tube([new(0, 0, 0), new(0, .17f, 0)], .015f, 3, cap: 1).Paint(Palette.LeafDark),
        Kit.Lathe([(0, 0, 0), (.070f, .004f, 0), (.088f, .020f, 0), (0, .032f, 0)], 20, t => .70f + .30f * MathF.Abs(MathF.Cos(2.5f * t)), 1)
            .At(0, .16f, 0).TintA(),
        Kit.Ball(.026f, 1).At(0, .19f, 0).Paint(Palette.Yellow)).Ground())
    { Tint = Palette.Pink };

    public static readonly MeshRecipe Tuft = new("Tuft", 100, () =>
    {
        var tuft = new Shape();
        // Four blades 1.7 radians apart, about 97 degrees, with tips at .12, .15, .18 and .21. The
        // roots start at y = -.02, below the floor.
        for (int i = 0; i < 4; i++)
        {
            float length = .08f + .02f * i;
            // SinCos returns the sine first, hence z before x.
            var (z, x) = MathF.SinCos(i * 1.7f);
            tuft.Add(Kit.Tube([new(x * .02f, -.02f, z * .02f), new(x * .05f, length, z * .05f), new(x * .10f, length * 1.5f, z * .10f)], .026f, 3,
                .010f, cap: 1));
        }

        return tuft.Ground().Paint(Palette.GrassDark, 0xB5E655);
    });

    public static readonly MeshRecipe Mushroom = new("Mushroom", 750, () =>
    {
        // The stem goes up to .14, past the underside of the cap at .10, so the two overlap.
        var mushroom = new Shape(
            Kit.Lathe([(0, 0, 0), (.06f, 0, .02f), (.045f, .14f, .02f), (0, .14f, 0)], 12).Paint(Palette.Cream),
            Kit.Lathe([(0, .10f, 0), (.15f, .10f, .03f), (.10f, .21f, .08f), (0, .23f, 0)], 18).Paint(Palette.Red).Gloss(.3f));
        // All three spots lie .06 to .07 from the axis, where the cap is about .217 high. At y =
        // .215 they are half sunk. A spot further out would need a lower y.
        foreach (var (x, z) in ((float, float)[])[(.06f, -.03f), (-.05f, -.05f), (-.01f, .06f)]) mushroom.Add(Kit.Ball(.022f, 1).Scale(1, .5f, 1)
            .At(x, .215f, z).Paint(Palette.White));
        return mushroom.Occlude(.5f, .1f);
    });

    /// <summary>0.84 wide; tint A colours ore and the like.</summary>
    public static readonly MeshRecipe Rock = new("Rock", 1100, () => Boulder(4, .42f, 3));

    /// <summary>
    /// The same build as Rock, with another seed, about half the size and less detail.
    /// </summary>
    public static readonly MeshRecipe Pebble = new("Pebble", 300, () => Boulder(9, .22f, 2));

    /// <summary>Three cut crystals in a ring of stones; tint A is their colour.</summary>
    public static readonly MeshRecipe Crystal = new("Crystal", 350, () =>
    {
        // Boulder has already dealt with the floor, and scaling about the origin leaves y = 0
        // where it is.
        var rock = Boulder(12, .30f, 2).Scale(1.2f, .6f, 1.1f);
        // TurnZ(-lean) tips a crystal towards +x and TurnY(-turn) then swings that direction
        // round. A turn of 20 keeps it near +x, for the one at x = .15; 190 sends it towards -x,
        // for the one at -.14, so both lean away from the tall one.
        foreach (var (x, z, high, lean, turn) in ((float, float, float, float, float)[])[(0, 0, .78f, 4, 0), (.15f, .05f, .52f, 24, 20),
            (-.14f, .07f, .46f, 26, 190)])
            rock.Add(Kit.Lathe([(0, 0, 0), (.11f, .0f, 0), (.13f, high * .72f, 0), (0, high, 0)], 6, null, 1).Facet().TintA().Gloss(.9f).Glow(.12f)
                .TurnZ(-lean).TurnY(-turn).At(x, .08f, z));
        return rock.Ground();
    })
    { Tint = Palette.Violet };

    /// <summary>
    /// The lumps melt into one skin. The middle one, .8 in radius and flattened by .72, reaches
    /// about .58 down, and At lifts the cloud by as much, so that its underside is near y = 0.
    /// </summary>
    public static readonly MeshRecipe Cloud = new("Cloud", 1400, () => Kit.Blob(Kit.Melt(.22f, (new(0, 0, 0), .8f), (new(.95f, -.12f, .1f), .58f),
        (new(-.95f, -.1f, 0), .62f), (new(.4f, .35f, -.1f), .62f), (new(-.35f, .2f, -.3f), .6f)), 3, 3, .4f).Scale(1, .72f, .8f).At(0, .58f, 0)
            .Paint(Palette.White).TintA().Glow(.65f));

    public static readonly MeshRecipe Campfire = new("Campfire", 3300, () =>
    {
        var fire = new Shape();
        // Here At comes before TurnY on purpose: the turn carries each stone round a ring of
        // radius .36.
        for (int i = 0; i < 8; i++) fire.Add(Kit.Rock(i, .12f, 10, .1f, 2).Scale(1, .8f, 1).At(0, .05f, .36f).TurnY(i * 45)
            .Paint(i % 2 == 0 ? Palette.Stone : Palette.StoneLight));
        // At(0, -.25, 0) puts the middle of the log on the origin, so that it tips and turns about
        // its middle and the three cross there. Only then is it lifted.
        for (int i = 0; i < 3; i++) fire.Add(Kit.Cylinder(.06f, .5f, .02f, 10).Paint(Palette.Wood).At(0, -.25f, 0).TurnX(62).TurnY(i * 120)
            .At(0, .14f, 0));
        // The flames join after Ground and Occlude, so neither alters them: they keep their
        // brightness and the heights given here.
        return fire.Ground().Occlude(.5f, .12f).Add(
            Kit.Lathe([(0, 0, 0), (.15f, .06f, .08f), (.12f, .22f, .2f), (.015f, .52f, .02f), (0, .53f, 0)], 16).At(0, .08f, 0)
                .Paint(Palette.Orange, Palette.Yellow).Glow(.9f),
            Kit.Lathe([(0, 0, 0), (.1f, .05f, .06f), (.07f, .16f, .1f), (.01f, .33f, .01f), (0, .34f, 0)], 14).At(.03f, .10f, -.09f)
                .Paint(Palette.Yellow, Palette.White).Glow(1));
    });

    /// <summary>Soft lumps with pads of leaves pressed into them, tips pointing down and out. Bare balls look like broccoli.</summary>
    internal static Shape Foliage(int seed, int pads, params (Vector3 Centre, float Radius)[] lumps)
    {
        // One generator serves the choice of corners, the sizes and the shades. An added, dropped
        // or reordered draw changes every later pad of every tree.
        var random = new Random(seed);
        var crown = Kit.Blob(Kit.Melt(.14f, lumps), 1.8f, 3, .2f).PaintLeaves(Palette.LeafDark, Palette.Leaf, 0x6CCB4C);
        // Pads go into a copy, so that crown keeps the bare surface and no pad is ever placed upon
        // another pad.
        var all = crown.Copy();
        var taken = new List<Vector3>();
        // The count of pads is a limit, not a promise: with .24 between them the surface may fill
        // up first, and 900 tries end the search.
        for (int i = 0; i < 900 && taken.Count < pads; i++)
        {
            var corner = crown.Corners[random.Next(crown.Corners.Length)];
            Vector3 at = corner.Position, normal = corner.Normal;
            // Skips spots that face down by more than about 20 degrees, and those too close to a
            // pad already set.
            if (normal.Y < -.35f || taken.Exists(other => Vector3.Distance(other, at) < .24f)) continue;
            taken.Add(at);
            // Points outwards and down. Where the normal is straight up, the .001 alone is left
            // after the next step and gives the direction +x; without it the vector would be zero
            // and Normalize would yield NaN.
            var fall = new Vector3(normal.X + .001f, -.6f, normal.Z);
            // Takes away the part along the normal, so that the tip lies flat on the surface. On a
            // side facing +x, (1.001, -.6, 0) becomes (0, -.6, 0), straight down.
            var tip = Vector3.Normalize(fall - normal * Vector3.Dot(fall, normal));
            // The size runs from .85 to 1.25, and up maps the normal's y from -1..1 to 0..1.
            float size = .85f + .4f * random.NextSingle(), up = normal.Y * .5f + .5f;
            var shade = Rgba.Lerp(Palette.LeafDark, Palette.Leaf, up * 1.6f);
            // The pad is thin along the normal and longest along the tip. The cross product in
            // this order makes the three axes right-handed; swapped, it would mirror the pad. The
            // light share is at most .55 * 1.5 + .15 = .975.
            all.Add(Kit.Ball(1, 1).Scale(.15f * size, .062f * size, .19f * size).Onto(at, Vector3.Cross(normal, tip), normal, tip)
                .Paint(Rgba.Lerp(shade, Palette.LeafLight, MathF.Max(0, up - .45f) * 1.5f + .15f * random.NextSingle())));
        }

        return all;
    }

    /// <summary>Reaches out along +x and hangs over.</summary>
    internal static Shape PalmLeaf() => Kit.Box(1.05f, .05f, .34f, .02f, 1, .17f).At(.52f, 0, 0).Deform(static p =>
    {
        // The box starts at x = -.005, hence the clamp. The width factor is about .48 at the
        // stalk, 1.31 halfway and .45 at the tip.
        float along = Math.Clamp(p.X / 1.05f, 0, 1), wide = .35f + 1.1f * MathF.Sin(along * 2.9f + .12f) * (1 - along * .25f);
        // The middle line rises a little, by .02 at a sixth of the length, then falls to -.65 at
        // the tip. The edges drop by .45 of their distance from it, which folds the leaf like a
        // roof.
        return new(p.X * .97f, p.Y + .30f * along - .95f * along * along - MathF.Abs(p.Z) * .45f, p.Z * wide);
    }).PaintLeaves(Palette.LeafDark, Palette.Leaf, Palette.LeafLight);

    /// <summary>
    /// The lumps are placed about the middle of the crown, 1.42 above the ground. For Tree the top
    /// one gives 1.42 + .48 + .40 = 2.30.
    /// </summary>
    private static Shape LeafTree(int seed, params (Vector3 Centre, float Radius)[] lumps) =>
        new Shape(Trunk(.15f, .9f), Foliage(seed, 70, lumps).At(0, 1.42f, 0)).Occlude(.6f, .35f);

    private static Shape NeedleTree(int sides, int round)
    {
        var tree = Trunk(.13f, .5f);
        for (int i = 0; i < 3; i++)
        {
            // Each tier starts below the top of the last: the first spans y .36 to 1.22 and the
            // second starts at .82. The third ends at 1.28 + .78 = 2.06, the height of the tree.
            float wide = .80f - i * .17f, y = .36f + i * .46f, high = .86f - i * .04f;
            // A lambda captures the loop variable itself, which all rounds share. The copy gives
            // each tier a phase of its own, whenever the lambda runs.
            int turn = i;
            tree.Add(Kit.Lathe([(0, y + .12f, 0), (wide * .6f, y + .08f, .02f), (wide, y, .09f), (wide * .60f, y + high * .42f, .5f),
                (.05f, y + high, .07f), (0, y + high, 0)],
                    sides, t => 1 + .05f * MathF.Cos(7 * t + turn), round)
                .PaintLeaves(Palette.PineDark, Rgba.Lerp(Palette.Pine, Palette.PineLight, i * .06f),
                    Rgba.Lerp(Palette.Pine, Palette.PineLight, .45f + i * .27f)));
        }

        return tree.Occlude(.8f, .35f);
    }

    /// <summary>
    /// Flares at the foot and narrows upwards: a radius of .15 gives .23 on the ground and .13 at
    /// the top. Both ends run to the axis, so the trunk is closed.
    /// </summary>
    private static Shape Trunk(float radius, float height) =>
        Kit.Lathe([(0, 0, 0), (radius * 1.55f, 0, .02f), (radius * 1.05f, height * .22f, .2f), (radius * .85f, height, 0), (0, height, 0)], 14,
            t => 1 + .05f * MathF.Sin(3 * t)).Paint(Palette.WoodDark, Palette.Wood);

    /// <summary>The rings of its ends are real corners, so that their edges stay crisp.</summary>
    private static Shape LogOf(float length, float radius) =>
        Kit.Lathe([(0, 0, 0), (radius * .30f, 0, 0), (radius * .34f, 0, 0), (radius * .60f, 0, 0), (radius * .64f, 0, 0), (radius * .84f, 0, 0),
            (radius, 0, radius * .16f),
            (radius, length, radius * .16f), (radius * .84f, length, 0), (radius * .64f, length, 0), (radius * .60f, length, 0),
            (radius * .34f, length, 0), (radius * .30f, length, 0), (0, length, 0)],
            14, null, 1).Paint((p, n) => MathF.Abs(n.Y) > .9f ? Rings(new Vector2(p.X, p.Z).Length() / radius) : Palette.Bark).TurnZ(90)
                .At(length / 2, radius, 0);

    /// <summary>
    /// The limits .32 and .62 fall inside the narrow steps .30 to .34 and .60 to .64 in LogOf, so
    /// the tone changes within them and looks sharp. Move limits and corners together; Stump relies
    /// on these limits too.
    /// </summary>
    private static Rgba Rings(float share) => share is < .32f or > .62f and < .8f ? Palette.WoodLight : share < .82f ? (Rgba)0xE3AC6C : 0xD79B5B;

    /// <summary>
    /// At decides how much of the stone lies under the floor when Ground is called: with size .42
    /// it reaches about .34 down from a middle at .15. The shade follows the normal, so sides get
    /// .55 of the light tone and undersides .05.
    /// </summary>
    private static Shape Boulder(int seed, float size, int detail) => Kit.Rock(seed, size, 12, .08f, detail).Scale(1, .8f, 1).At(0, size * .35f, 0)
        .Paint((_, n) => Rgba.Lerp(Palette.StoneDark, Palette.StoneLight, n.Y * .5f + .55f)).TintA().Ground().Occlude(.6f, .3f);
}
