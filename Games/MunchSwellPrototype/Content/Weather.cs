namespace Quandrel.MunchSwellPrototype;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>What sky and fields look like. A storm that has emptied a world finds another one next time.</summary>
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

    private static readonly Rgba Plain = 0xFFF8EA;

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

    /// <summary>Stay when all else has been eaten; like the food, the larger the farther out.</summary>
    public MeshRecipe Flowers => flowers ??= new($"{Name} Flowers", 9000, () =>
    {
        var random = new Random(7);
        var all = new Shape();
        for (float radius = 3.6f; radius < LaidWorld.Edge - 3; radius *= 1.055f)
            for (int i = 0; i < 7; i++)
            {
                var (x, z) = MathF.SinCos(random.NextSingle() * MathF.Tau);
                float size = radius * (.024f + .014f * random.NextSingle());
                var petals = i % 3 == 0 ? Palette.YellowLight : i % 3 == 1 ? Palette.White : (Rgba)0xFFB3CF;
                all.Add(Flat(size, 0, petals).At(x * radius, 0, z * radius), Flat(size * .4f, size * .1f, 0xFFB021).At(x * radius, 0, z * radius));
            }

        return all;

        static Shape Flat(float size, float height, Rgba colour) =>
            Kit.Lathe([(size, height, 0), (0, height + size * .1f, 0)], 6, null, 1).Paint(colour);
    });

    /// <summary>Its top is y = 0.</summary>
    public MeshRecipe Ground => ground ??= new(Name, 10000, () =>
    {
        const float edge = LaidWorld.Edge;
        var rings = new (float, float, float)[46];
        for (int i = 0; i < rings.Length; i++) rings[i] = ((edge + 1) * MathF.Pow(1 - i / (rings.Length - 1f), 1.7f), 0, 0);
        return Kit.Lathe([(edge - 8, -14, 0), (edge + 4, -5, 2), (edge + 3.4f, -.4f, 1), .. rings], 90)
            .Paint((p, n) => n.Y < .7f ? Soil : FieldAt(p));
    });

    /// <param name="world">How many a storm has emptied before.</param>
    public static Weather ForStorm(int world) => Stormy[world % Stormy.Length];

    private Rgba FieldAt(Vector3 p)
    {
        float ring = MathF.Max(MathF.Log(new Vector2(p.X, p.Z).Length() / 3.2f) * 2.1f, 0);
        return Fields[Math.Min((int)ring, Fields.Length - 1)];
    }
}
