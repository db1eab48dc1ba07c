/*
 * Builds lawn decorations as mesh recipes: a flower bed, a pond, a picnic and a butterfly wing.
 * Three of them start one shape and add painted parts in loops; Add changes that shape itself, so
 * its result can be dropped. Scales, turns and moves apply in the order written: a part moved out
 * and then turned travels along a circle. Bed and pond share the flower from Bloom.
 */
namespace Quandrel.Art;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>What a lawn is pretty with before anybody has furnished it. All stand on y = 0.</summary>
public static class FrontGarden
{
    private static readonly Rgba[] Petals = [Palette.Red, Palette.White, Palette.Pink, Palette.Violet, Palette.Orange];

    /// <summary>Large flowers on a heap of earth within a ring of pebbles; 1.3 across.</summary>
    public static readonly MeshRecipe FlowerBed = new("Flower Bed", 4200, static () =>
    {
        const int flowers = 17, pebbles = 14;
        const float radius = .60f;
        var bed = Kit.Lathe([(radius, 0, 0), (radius * .8f, .09f, .05f), (0, .15f, 0)], 20, null, 1).Paint(Palette.LeafDark, Palette.Leaf);
        for (int i = 0; i < pebbles; i++)
            bed.Add(Kit.Ball(.085f, 1).Scale(1.35f, .9f, 1).At(0, 0, radius).TurnY(i * 360f / pebbles)
                .Paint(i % 3 == 0 ? Palette.StoneLight : Palette.White));
        for (int i = 0; i < flowers; i++)
        {
            // The square root gives the flowers equal shares of ground; even steps would crowd the
            // middle. From first to last, distance grows from .08 to .48 and height falls from .37
            // to .24.
            float away = radius * .82f * MathF.Sqrt((i + .4f) / flowers), high = .40f - away * .34f;
            var (sin, cos) = MathF.SinCos(i * Kit.Golden);
            // Leans towards +x first, by up to 13 degrees at the rim, and is then turned to its
            // own direction, so it leans outwards. Its foot at .05 is hidden in the earth.
            bed.Add(Bloom(high, Petals[i % Petals.Length]).TurnZ(-away * 26).TurnY(-i * Kit.Golden * 180 / MathF.PI)
                .At(cos * away, .05f, sin * away));
        }

        return bed.Ground().Occlude(.35f, .12f);
    });

    /// <summary>Water with lily pads and reeds in a ring of stones; 2 across.</summary>
    public static readonly MeshRecipe Pond = new("Garden Pond", 3600, static () =>
    {
        const float radius = .88f;
        // The rings at .6 and .3 are level with the rim and only give the colour points to change
        // at. The cube keeps the middle deep blue: the pale share is .04 at .3 and .32 at .6.
        var pond = Kit.Lathe([(radius, 0, 0), (radius, .05f, 0), (.6f, .05f, 0), (.3f, .05f, 0), (0, .05f, 0)], 28, null, 1)
            .Paint(static (p, _) => Rgba.Lerp(0x35BDE8, 0x9DEBF2, MathF.Pow(new Vector2(p.X, p.Z).Length() / radius, 3))).Gloss(1).Glow(.15f);
        const int stones = 17;
        for (int i = 0; i < stones; i++)
            pond.Add(Kit.Ball(.13f + i % 3 * .015f, 1).Scale(1.3f, .8f, 1).At(0, -.01f, radius + .03f).TurnY(i * 360f / stones)
                .Paint(i % 3 == 1 ? Palette.StoneLight : Palette.Cream));
        foreach (var (x, z, size) in (ReadOnlySpan<(float, float, float)>)[(-.52f, .36f, .17f), (-.28f, .56f, .12f), (.52f, -.42f, .15f)])
            pond.Add(Kit.Lathe([(size, .065f, 0), (0, .07f, 0)], 12, null, 1).At(x, 0, z).Paint(Palette.Leaf));
        // Repeats x and z of the first pad; move both together.
        pond.Add(Bloom(.03f, Palette.Pink).Scale(1.2f).At(-.52f, .05f, .36f));
        for (int i = 0; i < 5; i++)
        {
            float x = .42f + i % 3 * .11f, z = .62f - i * .05f, high = .55f + i % 2 * .16f;
            pond.Add(Kit.Tube([new(x, .03f, z), new(x + .03f, high, z)], .016f, 4, cap: 1).Paint(Palette.LeafDark, Palette.Leaf),
                Kit.Capsule(.04f, .2f, 6).At(x + .03f, high - .05f, z).Paint(Palette.Wood));
        }

        return pond.Ground();
    });

    /// <summary>A checked blanket, 1.7 x 1.3, and a cake in the middle of it.</summary>
    public static readonly MeshRecipe Picnic = new("Picnic", 2600, static () =>
    {
        const int columns = 8, rows = 6;
        const float side = .21f;
        var blanket = new Shape();
        for (int i = 0; i < columns * rows; i++)
        {
            int x = i % columns, z = i / columns;
            // Both indices even give red, one odd gives pale red, both odd give white. The squares
            // lie at .03, clear of the white backing, whose top is at .025.
            blanket.Add(Kit.Sheet(side, side, 1, 1).At((x - (columns - 1) / 2f) * side, .03f, (z - (rows - 1) / 2f) * side)
                .Paint((x % 2 + z % 2) switch { 0 => Palette.Red, 1 => 0xFFA59B, _ => Palette.White }));
        }

        blanket.Add(Kit.Box(columns * side + .05f, .025f, rows * side + .05f, .01f, 1).Paint(Palette.White),
            Kit.Cylinder(.27f, .03f, .01f, 20).At(.1f, .03f, 0).Paint(Palette.BlueLight).Gloss(.5f),
            Kit.Cylinder(.20f, .14f, .03f, 20).At(.1f, .06f, 0).Paint(Palette.Cream),
            Kit.Cylinder(.205f, .05f, .025f, 20).At(.1f, .18f, 0).Paint(Palette.Pink).Gloss(.4f));
        // The turn comes between the moves, so the balls circle the cake's middle at x = .1, not
        // the blanket's.
        for (int i = 0; i < 6; i++) blanket.Add(Kit.Ball(.035f, 1).At(.13f, .23f, 0).TurnY(i * 60).At(.1f, 0, 0).Paint(Palette.Red).Gloss(.6f));
        return blanket.Ground().Occlude(.3f, .15f);
    });

    /// <summary>Half of a butterfly: it hangs on its body by x = 0 and looks along +z. Tint A colours it.</summary>
    public static readonly MeshRecipe Wing = new("Butterfly Wing", 60, static () => new Shape(
        Kit.Lathe([(.5f, 0, 0), (0, .02f, 0)], 10, null, 1).Scale(.20f, 1, .15f).At(.12f, 0, .08f),
        Kit.Lathe([(.5f, 0, 0), (0, .02f, 0)], 10, null, 1).Scale(.14f, 1, .13f).At(.09f, 0, -.06f)).TintA().Glow(.3f));

    /// <summary>
    /// The cosine of 2.5 t peaks five times in a full turn, which makes five petals; 15 sides give
    /// each petal three, so keep a multiple of five. White petals get an orange heart, as cream
    /// would hardly show on them.
    /// </summary>
    private static Shape Bloom(float high, Rgba colour) => new(
        Kit.Tube([new(0, 0, 0), new(0, high, 0)], .018f, 3, cap: 1).Paint(Palette.LeafDark),
        Kit.Tube([new(.02f, high * .3f, 0), new(.11f, high * .5f, 0)], .03f, 3, .005f, cap: 1).Paint(Palette.Leaf),
        Kit.Lathe([(0, 0, 0), (.10f, .006f, 0), (.125f, .03f, 0), (0, .045f, 0)], 15, static t => .72f + .28f * MathF.Abs(MathF.Cos(2.5f * t)), 1)
            .At(0, high, 0).Paint(colour),
        Kit.Ball(.04f, 1).At(0, high + .01f, 0).Paint(colour == Palette.White ? Palette.Orange : Palette.Cream));
}
