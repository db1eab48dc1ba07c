namespace Quandrel.MunchSwellPrototype;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>What sky and fields look like. A storm finds a different world now and then.</summary>
public sealed record Weather(string Name, Rgba SkyTop, Rgba Horizon, Rgba Soil, Rgba[] Fields, Rgba Cloth)
{
    public static readonly Weather Fair = new("Laid World", 0x58BDF7, 0xD8F3FF, 0xB98A5E,
        [0x9ADF5E, 0x8BD453, 0xA5E06A, 0xB4DE6C, 0xA2D861, 0xC9DE86], 0xFF6F7D);

    private static readonly Weather[] Stormy =
    [
        new("Harvest World", 0x5C62B4, 0xFFD9B8, 0xA8704E, [0xF0CC62, 0xE2B84E, 0xC4CC62, 0xF2D67C, 0xD9B45A, 0xF0DFA0], 0xFF9B54),
        new("Winter World", 0x6FA4E0, 0xEAF4FF, 0x8C9CC4, [0xF6FBFF, 0xE2EEFA, 0xF2F8FF, 0xD6E6F6, 0xF0F7FF, 0xDDEAF8], 0x5FB2F2),
        new("Blossom World", 0xA06CC8, 0xFFE0EC, 0xA86A8C, [0xFBC4D8, 0xF6AECA, 0xFFD2E0, 0xF3B8DC, 0xFFC8CE, 0xFBDCEA], 0xEE6FA6),
    ];

    private const int Around = 36, Together = 3;
    private const float Innermost = 2.8f, Wider = 1 + MathF.Tau / Around;

    /// <summary>How much lighter every second square of a meadow is, and how much darker each thread makes a cloth.</summary>
    private const float Mown = .13f, Woven = .36f;

    private static readonly Rgba Plain = 0xFFF8EA;

    private static readonly Rgba[] Cloths = [0x6FC3F2, 0xFFC445, 0xFF8FB0];

    private MeshRecipe? ground, blanket, flowers;

    /// <summary>The cloth in its middle, in the colours of its fields.</summary>
    public MeshRecipe Blanket => blanket ??= new($"{Name} Blanket", 2600, () =>
    {
        const int half = 7;
        var blanket = new Shape();
        for (int x = -half; x < half; x++)
            for (int z = -half; z < half; z++)
                if (new Vector2(x + .5f, z + .5f).Length() < half + .2f)
                    blanket.Add(Kit.Sheet(.45f, .45f, 1, 1).At((x + .5f) * .45f, 0, (z + .5f) * .45f)
                        .Paint((x & 1) != (z & 1) ? Rgba.Lerp(Cloth, Plain, .5f) : (x & 1) == 0 ? Plain : Cloth));
        return blanket;
    });

    /// <summary>Stay when all else has been eaten; like the food, the larger the farther out. None grows on cloth.</summary>
    public MeshRecipe Flowers => flowers ??= new($"{Name} Flowers", 12000, () =>
    {
        const int petals = 5;
        var random = new Random(7);
        var all = new Shape();
        for (float radius = 3.6f; radius < LaidWorld.Edge - 3; radius *= 1.07f)
            for (int i = 0; i < 5; i++)
            {
                var (x, z) = MathF.SinCos(random.NextSingle() * MathF.Tau);
                float size = radius * (.009f + .004f * random.NextSingle());
                if (IsCloth(RingAt(radius))) continue;
                var flower = Flat(size * .8f, size * .3f, 0xFFB021);
                for (int petal = 0; petal < petals; petal++)
                    flower.Add(Flat(size, 0, i % 3 == 0 ? Palette.YellowLight : i % 3 == 1 ? Palette.White : 0xFFB3CF).At(0, 0, size * 1.3f)
                        .TurnY(petal * 360f / petals));
                all.Add(flower.At(x * radius, 0, z * radius));
            }

        return all;

        static Shape Flat(float size, float height, Rgba colour) =>
            Kit.Lathe([(size, height, 0), (0, height + size * .2f, 0)], 7, null, 1).Paint(colour);
    });

    /// <summary>Its top is y = 0: rings of meadow and of tablecloth in turn, in squares that grow outwards as all does that lies on them.</summary>
    public MeshRecipe Ground => ground ??= new(Name, 10000, () =>
    {
        const float edge = LaidWorld.Edge;
        var land = new Shape(
            Kit.Lathe([(edge - 8, -14, 0), (edge + 4, -5, 2), (edge + 3.4f, -.4f, 1), (edge + 1, 0, 0)], 90)
                .Paint((_, n) => n.Y < .7f ? Soil : Fields[^1]),
            Kit.Lathe([(Innermost, 0, 0), (0, 0, 0)], Around * 2).Paint(Fields[0]));
        int ring = 0;
        for (float from = Innermost; from < edge + 1; from *= Wider, ring++)
            for (int side = 0; side < Around; side++)
                AddSquare(land, (from, MathF.Min(from * Wider, edge + 1)), side, SquareColour(ring, side));
        return land;
    });

    /// <summary>How many there are for a storm.</summary>
    public static int Storms => Stormy.Length;

    public static Weather ForStorm(int number) => Stormy[number];

    private static int RingAt(float radius) => (int)MathF.Max(MathF.Log(radius / Innermost) / MathF.Log(Wider), 0);

    private static bool IsCloth(int ring) => ring / Together % 2 == 1;

    /// <summary>Two halves, so that the circle stays round.</summary>
    private static void AddSquare(Shape land, (float Inner, float Outer) ring, int side, Rgba colour)
    {
        int first = land.Corners.Length;
        for (int i = 0; i <= 2; i++)
        {
            var (x, z) = MathF.SinCos((side + i * .5f) * MathF.Tau / Around);
            land.Corner(new(x * ring.Inner, 0, z * ring.Inner), Vector3.UnitY);
            land.Corner(new(x * ring.Outer, 0, z * ring.Outer), Vector3.UnitY);
        }

        for (int i = first; i <= first + 2; i += 2) land.Quad(i, i + 1, i + 3, i + 2);
        foreach (ref var corner in land.Corners[first..]) corner.Colour = colour;
    }

    private Rgba SquareColour(int ring, int side)
    {
        int dark = (ring & 1) + (side & 1);
        if (!IsCloth(ring)) return Rgba.Lerp(Fields[ring / Together % Fields.Length], Plain, dark == 1 ? Mown : 0);
        return Rgba.Lerp(Plain, Cloths[ring / Together / 2 % Cloths.Length], dark * Woven);
    }
}
