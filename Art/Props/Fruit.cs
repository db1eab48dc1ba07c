/*
 * Builds small fruit as mesh recipes, each from a few simple solids that are shaped at the origin
 * and then lifted to rest on y = 0.
 */
namespace Quandrel.Art;

using Quandrel.Runtime;

/// <summary>Small fruit for heaps and bowls; larger ones grow in the <see cref="Garden"/>.</summary>
public static class Fruit
{
    public static readonly MeshRecipe Orange = new("Orange", 500, () => new Shape(
        Kit.Ball(.22f, 3).At(0, .22f, 0).Paint(Palette.OrangeDark, Palette.OrangeLight),
        Kit.Button(.05f, .05f, .02f, 5).TurnX(-90).At(0, .435f, 0).Paint(Palette.LeafDark)).Gloss(.3f));

    /// <summary>
    /// The stretch grows with the distance from the middle and pulls the ends to points: x = .25
    /// becomes .30, while x near 0 stays. It must follow the scaling, since on the unit ball it
    /// would be 1.8 times at the tips.
    /// </summary>
    public static readonly MeshRecipe Lemon = new("Lemon", 200, () =>
        Kit.Ball(1, 2).Scale(.25f, .17f, .17f).Deform(static p => p with { X = p.X * (1 + MathF.Abs(p.X) * .8f) }).At(0, .17f, 0)
            .Paint(0xF2B90F, 0xFFE65C).Gloss(.35f));

    public static readonly MeshRecipe Grape = new("Grape", 200,
        () => Kit.Ball(1, 2).Scale(.11f, .13f, .11f).At(0, .13f, 0).TintA().Gloss(.5f)) { Tint = 0x8A4FC4 };

    /// <summary>Two on one stalk.</summary>
    public static readonly MeshRecipe Cherries = new("Cherries", 450, () =>
    {
        var pair = new Shape();
        // Each stalk starts at .19, just inside its cherry's top at .20, and both end at the same
        // point, which joins the pair.
        foreach (int side in FigureParts.Sides)
            pair.Add(
                Kit.Capsule(.10f, .20f, 14).At(side * .11f, 0, 0).Paint(0xB8142C, 0xF0384A).Gloss(.9f),
                Kit.Tube([new(side * .11f, .19f, 0), new(side * .06f, .33f, 0), new(0, .42f, 0)], .016f, 4, -1, 1).Paint(Palette.LeafDark));
        return pair;
    });

    public static readonly MeshRecipe Pear = new("Pear", 260, () => new Shape(
        Kit.Lathe([(0, 0, 0), (.17f, .03f, .1f), (.19f, .20f, .14f), (.09f, .40f, .07f), (0, .47f, 0)], 11, null, 2)
            .Paint(0x9CB52E, 0xDCE968).Gloss(.3f),
        Kit.Cylinder(.018f, .10f, .004f, 5).At(0, .45f, 0).Paint(Palette.WoodDark)));
}
