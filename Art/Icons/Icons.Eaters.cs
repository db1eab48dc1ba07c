/*
 * Draws five animal and monster faces, each begun by a call to Icon and then built from back to
 * front until the next such call. Eaters holds the layout, while paired parts come from looping
 * over Sides, whose -1 and 1 stand for left and right of the middle line x = 50. Mirrored turns
 * corners written for the left into a path for either side, and Glare adds the angry eyes, which
 * go on after the head or they would be covered.
 */
namespace Quandrel.Art;

using Quandrel.Runtime;

/// <summary>Faces of those who cannot get enough.</summary>
public static partial class Icons
{
    private static void Eaters(IconBuilder b)
    {
        b.Icon("Muncher", Medium, 0x3A1C94, 4.2f, .93f);
        // The ears come before the head so that its disc hides their roots: corners 20,34 and
        // 38,20 lie within its radius of 38, and only the tip at 14,6 sticks out.
        foreach (int side in Sides)
            b.Shape(Mirrored(side, 20, 34, 14, 6, 38, 20), 4).Toy(Gold, GoldLow, 0xD87400, 5);
        b.Disc(50, 55, 38).Toy(0xA984FF, 0x7A4BF0, 0x4B22B8, 9, .7f);
        foreach (int side in Sides)
        {
            b.Disc(50 + side * 14, 40, 12.5f).Fill(White).Mark();
            // The pupils sit 12 from the middle and the whites 14, so both eyes look slightly
            // inwards.
            b.Disc(50 + side * 12, 42, 6.5f).Fill(0x2E2442).Mark();
            // The glint is not mirrored: it lies 2.5 left of each pupil, at 35.5 and 59.5, so that
            // the light falls from one side on both eyes.
            b.Disc(47.5f + side * 12, 39, 2.3f).Fill(White).Mark();
        }

        // The mouth is kept because tongue and teeth are larger than it: the tongue reaches down
        // to y 95 and the teeth start at 50, and Inside(mouth) ties both to its outline.
        var mouth = b.Shape("M24,58 C40,64 60,64 76,58 C74,78 64,85 50,85 C36,85 26,78 24,58 Z", 2).Fill(0x74102F, 0x4A0822).Mark();
        b.Oval(50, 84, 17, 11).Fill(0xFF9AA8, 0xF0607C).Inside(mouth);
        b.Shape("M24,50 L76,50 L72,67 C60,71 40,71 28,67 Z", 2).Fill(White, 0xDDE5F5).Inside(mouth);

        b.Icon("Teddy", Medium, 0x5E3216);
        foreach (int side in Sides)
        {
            b.Disc(50 + side * 29, 24, 16).Toy(0xE9A467, 0xC57A3C, 0x935320, 6);
            b.Disc(50 + side * 29, 25, 8).Fill(0xFFD9B0).Mark();
        }

        b.Oval(50, 54, 41, 36).Toy(0xE9A467, 0xC57A3C, 0x935320, 9, .6f);
        b.Oval(50, 68, 19, 15).Fill(0xFFE6C8, 0xFFD3A4).Mark();
        b.Oval(50, 60, 7.5f, 5.5f).Fill(0x4A2412).Mark();
        b.Stroke("M42,72 C45,77 49,76 50,71 C51,76 55,77 58,72", 3.5f).Fill(0x4A2412).Mark();
        Glare(b, 44, 19, 5.5f, 0x7A4020);

        b.Icon("Boar", Medium, 0x3A2338);
        b.Shape("M34,26 L40,6 L48,20 L56,2 L62,20 L70,10 L68,28 Z", 3).Fill(0x5A3E58).Mark();
        foreach (int side in Sides) b.Shape(Mirrored(side, 24, 34, 6, 8, 36, 22), 5).Toy(0xA37A9C, 0x7E5A78, 0x553852, 5);
        b.Oval(50, 54, 39, 34).Toy(0xB58BAE, 0x86627F, 0x5A3E58, 9, .6f);
        b.Oval(50, 69, 21, 14).Toy(0xFFC3CF, 0xF095AC, 0xBE627E, 5, .5f);
        foreach (int side in Sides)
        {
            b.Oval(50 + side * 7, 68, 3, 4.5f).Fill(0x7E2C48).Mark();
            b.Shape(Mirrored(side, 27, 82, 20, 60, 33, 74), 2).Fill(White, 0xE4E2EE).Mark();
        }

        Glare(b, 44, 18, 7, 0x3A2338);

        b.Icon("Kraken", Medium, 0x7E1638, 4.4f, .86f);
        // Each arm starts at 50,56, under the head drawn next, and curls outwards at its end. For
        // 16,66 the curve ends at 6,68; for 84,66 it ends at 94,68.
        foreach (var (x, y) in ((int, int)[])[(16, 66), (84, 66), (32, 78), (68, 78)])
            b.Stroke(FormattableString.Invariant(
                $"M50,56 C{x},54 {x},70 {x},{y} C{x},{y + 8} {x + (x < 50 ? -8 : 8)},{y + 10} {x + (x < 50 ? -10 : 10)},{y + 2}"), 13)
                .Toy(0xF4809A, 0xD8486E, 0x9C2448, 4);
        b.Oval(50, 40, 34, 33).Toy(0xFF93AB, 0xE2557A, 0xA82C52, 9, .7f);
        foreach (var (x, y, size) in ((int, int, int)[])[(38, 16, 5), (54, 13, 4), (66, 21, 5)]) b.Disc(x, y, size).Fill(0xFFD0DB).Mark();
        b.Oval(50, 61, 5, 5.5f).Fill(0x5E0F2A).Mark();
        Glare(b, 43, 15, 8.5f, 0x8E2F4C);

        b.Icon("Dragon", Medium, 0x0E5A34, 4.6f, .82f);
        foreach (int side in Sides)
        {
            b.Shape(Mirrored(side, 24, 30, 16, 4, 30, 10, 40, 26), 3).Toy(0xFFF3C8, 0xF4CF7A, 0xB98A38, 4);
            // The wing corner at x -2 becomes 102 on the right, so the wings go past the 0 to 100
            // grid; this icon also passes .82, the lowest last argument in this method.
            b.Shape(Mirrored(side, 16, 48, -2, 30, 4, 58, 18, 64), 4).Toy(0x6FDB82, 0x33A95A, 0x1E7A42, 4);
        }

        b.Oval(50, 48, 35, 30).Toy(0x7BE58A, 0x3DB765, 0x1F8448, 8, .7f);
        b.Oval(50, 69, 28, 19).Toy(0xA6F0A2, 0x63CC7C, 0x2A9654, 6, .5f);
        foreach (int side in Sides) b.Oval(50 + side * 9, 62, 3.2f, 4.2f, side * 14).Fill(0x14603A).Mark();
        b.Stroke("M32,74 C42,82 58,82 68,74", 3.5f).Fill(0x14603A).Mark();
        b.Shape("M56,78 L66,75 L63,86 Z", 1).Fill(White).Mark();
        Glare(b, 40, 16, 8, 0x14603A);
    }

    /// <summary>
    /// The values are factors as well as a choice of side: 50 + side * d places a part d units left
    /// or right of the middle.
    /// </summary>
    private static ReadOnlySpan<int> Sides => [-1, 1];

    /// <summary>Corners, given for the left side.</summary>
    private static string Mirrored(int side, params ReadOnlySpan<float> corners)
    {
        // The invariant culture matters because a comma parts x from y; a culture with decimal
        // commas would break a number such as 12.5.
        var path = new System.Text.StringBuilder();
        // Corners are read as x, y pairs, so their count must be even; an odd count fails at
        // corners[i + 1]. For 20, 34, 14, 6, 38, 20 the left gives "M20,34 L14,6 L38,20 Z" and the
        // right "M80,34 L86,6 L62,20 Z".
        for (int i = 0; i < corners.Length; i += 2)
            path.Append(System.Globalization.CultureInfo.InvariantCulture,
                $"{(i == 0 ? 'M' : 'L')}{(side < 0 ? corners[i] : 100 - corners[i])},{corners[i + 1]} ");
        return path.Append('Z').ToString();
    }

    /// <summary>Two eyes below angry brows.</summary>
    private static void Glare(IconBuilder b, float y, float aside, float size, Rgba brows)
    {
        // All measures grow with size. With y 44, aside 19 and size 5.5, the right white is at x
        // 69 and its pupil at 67.625, nearer the nose.
        foreach (int side in Sides)
        {
            b.Disc(50 + side * aside, y, size).Fill(White).Mark();
            b.Disc(50 + side * (aside - size * .25f), y + size * .15f, size * .55f).Fill(0x2E2442).Mark();
            // The brow's inner end is lower than its outer end, which makes the look angry: for
            // the same values it climbs from 63.5,39.6 to 74.5,35.75.
            b.Stroke(FormattableString.Invariant($"M{50 + side * (aside - size)},{y - size * .8f} L{50 + side * (aside + size)},{y - size * 1.5f}"),
                5).Fill(brows).Mark();
        }
    }
}
