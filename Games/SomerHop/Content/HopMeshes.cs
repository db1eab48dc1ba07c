namespace Quandrel.SomerHop.Content;

using System.Numerics;
using Quandrel.Art;

/// <summary>What only this game shows.</summary>
internal static class HopMeshes
{
    /// <summary>A ring on the ground, 1 wide.</summary>
    public static readonly MeshRecipe Mark = new("Landing Mark", 150, static () =>
        Kit.Lathe([(.50f, .01f, 0), (.47f, .03f, 0), (.39f, .03f, 0), (.36f, .01f, 0)], 24, null, 1).TintA().Glow(1));

    /// <summary>A palm with sand to stand on.</summary>
    public static readonly MeshRecipe PalmIslet = new("Palm Islet", 3300, static () => Nature.Palm.Shape().Add(
        Kit.Lathe([(1.15f, -.3f, 0), (.95f, .02f, .12f), (.55f, .13f, .2f), (0, .16f, 0)], 28,
            static t => 1 + .07f * MathF.Sin(3 * t) + .04f * MathF.Sin(5 * t + 1), 1)
            .Paint(Palette.Sand)));

    /// <summary>The other shore: a round piece of land with its top at y = 0. Tint A is its top, tint B its side.</summary>
    public static readonly MeshRecipe Land = new("Other Shore", 1500, static () =>
    {
        static float Coast(float t) => 1 + .04f * MathF.Sin(3 * t + 1) + .025f * MathF.Sin(5 * t);
        return new Shape(
            Kit.Lathe([(1.16f, -1.3f, 0), (1.06f, -.6f, .2f), (.97f, -.16f, .1f)], 44, Coast, 2).TintB(),
            Kit.Lathe([(.95f, -.24f, 0), (1, -.10f, .05f), (.95f, 0, .05f), (.6f, 0, 0), (.3f, 0, 0), (0, 0, 0)], 44, Coast, 2).TintA())
            .Scale(Finish.Radius, 1, Finish.Radius);
    }) { Tint = Palette.Grass, TintB = Palette.Sand };
}
