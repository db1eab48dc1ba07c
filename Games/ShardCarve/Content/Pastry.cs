namespace Quandrel.ShardCarve.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>A town on a cake, who lives there, and what everything in it is made of once it is cut.</summary>
public static class Pastry
{
    /// <summary>How far it is from the middle of the <see cref="Island"/> to its rim.</summary>
    public const float Radius = 12;

    private static readonly Rgba Sponge = 0xF7C878, Cream = 0xFFF7E8, Jam = 0xFF5F8C, Dough = 0xC9783A, DoughLight = 0xE9A45C;

    /// <summary>From below, over and over.</summary>
    private static readonly (float Height, Rgba Colour)[] Layers = [(.20f, Sponge), (.07f, Cream), (.20f, Sponge), (.06f, Jam)];

    /// <summary>An island with icing (tint A) that runs down its side. Its top is at 0.</summary>
    public static readonly MeshRecipe Island = new("Cake Island", 13500, static () =>
    {
        var cake = new Shape();
        float low = -5.6f;
        for (int i = 0; low < -.4f; i++)
        {
            var (height, colour) = Layers[i % Layers.Length];
            float high = MathF.Min(low + height * 5, -.2f), wide = Radius - .4f - i % 2 * .08f;
            cake.Add(Kit.Lathe([(wide - .08f, low, 0), (wide, low + .05f, .05f), (wide, high - .05f, .05f), (wide - .08f, high, 0)], 96, null, 1)
                .Paint(colour));
            low = high;
        }

        var icing = Kit.Lathe([(Radius - .2f, -1.15f, .15f), (Radius + .15f, -1.05f, .2f), (Radius + .15f, 0, .45f), (9.6f, 0, 0), (5, 0, 0),
            (0, 0, 0)], 260, null, 3)
            .Deform(static p =>
            {
                float angle = MathF.Atan2(p.Z, p.X), run = MathF.Sqrt(MathF.Max(0, MathF.Sin(angle * 27))) * (.95f + .7f * MathF.Sin(angle * 7 + 1));
                return p.Y < -.45f ? p with { Y = p.Y - run * (-.45f - p.Y) * 1.7f } : p;
            });
        return cake.Add(icing.TintA().Gloss(.45f));
    })
    { Tint = 0xFFA9C8 };

    /// <summary>Caramel that has been poured for a square and the street around it, 13 across.</summary>
    public static readonly MeshRecipe Streets = new("Caramel Streets", 4500, static () =>
    {
        const float thick = .035f;
        return new Shape(
            Kit.Lathe([(6.7f, 0, 0), (6.64f, thick, .02f), (5.16f, thick, .02f), (5.1f, 0, 0)], 150,
                static angle => 1 + .012f * MathF.Sin(angle * 11) + .008f * MathF.Sin(angle * 17 + 2), 2),
            Kit.Lathe([(2.3f, 0, 0), (2.24f, thick, .02f), (0, thick, 0)], 80,
                static angle => 1 + .05f * MathF.Sin(angle * 5) + .03f * MathF.Sin(angle * 8 + 1), 2).At(0, 0, 1.2f))
            .Paint(0xF2B565).Gloss(.7f);
    });

    /// <summary>What the cake is served on: its surface is at 0, 36 across.</summary>
    public static readonly MeshRecipe Plate = new("Cake Plate", 2800, static () =>
        Kit.Lathe([(0, -1.2f, 0), (8, -1.2f, .3f), (17.6f, .55f, .2f), (18, .75f, .15f), (17.3f, .75f, .2f), (14.5f, 0, .6f), (0, 0, 0)], 90, null, 3)
            .Paint(static (p, _) => new Vector2(p.X, p.Z).Length() is > 16.2f and < 17.0f ? Palette.BlueLight : Palette.White).Gloss(.8f));

    /// <summary>Squares of two colours, 170 across.</summary>
    public static readonly MeshRecipe Tablecloth = new("Tablecloth", 3500, static () =>
    {
        const int cells = 40;
        const float side = 4.25f;
        var cloth = new Shape();
        for (int row = 0; row < cells; row++)
            for (int column = 0; column < cells; column++)
                cloth.Add(Kit.Sheet(side, side, 1, 1).At((column - cells / 2 + .5f) * side, 0, (row - cells / 2 + .5f) * side)
                    .Paint((row + column) % 2 == 0 ? (Rgba)0xF4FFFB : 0xAEE9DC));
        return cloth;
    });

    /// <summary>A rosette of cream with a berry on it: 0.8 wide. They stand along the rim.</summary>
    public static readonly MeshRecipe Rosette = new("Rosette", 800, static () => new Shape(
        Kit.Torus(.23f, .15f, 18, 1).Scale(1, .8f, 1), Kit.Torus(.14f, .13f, 14, 1).Scale(1, .8f, 1).TurnZ(5).At(0, .19f, 0),
        Kit.Ball(.13f, 1).At(0, .42f, 0)).Paint(0xFFE9E0, Palette.White).Gloss(.3f).Add(Kit.Ball(.15f, 2).At(0, .60f, 0).TintA().Gloss(.95f)))
    { Tint = Palette.Red };

    /// <summary>Sugar strewn on the ground: 3 across.</summary>
    public static readonly MeshRecipe Sprinkles = new("Sprinkles", 1300, static () =>
    {
        Rgba[] colours = [Palette.White, Palette.Mint, Palette.Violet, Palette.Red, Palette.Blue];
        var sugar = new Shape();
        for (int i = 0; i < 26; i++)
        {
            float reach = MathF.Sqrt((i + .5f) / 26) * 1.5f, angle = i * Kit.Golden;
            sugar.Add(Kit.Box(.20f, .055f, .065f, .025f, 1).TurnY(i * 67).At(MathF.Cos(angle) * reach, 0, MathF.Sin(angle) * reach)
                .Paint(colours[i % colours.Length]));
        }

        return sugar.Gloss(.5f);
    });

    /// <summary>Lights the streets: 2.6 tall; tint A is its stripes.</summary>
    public static readonly MeshRecipe Candle = new("Candle", 1200, static () =>
    {
        var candle = Kit.Lathe([(0, 0, 0), (.15f, 0, .02f), (.15f, 2, .05f), (0, 2, 0)], 18, null, 2).Paint(Palette.White);
        for (int i = 0; i < 5; i++)
            candle.Add(Kit.Torus(.145f, .035f, 18, 1).TurnZ(18).At(0, .16f + i * .36f, 0).TintA());
        return candle.Gloss(.4f).Add(Kit.Cylinder(.022f, .16f, .005f, 6).At(0, 1.98f, 0).Paint(Palette.Ink),
            Kit.Lathe([(0, 0, 0), (.11f, .08f, .08f), (.08f, .22f, .1f), (0, .46f, 0)], 12, null, 2).At(0, 2.08f, 0)
                .Paint(Palette.Orange, Palette.YellowLight).Glow(1));
    })
    { Tint = Palette.Mint };

    /// <summary>Wide open, for the middle of a puppet's head.</summary>
    public static readonly MeshRecipe OpenMouth = new("Open Mouth", 450, static () => new Shape(
        Kit.Button(.150f, .135f, .020f, 20).OnFace(0, -.155f).Paint(0x8A2F45),
        Kit.Button(.095f, .060f, .014f, 14).OnFace(0, -.215f, .014f).Paint(0xFF7F96),
        Kit.Button(.090f, .028f, .012f, 12).OnFace(0, -.062f, .015f).Paint(Palette.White)));

    /// <summary>A gingerbread citizen, 0.95 tall, looking along +z, who has seen the axe. Tint A is the icing.</summary>
    public static readonly MeshRecipe Citizen = new("Gingerbread Citizen", 1900, static () =>
    {
        var man = Kit.Plate(Outline(), .20f).Paint(Dough, DoughLight);
        const float face = .10f;
        man.Add(Kit.Button(.062f, .075f, .02f, 16).At(0, .665f, face).Paint(0x6B2A1E),
            Kit.Button(.036f, .03f, .014f, 10).At(0, .632f, face + .012f).Paint(0xFF7F96));
        foreach (int side in FigureParts.Sides)
            man.Add(
                Kit.Button(.062f, .074f, .022f, 14).At(side * .092f, .815f, face).Paint(Palette.White),
                Kit.Button(.028f, .036f, .016f, 10).At(side * .088f, .818f, face + .018f).Paint(Palette.Ink),
                Kit.Tube([new(side * .355f, .705f, face), new(side * .405f, .50f, face)], .024f, 5).TintA(),
                Kit.Tube([new(side * .13f, .125f, face), new(side * .28f, .175f, face)], .024f, 5).TintA());
        for (int i = 0; i < 2; i++) man.Add(Kit.Button(.044f, .044f, .035f, 10).At(0, .49f - i * .135f, face).TintA());
        // Whoever runs away is seen from behind.
        foreach (var (y, wide) in ((float, float)[])[(.80f, .15f), (.50f, .13f), (.24f, .17f)])
            man.Add(Kit.Tube(Kit.Curve(2, new(-wide, y, -face), new(-wide / 3, y + .05f, -face), new(wide / 3, y - .05f, -face), new(wide, y, -face)),
                .024f, 5).TintA());
        return man.Gloss(.15f);

        static Vector2[] Outline()
        {
            Vector3[] half = [new(0, .98f, 0), new(.18f, .93f, 0), new(.25f, .77f, 0), new(.16f, .60f, 0), new(.29f, .62f, 0), new(.42f, .72f, 0),
                new(.52f, .61f, 0), new(.45f, .47f, 0),
                new(.21f, .37f, 0), new(.21f, .25f, 0), new(.32f, .08f, 0), new(.22f, -.02f, 0), new(.10f, .04f, 0), new(0, .17f, 0)];
            var outline = new List<Vector2>();
            foreach (var point in Kit.Curve(2, half)) outline.Add(new(point.X, MathF.Max(point.Y, 0)));
            for (int i = outline.Count - 2; i > 0; i--) outline.Add(outline[i] with { X = -outline[i].X });
            return [.. outline];
        }
    })
    { Tint = Palette.White };

    /// <summary>The founder of the town in jelly (tint A), on his pedestal: 2.3 tall.</summary>
    public static readonly MeshRecipe Monument = new("Jelly Monument", 1400, static () => new Shape(
        Kit.Box(1.25f, .22f, 1.25f, .05f, 1).Paint(Palette.WoodDark), Kit.Box(.95f, .42f, .95f, .05f, 1).At(0, .2f, 0).Paint(0x8A5334),
        Kit.Box(1.1f, .10f, 1.1f, .04f, 1).At(0, .6f, 0).Paint(Palette.Cream),
        Sweets.GummyBear.Shape().Scale(3.6f).TurnY(180).At(0, .68f, 0)).Occlude(.3f, .2f))
    { Tint = Palette.Leaf };

    /// <summary>What the citizens are made of.</summary>
    public static Filling Gingerbread { get; } = (Rgba)0xF6C07C;

    /// <summary>Sponge, cream and jam.</summary>
    /// <param name="size">How large the thing is drawn: its layers are as thick as everybody's.</param>
    public static Filling Cake(float size) => new(static paint => paint)
    {
        Layers = Array.ConvertAll(Layers, layer => (layer.Height / size, layer.Colour)),
    };
}
