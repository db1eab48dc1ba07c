/*
 * Draws ten named characters, each a common face with its own headgear on top. Friends calls Racer
 * or Straw for each one; both open the icon and draw the whole face, so hat shapes must follow
 * that call and precede the next. The number passed along selects skin, hair and fringe, and
 * UnderHat is the scale given to the face.
 */
namespace Quandrel.Art;

using Quandrel.Runtime;

/// <summary>Faces with hats: people who are known by name.</summary>
public static partial class Icons
{
    /// <summary>Leaves room over the head.</summary>
    private const float UnderHat = .86f;

    private static void Friends(IconBuilder b)
    {
        Racer(b, 0, "Juniper", UnderHat);
        // Flowers are drawn from left to right, so each overlaps the one before; every blossom
        // gets its centre at once, before the next can cover its edge.
        foreach (var (x, y, colour) in ((float, float, uint)[])[
                (20, 34, 0xFF7FA8), (34, 23, White), (50, 19, 0xFFD23C), (66, 23, 0xFF7FA8), (80, 34, White)])
        {
            b.Disc(x, y, 10).Toy(colour, colour, Rgba.Lerp(colour, 0x8A3B45, .4f), 4);
            b.Disc(x, y, 3.6f).Fill(0xFFB021).Mark();
        }

        Racer(b, 1, "Pirate", UnderHat);
        b.Shape("M4,40 C8,4 92,4 96,40 C74,26 26,26 4,40 Z", 3).Toy(0x4A4468, 0x2E2850, 0x17133A, 7);
        b.Stroke("M8,37 C30,22 70,22 92,37", 4).Fill(0xFFD23C).Mark();
        b.Disc(50, 19, 7).Fill(White).Mark();

        Racer(b, 2, "Bunny", UnderHat);
        // The ears come before the hood, whose edge then covers their lower ends.
        foreach (int x in new[] { 32, 68 })
        {
            b.Oval(x, 16, 9, 18).Toy(0xFFFFFF, 0xF1ECFA, 0xC9C2E0, 5);
            b.Oval(x, 17, 4, 11).Fill(0xFFA9C2).Mark();
        }

        b.Shape("M11,46 C12,14 88,14 89,46 C70,28 30,28 11,46 Z", 3).Toy(0xFFFFFF, 0xF1ECFA, 0xC9C2E0, 6);

        Racer(b, 3, "Wizard", UnderHat);
        b.Shape("M52,-2 C58,10 70,22 76,36 L24,36 C32,22 42,10 52,-2 Z", 3).Toy(0xA77BFF, 0x7A4DF0, 0x4A1FA8, 7);
        // The brim follows the cone because it has to hide the cone's straight foot at y 36.
        b.Oval(50, 36, 45, 9).Toy(0xA77BFF, 0x7A4DF0, 0x4A1FA8, 5);
        b.Star(50, 21, 5, 8, 4, 1).Fill(0xFFE663).Mark();

        Straw(b, 4, "Gardener", 0xF2455C);

        Racer(b, 5, "Chef", UnderHat);
        foreach (var (x, y) in ((float, float)[])[(30, 17), (70, 17), (50, 13)]) b.Disc(x, y, 16).Toy(0xFFFFFF, 0xF3F0F8, 0xC9C2E0, 6);
        b.Box(50, 31, 56, 16, 5).Toy(0xFF6B6B, 0xE8384F, 0xA81E38, 4);

        Racer(b, 6, "Surfer", UnderHat);
        b.Shape("M14,40 C14,4 86,4 86,40 Z", 3).Toy(0x5AB4FF, 0x2D7FE0, 0x174FA0, 8);
        b.Box(50, 37, 78, 13, 6).Toy(0xFFFFFF, 0xEAF1FB, 0xB9C6DC, 4);
        b.Disc(50, 9, 9).Toy(0xFFFFFF, 0xEAF1FB, 0xB9C6DC, 4);

        Racer(b, 7, "Acrobat", UnderHat);
        // The cap is kept for the red stripe, which starts at y 4 and ends at 44, beyond the cap's
        // edges, and so needs Inside(cap).
        var cap = b.Shape("M14,40 C14,6 86,6 86,40 C64,32 36,32 14,40 Z", 3).Toy(0xFFD95C, 0xFFB021, 0xC87C18, 8);
        b.Shape("M38,4 L62,4 L66,44 L34,44 Z").Fill(0xF04358).Inside(cap);
        b.Stroke("M50,14 L50,7", 5).Fill(Steel);
        b.Box(50, 6, 56, 7, 3).Toy(0x6BC7FF, 0x2D94F5, 0x1767CF, 3);

        // Number 0 is also Juniper's and 2 below is also Bunny's, so those pairs share skin, hair
        // and fringe and differ only in name and headgear.
        Straw(b, 0, "Grandpa", 0x43A03B);

        Racer(b, 2, "Queen", UnderHat);
        b.Shape("M22,38 L14,8 L35,22 L50,2 L65,22 L86,8 L78,38 C60,32 40,32 22,38 Z", 3).Toy(0xFFE95C, 0xFFB01F, 0xE87F00, 6, .8f);
        b.Disc(50, 25, 5).Fill(0xF0428A).Mark();
    }

    private static void Straw(IconBuilder b, int face, string name, Rgba band)
    {
        // Racer opens the icon here, so callers of Straw must not open one themselves.
        Racer(b, face, name, UnderHat);
        b.Oval(50, 34, 48, 11).Toy(0xFFE08A, 0xF0AE3C, 0xC87C18, 6, .7f);
        var crown = b.Shape("M26,34 C26,10 34,5 50,5 C66,5 74,10 74,34 C66,39 34,39 26,34 Z", 3).Toy(0xFFE79A, 0xF7BD50, 0xD08A20, 7, .7f);
        // The band runs from x 22 to 78 but the crown only from 26 to 74; Inside(crown) deals with
        // the ends, and the brim, drawn earlier, stays clear of it.
        b.Stroke("M22,29 C34,35 66,35 78,29", 9).Fill(band).Inside(crown);
    }
}
