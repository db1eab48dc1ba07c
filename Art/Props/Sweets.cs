/*
 * Models sweets from Kit's simple solids, each in a lambda handed to a MeshRecipe with a name and
 * a budget. Parts are shaped about the origin first, then turned and moved, so the order of those
 * calls decides where they end up. Things lists these recipes as its Candies, and Thing takes a
 * collider from the bounds of the mesh, so a new shape here also changes how a sweet rests or
 * rolls.
 */
namespace Quandrel.Art;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>What a sweet shop sells loose: so plain that hundreds may lie about. Tint A is the flavour.</summary>
public static class Sweets
{
    /// <summary>
    /// The ball is squashed to half measures of .14, .0425 and .085, then bent: z moves by 2.2 x²,
    /// which is nothing in the middle and .043 at either tip. The lift by its half height lays it
    /// on y = 0.
    /// </summary>
    public static readonly MeshRecipe JellyBean = new("Jelly Bean", 450, () =>
        Kit.Ball(1, 3).Scale(.14f, .0425f, .085f).Deform(p => p with { Z = p.Z + p.X * p.X * 2.2f }).At(0, .0425f, 0).TintA().Gloss(.8f))
    { Tint = Palette.Red };

    public static readonly MeshRecipe Gumball = new("Gumball", 450,
        () => Kit.Ball(.15f, 3).At(0, .15f, 0).TintA().Gloss(.9f)) { Tint = Palette.Blue };

    /// <summary>A ball in twisted paper.</summary>
    public static readonly MeshRecipe Bonbon = new("Bonbon", 900, () =>
    {
        var bonbon = Kit.Ball(.14f, 3).At(0, .14f, 0).TintA();
        // The profile widens from .03 to .12 and returns to the axis at .09, which leaves a
        // hollow; seven waves of 7% pleat it. The turn lays it along x, and it starts at .12,
        // inside the ball of .14, so the joint is covered.
        foreach (int side in FigureParts.Sides)
            bonbon.Add(Kit.Lathe([(.03f, 0, 0), (.12f, .13f, 0), (0, .09f, 0)], 28, static t => 1 + .07f * MathF.Cos(7 * t), 1)
                .TurnZ(side * -90).At(side * .12f, .14f, 0).TintA(.6f));
        return bonbon.Gloss(.7f);
    })
    { Tint = Palette.Mint };

    /// <summary>A square of a chocolate bar.</summary>
    public static readonly MeshRecipe Chocolate = new("Chocolate", 130, () => new Shape(
        Kit.Box(.36f, .09f, .36f, .025f, 1), Kit.Box(.24f, .05f, .24f, .025f, 1).At(0, .08f, 0)).TintA().Gloss(.4f))
    { Tint = 0x7A4630 };

    /// <summary>Sits and waits with its paws on its belly, 0.42 tall.</summary>
    public static readonly MeshRecipe GummyBear = new("Gummy Bear", 850, () =>
    {
        var bear = new Shape(
            Kit.Ball(1, 2).Scale(.13f, .16f, .11f).At(0, .15f, 0), Kit.Ball(1, 2).Scale(.11f, .10f, .10f).At(0, .34f, 0),
            Kit.Ball(1, 1).Scale(.05f, .035f, .035f).At(0, .32f, .09f));
        foreach (int side in FigureParts.Sides)
            bear.Add(
                Kit.Ball(.04f, 1).At(side * .08f, .43f, 0), Kit.Ball(1, 1).Scale(.035f, .04f, .06f).At(side * .09f, .20f, .09f),
                Kit.Ball(1, 1).Scale(.05f, .05f, .08f).At(side * .09f, .05f, .10f));
        // The belly reaches .01 below zero, so Ground comes after the last part is added.
        return bear.Ground().TintA().Gloss(.8f).Glow(.12f);
    })
    { Tint = Palette.Leaf };

    /// <summary>Stands on its stick, 1.2 tall; its face looks along z.</summary>
    public static readonly MeshRecipe Lollipop = new("Lollipop", 300, () =>
    {
        // Disc and ring share their middle at z = .03: the disc runs from -.03 to .09, and the
        // ring stands out .015 on both faces. The stick ends at .75, within the disc, which begins
        // at .52.
        var pop = new Shape(Kit.Cylinder(.035f, .75f, 0, 6).Paint(Palette.White),
            Kit.Cylinder(.34f, .12f, 0, 18).TurnX(90).At(0, .86f, -.03f).TintA(),
            Kit.Torus(.19f, .075f, 12, 1).TurnX(90).At(0, .86f, .03f).Paint(Palette.White));
        return pop.Gloss(.8f);
    })
    { Tint = Palette.Pink };

    /// <summary>Lies flat, 0.9 long.</summary>
    public static readonly MeshRecipe CandyCane = new("Candy Cane", 300, () =>
        Kit.Tube(Kit.Curve(3, new(-.40f, .06f, .14f), new(-.48f, .06f, -.02f), new(-.32f, .06f, -.12f), new(-.16f, .06f, 0), new(.42f, .06f, .02f)),
            .06f, 7)
            .Paint(static (p, _) => MathF.Sin(p.X * 34 + p.Z * 20) > 0 ? Palette.White : Palette.Red).Gloss(.7f));

    /// <summary>Two scoops in a cone that somebody has put upside down: 0.95 tall. Tints are the flavours.</summary>
    public static readonly MeshRecipe IceCream = new("Ice Cream", 750, () => new Shape(
        Kit.Capsule(1, 2, 16).Scale(.24f, .20f, .24f).At(0, -.04f, 0).TintA(), Kit.Ball(1, 2).Scale(.19f, .16f, .19f).At(0, .38f, 0).TintB(),
        Kit.Cone(.17f, .02f, .46f, 0, 16).At(0, .47f, 0).Paint(0xD99A50, 0xF2C07E)).Ground().Gloss(.3f))
    { Tint = Palette.PinkLight, TintB = Palette.MintLight };

    /// <summary>A jar of them, 1.6 tall; tint A is the lid.</summary>
    public static readonly MeshRecipe SweetJar = new("Sweet Jar", 2900, () =>
    {
        var jar = new Shape(
            Kit.Lathe([(0, 0, 0), (.55f, 0, .1f), (.60f, 1.05f, .2f), (.40f, 1.25f, .04f), (0, 1.25f, 0)], 22, null, 2)
                .Paint(0xD6F2FF, 0xF4FCFF).Gloss(.95f),
            Kit.Cylinder(.46f, .24f, .06f, 22).At(0, 1.22f, 0).TintA().Gloss(.5f), Kit.Ball(.12f, 2).At(0, 1.52f, 0).Paint(Palette.White));
        // The i % 6 below counts on six entries: with fewer the index runs out of range, and a
        // seventh would not be picked.
        Rgba[] flavours = [Palette.Red, Palette.Yellow, Palette.Blue, Palette.Leaf, Palette.Violet, Palette.Orange];
        // The sweets stud the wall and leave the middle empty. Heights run from .14 to .86 twice
        // over; i and i + 13 share one but differ in flavour, as 0 is red and 13 yellow.
        for (int i = 0; i < 26; i++)
        {
            // Golden is in radians, while TurnY takes degrees. Sine goes to x and cosine to z so
            // that each button faces outwards where it sits.
            var (sin, cos) = MathF.SinCos(i * Kit.Golden);
            jar.Add(Kit.Button(.11f, .11f, .05f, 8).TurnY(i * Kit.Golden * 180 / MathF.PI).At(sin * .565f, .14f + i % 13 * .06f, cos * .565f)
                .Paint(flavours[i % 6]).Gloss(.8f));
        }

        return jar;
    })
    { Tint = Palette.Red };
}
