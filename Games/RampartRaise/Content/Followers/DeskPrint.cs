/*
 * Draws the cat, the fish and the stars as one nearly flat mesh, made inside the recipe from
 * discs, triangles, stars and thin bars. The face is built around x 0 by running the same steps
 * for both sides, while fish and stars are placed one by one. What covers what is settled by tiny
 * differences in height, so a part laid over another needs a higher layer.
 */
namespace Quandrel.RampartRaise.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>What is printed on the mat: a cat that dreams of fish among the stars.
/// It fills what has been tidied, and nobody has to carry it.</summary>
public static class DeskPrint
{
    private static readonly Rgba Fur = 0xF6BE78, FurDark = 0xE0935A, Cream = 0xFFEFD2, Line = 0x3D6B66,
        Rose = 0xF59AA0, Sun = 0xF9D772, Sea = 0x8CD0E0;

    /// <summary>7 x 3.4, flat, its upper side towards +z.</summary>
    public static readonly MeshRecipe Look = new("Mat Print", 2600, static () =>
    {
        var print = new Shape(Disc(1.28f, 1.08f, 0, 0, 0, Fur), Disc(.62f, .44f, 0, -.42f, 1, Cream), Disc(.15f, .10f, 0, -.24f, 2, Rose));
        foreach (int side in FigureParts.Sides)
        {
            // The white glints are shifted by +.06 without the side, so that both eyes catch the
            // light from the same direction.
            print.Add(Ear(side, .62f, 0, Fur), Ear(side, .36f, 1, Rose),
                Disc(.19f, .23f, side * .50f, .10f, 2, Line), Disc(.07f, .08f, side * .50f + .06f, .18f, 3, Palette.White),
                Disc(.20f, .13f, side * .86f, -.24f, 1, Rose), Arc(side * .16f, -.42f, .16f, 200, 340));
            // The outer ends lie .24 apart and the inner ones .13, so the three whiskers fan out.
            for (int i = -1; i <= 1; i++)
                print.Add(Stroke(new(side * 1.02f, -.22f + i * .13f), new(side * 1.62f, -.20f + i * .24f)));
        }

        // The middle stripe is .36 long; the outer two end .06 earlier and lean inwards.
        for (int i = -1; i <= 1; i++) print.Add(Stroke(new(i * .26f, .98f), new(i * .20f, .62f + MathF.Abs(i) * .06f), .09f, FurDark));
        Fish(print, -2.55f, .70f, 18, Sea);
        // 196 degrees is a little more than half a turn, so this fish looks back towards the cat,
        // as the first one does from the other side.
        Fish(print, 2.45f, .15f, 196, Rose);
        foreach (var (x, z, size) in ((float, float, float)[])[(-1.9f, -.75f, .26f), (1.85f, 1.25f, .30f), (-3.1f, -.35f, .18f), (2.95f, -1.0f, .34f),
            (-1.75f, 1.45f, .20f), (3.25f, 1.0f, .16f)]) print.Add(Star(x, z, size));
        return print;
    });

    /// <summary>
    /// A flat line from radius 1 to the centre, swept round in 28 steps, gives a disc, which is
    /// then stretched to an oval. Layers lie .004 apart, because overlapping faces at one height
    /// would flicker.
    /// </summary>
    private static Shape Disc(float wide, float deep, float x, float z, int layer, Rgba colour) =>
        Kit.Lathe([(1, 0, 0), (0, 0, 0)], 28, null, 1).Scale(wide, 1, deep).At(x, layer * .004f, z).Paint(colour);

    /// <summary>
    /// Three steps round make a triangle. The rose inside has the same centre and turn as the ear,
    /// only a smaller size and a higher layer.
    /// </summary>
    private static Shape Ear(int side, float size, int layer, Rgba colour) => Kit.Lathe([(1, 0, 0), (0, 0, 0)], 3, null, 1)
        .Scale(size, 1, size).TurnY(side * 24).At(side * .82f, layer * .004f, .88f).Paint(colour);

    /// <summary>
    /// The radius swings between .48 and 1 five times in a round, which makes five points; 20 steps
    /// give four to each, at 1, .74, .48 and .74.
    /// </summary>
    private static Shape Star(float x, float z, float size) => Kit.Lathe([(1, 0, 0), (0, 0, 0)], 20, static t => .74f + .26f * MathF.Cos(5 * t), 1)
        .Scale(size, 1, size).At(x, 0, z).Paint(Sun);

    /// <summary>
    /// Built around the origin with its head towards +x and its tail at -.62, then turned and moved
    /// as a whole.
    /// </summary>
    private static void Fish(Shape print, float x, float z, float turn, Rgba colour) => print.Add(new Shape(
        Disc(.52f, .28f, 0, 0, 0, colour), Kit.Lathe([(1, 0, 0), (0, 0, 0)], 3, null, 1).Scale(.28f, 1, .30f).At(-.62f, 0, 0).Paint(colour),
        Disc(.06f, .07f, .26f, .06f, 1, Line)).TurnY(turn).At(x, 0, z));

    private static Shape Stroke(Vector2 from, Vector2 to, float wide = .045f, Rgba? colour = null)
    {
        var way = to - from;
        // The bar lies along x and is centred between both ends. The angle is negated because a
        // positive turn about y carries +x towards -z.
        return Kit.Box(way.Length(), .012f, wide, .003f, 1).TurnY(-MathF.Atan2(way.Y, way.X) * 180 / MathF.PI)
            .At((from.X + to.X) / 2, .004f, (from.Y + to.Y) / 2).Paint(colour ?? Line);
    }

    private static Shape Arc(float x, float z, float radius, float from, float to)
    {
        // Five straight strokes stand for the curve: from 200 to 340 degrees each covers 28, and
        // as the sine is negative there, the arc hangs below its centre.
        const int steps = 5;
        var arc = new Shape();
        for (int i = 0; i < steps; i++) arc.Add(Stroke(At(i), At(i + 1)));
        return arc;

        Vector2 At(int i)
        {
            var (sin, cos) = MathF.SinCos(float.Lerp(from, to, i / (float)steps) * MathF.PI / 180);
            return new(x + cos * radius, z + sin * radius);
        }
    }
}
