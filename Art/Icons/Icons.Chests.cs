namespace Quandrel.Art;

using Quandrel.Runtime;

/// <summary>Chests of three makes, closed and open.</summary>
public static partial class Icons
{
    private static void Chest(IconBuilder b, string name, Rgba top, Rgba low, Rgba line, Rgba metal, Rgba metalLow, Rgba metalLine)
    {
        var shade = Rgba.Lerp(low, line, 0.5f);
        for (int open = 0; open < 2; open++)
        {
            b.Icon(open == 0 ? name : name + "Open", Large, line, 2.8f);
            if (open == 0)
            {
                var lid = b.Shape("M13,46 L13,36 C13,20 24,14 36,14 L64,14 C76,14 87,20 87,36 L87,46 Z", 3).Toy(top, low, shade, 9, 0.6f);
                foreach (int x in new[] { 27, 73 })
                    b.Stroke($"M{x},10 L{x},50", 11).Toy(metal, metalLow, Rgba.Lerp(metalLow, metalLine, 0.4f), 4, 0.7f)
                        .Edge(1.2f, Rgba.Lerp(metalLow, metalLine, 0.55f)).Inside(lid);
            }
            else
            {
                var lid = b.Shape("M15,40 L19,14 C20,8 26,6 32,6 L68,6 C74,6 80,8 81,14 L85,40 Z", 3).Toy(top, low, shade, 6, 0.6f);
                b.Shape("M21,40 L24,18 C25,14 28,13 32,13 L68,13 C72,13 75,14 76,18 L79,40 Z", 2).Fill(Rgba.Lerp(line, 0x000000, 0.2f), line).Mark();
                b.Oval(50, 40, 34, 18).Fill(0xFFF3A8, 0xFFC93A).Blur(9);
                bool gems = name == "ChestRuby";
                foreach (var (x, y, r) in new[] { (30, 40, 9), (70, 40, 9), (50, 35, 11), (40, 42, 9), (61, 42, 9) })
                    if (gems || name == "ChestRoyal" && x != 50 && y == 42)
                    {
                        b.Box(x, y - 1, r * 1.75f, r * 1.75f, 3, 45).Fill(0xFF8CC4, 0xE62C87).Edge(1.4f, 0x8C1152).Mark();
                        b.Shape(FormattableString.Invariant($"M{x - r * 0.8f},{y - 2} L{x},{y - r - 0.5f} L{x + r * 0.8f},{y - 2} Z"))
                            .Fill(0xFFD3EA, 0xFF9ACD).Mark();
                    }
                    else b.Disc(x, y, r).Toy(0xFFE25A, 0xFFAE22, 0xD87400, 4, 0.9f).Edge(1.5f, 0xC46A00).Mark();
            }

            var body = b.Shape("M13,50 L87,50 L84,82 C83,86 81,87 77,87 L23,87 C19,87 17,86 16,82 Z", 3)
                .Toy(Rgba.Lerp(top, low, 0.35f), low, shade, 7, 0.5f);
            foreach (int x in new[] { 27, 73 })
                b.Stroke($"M{x},46 L{(x < 50 ? x + 1 : x - 1)},92", 11).Toy(metal, metalLow, Rgba.Lerp(metalLow, metalLine, 0.4f), 4, 0.7f)
                    .Edge(1.2f, Rgba.Lerp(metalLow, metalLine, 0.55f)).Inside(body);
            b.Box(50, 50, 82, 12, 5).Toy(metal, metalLow, Rgba.Lerp(metalLow, metalLine, 0.5f), 4, 0.8f);
            b.Box(50, 57, 22, 26, 7).Toy(metal, metalLow, Rgba.Lerp(metalLow, metalLine, 0.5f), 5, 0.9f).Edge(1.8f, metalLine);
            b.Disc(50, 55, 4).Fill(metalLine).Mark();
            b.Stroke("M50,56 L50,63", 3.6f).Fill(metalLine).Mark();
        }
    }
}
