/*
 * Makes four low crop meshes and picks one of them by row number. Each recipe starts from a bed of
 * soil with three ridges; two of them then set single plants at fixed places, and two share one
 * builder for tufts in rows, differing in height and colours. Farmland calls Of with its block's y
 * coordinate, so blocks side by side get the same mesh.
 */
namespace Quandrel.RailFrenzy.Content;

using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>What the villages grow between the rails: a bed for each block, so low that one sees the track behind it.</summary>
internal static class Fields
{
    private static readonly Rgba Soil = 0x9A5A3C, Ridge = 0xB87449;

    private static readonly MeshRecipe Pumpkins = new("Pumpkin Field", 1900, static () =>
    {
        var field = Bed();
        foreach (var (x, z, size) in (ReadOnlySpan<(float, float, float)>)[(-.22f, .16f, .78f), (.22f, .22f, .58f), (.1f, -.21f, .86f)])
        {
            // Moved .22 out before the turn, so the three leaves spread around the stem; x * 300
            // turns each plant's set differently, by 66 degrees at x = .22.
            for (int i = 0; i < 3; i++)
                field.Add(Leaf(.09f, .15f).At(0, .08f, .22f).TurnY(i * 120 + x * 300).At(x, 0, z).Paint(i == 0 ? Palette.LeafDark : 0x4FA86A));
            field.Add(new Shape(
                Kit.Lathe([(.17f, .04f, .06f), (.27f, .17f, .15f), (.17f, .33f, .08f), (0, .30f, 0)], 24,
                    static t => .9f + .12f * MathF.Abs(MathF.Cos(3 * t)), 1).Paint(Palette.OrangeDark, 0xFF9A3D),
                Kit.Cylinder(.035f, .12f, .01f, 6).At(0, .30f, 0).Paint(Palette.LeafDark)).Scale(size).At(x, .02f, z));
        }

        return field.Occlude(.3f, .15f);
    });

    private static readonly MeshRecipe Sunflowers = new("Sunflower Field", 1900, static () =>
    {
        var field = Bed();
        // Heads are made at the origin, tilted, and only then lifted to the stem's top, so the
        // tilt does not shift them. The cosine of 10 * t cuts ten petals, between .68 and 1 of the
        // outline's radius.
        foreach (var (x, z, high) in (ReadOnlySpan<(float, float, float)>)
            [(-.28f, .05f, .44f), (.02f, .2f, .36f), (.29f, -.02f, .48f), (-.02f, -.26f, .52f)])
            field.Add(
                Kit.Cylinder(.025f, high, .005f, 6).At(x, 0, z).Paint(Palette.LeafDark, Palette.Leaf),
                Leaf(.06f, .13f).At(0, 0, .12f).TurnY(70).At(x, high * .45f, z).Paint(Palette.Leaf),
                Leaf(.06f, .13f).At(0, 0, .12f).TurnY(-70).At(x, high * .6f, z).Paint(Palette.Leaf),
                new Shape(
                    Kit.Lathe([(.2f, 0, 0), (.15f, .03f, 0), (0, .035f, 0)], 30, static t => .84f + .16f * MathF.Cos(10 * t), 1).Paint(0xFFCB45),
                    Kit.Lathe([(.1f, .02f, 0), (.08f, .06f, 0), (0, .07f, 0)], 12, null, 1).Paint(0x7A4630)).TurnX(48).At(x, high, z));
        return field;
    });

    private static readonly MeshRecipe Lavender = new("Lavender Field", 1500, static () => Rows(.38f, (0x4F7F5C, 0x7FB070), (0x8E63E6, 0xC6A6FF)));

    private static readonly MeshRecipe Wheat = new("Wheat Field", 1500, static () => Rows(.46f, (0x8C9A48, 0xC9B75A), (0xE39A34, 0xFFDB86)));

    /// <summary>
    /// Of halves the row in whole numbers, so rows 4 and 5 both get Sunflowers, and row 8 starts
    /// again with Pumpkins.
    /// </summary>
    private static readonly MeshRecipe[] Kinds = [Pumpkins, Lavender, Sunflowers, Wheat];

    /// <summary>The same all along a row, another one in the next.</summary>
    public static MeshRecipe Of(int row) => Kinds[row / 2 % Kinds.Length];

    private static Shape Bed()
    {
        // New for each call, because the callers add their plants to it.
        var bed = Kit.Box(.94f, .05f, .94f, .02f, 1).Paint(Soil);
        for (int i = -1; i <= 1; i++) bed.Add(Kit.Box(.19f, .08f, .88f, .03f, 1).At(i * .29f, 0, 0).Paint(Soil, Ridge));
        return bed;
    }

    /// <summary>Tufts with three ears each.</summary>
    private static Shape Rows(float high, (Rgba Low, Rgba High) leaves, (Rgba Low, Rgba High) ears)
    {
        var field = Bed();
        for (int row = -1; row <= 1; row++)
            for (int i = 0; i < 4; i++)
            {
                // The same .29 as between the ridges in Bed, so that the tufts stand on them.
                float x = row * .29f, z = (i - 1.5f) * .22f;
                field.Add(Kit.Lathe([(.10f, .06f, 0), (.09f, high * .42f, 0), (0, high * .52f, 0)], 7, null, 1).At(x, 0, z)
                    .Paint(leaves.Low, leaves.High));
                // Ears start at .37 of the height, below the leaves' top at .52, so no gap shows
                // between them.
                for (int ear = 0; ear < 3; ear++)
                    field.Add(Kit.Lathe([(.02f, high * .37f, 0), (.042f, high * .63f, 0), (0, high, 0)], 5, null, 1)
                        .At(.05f, 0, 0).TurnY(ear * 120 + i * 40).At(x, 0, z).Paint(ears.Low, ears.High));
            }

        return field;
    }

    private static Shape Leaf(float wide, float length) => Kit.Lathe([(1, 0, 0), (0, .03f, 0)], 6, null, 1).Scale(wide, 1, length);
}
