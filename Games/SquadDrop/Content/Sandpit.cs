namespace Quandrel.SquadDrop.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>
/// A sandpit at war: castles in the parts into which they fall, and what their troops wear and throw. What is made of sand takes tint A, what
/// belongs to a side too.
/// </summary>
public static class Sandpit
{
    /// <summary>What a castle stands on: 6 wide, flat.</summary>
    public static readonly MeshRecipe Mound = new("Sand Mound", 900, static () =>
        Kit.Lathe([(3.0f, -.04f, 0), (2.75f, .10f, .1f), (2.2f, .17f, .1f), (0, .2f, 0)], 40, static t =>
            1 + .05f * MathF.Sin(3 * t) + .03f * MathF.Sin(7 * t), 1)
            .Scale(1, 1, .72f).TintA());

    /// <summary>The wall between the towers, with the gate towards +z.</summary>
    public static readonly MeshRecipe Wall = new("Sand Wall", 1000, static () =>
    {
        var wall = new Shape(Kit.Box(3.5f, 1.2f, 1.15f, .06f, 1, .4f).At(0, .1f, .1f));
        for (int i = 0; i < 5; i++) wall.Add(Kit.Box(.34f, .26f, .22f, .05f, 1).At((i - 2) * .58f, 1.27f, .55f));
        wall.Paint(Moist).TintA();
        wall.Add(Arch(.50f, .62f, .10f).At(0, .12f, .66f).Paint(Palette.WoodDark), Arch(.40f, .58f, .14f).At(0, .10f, .66f).Paint(Palette.Ink));
        for (int i = 0; i < 4; i++)
            wall.Add(Kit.Box(.19f, .06f, 1.05f, .025f, 1).At((i - 1.5f) * .21f, .13f, 1.22f).TurnX(3)
                .Paint(i % 2 == 0 ? Palette.WoodLight : Palette.WoodPlank));
        return wall.Add(Shell(.14f).At(-.62f, .92f, .69f).Paint(Palette.PinkLight), Shell(.14f).At(.62f, .92f, .69f).Paint(Palette.White),
            Shell(.12f).At(0, 1.05f, .69f).Paint(Palette.OrangeLight)).Occlude(.5f, .3f);
    });

    /// <summary>Two buckets, one on the other: 3.3 tall.</summary>
    public static readonly MeshRecipe Keep = new("Sand Keep", 1300, static () =>
        new Shape(Mould(.92f, 1.95f, 7), Mould(.62f, 1.1f, 5).At(0, 1.88f, 0)).Paint(Moist).TintA().Occlude(.5f, .3f));

    public static readonly MeshRecipe Tower = new("Sand Tower", 700, static () => Mould(.76f, 1.55f, 6).Paint(Moist).TintA().Occlude(.5f, .3f));

    /// <summary>What is left of a tower: 2 wide. Tint A.</summary>
    public static readonly MeshRecipe Heap = new("Sand Heap", 900, static () =>
    {
        var heap = Kit.Blob(Kit.Melt(.3f, (new(0, 0, 0), .62f), (new(.52f, -.12f, .2f), .42f), (new(-.5f, -.1f, .1f), .46f),
            (new(.05f, -.1f, -.48f), .42f),
            (new(-.1f, -.14f, .55f), .36f)), 1.6f, 2).Scale(1, .62f, 1);
        for (int i = 0; i < 7; i++)
        {
            var (sin, cos) = MathF.SinCos(i * 2.4f);
            heap.Add(Kit.Box(.24f, .2f, .26f, .05f, 1).TurnZ(i * 37).TurnY(i * 50).At(sin * (.7f + i % 3 * .2f), -.02f, cos * (.7f + i % 3 * .2f)));
        }

        return heap.TintA().Occlude(.4f, .3f);
    });

    /// <summary>A cake out of a mould: a star, 0.9 wide. Tint A.</summary>
    public static readonly MeshRecipe Cake = new("Sand Cake", 500, static () =>
        Kit.Lathe([(.46f, 0, 0), (.40f, .20f, .05f), (0, .22f, 0)], 40, static t => .78f + .22f * MathF.Cos(5 * t), 2).Paint(Moist).TintA()
            .Occlude(.4f, .2f));

    /// <summary>Hangs down from its upper edge. Tint A.</summary>
    public static readonly MeshRecipe Banner = new("Castle Banner", 40, static () =>
        Kit.Plate([new(-.23f, .62f), new(-.23f, 0), new(0, .14f), new(.23f, 0), new(.23f, .62f)], .05f).TintA());

    /// <summary>A straw with a pennant that blows towards +x. 1.1 tall, tint A.</summary>
    public static readonly MeshRecipe Pennant = new("Pennant", 60, static () => new Shape(
        Kit.Lathe([(.035f, 0, 0), (.035f, 1.1f, 0), (0, 1.13f, 0)], 7, null, 1).Paint(Palette.White),
        Kit.Plate([new(.02f, .54f), new(.02f, 1.06f), new(.78f, .82f)], .05f).Deform(static p => p with { Z = p.Z + .07f * MathF.Sin(p.X * 7) })
            .TintA()));

    /// <summary>What moulds the towers: 1.7 wide, its opening up. Tint A.</summary>
    public static readonly MeshRecipe Bucket = new("Sandpit Bucket", 1500, static () => new Shape(
        Kit.Lathe([(0, .05f, 0), (.54f, .05f, 0), (.62f, .06f, 0), (.78f, 1.35f, .03f), (.86f, 1.35f, .03f), (.86f, 1.48f, .03f), (.74f, 1.48f, .02f),
            (.55f, .16f, 0), (0, .16f, 0)], 28, null, 1).TintA(),
        Kit.Lathe([(.685f, .55f, 0), (.72f, .56f, .01f), (.74f, .78f, .01f), (.70f, .80f, 0)], 28, null, 1).Paint(Palette.White),
        Kit.Tube(Kit.Curve(5, new(-.86f, 1.4f, 0), new(-.62f, 1.2f, .72f), new(0, 1.1f, .98f), new(.62f, 1.2f, .72f), new(.86f, 1.4f, 0)), .045f, 8)
            .Paint(Palette.White)).Gloss(.5f).Occlude(.5f, .4f, ground: false))
    { Tint = Palette.Blue };

    /// <summary>Stuck into the sand by its blade: 3 tall. Tint A.</summary>
    public static readonly MeshRecipe BigSpade = new("Sandpit Spade", 750, static () => new Shape(
        Kit.Lathe([(.036f, -.12f, 0), (.036f, .34f, 0)], 12, null, 1).Paint(Palette.White),
        Kit.Tube(Kit.Curve(4, new(-.04f, -.12f, 0), new(-.10f, -.20f, 0), new(0, -.30f, 0), new(.10f, -.20f, 0), new(.04f, -.12f, 0)), .026f, 8)
            .TintA(),
        Kit.Box(.30f, .42f, .05f, .024f, 2).Deform(static p => new(p.X * (1 - MathF.Max(0, p.Y - .2f) * 1.4f), p.Y, p.Z + p.X * p.X * 1.6f))
            .At(0, .31f, 0)
            .TintA()).Scale(3.4f).TurnX(180).At(0, 2.35f, 0))
    { Tint = Palette.Violet };

    /// <summary>In a fighter's hand: the grip is the origin, the blade points along +y. Tint A.</summary>
    public static readonly MeshRecipe Spade = new("Spade", 110, static () => new Shape(
        Kit.Lathe([(.032f, -.14f, 0), (.032f, .34f, 0)], 7, null, 1).Paint(Palette.White), Kit.Box(.16f, .055f, .055f, .02f, 1).At(0, -.18f, 0)
            .TintA(),
        Kit.Plate([new(-.13f, .32f), new(.13f, .32f), new(.145f, .56f), new(.08f, .70f), new(0, .74f), new(-.08f, .70f), new(-.145f, .56f)], .05f)
            .TintA()).Gloss(.5f));

    /// <summary>A small bucket as a helmet. Fits every "Prop Slot"; tint A.</summary>
    public static readonly MeshRecipe Helmet = new("Bucket Helmet", 420, static () => new Shape(
        Kit.Lathe([(.36f, .20f, 0), (.445f, .20f, .015f), (.445f, .275f, .015f), (.385f, .285f, 0), (.315f, .62f, .03f), (0, .63f, 0)], 16, null, 1)
            .Scale(1, 1, .95f).TintA(),
        Kit.Lathe([(.368f, .37f, 0), (.375f, .38f, 0), (.36f, .45f, 0), (.35f, .46f, 0)], 16, null, 1).Scale(1, 1, .95f).Paint(Palette.White))
            .Gloss(.5f).TurnX(-8));

    /// <summary>What the quick ones wear instead; tint A, with a knot at the back.</summary>
    public static readonly MeshRecipe Band = new("Head Band", 260, static () =>
    {
        var band = Kit.Lathe([(.36f, .16f, 0), (.44f, .17f, .02f), (.43f, .30f, .02f), (.34f, .31f, 0)], 20, null, 1).Scale(1, 1, .93f);
        foreach (int side in FigureParts.Sides)
            band.Add(Kit.Plate([new(0, .04f), new(0, -.04f), new(side * .30f, -.16f), new(side * .26f, .03f)], .03f).At(0, .2f, -.42f));
        return band.TintA();
    });

    /// <summary>What the rank and file wear, summer and winter: a cloth with a knot at the back. Tint A.</summary>
    public static readonly MeshRecipe Bandana = new("Bandana", 320, static () =>
    {
        var cloth = Kit.Lathe([(.40f, .15f, 0), (.45f, .16f, .02f), (.44f, .30f, .05f), (.33f, .50f, .08f), (0, .60f, 0)], 16, null, 1)
            .Scale(1, 1, .95f);
        foreach (int side in FigureParts.Sides)
            cloth.Add(Kit.Plate([new(0, .05f), new(0, -.05f), new(side * .30f, -.18f), new(side * .26f, .04f)], .03f).At(0, .22f, -.44f));
        return cloth.TurnX(-10).TintA();
    });

    /// <summary>Flies along +z; a sucker for a tip, which is the origin.</summary>
    public static readonly MeshRecipe Arrow = new("Sucker Arrow", 320, static () =>
    {
        var arrow = new Shape(Kit.Cylinder(.026f, .56f, .004f, 6).TurnX(-90).At(0, 0, -.08f).Paint(Palette.White),
            Kit.Lathe([(.03f, 0, 0), (.045f, .06f, 0), (.115f, .12f, .01f), (0, .10f, 0)], 10, null, 1).TurnX(90).At(0, 0, -.12f)
                .Paint(Palette.Orange).Gloss(.6f));
        for (int i = 0; i < 3; i++) arrow.Add(Kit.Box(.02f, .09f, .15f, .006f, 1).At(0, .01f, -.56f).TurnZ(i * 120).Paint(Palette.Yellow));
        return arrow;
    });

    /// <summary>Filled to the brim: 0.6 wide, its middle is the origin. Tint A.</summary>
    public static readonly MeshRecipe Balloon = new("Water Balloon", 480, static () => new Shape(
        Kit.Ball(.28f, 3).Deform(static p => p with { Y = p.Y * (p.Y > 0 ? 1.16f : .95f) }),
        Kit.Lathe([(.02f, .30f, 0), (.07f, .40f, 0), (0, .38f, 0)], 8, null, 1))
            .TintA().Gloss(.95f))
    { Tint = Palette.Blue };

    /// <summary>A balloon has burst here: fingers of water, 2.4 wide. Tint A.</summary>
    public static readonly MeshRecipe Splash = new("Balloon Splash", 2600, static () =>
    {
        const int fingers = 15;
        var tips = new Vector3[fingers];
        for (int i = 0; i < fingers; i++)
        {
            float up = .10f + .86f * i / (fingers - 1), wide = MathF.Sqrt(1 - up * up), reach = 1.02f + i * 3 % 5 * .11f - up * .18f;
            var (sin, cos) = MathF.SinCos(i * Kit.Golden);
            tips[i] = new Vector3(wide * cos, up, wide * sin) * reach;
        }

        return Kit.Blob(p =>
            {
                float water = p.Length() - .46f;
                foreach (var tip in tips)
                {
                    float along = Math.Clamp(Vector3.Dot(p, tip) / tip.LengthSquared(), 0, 1);
                    float thick = float.Lerp(.26f, .075f, MathF.Min(1, along * 1.25f)) + MathF.Max(0, along - .8f) * .30f;
                    float finger = Vector3.Distance(p, tip * along) - thick, share = Math.Clamp(.5f + .5f * (finger - water) / .12f, 0, 1);
                    water = float.Lerp(finger, water, share) - .12f * share * (1 - share);
                }

                return water;
            }, 1.7f, 3, .3f)
            .Paint(static (p, _) => Rgba.Lerp(0x9FE2FF, 0xFFFFFF, Math.Clamp(p.Length() * 1.1f - .35f, 0, 1))).TintA(.5f).Gloss(.85f).Glow(.2f);
    })
    { Tint = 0x3FB8FF };

    /// <summary>Where it has soaked in: flat, 2 wide. Tint A.</summary>
    public static readonly MeshRecipe Puddle = new("Puddle", 200, static () =>
        Kit.Lathe([(1, 0, 0), (.97f, .010f, 0), (0, .012f, 0)], 56, static t =>
            .84f + .09f * MathF.Sin(3 * t + 1) + .07f * MathF.Sin(5 * t) + .03f * MathF.Sin(9 * t), 1)
            .TintA().Gloss(.8f))
    { Tint = 0x8EDCFF };

    /// <summary>One that flies off; points along +y. Tint A.</summary>
    public static readonly MeshRecipe Drop = new("Drop", 200, static () =>
        Kit.Ball(.5f, 2).Deform(static p => p.Y > 0 ? new(p.X * (1 - p.Y), p.Y * 1.8f, p.Z * (1 - p.Y)) : p).TintA().Gloss(.8f).Glow(.25f))
    { Tint = 0x8EDCFF };

    /// <summary>A blow has landed: a jagged star that faces the player from below, 1 wide.</summary>
    public static readonly MeshRecipe Hit = new("Hit Star", 150, static () =>
    {
        return new Shape(Star(.50f, .27f).Paint(Palette.YellowDark), Star(.37f, .20f).At(0, 0, -.03f).Paint(Palette.White)).Glow(1).TurnX(40);

        static Shape Star(float tip, float bay)
        {
            var outline = new Vector2[18];
            for (int i = 0; i < outline.Length; i++)
            {
                var (sin, cos) = MathF.SinCos(i * MathF.Tau / outline.Length);
                outline[i] = new Vector2(cos, sin) * (i % 2 > 0 ? bay : tip * (i % 4 == 0 ? 1 : .8f));
            }

            return Kit.Plate(outline, .03f);
        }
    });

    /// <summary>Its edge: a painted board of 3 units along z, with a peg. Tint A.</summary>
    public static readonly MeshRecipe Board = new("Sandpit Board", 400, static () => new Shape(
        Kit.Box(.85f, .85f, 2.96f, .10f, 2, 1.5f).TintA(), Kit.Lathe([(.11f, .85f, 0), (.10f, .89f, 0), (0, .90f, 0)], 10, null, 1).At(0, 0, 1.15f)
            .Paint(Palette.StoneLight))
        .Gloss(.25f).Occlude(.5f, .4f))
    { Tint = Palette.WoodLight };

    /// <summary>Damp sand is darker at its foot.</summary>
    private static Rgba Moist(Vector3 place, Vector3 normal) => Rgba.Lerp(0xEAD8C8, 0xFFFFFF, Math.Clamp(place.Y * .8f, 0, 1));

    /// <summary>Sand as it comes out of a bucket, with a notched rim.</summary>
    private static Shape Mould(float radius, float high, int notches)
    {
        var tower = Kit.Lathe([(radius, 0, 0), (radius * .95f, high * .42f, 0), (radius * .90f, high * .44f, 0), (radius * .84f, high, .05f),
            (0, high, 0)], 20, null, 1);
        for (int i = 0; i < notches; i++)
            tower.Add(Kit.Box(radius * .44f, .24f, radius * .26f, .05f, 1).At(0, high - .03f, radius * .70f).TurnY((i + .5f) * 360f / notches));
        return tower;
    }

    internal static Shape Arch(float half, float high, float thick)
    {
        var outline = new Vector2[12];
        (outline[0], outline[1]) = (new(-half, 0), new(half, 0));
        for (int i = 0; i < 10; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.PI / 9);
            outline[i + 2] = new(half * cos, high + half * sin * .8f);
        }

        return Kit.Plate(outline, thick);
    }

    private static Shape Shell(float size) =>
        Kit.Lathe([(1, -.1f, 0), (.8f, .35f, 0), (0, .5f, 0)], 14, static t => .86f + .14f * MathF.Abs(MathF.Cos(3.5f * t)), 1).TurnX(90)
            .Scale(size, size, size * .7f);
}
