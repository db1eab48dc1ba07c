/*
 * Recipes for a pizza and for the olive on it, and the rule that colours a cut. The pizza is
 * stacked from turned profiles with toppings laid on; Inside then tells from the outer paint what
 * was cut through, so new paints here have to be checked against its limits.
 */
namespace Quandrel.Slicing.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>Lies flat, its middle at the origin; olives live on it.</summary>
public static class PizzaMeshes
{
    private static readonly Rgba Crumb = 0xFFE7B4, Cheese = 0xFFDC78, Sausage = 0xF0705E, Green = 0x8BD46A;

    /// <summary>5.4 across, as thick at its rim as a <see cref="Melon"/> is deep in the middle.</summary>
    public static readonly MeshRecipe Whole = new("Pizza", 9000, static () =>
    {
        // From below: base, rim, sauce, cheese. The cheese waves out to at most 2.0 * 1.055 =
        // 2.11, just inside the sauce's 2.14, so a red edge stays. Whole multiples of the angle
        // let each wavy outline close after a full turn.
        var pizza = new Shape(
            Kit.Lathe([(0, -.28f, 0), (2.4f, -.28f, .1f), (2.4f, .02f, .05f), (0, .02f, 0)], 80, null, 2).Paint(0xD98F43, 0xF2BE72),
            Kit.Lathe([(2.16f, -.27f, .12f), (2.68f, -.27f, .2f), (2.70f, .20f, .2f), (2.20f, .24f, .16f), (2.16f, -.27f, 0)], 90,
                static angle => 1 + .012f * MathF.Sin(angle * 13) + .01f * MathF.Sin(angle * 7 + 1), 3)
                .Paint(static (p, normal) => Rgba.Lerp(0xC9742E, 0xF3B866,
                    Math.Clamp(normal.Y * .6f + .45f + .15f * MathF.Sin(MathF.Atan2(p.Z, p.X) * 9), 0, 1))).Gloss(.15f),
            Kit.Lathe([(0, .025f, 0), (2.14f, .025f, 0), (2.12f, .07f, .03f), (0, .07f, 0)], 70, null, 1).Paint(0xE8452F).Gloss(.3f),
            Kit.Lathe([(0, .075f, 0), (2.0f, .075f, 0), (1.95f, .14f, .05f), (0, .15f, 0)], 90,
                static angle => 1 + .035f * MathF.Sin(angle * 9) + .02f * MathF.Sin(angle * 14 + 2), 2).Paint(0xFFC94E, 0xFFE07E).Gloss(.4f));
        foreach (var (angle, away) in ((float, float)[])[(12, 1.45f), (63, 1.25f), (118, 1.5f), (166, 1.2f), (214, 1.5f), (262, 1.3f), (318, 1.45f),
            (100, .35f), (290, .45f)])
            pizza.Add(Kit.Cylinder(.34f, .09f, .035f, 20).Paint(0xC93A34, 0xE35A4C).Gloss(.5f).At(away, .145f, 0).TurnY(angle));
        // The first turn is about the leaf's own middle, the second, after the shift, about the
        // pizza's. Even ones lie out at 1.85, odd ones at .85.
        for (int i = 0; i < 7; i++)
            pizza.Add(Kit.Ball(.2f, 2).Scale(1.2f, .12f, .62f).TurnY(i * 70).At(i % 2 == 0 ? 1.85f : .85f, .17f, 0).TurnY(i * 51 + 38)
                .Paint(0x2F8F45, 0x55B84E));
        return pizza.Occlude(.25f, .12f, ground: false);
    });

    /// <summary>
    /// The order of the tests counts. Leaves have more green than red; sausage and sauce have less
    /// than half as much (0xC93A34: 58 * 2 &lt; 201); cheese starts at a green of 201, above the
    /// limit of 196; crust ends at 190 and falls through to crumb.
    /// </summary>
    public static Filling Inside { get; } = new(static paint =>
        paint.G > paint.R ? Green : paint.G * 2 < paint.R ? Sausage : paint.G > 0xC4 ? Cheese : Crumb);

    /// <summary>Black and round, a red heart in it, and not amused.</summary>
    public static readonly MeshRecipe Olive = new("Olive", 1500, static () =>
    {
        var olive = Kit.Ball(.29f, 4).Scale(1, 1.12f, .66f).Paint(0x3E5A2A, 0x7FA845).Gloss(.85f);
        foreach (int side in FigureParts.Sides)
            olive.Add(Kit.Button(.088f, .104f, .05f, 14).At(side * .098f, .03f, .155f).Gloss(.6f),
                Kit.Button(.040f, .050f, .02f, 10).At(side * .088f, .02f, .198f).Paint(Palette.Ink).Gloss(.8f));
        // The face is built towards +z, and the last turn brings all of it round to -z.
        return olive.Add(Kit.Button(.060f, .050f, .03f, 10).At(0, -.145f, .155f).Paint(0xF2503F),
            Kit.Ball(.09f, 2).At(0, .31f, 0).Paint(0xF2503F).Gloss(.6f)).TurnY(180);
    });
}
