/*
 * Draws two sets into the shared builder: first coloured pictures of gear, people and fire, then
 * small white signs for actions. Both work alike: a call opens an icon, and the parts below it are
 * laid over each other until the next one is opened. The switch between the sets is the local
 * Sign, declared halfway down.
 */
namespace Quandrel.Art;

/// <summary>What can be made better, and what one does with things.</summary>
public static partial class Icons
{
    private static void Upgrades(IconBuilder b)
    {
        b.Icon("Sword", Medium, 0x3A3F66);
        b.Shape("M88,10 L90,28 L46,72 L30,56 L72,12 Z", 3).Toy(Steel, SteelLow, 0x7486A8, 6, 0.9f);
        b.Stroke("M80,20 L42,58", 3).Fill(Glow(0.9f)).Mark();
        // Crosses the blade at a right angle and is drawn after it, to cover its lower end; the
        // grip then runs on along the blade's line.
        b.Stroke("M25,51 L51,77", 11).Toy(Gold, GoldLow, 0xD87400, 4, 0.8f);
        b.Stroke("M34,68 L17,85", 12).Toy(0x9A6BFF, 0x6C3FE0, 0x47219C, 4);

        b.Icon("Fist", Medium, 0x7A3410);
        b.Box(52, 76, 46, 26, 7).Toy(0x6CCBFF, 0x2386EC, 0x1659AE, 5);
        b.Box(50, 46, 70, 50, 15).Toy(0xFFD3AE, 0xF2A870, 0xC87844, 8, 0.6f);
        // Lines at 34, 50 and 66 split the hand, which spans 15 to 85, into four fingers of nearly
        // equal width.
        foreach (int x in new[] { 34, 50, 66 }) b.Stroke($"M{x},26 L{x},44", 3.5f).Fill(0xC87844).Mark();
        b.Stroke("M20,52 L56,54", 15).Toy(0xFFDDBE, 0xF2B284, 0xC87844, 5);

        b.Icon("Bag", Medium, 0x7E1230);
        b.Stroke("M36,24 C36,8 64,8 64,24", 8).Toy(0xC42645, 0x9F1733, 0x7E1230, 3);
        // Its top at y 21 lies 3 above the ends of the handle, so the handle has to be drawn first
        // to seem fixed behind it.
        b.Box(50, 54, 66, 66, 18).Toy(0xFF8A78, 0xE83F4C, 0xAE1C3B, 9, 0.7f);
        b.Box(50, 70, 44, 28, 8).Toy(0xFFA694, 0xF25A5E, 0xC42645, 5);
        b.Stroke("M20,44 L80,44", 5).Fill(0xB01A36).Mark();
        b.Box(50, 46, 12, 14, 4).Toy(Gold, GoldLow, 0xD87400, 3);

        b.Icon("Worker", Medium, 0x8D5A3C);
        b.Disc(50, 58, 29).Toy(0xFFE0C2, 0xF6BE8C, 0xC98458, 7);
        // Drawn over the face, whose top at y 29 would otherwise show through the hat.
        b.Shape("M22,44 L24,30 C8,20 22,2 36,10 C44,0 58,0 65,10 C80,2 92,20 76,30 L78,44 Z", 3).Toy(White, 0xDDE5F5, 0xA9B6D2, 7);
        b.Disc(40, 60, 4).Fill(0x2E2442).Mark();
        b.Disc(60, 60, 4).Fill(0x2E2442).Mark();
        b.Stroke("M42,72 C47,77 53,77 58,72", 3.5f).Fill(0x8A3B45).Mark();

        b.Icon("Crown", Medium, GoldLine);
        b.Shape("M18,78 L12,30 L34,50 L50,18 L66,50 L88,30 L82,78 Z", 5).Toy(0xFFE95C, 0xFFB01F, 0xE87F00, 9, 0.9f);
        b.Disc(50, 62, 7).Toy(0xFF8CC4, 0xE62C87, 0xA01560, 3).Mark();
        b.Disc(29, 65, 5).Toy(0x7FE3FF, 0x2B9BFA, 0x1767CF, 2).Mark();
        b.Disc(71, 65, 5).Toy(0x7FE3FF, 0x2B9BFA, 0x1767CF, 2).Mark();

        b.Icon("Fire", Medium, 0x9C2A00);
        b.Shape("M52,8 C56,28 82,38 82,62 C82,80 68,90 50,90 C32,90 18,80 18,60 C18,46 28,40 30,28 C38,32 40,38 41,44 C48,36 52,24 52,8 Z", 3)
            .Toy(0xFFA23E, 0xF0442A, 0xB81E1E, 8, 0.7f);
        // Stays well within the outer flame, so it needs no clip.
        b.Shape("M52,46 C54,56 66,60 66,72 C66,82 58,86 50,86 C42,86 34,82 34,72 C34,64 40,62 42,56 C46,58 50,54 52,46 Z", 2)
            .Fill(0xFFF07A, 0xFFB52A).Mark();

        // Has the same values as the local function in Signs. Change both together, or the signs
        // will no longer match.
        void Sign(string name) => b.Icon(name, Small, 0x000000, 7, 0.88f);
        Sign("Trash");
        b.Shape("M24,36 L76,36 L70,86 L30,86 Z", 6).Fill(White, Cloud);
        b.Stroke("M18,26 L82,26", 11).Fill(White);
        b.Stroke("M42,15 L58,15", 9).Fill(White);
        foreach (int x in new[] { 42, 58 }) b.Stroke($"M{x},48 L{x},74", 6).Fill(0x8A8A8A).Mark();
        Sign("Up");
        b.Stroke("M50,24 L50,80", 18).Fill(White, Cloud);
        b.Stroke("M24,46 L50,20 L76,46", 18).Fill(White, Cloud);
        Sign("Next");
        // Mirrors Back around x = 50: its 62, 30, 62 becomes 38, 70, 38, at the same width.
        b.Stroke("M38,20 L70,50 L38,80", 19).Fill(White, Cloud);
        Sign("Turn");
        b.Stroke("M24,60 C18,22 74,12 80,50", 14).Fill(White, Cloud);
        // Its upper edge at y 48 lies 2 above the end of the arc, so head and arc join.
        b.Shape("M62,48 L96,48 L79,72 Z", 4).Fill(White, Cloud);
        Sign("Mail");
        b.Box(50, 50, 84, 60, 10).Fill(White, Cloud);
        b.Stroke("M20,34 L50,56 L80,34", 7).Fill(0x8A8A8A).Mark();
    }
}
