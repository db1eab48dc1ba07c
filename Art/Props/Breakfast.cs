/*
 * Holds the recipes for sweets, fruit and baked goods as shared static fields. Creating a field
 * only registers its recipe; the lambda builds the shape later, when the corners are wanted or a
 * fresh Shape is asked for. Inside a lambda the parts are painted, tinted and glossed before they
 * are joined, because those calls change all corners of the shape they are called on. What is
 * called on the joined shape, such as a final Occlude, therefore reaches all its parts.
 */
namespace Quandrel.Art;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>Food by the hundred: seen from an eater of its own size, and so plain that whole heaps of it can lie about.</summary>
public static class Breakfast
{
    /// <summary>
    /// Two colours make a gradient from the lowest corner to the highest. No share of a tint is
    /// set, so the colours passed to Drawn have nothing to act on.
    /// </summary>
    public static readonly MeshRecipe SugarCube = new("Sugar Cube", 50,
        () => Kit.Box(.30f, .30f, .30f, .04f, 1).Paint(0xF3EAE6, Palette.White).Gloss(.2f));

    /// <summary>A ring of cereal; tint A.</summary>
    public static readonly MeshRecipe Loop = new("Cereal Loop", 250, () =>
        Kit.Lathe([(.16f, 0, 0), (.21f, .06f, 0), (.17f, .125f, 0), (.10f, .125f, 0), (.07f, .05f, 0)], 20, null, 1).Smooth().TintA())
    { Tint = Palette.Orange };

    /// <summary>Two shells with cream between them; tint A.</summary>
    public static readonly MeshRecipe Macaron = new("Macaron", 450, () => new Shape(
        Kit.Lathe([(.18f, 0, 0), (.235f, .03f, .03f), (.225f, .10f, 0)], 22, null, 1).TintA(),
        Kit.Lathe([(.205f, .095f, 0), (.205f, .155f, 0)], 22, null, 1).Paint(0xFFF4DE),
        Kit.Lathe([(.235f, .15f, 0), (.24f, .185f, 0), (.20f, .275f, .10f), (0, .30f, 0)], 22, null, 2).TintA()).Gloss(.25f).Occlude(.3f, .08f))
    { Tint = Palette.Pink };

    public static readonly MeshRecipe Cookie = new("Cookie", 650, () =>
    {
        // The wave stays between .97 and 1.03 and repeats five whole times in a full turn of t, so
        // its end meets its start.
        var cookie = Kit.Lathe([(.25f, 0, 0), (.29f, .05f, .03f), (.24f, .115f, .05f), (0, .13f, 0)], 24, t => 1 + .03f * MathF.Sin(5 * t), 1)
            .Paint(0xD08A45, 0xEDB267);
        // Six chips on a spiral: the root puts the first in the middle, the second at .17 * .447 =
        // .076 and the last at .17, which spreads them evenly over the area. The division must be
        // by 5f, as whole numbers would give 0 for all but the last. TurnX(-90) comes before At,
        // so each chip faces up and is then moved.
        for (int i = 0; i < 6; i++)
            cookie.Add(Kit.Button(.045f, .040f, .035f, 7).TurnX(-90)
                .At(.17f * MathF.Cos(i * Kit.Golden) * MathF.Sqrt(i / 5f), .118f, .17f * MathF.Sin(i * Kit.Golden) * MathF.Sqrt(i / 5f))
                .Paint(0x6B3A26));
        return cookie;
    });

    /// <summary>Stands on its leaves, the tip up.</summary>
    public static readonly MeshRecipe Strawberry = new("Strawberry", 700, () =>
    {
        var berry = new Shape(
            Kit.Lathe([(0, .03f, 0), (.15f, .03f, .06f), (.165f, .14f, .1f), (.05f, .36f, .06f), (0, .375f, 0)], 20, null, 2)
                .Paint(0xE02A3C, 0xFF5A4E).Gloss(.5f),
            Treasure.FlatStar(.24f, .03f).Paint(Palette.Leaf));
        // Seeds climb from .10 to .28 while wide shrinks from .172 to about .096, following the
        // berry as it narrows. Each is first pushed out along z and then turned around the axis,
        // so it still faces outwards; steps of 137.5 degrees keep seeds from lining up above each
        // other.
        for (int i = 0; i < 6; i++)
        {
            float up = .10f + i * .036f, wide = .172f - (up - .1f) * .42f;
            berry.Add(Kit.Button(.013f, .02f, .012f, 4).At(0, 0, wide).TurnY(i * 137.5f).At(0, up, 0).Paint(Palette.YellowLight));
        }

        return berry;
    });

    /// <summary>A paper case (tint A), a swirl of cream (tint B) and a cherry.</summary>
    public static readonly MeshRecipe Cupcake = new("Cupcake", 800, () => new Shape(
        Kit.Lathe([(0, 0, 0), (.19f, 0, .01f), (.27f, .26f, 0), (0, .26f, 0)], 28, t => 1 + .035f * MathF.Cos(14 * t), 1).TintA(),
        Kit.Lathe([(.20f, .25f, 0), (.31f, .29f, .05f), (.27f, .37f, .05f), (.21f, .38f, 0), (.23f, .43f, .04f), (.17f, .50f, .04f), (.12f, .51f, 0),
            (.13f, .55f, .03f), (0, .63f, 0)],
            16, null, 1).TintB().Gloss(.3f),
        Kit.Ball(.075f, 2).At(0, .66f, 0).Paint(Palette.Red).Gloss(.9f)).Occlude(.3f, .1f))
    { Tint = Palette.MintLight, TintB = Palette.PinkLight };

    /// <summary>Tint A is the icing.</summary>
    public static readonly MeshRecipe Donut = new("Donut", 1350, () =>
    {
        // Only the icing gets TintA and Gloss, before the two are joined, so the dough keeps its
        // own colour under any tint.
        var donut = new Shape(
            Kit.Lathe([(.10f, .14f, .1f), (.28f, 0, .14f), (.47f, .14f, .14f), (.42f, .22f, 0)], 22, null, 2).Paint(0xE3A457),
            Kit.Lathe([(.455f, .155f, 0), (.44f, .25f, .06f), (.285f, .33f, .12f), (.13f, .24f, .06f), (.11f, .14f, 0)], 22,
                t => 1 + .025f * MathF.Sin(6 * t), 2).TintA().Gloss(.6f));
        Rgba[] sprinkles = [Palette.White, Palette.Yellow, Palette.Blue, Palette.Mint];
        // The first TurnY spins a sprinkle on the spot, the second carries it around the ring in
        // steps of about 25.7 degrees. Between them it moves off the ridge at .285 and sinks as it
        // does: for i = 1 the sine is .863, which gives a radius of .350 and a height of .283.
        for (int i = 0; i < 14; i++)
            donut.Add(Kit.Box(.085f, .03f, .03f, .01f, 1).TurnY(i * 77)
                .At(.285f + .075f * MathF.Sin(i * 2.1f), .30f - .02f * MathF.Abs(MathF.Sin(i * 2.1f)), 0).TurnY(i * 360 / 14f)
                .Paint(sprinkles[i % sprinkles.Length]));
        return donut;
    })
    { Tint = Palette.Pink };

    /// <summary>Lies flat, with a pat of butter.</summary>
    public static readonly MeshRecipe Toast = new("Toast", 400, () => new Shape(
        Slice(1).Paint(0xB9743A), Slice(.87f).Scale(1, 1.14f, 1).At(0, -.002f, 0).Paint(0xFFD78F),
        Kit.Box(.26f, .08f, .22f, .03f, 1).TurnY(24).At(.04f, .155f, .02f).Paint(Palette.YellowLight).Gloss(.6f)));

    /// <summary>Runs for its life: 0.75 tall, looking along +z.</summary>
    public static readonly MeshRecipe GingerbreadMan = new("Gingerbread Man", 1300, () =>
    {
        // One side of the outline, from the top of the head down to between the legs. The first
        // and last points must lie on x = 0, where the mirrored side joins on.
        Vector3[] half = [new(0, .79f, 0), new(.15f, .75f, 0), new(.205f, .62f, 0), new(.13f, .49f, 0), new(.24f, .50f, 0), new(.36f, .57f, 0),
            new(.43f, .49f, 0), new(.37f, .38f, 0),
            new(.17f, .30f, 0), new(.17f, .20f, 0), new(.26f, .06f, 0), new(.18f, -.02f, 0), new(.08f, .03f, 0), new(0, .14f, 0)];
        var outline = new List<Vector2>();
        foreach (var point in Kit.Curve(2, half)) outline.Add(new(point.X, point.Y));
        // Walks back up the other side and skips both ends, which lie on the axis and would be
        // there twice: 5 points become 8. The new points land behind those still to be read.
        for (int i = outline.Count - 2; i > 0; i--) outline.Add(outline[i] with { X = -outline[i].X });
        // The plate is .13 thick, so .065 is half of that, the depth at which the face and buttons
        // are set. It is painted before they join, or they would take its colour.
        var man = Kit.Plate(outline.ToArray(), .13f).Paint(0xB9692F, 0xDB9350);
        man.Add(Kit.Button(.038f, .05f, .012f, 10).At(0, .56f, .065f).Paint(0x6B2A1E));
        // Each x is multiplied by side, so one line serves both halves. The pupils sit .013
        // further out than the whites, or they would sink into them.
        foreach (int side in FigureParts.Sides)
            man.Add(
                Kit.Button(.036f, .046f, .016f, 10).At(side * .078f, .665f, .065f).Paint(Palette.White),
                Kit.Button(.018f, .024f, .012f, 8).At(side * .074f, .66f, .078f).Paint(Palette.Ink),
                Kit.Tube([new(side * .31f, .565f, .07f), new(side * .335f, .40f, .07f)], .017f, 4).Paint(Palette.White),
                Kit.Tube([new(side * .12f, .10f, .07f), new(side * .23f, .14f, .07f)], .017f, 4).Paint(Palette.White));
        // Red at .40, then green at .29.
        for (int i = 0; i < 2; i++)
            man.Add(Kit.Button(.034f, .034f, .025f, 8).At(0, .40f - i * .11f, .065f).Paint(i == 0 ? Palette.Red : Palette.Leaf));
        return man;
    });

    /// <summary>
    /// The last points step down from .235 to .20, which leaves a small hollow in the top.
    /// </summary>
    public static readonly MeshRecipe Blueberry = new("Blueberry", 300, () =>
        Kit.Lathe([(0, 0, 0), (.13f, .02f, .1f), (.13f, .22f, .1f), (.05f, .235f, 0), (.04f, .20f, 0), (0, .20f, 0)], 14, null, 2)
            .Paint(0x3D4FB8, 0x6F86E8).Gloss(.45f));

    /// <summary>
    /// Not painted here, so its colour comes from the tint: this one, unless Drawn is given
    /// another.
    /// </summary>
    public static readonly MeshRecipe Crumb = new("Crumb", 50, () => Kit.Box(.09f, .06f, .08f, .02f, 1).TintA()) { Tint = 0xE0A45C };

    /// <summary>
    /// A slice lying flat with its underside at y = 0. Toast puts a smaller one inside a full one
    /// as the crumb: stretched by 1.14 and lowered by .002 it reaches from -.002 to about .158, so
    /// it shows through the crust, which ends at .14, on both sides.
    /// </summary>
    private static Shape Slice(float size)
    {
        var outline = new Vector2[18];
        for (int i = 0; i < outline.Length; i++)
        {
            float angle = MathF.Tau * i / outline.Length,
                wide = MathF.Pow(MathF.Pow(MathF.Abs(MathF.Cos(angle)), 4) + MathF.Pow(MathF.Abs(MathF.Sin(angle)), 4), -.25f);
            // A rounded square, since wide is 1 along the axes and 1.19 on the diagonals: at 45
            // degrees both coordinates come to about .336, where a circle would have .283.
            var point = new Vector2(MathF.Cos(angle), MathF.Sin(angle)) * wide * .40f;
            // Widens the upper part into the crown of a loaf. The test comes before size is
            // applied, so slices of any size bulge at the same point of their outline.
            if (point.Y > .1f) point.X *= 1.12f;
            outline[i] = point * size;
        }

        // TurnX(90) lays the plate down with the crown towards +z, and .07 is half its thickness.
        return Kit.Plate(outline, .14f).TurnX(90).At(0, .07f, 0);
    }
}
