namespace Quandrel.MunchSwellPrototype;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>What sky and fields look like. A storm that has emptied a world finds another one next time.</summary>
public sealed record Weather(string Name, Rgba SkyTop, Rgba Horizon, Rgba Soil, Rgba[] Fields)
{
    public static readonly Weather Fair = new("Laid World", 0x58BDF7, 0xD8F3FF, 0xB98A5E,
        [0x9ADF5E, 0x8BD453, 0xA5E06A, 0xB4DE6C, 0xA2D861, 0xC9DE86]);

    private static readonly Weather[] Stormy =
    [
        new("Harvest World", 0x5C62B4, 0xFFD9B8, 0xA8704E, [0xF0CC62, 0xE2B84E, 0xC4CC62, 0xF2D67C, 0xD9B45A, 0xF0DFA0]),
        new("Winter World", 0x6FA4E0, 0xEAF4FF, 0x8C9CC4, [0xF6FBFF, 0xE2EEFA, 0xF2F8FF, 0xD6E6F6, 0xF0F7FF, 0xDDEAF8]),
        new("Blossom World", 0xA06CC8, 0xFFE0EC, 0xA86A8C, [0xFBC4D8, 0xF6AECA, 0xFFD2E0, 0xF3B8DC, 0xFFC8CE, 0xFBDCEA]),
    ];

    private MeshRecipe? ground;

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
