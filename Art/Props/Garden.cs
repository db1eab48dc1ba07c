/*
 * Builds a soil bed, crops, fruit and a fish as mesh recipes. Most are lathed or scaled solids
 * with small parts sunk slightly into them, so that no gap shows at the joints. Where TintA is
 * used, the recipe also sets a default Tint, and stalks, leaves and eyes keep their own paint.
 */
namespace Quandrel.Art;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>Fields, crops and fruit.</summary>
public static class Garden
{
    /// <summary>A bed of soil with three furrows, 1 x 1.</summary>
    public static readonly MeshRecipe Soil = new("Soil", 200, () =>
    {
        var soil = Kit.Box(.96f, .07f, .96f, .025f, 1).Paint(0xA66B43);
        // The ridges share the slab's foot and are .11 tall against its .07, so they stand out by
        // .04.
        for (int i = -1; i <= 1; i++) soil.Add(Kit.Box(.20f, .11f, .86f, .05f, 1).At(i * .29f, 0, 0).Paint(0x8C5636, 0xBB7D50));
        return soil;
    });

    /// <summary>A tuft of ripe ears, 0.6 tall.</summary>
    public static readonly MeshRecipe Wheat = new("Wheat", 700, () =>
    {
        var wheat = new Shape();
        for (int i = 0; i < 5; i++)
        {
            var (x, z) = MathF.SinCos(i * Kit.Golden);
            // The first stalk has no lean and stands upright in the middle; the other four spread
            // around it. The height goes .36, .41, .46 and starts again.
            float high = .36f + i % 3 * .05f, lean = i == 0 ? 0 : .09f;
            // The ear's middle is .07 above the stalk's tip and its half height is .10, so it
            // covers the tip by .03.
            wheat.Add(
                Kit.Tube([new(x * lean * .3f, .01f, z * lean * .3f), new(x * lean * 1.5f, high, z * lean * 1.5f)], .012f, 5)
                    .Paint(Palette.GrassDark, Palette.SandDark),
                Kit.Ball(1, 1).Scale(.042f, .10f, .042f).At(x * lean * 1.6f, high + .07f, z * lean * 1.6f)
                    .Paint(Palette.YellowDark, Palette.YellowLight));
        }

        return wheat.Ground();
    });

    public static readonly MeshRecipe Carrot = new("Carrot", 350, () => new Shape(
        Kit.Lathe([(0, 0, 0), (.025f, .01f, .02f), (.10f, .30f, .06f), (0, .34f, 0)], 12, null, 2).Paint(Palette.Orange), Leaf(.16f, 0, 10),
        Leaf(.15f, 130, 22), Leaf(.15f, 250, 22)));

    /// <summary>
    /// The cosine of 4 t gives eight ribs, with five of the 40 sides to each. The profile dips from
    /// .34 to .30 at the axis, and the stalk starts at .29, inside that dip.
    /// </summary>
    public static readonly MeshRecipe Pumpkin = new("Pumpkin", 700, () => new Shape(
        Kit.Lathe([(0, .03f, 0), (.17f, 0, .08f), (.27f, .16f, .2f), (.17f, .34f, .08f), (0, .30f, 0)], 40,
            t => .94f + .10f * MathF.Abs(MathF.Cos(4 * t)), 1).Paint(Palette.OrangeDark, Palette.Orange),
        Kit.Tube([new(0, .29f, 0), new(.01f, .38f, 0), new(.05f, .43f, 0)], .032f, 7, .02f).Paint(Palette.LeafDark)).Occlude(.4f, .1f));

    public static readonly MeshRecipe Apple = new("Apple", 500, () => new Shape(
        Kit.Lathe([(0, .02f, 0), (.07f, 0, .03f), (.15f, .13f, .1f), (.09f, .26f, .05f), (0, .22f, 0)], 16, null, 2).TintA().Gloss(.6f),
        Kit.Tube([new(0, .21f, 0), new(.01f, .31f, 0)], .012f, 5).Paint(Palette.WoodDark),
        Kit.Ball(1, 1).Scale(.06f, .012f, .032f).TurnZ(24).At(.06f, .29f, 0).Paint(Palette.Leaf)))
    { Tint = Palette.Red };

    /// <summary>
    /// The angle is taken about the x axis, so eight dark stripes run from end to end. The paint
    /// comes after the lift and must subtract the same .24. A whole number of stripes lets the
    /// pattern close where the angle jumps.
    /// </summary>
    public static readonly MeshRecipe Melon = new("Melon", 850, () => Kit.Ball(.24f, 4).Scale(1.15f, 1, 1).At(0, .24f, 0)
        .Paint((p, _) => MathF.Sin(MathF.Atan2(p.Y - .24f, p.Z) * 8) > .1f ? Palette.LeafDark : Palette.Leaf).Gloss(.4f));

    public static readonly MeshRecipe Banana = new("Banana", 250, () =>
        Kit.Tube(Kit.Curve(2, new(-.18f, .17f, 0), new(-.10f, .07f, 0), new(.02f, .055f, 0), new(.13f, .11f, 0), new(.18f, .20f, 0)), .05f, 7, .034f)
            .Paint(Palette.Yellow).Gloss(.3f));

    /// <summary>
    /// The tail is drawn along x and turned to point to -z; it starts at -.15, within the body that
    /// ends at -.19. The eyes turn 78 degrees, not 90, to follow the body as it narrows towards the
    /// nose.
    /// </summary>
    public static readonly MeshRecipe Fish = new("Fish", 700, () => new Shape(
        Kit.Ball(1, 3).Scale(.09f, .13f, .22f).At(0, .13f, .03f).TintA().Gloss(.6f),
        Kit.Plate([new(0, -.02f), new(.15f, -.12f), new(.11f, 0), new(.15f, .12f), new(0, .02f)], .035f).TurnY(90).At(0, .13f, -.15f)
            .Paint(Palette.White).TintA(.6f),
        Kit.Button(.028f, .034f, .014f, 10).TurnY(78).At(.078f, .155f, .13f).Paint(Palette.Ink),
        Kit.Button(.028f, .034f, .014f, 10).TurnY(-78).At(-.078f, .155f, .13f).Paint(Palette.Ink)))
    { Tint = Palette.Orange };

    /// <summary>
    /// Set on its foot first, so that it leans about that end; the turn then picks the side it
    /// leans to. The last lift of .31 fits the carrot's top.
    /// </summary>
    private static Shape Leaf(float length, float turn, float lean) =>
        Kit.Ball(1, 1).Scale(.03f, length / 2, .018f).At(0, length / 2, 0).TurnZ(-lean).TurnY(turn).At(0, .31f, 0).Paint(Palette.Leaf);
}
