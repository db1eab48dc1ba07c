/*
 * Draws a single icon, the closed chest, as flat layers on a grid about 100 units wide. Chest
 * opens the icon first, then lays down the lid, the body, the band over their joint and the lock,
 * and later layers cover earlier ones. Lid and body are kept in variables because the metal straps
 * are tied to them through Inside.
 */
namespace Quandrel.Art;

using Quandrel.Runtime;

/// <summary>A chest.</summary>
public static partial class Icons
{
    private static void Chest(IconBuilder b)
    {
        Rgba top = 0x6CC0FF, low = 0x2D86E8, line = 0x12488F, metal = 0xF4F8FF, metalLow = 0xB4C4E0, metalLine = 0x4F5B80;
        var shade = Rgba.Lerp(low, line, 0.5f);
        b.Icon("Chest", Large, line, 2.8f);
        var lid = b.Shape("M13,46 L13,36 C13,20 24,14 36,14 L64,14 C76,14 87,20 87,36 L87,46 Z", 3).Toy(top, low, shade, 9, 0.6f);
        // The straps stand 23 units either side of the middle. They run from y 10 to 50 while the
        // lid spans 14 to 46, so the overshoot relies on Inside(lid).
        foreach (int x in new[] { 27, 73 })
            b.Stroke($"M{x},10 L{x},50", 11).Toy(metal, metalLow, Rgba.Lerp(metalLow, metalLine, 0.4f), 4, 0.7f)
                .Edge(1.2f, Rgba.Lerp(metalLow, metalLine, 0.55f)).Inside(lid);

        var body = b.Shape("M13,50 L87,50 L84,82 C83,86 81,87 77,87 L23,87 C19,87 17,86 16,82 Z", 3)
            .Toy(Rgba.Lerp(top, low, 0.35f), low, shade, 7, 0.5f);
        // The lower end of each strap moves one unit towards the middle, 27 to 28 and 73 to 72, to
        // follow the body's narrowing sides.
        foreach (int x in new[] { 27, 73 })
            b.Stroke($"M{x},46 L{(x < 50 ? x + 1 : x - 1)},92", 11).Toy(metal, metalLow, Rgba.Lerp(metalLow, metalLine, 0.4f), 4, 0.7f)
                .Edge(1.2f, Rgba.Lerp(metalLow, metalLine, 0.55f)).Inside(body);
        // The lid ends at y 46 and the body begins at 50. This band, 12 high around y 50, covers
        // 44 to 56 and so hides the gap; it has to come after both.
        b.Box(50, 50, 82, 12, 5).Toy(metal, metalLow, Rgba.Lerp(metalLow, metalLine, 0.5f), 4, 0.8f);
        b.Box(50, 57, 22, 26, 7).Toy(metal, metalLow, Rgba.Lerp(metalLow, metalLine, 0.5f), 5, 0.9f).Edge(1.8f, metalLine);
        b.Disc(50, 55, 4).Fill(metalLine).Mark();
        b.Stroke("M50,56 L50,63", 3.6f).Fill(metalLine).Mark();
    }
}
