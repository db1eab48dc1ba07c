/*
 * Draws one coloured toy or treat for each kind of play, as Pack calls it with the shared builder.
 * Parts are stacked from back to front within the icon that was begun last, and loops place those
 * that differ only in position, size or colour. Where a pattern has to end at a curved edge, the
 * body is kept in a variable and the pattern, drawn too large, is clipped to it by Inside.
 */
namespace Quandrel.Art;

using Quandrel.Runtime;

/// <summary>Toys and treats that stand for a kind of play.</summary>
public static partial class Icons
{
    private static void Toys(IconBuilder b)
    {
        b.Icon("GrillRush", Medium, 0x7A3410);
        // Takes no picture of its own, so it has to stand among the calls of the icon it gives a
        // further name to.
        b.Also("Burger");
        // The burger grows from below: each layer overlaps the one before, and the upper bun
        // closes it.
        b.Shape("M14,72 L86,72 C86,84 78,88 70,88 L30,88 C22,88 14,84 14,72 Z", 3).Toy(0xFFC56B, 0xE88F35, 0xB8651C, 6);
        b.Box(50, 66, 82, 14, 7).Toy(0x9A5230, 0x6E3119, 0x4A1D0E, 5, 0.3f);
        b.Shape("M16,55 L84,55 L66,60 L56,71 L44,60 Z", 3).Fill(0xFFD83D, 0xFFB92B);
        b.Stroke("M12,53 C18,60 24,60 30,54 C36,60 44,60 50,54 C56,60 64,60 70,54 C76,60 82,60 88,53", 9).Toy(0x8BE24E, 0x4FB52E, 0x2F8A22, 4);
        var bun = b.Shape("M14,46 C14,22 30,13 50,13 C70,13 86,22 86,46 C86,50 14,50 14,46 Z", 3).Toy(0xFFCB72, 0xEC9238, 0xC06A1C, 10, 0.6f);
        foreach (var (x, y, t) in new[] { (34, 28, -30), (50, 22, 0), (66, 28, 30), (43, 36, -12), (58, 36, 14) })
            b.Oval(x, y, 3.8f, 2.5f, t + 70).Fill(0xFFF2CC).Mark();

        b.Icon("Drink", Medium, 0x8A1730);
        b.Stroke("M54,30 L60,10 L74,7", 7).Toy(0x5FD0FF, 0x2A9DEB, 0x1B6FB5, 3);
        var cupBody = b.Shape("M24,32 L76,32 L69,88 L31,88 Z", 5).Toy(0xFF7383, 0xE02F50, 0xA91439, 8, 0.5f);
        // Reaches from 10 to 90 so that the clip can shape its sides to the cup, which narrows
        // downwards.
        b.Shape("M10,50 L90,50 L90,70 L10,70 Z").Fill(White, 0xF3E7EC).Inside(cupBody);
        b.Disc(50, 60, 7).Fill(0xFFC62F).Mark();
        // Last, as it hides both the lower end of the straw at y 30 and the rim of the cup at 32.
        b.Box(50, 30, 66, 13, 6).Toy(White, 0xDDE5F5, 0xA9B6D2, 4);

        b.Icon("PileDelve", Medium, 0x4B2A7A);
        b.Box(50, 50, 14, 50, 6).Toy(0xFFF0C8, 0xE9C183, 0xB98A48, 5);
        // From the lowest plate up, so each covers the top of the one below. The u makes the
        // colours uint: a plain hex literal of this size would be an int, which as a variable
        // doesn't turn into uint by itself.
        foreach (var (y, w, a, c, d) in new[]
        {
            (80, 40, 0x5CC8FFu, 0x2389E8u, 0x155CB0u), (64, 33, 0x8FE35Au, 0x45B336u, 0x2A8426u), (49, 26, 0xFFD84Au, 0xFFA21Fu, 0xCC7000u),
        })
            b.Box(50, y, w * 2, 18, 9).Toy(a, c, d, 7, 0.8f);
        var ball = b.Disc(50, 24, 18).Toy(0xFF7E74, 0xE5324A, 0xA8163A, 9, 0.7f);
        b.Oval(43, 17, 5.5f, 3.8f, -40).Fill(Glow(0.9f)).Mark();

        b.Icon("BargeBrawl", Medium, 0x5B2E12);
        b.Stroke("M47,14 L47,68", 7).Toy(0xE0A05A, 0xB87434, 0x8A501C, 3);
        b.Shape("M53,18 C80,26 84,46 82,56 L53,56 Z", 3).Toy(0xFFF7E4, 0xF4DDB8, 0xD0AE7C, 6);
        b.Shape("M41,26 L41,56 L20,56 Z", 3).Toy(0xFF8177, 0xE63B4D, 0xAE1C3B, 5);
        // The lower log comes first; the upper one overlaps it by 1 and hides the foot of the mast
        // at y 68.
        foreach (int y in new[] { 77, 65 }) b.Box(50, y, 80, 13, 6.5f).Toy(0xDB9450, 0xAD682F, 0x7E4418, 5);
        b.Stroke("M27,60 L27,84", 5).Fill(0xFFE7B0, 0xE8C17C).Mark();
        b.Stroke("M73,60 L73,84", 5).Fill(0xFFE7B0, 0xE8C17C).Mark();
        b.Stroke("M12,87 C18,82 25,82 31,87 C37,92 45,92 50,87 C55,82 63,82 69,87 C75,92 82,92 88,87", 8).Toy(0x8BE6FF, 0x35B5F2, 0x1B86CC, 3);

        b.Icon("SplashChute", Medium, 0x12488F);
        b.Stroke("M24,30 L24,88", 8).Toy(0xFFD555, 0xFFA928, 0xD07A10, 3);
        b.Stroke("M44,40 L44,88", 8).Toy(0xFFD555, 0xFFA928, 0xD07A10, 3);
        var slide = b.Stroke("M20,22 C44,22 44,68 78,73", 28).Toy(0xFF9A4D, 0xF0602A, 0xB83C12, 7, 0.7f);
        // Starts and ends a little beyond the slide's own path; the clip keeps the water within
        // the slide.
        b.Stroke("M18,19 C48,18 48,64 82,69", 14).Fill(0xA6F0FF, 0x3DBBF5).Inside(slide, 3);
        b.Stroke("M24,19 C46,22 48,54 70,66", 3.5f).Fill(Glow(0.9f)).Mark();
        b.Disc(80, 83, 8.5f).Toy(0xC9F6FF, 0x56C8F7, 0x2A94D8, 4);
        b.Disc(67, 86, 6.5f).Toy(0xC9F6FF, 0x56C8F7, 0x2A94D8, 4);
        b.Disc(90, 70, 3.5f).Toy(0xC9F6FF, 0x56C8F7, 0x2A94D8, 3);

        b.Icon("FuseSprint", Medium, 0x1C3E84);
        b.Stroke("M10,44 L22,44", 6).Fill(0xBFE6FF).Mark();
        b.Stroke("M7,58 L17,58", 6).Fill(0xBFE6FF).Mark();
        b.Shape("M14,76 L90,76 C92,86 86,88 80,88 L24,88 C16,88 12,84 14,76 Z", 2).Toy(White, 0xD5DFF2, 0xA3B2D0, 4);
        var shoe = b.Shape("M28,28 C34,34 42,34 50,26 C58,44 66,52 80,56 C90,59 92,68 91,75 L15,75 C14,58 24,50 28,28 Z", 3)
            .Toy(0x66CBFF, 0x2386EC, 0x1659AE, 9, 0.7f);
        // Begins at x 8, left of the shoe, so that the clip gives the patch the curve of the heel.
        b.Shape("M8,62 C24,60 30,70 46,76 L8,82 Z").Fill(0xFFD23C, 0xFFA51F).Inside(shoe);
        b.Stroke("M50,44 L60,37", 5).Fill(White).Mark();
        b.Stroke("M57,53 L67,45", 5).Fill(White).Mark();
        b.Stroke("M66,60 L75,52", 5).Fill(White).Mark();

        b.Icon("MunchSwell", Medium, 0x7A0F33);
        b.Shape("M12,30 C26,20 74,20 88,30 C94,62 76,84 50,84 C24,84 6,62 12,30 Z", 7).Toy(0xFF7F8C, 0xE82F52, 0xA90F3A, 6, 0.8f);
        // Tongue, teeth and the lines between them are all clipped to this shape, so the mouth can
        // be reshaped without redrawing their outer edges.
        var mouth = b.Shape("M18,34 C30,28 70,28 82,34 C84,58 70,76 50,76 C30,76 16,58 18,34 Z", 3).Fill(0x74102F, 0x4A0822).Mark();
        b.Oval(50, 74, 24, 16).Fill(0xFF9AA8, 0xF0607C).Inside(mouth);
        b.Shape("M12,24 L88,24 L82,47 C66,51 34,51 18,47 Z", 2).Fill(White, 0xDDE5F5).Inside(mouth);
        // Whole numbers have no decimal sign, so the path needs no invariant culture here.
        foreach (int x in new[] { 34, 50, 66 }) b.Stroke($"M{x},26 L{x},50", 2).Fill(0xBCC7E0).Inside(mouth);
        b.Stroke("M20,27 C26,24 32,23 38,22.5", 3.5f).Fill(Glow(0.85f)).Mark();
    }
}
