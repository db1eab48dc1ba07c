namespace Quandrel.SomerHop.Content;

using System.Numerics;
using Quandrel.Art;

/// <summary>What only this game shows.</summary>
internal static class HopMeshes
{
    /// <summary>A ring on the ground, 1 wide.</summary>
    public static readonly MeshRecipe Mark = new("Landing Mark", 150, static () =>
        Kit.Lathe([(.50f, .01f, 0), (.47f, .03f, 0), (.39f, .03f, 0), (.36f, .01f, 0)], 24, null, 1).TintA().Glow(1));

    /// <summary>A wafer whose rim is at y = 0, to be held at its tip.</summary>
    public static readonly MeshRecipe Cone = new("Wafer Cone", 500, static () =>
        Kit.Cone(.19f, .03f, .46f, .02f, 16).TurnX(180).Paint(0xD9944A, 0xF4C483).At(0, .04f, 0));

    /// <summary>A ball of ice cream with a skirt: .44 wide.</summary>
    public static readonly MeshRecipe Scoop = new("Scoop", 900, static () =>
        new Shape(Kit.Ball(.21f, 3), Kit.Torus(.17f, .06f, 18, 1).At(0, -.09f, 0)).TintA().Gloss(.35f));

    /// <summary>A round table that is laid for a party: a bare one is the dullest thing to land on.</summary>
    public static readonly MeshRecipe PartyTable = new("Party Table", 1800, static () => Kitchen.Table.Shape().Add(
        Kit.Lathe([(.60f, .787f, 0), (.60f, .80f, 0), (.47f, .80f, 0), (.47f, .787f, 0)], 36, null, 1).Paint(Palette.Yellow),
        Treasure.FlatStar(.36f, .02f).At(0, .785f, 0).Paint(Palette.Red)))
    { Tint = Palette.Red };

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
