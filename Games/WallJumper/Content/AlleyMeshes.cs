namespace Quandrel.WallJumping;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>A white town by the sea, seen between two of its houses, and what goes up and down there.</summary>
public static class AlleyMeshes
{
    /// <summary>How far a house reaches into the alley, and how tall it is.</summary>
    public const float Depth = 8, Height = 15;

    private const float GoldenAngle = 2.39996f;

    private static readonly int[] Sides = [-1, 1];
    private static readonly Rgba Cobalt = 0x2F6FE4;

    /// <summary>
    /// The right-hand house: its wall is x = 0 and looks along -x, from z = 0 into the alley. Tint A is the bands, tint B the plaster.
    /// </summary>
    public static readonly MeshRecipe House = new("White House", 2600, static () =>
    {
        var house = new Shape(
            Kit.Box(3, Height, Depth, .16f, 2, 1.5f).At(1.5f, 0, Depth / 2).TintB());
        foreach (float y in (float[])[2.6f, 5.5f, 8.4f, 11.3f]) house.Add(Kit.Box(3.16f, .20f, Depth + .16f, .07f, 1, 2).At(1.5f, y, Depth / 2)
            .TintA());
        return house;
    }) { Tint = Cobalt, TintB = 0xFFF7EA };

    /// <summary>Before a window, its floor at y = 0: 1.1 wide, 1 deep, its open side towards +x. Tint A is the boards.</summary>
    public static readonly MeshRecipe Balcony = new("Alley Balcony", 5000, static () =>
    {
        const float Half = .55f, Deep = .5f, Rail = .46f;
        var balcony = new Shape(
            Kit.Box(1.2f, .12f, 1.1f, .04f, 1).At(0, -.12f, 0).Paint(Palette.White),
            Kit.Box(1.2f, .08f, .09f, .03f, 1).At(0, Rail, -Deep).Paint(Palette.White),
            Kit.Box(.09f, .08f, 1.1f, .03f, 1).At(-Half, Rail, 0).Paint(Palette.White));
        for (int i = 0; i < 6; i++)
        {
            float along = (i - 2.5f) / 5;
            balcony.Add(Kit.Box(.15f, Rail, .05f, .02f, 1).At(along * 2 * Half, 0, -Deep).TintA(),
                Kit.Box(.05f, Rail, .15f, .02f, 1).At(-Half, 0, along * 2 * Deep).TintA());
        }

        balcony.Add(Kit.Box(.9f, .14f, .2f, .04f, 1).At(0, .24f, -Deep - .14f).Paint(Palette.Wood));
        for (int i = 0; i < 13; i++)
            balcony.Add(Kit.Ball(i % 3 == 1 ? .10f : .085f, 2).At((i - 6) * .072f, .40f + i * 5 % 4 * .035f, -Deep - .14f - i * 3 % 4 * .03f)
                .Paint(i % 3 == 1 ? Palette.Leaf : i % 2 == 0 ? (Rgba)0xFF4F7B : 0xFF8FB4));
        return balcony.Glow(.15f);
    }) { Tint = Cobalt };

    /// <summary>How high one stands on the <see cref="Hillside"/>.</summary>
    public const float HillTop = Terraces * TerraceHigh;

    private const int Terraces = 4;
    private const float TerraceHigh = 1.5f;

    /// <summary>A white town with coral roofs that climbs up its hill, to be seen from afar and from -z; the water is y = 0.</summary>
    public static readonly MeshRecipe Hillside = new("Far Hillside", 6500, static () =>
    {
        const float Widest = 7.6f, Narrower = 1.75f, Apart = 1.75f;
        Rgba[] walls = [Palette.White, 0xFFE7C2, 0xFFD0B8, 0xFFF6E4], roofs = [0xF2694A, 0xE8553F, 0xFF8A55, Cobalt];
        var hill = Kit.Cylinder(Widest + .9f, .5f, .2f, 28).At(0, -.2f, 0).Paint(Palette.SandLight);
        for (int terrace = 0, house = 0; terrace < Terraces; terrace++)
        {
            float radius = Widest - terrace * Narrower, floor = (terrace + 1) * TerraceHigh, front = radius - .9f;
            hill.Add(Kit.Cylinder(radius, TerraceHigh, .15f, 28).At(0, terrace * TerraceHigh, 0)
                .Paint(static (_, normal) => normal.Y > .6f ? (Rgba)0x7CC860 : 0xF3D9A6));
            if (terrace == Terraces - 1) break;
            int half = (int)(front * 1.35f / Apart);
            for (int i = -half; i <= half; i++, house++)
            {
                float angle = i * Apart / front, high = 1.25f + house * 5 % 4 * .22f;
                hill.Add(FarHouse(high, walls[house * 3 % 4], roofs[house * 7 % 11 % 4]).TurnY(-angle * 180 / MathF.PI)
                    .At(MathF.Sin(angle) * front, floor, -MathF.Cos(angle) * front));
            }
        }

        return hill;
    });

    /// <summary>Sticks to everything: from the hand along -y, its cup at .62. Tint A is the rubber.</summary>
    public static readonly MeshRecipe Plunger = new("Plunger", 520, static () => new Shape(
        Kit.Capsule(.042f, .50f, 10).At(0, -.42f, 0).Paint(Palette.WoodLight),
        Kit.Lathe([(.29f, -.62f, .02f), (.31f, -.57f, .02f), (.21f, -.40f, .07f), (.08f, -.33f, .02f), (0, -.32f, 0)], 20, null, 2).TintA(),
        Kit.Lathe([(0, -.46f, 0), (.16f, -.48f, 0), (.28f, -.615f, 0)], 18, null, 1).TintA(.6f)).Gloss(.5f)) { Tint = Palette.Red };

    /// <summary>What a plunger leaves on a wall that looks along -z: .44 across.</summary>
    public static readonly MeshRecipe Mark = new("Plunger Mark", 500, static () => new Shape(
        Kit.Torus(.20f, .022f, 24, 1).TurnX(90), Kit.Torus(.10f, .014f, 18, 1).TurnX(90)).TintA()) { Tint = 0xE0605C };

    /// <summary>A cactus that rides in a bucket: 1.6 tall, the ring for the rope at the top. Its spikes are the colour of harm.</summary>
    public static readonly MeshRecipe Cactus = new("Cactus Lift", 5200, static () =>
    {
        static float Ribs(float t) => 1 + .055f * MathF.Cos(t * 9);
        var cactus = new Shape(
            Kit.Lathe([(0, -.02f, 0), (.34f, -.02f, .05f), (.46f, .44f, .02f), (.50f, .46f, .02f), (.50f, .54f, .02f), (.42f, .54f, .02f),
                (.40f, .46f, 0), (0, .46f, 0)], 24, null, 1)
                .Paint(static (p, _) => p.Y > .45f ? Palette.White : Cobalt).Gloss(.5f),
            Kit.Lathe([(0, .40f, 0), (.34f, .40f, .05f), (.36f, 1.0f, .25f), (.30f, 1.46f, .28f), (0, 1.50f, 0)], 36, Ribs, 3)
                .Paint(0x2E9C62, 0x63CF6E));
        foreach (int side in Sides)
            cactus.Add(Kit.Tube(Kit.Curve(3, new(side * .28f, .84f, 0), new(side * .52f, .86f, 0), new(side * .60f, 1.02f, 0),
                new(side * .60f, 1.26f, 0)), .115f, 12, .10f)
                .Paint(0x2E9C62, 0x63CF6E));
        for (int i = 0; i < 46; i++)
        {
            float angle = i * GoldenAngle, y = .62f + i / 46f * .88f,
                radius = .36f * MathF.Sqrt(MathF.Max(.06f, 1 - MathF.Pow(MathF.Max(0, (y - 1.1f) / .42f), 2.4f)));
            var (sin, cos) = MathF.SinCos(angle);
            if (sin < -.55f && MathF.Abs(cos) < .62f && y is > .84f and < 1.24f) continue;       // the face stays free
            var way = Vector3.Normalize(new(cos, MathF.Max(0, y - 1.2f) * 3, sin));
            var side = Vector3.Normalize(Vector3.Cross(way, Vector3.UnitY));
            cactus.Add(Kit.Lathe([(.030f, 0, 0), (.004f, .15f, 0), (0, .15f, 0)], 5, null, 1).Onto(new(cos * radius, y, sin * radius), side, way,
                Vector3.Cross(side, way))
                .Paint(Palette.Harm));
        }

        foreach (int side in Sides)
            cactus.Add(
                Kit.Button(.062f, .072f, .03f, 14).TurnY(180).At(side * .135f, 1.10f, -.355f).Gloss(.7f),
                Kit.Button(.032f, .040f, .015f, 10).TurnY(180).At(side * .125f, 1.115f, -.385f).Paint(Palette.Ink).Gloss(.8f),
                Kit.Tube([new(side * .07f, 1.19f, -.375f), new(side * .20f, 1.235f, -.345f)], .018f, 6).Paint(0x17603C),
                Kit.Tube(Kit.Curve(3, new(side * .43f, .50f, 0), new(side * .74f, 1.05f, 0), new(side * .40f, 1.72f, 0), new(0, 1.92f, 0)), .022f, 6)
                    .Paint(Palette.WoodDark));
        return cactus.Add(
            Kit.Tube([new(-.09f, .93f, -.372f), new(0, .965f, -.38f), new(.09f, .93f, -.372f)], .016f, 6).Paint(0x17603C),
            Kit.Crown(4, .12f, 7, 2).At(.05f, 1.52f, 0).Paint(Palette.PinkDark, Palette.PinkLight));
    });

    /// <summary>Two on their strings, tied at y = 0: .95 tall.</summary>
    public static readonly MeshRecipe Balloons = new("Lift Balloons", 2700, static () =>
    {
        var balloons = new Shape();
        foreach (int side in Sides)
        {
            Vector3 knot = new(side * .17f, .34f + side * .06f, .3f);
            var colour = side < 0 ? Palette.Pink : Palette.Yellow;
            balloons.Add(
                Kit.Tube([Vector3.Zero, knot], .012f, 5).Paint(Palette.White),
                Kit.Lathe([(.045f, -.03f, 0), (0, .03f, 0)], 8, null, 1).At(knot.X, knot.Y, knot.Z).Paint(colour),
                Kit.Ball(.23f, 3).Scale(1, 1.18f, 1).At(knot.X, knot.Y + .27f, knot.Z).Paint(colour).Gloss(.7f).Glow(.2f));
        }

        return balloons;
    });

    /// <summary>Fits over that of the town's door, and is thick enough to be seen from its side, too.</summary>
    public static readonly MeshRecipe Awning = new("Alley Awning", 300, static () =>
    {
        const int Stripes = 5;
        const float Wide = .135f;
        var awning = new Shape();
        for (int i = 0; i < Stripes; i++)
            awning.Add(Kit.Plate([new(.44f, .90f), new(.82f, .70f), new(.82f, .58f), new(.44f, .72f)], Wide).TurnY(90)
                .At((i - Stripes / 2) * Wide, 0, 0)
                .Paint(i % 2 == 0 ? Palette.Red : Palette.White));
        return awning.Glow(.2f);
    });

    /// <summary>Falls over a wall that looks along -z: 1.3 wide, 1.5 long, from y = 0 downwards. Tint A is the blossom.</summary>
    public static readonly MeshRecipe Blossoms = new("Wall Blossoms", 7100, static () =>
    {
        var random = new Random(8);
        var blossoms = new Shape();
        for (int i = 0; i < 90; i++)
        {
            float down = i / 90f, wide = .62f * (1 - down * .72f), size = .12f - down * .05f;
            float x = (random.NextSingle() * 2 - 1) * wide, out0 = random.NextSingle() * .34f * (1 - down * .7f);
            var ball = Kit.Ball(size, i % 5 == 0 ? 2 : 1).At(x, -.06f - down * 1.4f, -out0);
            blossoms.Add(i % 4 == 1 ? ball.PaintLeaves(Palette.LeafDark, Palette.Leaf, Palette.LeafLight)
                : ball.Paint(Rgba.Lerp(0xD9B0D0, Palette.White, out0 * 3)).TintA());
        }

        return blossoms.Glow(.25f);
    }) { Tint = 0xFF5FA8 };

    /// <summary>Points up, .4 long.</summary>
    public static readonly MeshRecipe ArrowTip = new("Leap Arrow Tip", 200, static () => Kit.Cone(.19f, .02f, .40f, .03f, 10));

    /// <summary>On a line, its pegs at y = 0: large pants with hearts, .95 wide. Tint A is the cloth.</summary>
    public static readonly MeshRecipe Pants = new("Washed Pants", 1400, static () =>
    {
        var pants = Kit.Plate([new(-.42f, 0), new(.42f, 0), new(.50f, -.62f), new(.10f, -.66f), new(0, -.34f), new(-.10f, -.66f), new(-.50f, -.62f)],
            .07f).TintA().Glow(.6f);
        pants.Add(Kit.Box(.88f, .10f, .10f, .03f, 1).At(0, -.09f, 0));
        foreach (var (x, y, size) in ((float, float, float)[])[(-.26f, -.26f, .30f), (.24f, -.22f, .26f), (-.30f, -.50f, .24f), (.31f, -.48f, .30f)])
            pants.Add(Treasure.Heart.Shape().Scale(size, size, size * .25f).At(x, y - .05f, -.035f).Paint(Palette.Red));
        return pants;
    }) { Tint = Palette.White };

    /// <summary>The same line's socks and shirts; tint A.</summary>
    public static readonly MeshRecipe Sock = new("Washed Sock", 120, static () => new Shape(
        Kit.Plate([new(-.10f, 0), new(.10f, 0), new(.10f, -.42f), new(.30f, -.50f), new(.30f, -.62f), new(-.04f, -.62f), new(-.10f, -.52f)], .07f)
            .TintA(),
        Kit.Box(.22f, .09f, .09f, .03f, 1).At(0, -.09f, 0)));

    public static readonly MeshRecipe Shirt = new("Washed Shirt", 120, static () =>
        Kit.Plate([new(-.26f, 0), new(-.10f, 0), new(0, -.08f), new(.10f, 0), new(.26f, 0), new(.52f, -.26f), new(.38f, -.38f), new(.27f, -.28f),
            new(.27f, -.74f), new(-.27f, -.74f),
            new(-.27f, -.28f), new(-.38f, -.38f), new(-.52f, -.26f)], .07f).TintA());

    private static Shape FarHouse(float high, Rgba wall, Rgba roof)
    {
        var house = new Shape(
            Kit.Box(1.3f, high, 1.2f, .06f, 1).Paint(wall),
            Kit.Plate([new(-.8f, 0), new(.8f, 0), new(0, .62f)], 1.35f).At(0, high, 0).Paint(roof));
        foreach (int side in Sides) house.Add(Kit.Box(.24f, .36f, .06f, .02f, 1).At(side * .33f, high * .45f, -.6f).Paint(0x3D7FC4));
        return house;
    }
}
