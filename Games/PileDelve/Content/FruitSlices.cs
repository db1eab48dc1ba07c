namespace Quandrel.PileDelve.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>
/// Rings of the first towers are fruit, cut across: peel, pith and flesh. The hue of a ring tells which fruit it is.
/// </summary>
public static class FruitSlices
{
    /// <summary>How far pith and flesh stay away from the edges of a slice.</summary>
    private const float PithRim = .065f, FleshRim = .125f;

    /// <summary>From one layer to the next; the uppermost lies at the height of the slice.</summary>
    private const float Layer = .014f, Thick = .05f;

    private const int ArcPoints = 9;

    private static readonly int[] Counts = [6, 8, 10];

    /// <summary>By <see cref="Counts"/>.</summary>
    private static readonly MeshRecipe[] Citrus = Cut("Citrus", null, 0xFFF6E2, Sacs), Melon = Cut("Melon", 0x2F9E56, 0xE4F7C4, Pips),
        Kiwi = Cut("Kiwi", 0xA8764A, 0xF2F8CE, Seeds);

    /// <summary>What flies about when one is squashed: 1 wide. Tint A.</summary>
    public static readonly MeshRecipe Drop = new("Drop of Juice", 200, static () => Kit.Ball(.5f, 2).TintA().Gloss(.9f).Glow(.15f));

    /// <summary>A crown of juice: 2 wide and 1 high. Tint A.</summary>
    public static readonly MeshRecipe Splash = new("Juice Splash", 1300, static () =>
        Waves.Splash.Shape().Paint(0xF4DCD0, Palette.White).TintA().Gloss(.8f).Glow(.2f));

    /// <summary>One slice of so many that make a whole ring.</summary>
    public static MeshRecipe Of(Rgba hue, int count) => FruitOf(hue)[Array.IndexOf(Counts, count)];

    private static MeshRecipe[] FruitOf(Rgba hue) => hue switch
    {
        { G: var green } when green > hue.R && green > hue.B => Kiwi,
        { R: > 0xE0, G: < 0x8C, B: > 0x3C } => Melon,
        _ => Citrus,
    };

    /// <param name="peel">None: like the flesh.</param>
    /// <param name="inside">What one sees in the flesh, by half of the slice's angle.</param>
    private static MeshRecipe[] Cut(string name, Rgba? peel, Rgba pith, Func<float, Shape> inside) => Array.ConvertAll(Counts, count =>
        new MeshRecipe($"{name} Slice of {count}", 750, () =>
        {
            float half = MathF.PI / count;
            var slice = DelveMeshes.Wedge(count, DelveMeshes.Outer, DelveMeshes.Thickness);
            if (peel is { } own) slice.Paint(own);
            else slice.Paint(0xF4DECF).TintA();
            return slice.At(0, -3 * Layer, 0).Add(Face(half, PithRim, 2).Paint(pith), Face(half, FleshRim, 1).TintA(), inside(half)).Gloss(.5f);
        }));

    private static Shape Sacs(float half)
    {
        var sacs = new Shape();
        foreach (var (radius, aside) in (ReadOnlySpan<(float, float)>)
            [(1.25f, 0), (1.62f, -.42f), (1.62f, .42f), (2.02f, 0), (2.08f, -.64f), (2.08f, .64f)])
            sacs.Add(Grain(radius, aside * half, .17f, .055f).TintA(.45f));
        return sacs;
    }

    private static Shape Pips(float half)
    {
        var pips = new Shape();
        foreach (var (radius, aside) in (ReadOnlySpan<(float, float)>)[(1.35f, 0), (1.72f, -.5f), (1.78f, .42f), (2.08f, -.04f)])
            pips.Add(Grain(radius, aside * half, .1f, .055f).Paint(0x5A2A3C));
        return pips;
    }

    private static Shape Seeds(float half)
    {
        var seeds = new Shape();
        foreach (float aside in (ReadOnlySpan<float>)[-.72f, -.24f, .24f, .72f])
            seeds.Add(Grain(1.24f + MathF.Abs(aside) * .12f, aside * half * .8f, .085f, .035f).Paint(0x3F3450),
                Grain(1.72f, aside * half, .24f, .03f).TintA(.5f));
        return seeds;
    }

    /// <summary>A flat drop that points to the middle of the fruit.</summary>
    private static Shape Grain(float radius, float angle, float length, float wide) =>
        Kit.Plate([new(0, -length), new(wide, length * .3f), new(wide * .5f, length), new(-wide * .5f, length), new(-wide, length * .3f)], Thick)
            .TurnX(-90).At(0, -Thick / 2, -radius).TurnY(float.RadiansToDegrees(angle));

    /// <param name="below">So many layers below the top of the slice.</param>
    private static Shape Face(float half, float rim, int below)
    {
        const float round = .13f;
        var outline = new Vector2[ArcPoints + 2];
        (outline[0], outline[1]) = (On(DelveMeshes.Inner + rim, -1), On(DelveMeshes.Inner + rim, 1));
        for (int i = 0; i < ArcPoints; i++)
        {
            float share = 1 - 2f * i / (ArcPoints - 1);
            outline[i + 2] = On(DelveMeshes.Outer - rim - round * MathF.Pow(share, 8), share);
        }

        return Kit.Plate(outline, Thick).TurnX(-90).At(0, -Thick / 2 - below * Layer, 0);

        Vector2 On(float radius, float share)
        {
            var (sin, cos) = MathF.SinCos((half - MathF.Asin(rim / radius)) * share);
            return new Vector2(sin, cos) * radius;
        }
    }
}
