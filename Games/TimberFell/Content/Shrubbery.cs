/*
 * Makes the meshes of palms, ferns, skirted trees, bushes and chicks out of simple solids. Each
 * recipe holds a lambda that builds its Shape when called upon. Leaf serves palm and fern, while
 * Skirted and Flowering give one form in several colourings, so a change to any of them alters
 * every plant made with it. Parts are shaped around the origin, then scaled, turned and moved, in
 * that order, since a later turn or scale would shift their places too.
 */
namespace Quandrel.TimberFell.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>What grows between the trees, and is never felled.</summary>
internal static class Shrubbery
{
    private const float High = 1.6f, LeafLong = 1.05f, LeafWide = .34f;
    private const int Leaves = 7;

    /// <summary>The plain form of a palm: 1.8 tall.</summary>
    public static readonly MeshRecipe PlainPalm = new("Plain Palm", 900, static () =>
    {
        var palm = Kit.Lathe([(.2f, 0, 0), (.13f, .3f, 0), (.1f, High, 0)], 7, null, 1).Paint(Palette.Wood, Palette.WoodLight);
        // These leaves hardly rise: the tip ends .3 - .95 = -.65 below its root. Every other one
        // sits .08 lower, so that they don't all spring from one height.
        for (int i = 0; i < Leaves; i++) palm.Add(Leaf(.3f, .95f).TurnY(i * 360f / Leaves).At(0, High - i % 2 * .08f, 0));
        return palm.Ground().Occlude(.5f, .3f);
    });

    /// <summary>Its fronds rise before they hang over: 0.35 tall and 1.5 wide.</summary>
    public static readonly MeshRecipe Fern = new("Fern", 900, static () =>
    {
        // A frond is highest at 1.7 / (2 * 1.5) = .57 of its length, about .48 up, which size
        // brings to .35. Its tip still ends above its root.
        const float size = .72f, rises = 1.7f, falls = 1.5f;
        var fern = new Shape();
        for (int i = 0; i < Leaves; i++) fern.Add(Leaf(rises, falls).Scale(size * (1 - i % 2 * .18f)).TurnY(i * 360f / Leaves));
        return fern.At(0, .05f, 0).Ground().Occlude(.4f, .3f);
    });

    /// <summary>The plain form of a leaf tree, 2.3 tall: three skirts of leaves, as those that are felled have them.</summary>
    public static readonly MeshRecipe
        LeafTree = Skirted("Skirted Tree", Palette.LeafDark, Palette.Leaf, Palette.LeafLight),
        AutumnTree = Skirted("Skirted Autumn Tree", 0xC93A34, 0xF4693A, 0xFF9E58),
        CherryTree = Skirted("Skirted Cherry Tree", 0xE0608F, 0xFF9CC0, 0xFFDCE8);

    /// <summary>Two bushes with flowers and grass before them; tint A colours the petals.</summary>
    public static readonly MeshRecipe
        Thicket = Flowering("Thicket", Palette.LeafDark, Palette.Leaf, Palette.LeafLight),
        AutumnThicket = Flowering("Autumn Thicket", 0xC93A34, 0xF4693A, 0xFF9E58),
        SnowyThicket = Flowering("Snowy Thicket", 0x8FB6E8, 0xC4E0FA, 0xFFFFFF),
        MoonThicket = Flowering("Moon Thicket", 0x2A8FC0, 0x47D6D0, 0xC8FFF0);

    /// <summary>Chicks in the grass, who look at us.</summary>
    public static readonly MeshRecipe Brood = new("Brood", 1100, static () =>
    {
        var brood = new Shape();
        (float, float, float, float)[] chicks = [(-.3f, 0, 165, 1.45f), (.05f, -.25f, 190, 1.25f), (.36f, .06f, 205, 1.35f)];
        foreach (var (x, z, turn, size) in chicks)
            brood.Add(Livestock.Chick.Shape().Scale(size).TurnY(turn).At(x, 0, z));
        foreach (var (x, z) in ((float, float)[])[(-.58f, -.1f), (.62f, -.12f)]) brood.Add(Nature.Tuft.Shape().Scale(1.8f).At(x, 0, z));
        return brood;
    });

    private static MeshRecipe Skirted(string name, Rgba dark, Rgba middle, Rgba light) => new(name, 900, () =>
    {
        // Two sides to a scallop are the least that can show it: cos(8t) in steps of a sixteenth
        // turn is 1, -1, 1 and so on, a radius of 1.06 and .94 by turns.
        const int skirts = 3, scallops = 8, sides = 2 * scallops;
        var tree = Kit.Lathe([(.22f, 0, 0), (.14f, .2f, 0), (.12f, .9f, 0)], 7, null, 1).Paint(Palette.WoodDark, Palette.Wood);
        for (int i = 0; i < skirts; i++)
        {
            // Skirts overlap: the lowest runs from .66 to 1.38, and the next begins at 1.04. Each
            // is turned 22.5 degrees further, half a scallop, so its crests lie over the hollows
            // below. The top one gets the full light colour.
            float wide = .86f - i * .16f, y = .66f + i * .38f;
            tree.Add(Kit.Lathe([(0, y + .1f, 0), (wide, y, .06f), (wide * .9f, y + .42f, .34f), (0, y + .72f, .3f)],
                sides, static t => 1 + .06f * MathF.Cos(scallops * t), 1).TurnY(i * 180f / scallops)
                .PaintLeaves(dark, middle, Rgba.Lerp(middle, light, (i + 1f) / skirts)));
        }

        return tree.Occlude(.6f, .35f);
    });

    private static MeshRecipe Flowering(string name, Rgba dark, Rgba middle, Rgba light) => new(name, 1400, () =>
    {
        // Ground and Occlude are applied to the bushes alone, as flowers and grass are added
        // afterwards. Those stand at negative z, towards the viewer.
        var thicket = new Shape(Bush(2, .42f).At(-.2f, .2f, .12f), Bush(5, .31f).At(.36f, .14f, -.02f)).Ground().Occlude(.5f, .3f);
        foreach (var (x, z, size) in ((float, float, float)[])[(-.42f, -.4f, 1.8f), (-.06f, -.46f, 2.1f), (.34f, -.42f, 1.7f)])
            thicket.Add(Nature.Flower.Shape().Scale(size).At(x, 0, z));
        foreach (var (x, z, size) in ((float, float, float)[])[(.68f, -.28f, 1.8f), (-.7f, -.16f, 1.6f)])
            thicket.Add(Nature.Tuft.Shape().Scale(size).At(x, 0, z));
        return thicket;

        Shape Bush(int seed, float radius) => Kit.Crown(seed, radius, 8, 2).Scale(1.1f, .85f, 1).PaintLeaves(dark, middle, light);
    })
    { Tint = Palette.Pink };

    /// <summary>Reaches out along +x, is widest in the middle and hangs over.</summary>
    private static Shape Leaf(float rises, float falls) => Kit.Box(LeafLong, .05f, LeafWide, .02f, 1, .3f).At(LeafLong / 2, 0, 0).Deform(p =>
    {
        // The width factor is about .48 at both ends and 1.45 in the middle. Clamping keeps it
        // within that curve should a point lie beyond the leaf's length.
        float along = Math.Clamp(p.X / LeafLong, 0, 1), wide = .35f + 1.1f * MathF.Sin(along * 2.9f + .12f);
        // The sides droop by their distance from the midrib before widening, which gives the leaf
        // a ridge.
        return new Vector3(p.X, p.Y + rises * along - falls * along * along - MathF.Abs(p.Z) * .45f, p.Z * wide);
    }).PaintLeaves(Palette.LeafDark, Palette.Leaf, Palette.LeafLight);
}
