namespace Quandrel.Shared.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>What stands on horizons: plain forms, about 1 wide, whose tint A is their colour. All stand on y = 0.</summary>
public static class FarLand
{
    public const int PlainCells = 24;

    /// <summary>Ground from -1 to 1.</summary>
    public static readonly MeshRecipe Plain = new("Plain", PlainCells * PlainCells * 2, static () => Kit.Sheet(1, PlainCells).TintA());

    public static readonly MeshRecipe Hill = new("Far Hill", 400, static () => Kit.Lathe(
        [(.62f, -.02f, 0), (.5f, .07f, 0), (.34f, .17f, 0), (.17f, .235f, 0), (0, .25f, 0)], 20,
        static t => 1 + .1f * MathF.Sin(2 * t) + .06f * MathF.Sin(3 * t + 1), 1)
        .Smooth().TintA());

    /// <summary>Steps of rock with a flat top, each a little lighter than the one below.</summary>
    public static readonly MeshRecipe Mesa = new("Far Mesa", 700, static () =>
    {
        var mesa = new Shape();
        foreach (var (wide, low, high, tone) in ((float, float, float, float)[])[(.5f, -.02f, .16f, .86f), (.42f, .14f, .34f, 1),
            (.36f, .33f, .52f, .9f), (.31f, .5f, .62f, 1)])
            mesa.Add(Kit.Lathe([(wide * 1.1f, low, 0), (wide, high - .02f, .02f), (wide * .96f, high, 0), (0, high, 0)], 14,
                static t => 1 + .09f * MathF.Sin(2 * t + .5f) + .07f * MathF.Sin(5 * t), 1).Paint(Rgba.Lerp(0xB06048, Rgba.White, tone)).TintA());
        return mesa;
    });

    /// <summary>A mountain with a cap of snow.</summary>
    public static readonly MeshRecipe Peak = new("Far Peak", 500, static () => Kit.Lathe(
        [(.6f, -.02f, 0), (.43f, .14f, 0), (.3f, .33f, 0), (.19f, .5f, 0), (.09f, .68f, 0), (0, .8f, 0)], 11,
        static t => 1 + .13f * MathF.Sin(3 * t + .4f) + .1f * MathF.Sin(5 * t), 1).Facet().TintA()
        .Paint(static (p, n) => p.Y > .44f + .07f * MathF.Sin(p.X * 40) || n.Y > .72f ? Rgba.White : 0xC9D6F0));

    /// <summary>A hill with a beach around it.</summary>
    public static readonly MeshRecipe Islet = new("Far Islet", 700, static () => new Shape(
        Kit.Lathe([(.66f, -.03f, 0), (.5f, .05f, 0), (0, .06f, 0)], 20, static t => 1 + .1f * MathF.Sin(2 * t + 1), 1).Paint(Palette.SandLight),
        Kit.Lathe([(.46f, .04f, 0), (.4f, .13f, 0), (.26f, .25f, 0), (.1f, .33f, 0), (0, .34f, 0)], 18,
            static t => 1 + .12f * MathF.Sin(2 * t + 1), 1).TintA()));
}
