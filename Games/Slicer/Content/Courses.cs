/*
 * Builds the meshes for the cake and cheese courses, together with the creature that rattles about
 * in each and the rule that colours cut faces. Dish.Cake and Dish.Cheese pick these up. Each
 * recipe assembles painted primitives into one Shape; both creatures get their features from
 * AddFace and are then turned round to look along -z.
 */
namespace Quandrel.Slicing.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>What comes after melon and pizza: a birthday cake seen from the side, and a wheel of cheese with those who wanted it first.</summary>
internal static class Courses
{
    private const float CakeWide = 4.7f, CakeDeep = 1.05f, Bevel = .05f;

    private static readonly Rgba Sponge = 0xF6C77E, Chocolate = 0x9A5B3C, Jam = 0xF0567A, Cream = 0xFFF6EC, Icing = 0xFF9DC4,
        Rind = 0xF08A2E, Curd = 0xFFD24A;

    /// <summary>Five layers, its face along -z, its middle at the origin. Each layer is a body of its own stuff.</summary>
    public static readonly MeshRecipe Cake = new("Layer Cake", 6000, static () =>
    {
        var cake = new Shape();
        // Bottom of the next layer. The five thicknesses add up to 3.42, so the icing starts at
        // 1.22 and the cherries end near 2.16, which keeps the middle close to the origin.
        float height = -2.2f;
        foreach (var (thick, wide, colour, light) in ((float, float, Rgba, Rgba)[])
            [(1.02f, 0, Sponge, 0xFFDFA6), (.26f, .04f, Cream, Cream), (.92f, 0, Chocolate, 0xB8754E), (.24f, .06f, Jam, 0xFF7C98),
                (.98f, 0, Sponge, 0xFFDFA6)])
        {
            // Each body is .01 thinner than its step in height, so neighbours never share a face.
            // The fillings, with wide above 0, stick out a little and shine more.
            cake.Add(Kit.Box(CakeWide + wide, thick - .01f, CakeDeep + wide, Bevel, 1, .6f).At(0, height, 0).Paint(colour, light)
                .Gloss(wide > 0 ? .4f : .1f));
            height += thick;
        }

        cake.Add(Kit.Box(CakeWide + .16f, .42f, CakeDeep + .16f, .14f, 3, .6f).At(0, height, 0).Paint(Icing, 0xFFC4DC).Gloss(.5f));
        // Drips sit on the front only, their centres .02 inside the sponge's face, so about half
        // of each shows. A longer one is placed lower.
        foreach (var (x, length) in ((float, float)[])[(-2.0f, .52f), (-1.35f, .26f), (-.7f, .62f), (0, .34f), (.66f, .50f),
            (1.32f, .24f), (1.98f, .58f)])
            cake.Add(Kit.Capsule(.17f, length + .34f, 10).At(x, height - length, -CakeDeep / 2 + .02f).Paint(Icing, 0xFFC4DC).Gloss(.5f));
        for (int i = 0; i < 4; i++)
            cake.Add(Kit.Ball(.30f, 3).Scale(1, 1.12f, 1).At(i * 1.2f - 1.8f, height + .60f, 0).Paint(0xE5383B, 0xFF6B62).Gloss(.8f));
        return cake;
    });

    /// <summary>
    /// Hands back the paint it is given, so every layer goes on inside in its own colour.
    /// </summary>
    public static Filling CakeInside { get; } = new(static paint => paint);

    /// <summary>Rattles about in the cake: red, freckled, with a green collar.</summary>
    public static readonly MeshRecipe Berry = new("Berry", 2700, static () =>
    {
        // Narrows the lower half towards the tip: full width at y = 0, 85 % at -.155 and 70 % at
        // -.31. This has to come before Scale, as it counts on the ball's radius of .31.
        var berry = new Shape(Kit.Ball(.31f, 4).Deform(static p => p with { X = p.X * (1 - .30f * MathF.Max(0, -p.Y) / .31f) }).Scale(1, 1.1f, .64f)
            .Paint(0xD92B3A, 0xFF5A58).Gloss(.8f));
        foreach (var (x, y) in ((float, float)[])[(-.20f, .12f), (.20f, .14f), (-.15f, -.20f), (.15f, -.19f), (0, -.27f)])
            berry.Add(Kit.Button(.020f, .030f, .012f, 8).At(x, y, .155f).Paint(0xFFE08A));
        for (int i = -2; i <= 2; i++)
            berry.Add(Kit.Ball(.09f, 2).Scale(.6f, 1.3f, .5f).TurnZ(i * 38).At(i * .07f, .33f - MathF.Abs(i) * .03f, 0).Paint(0x3FA548, 0x72C95A));
        return AddFace(berry, 0xFF9AA8).TurnY(180);
    });

    /// <summary>5.3 across, lies flat; its holes go deep.</summary>
    public static readonly MeshRecipe Cheese = new("Wheel Of Cheese", 6500, static () =>
    {
        // Curd and rind are separate bodies with a gap of .01 between them, and the rind stands
        // .04 above the curd as a rim.
        var cheese = new Shape(
            Kit.Lathe([(0, -.28f, 0), (2.5f, -.28f, .1f), (2.5f, .20f, .06f), (0, .20f, 0)], 90, null, 2).Paint(Curd, 0xFFE27C).Gloss(.4f),
            Kit.Lathe([(2.51f, -.30f, .08f), (2.68f, -.30f, .1f), (2.68f, .24f, .1f), (2.51f, .24f, .08f), (2.51f, -.30f, 0)], 90, null, 2)
                .Paint(Rind, 0xFFB04C).Gloss(.5f));
        // Flat discs just above the curd's top at .20. Each is moved outwards first and then
        // turned about the centre, so angle and away work as polar coordinates.
        foreach (var (angle, away, size) in ((float, float, float)[])
            [(10, 1.7f, .36f), (52, .9f, .26f), (84, 2.0f, .22f), (124, 1.4f, .40f), (168, 2.0f, .26f), (205, 1.0f, .32f), (248, 1.9f, .34f),
                (290, 1.1f, .22f), (326, 2.0f, .28f), (0, .1f, .24f)])
            cheese.Add(Kit.Cylinder(size, .012f, .004f, 22).At(away, .201f, 0).TurnY(angle).Paint(0xE9A92C));
        return cheese;
    });

    /// <summary>
    /// Tells the bodies apart by paint: the rind's F08A2E has G 8A and B 2E, both below the limits,
    /// while the curd's FFD24A has G D2 and stays curd. The discs' E9A92C counts as rind. New
    /// colours must keep to the right side of these limits.
    /// </summary>
    public static Filling CheeseInside { get; } = new(static paint => paint.G < 0xB8 && paint.B < 0x60 ? Rind : Curd);

    /// <summary>Lives in the cheese, and had not expected company.</summary>
    public static readonly MeshRecipe Mouse = new("Cheese Mouse", 2000, static () =>
    {
        var mouse = Kit.Ball(.30f, 4).Scale(1, .98f, .64f).Paint(0x8E93B8, 0xC3C8E6).Gloss(.4f);
        foreach (int side in FigureParts.Sides)
            mouse.Add(Kit.Button(.15f, .15f, .05f, 14).At(side * .22f, .27f, .02f).Paint(0x8E93B8, 0xC3C8E6),
                Kit.Button(.095f, .095f, .02f, 12).At(side * .22f, .27f, .055f).Paint(0xFFB3C4));
        return AddFace(mouse.Add(Kit.Ball(.045f, 2).At(0, -.045f, .2f).Paint(0xFF7A94)), 0xFF8FA0).TurnY(180);
    });

    /// <summary>
    /// Adds to the shape it is given and returns the same one. It expects a body facing +z whose
    /// front lies near z = .19, as with both callers, so turning must come afterwards. The pupils
    /// sit closer together than the whites and in front of them.
    /// </summary>
    private static Shape AddFace(Shape one, Rgba mouth)
    {
        foreach (int side in FigureParts.Sides)
            one.Add(Kit.Button(.088f, .104f, .05f, 14).At(side * .098f, .03f, .155f).Gloss(.6f),
                Kit.Button(.040f, .050f, .02f, 10).At(side * .088f, .02f, .198f).Paint(Palette.Ink).Gloss(.8f));
        return one.Add(Kit.Button(.050f, .042f, .03f, 10).At(0, -.145f, .155f).Paint(mouth));
    }
}
