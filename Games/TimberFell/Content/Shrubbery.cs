namespace Quandrel.TimberFell.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>What only grows around a clearing, where the axe never comes.</summary>
internal static class Shrubbery
{
    private const float High = 1.6f, LeafLong = 1.05f, LeafWide = .34f;
    private const int Leaves = 7;

    /// <summary>The plain form of a palm: 1.8 tall.</summary>
    public static readonly MeshRecipe PlainPalm = new("Plain Palm", 900, static () =>
    {
        var palm = Kit.Lathe([(.2f, 0, 0), (.13f, .3f, 0), (.1f, High, 0)], 7, null, 1).Paint(Palette.Wood, Palette.WoodLight);
        for (int i = 0; i < Leaves; i++) palm.Add(Leaf().TurnY(i * 360f / Leaves).At(0, High - i % 2 * .08f, 0));
        return palm.Ground().Occlude(.5f, .3f);
    });

    /// <summary>Reaches out along +x, is widest in the middle and hangs over.</summary>
    private static Shape Leaf() => Kit.Box(LeafLong, .05f, LeafWide, .02f, 1, .3f).At(LeafLong / 2, 0, 0).Deform(static p =>
    {
        float along = Math.Clamp(p.X / LeafLong, 0, 1), wide = .35f + 1.1f * MathF.Sin(along * 2.9f + .12f);
        return new Vector3(p.X, p.Y + .3f * along - .95f * along * along - MathF.Abs(p.Z) * .45f, p.Z * wide);
    }).PaintLeaves(Palette.LeafDark, Palette.Leaf, Palette.LeafLight);
}
