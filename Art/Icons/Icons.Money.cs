/*
 * Draws currencies and reward tokens: coins, a banknote, gems and stars. Money opens each icon in
 * turn and stacks its shapes from back to front. Depth comes from repeating a shape in another
 * tone with a small shift, and shine from a Glow stroke near the upper left. Outlines that have to
 * hold facets or shine are kept in variables and passed to Inside.
 */
namespace Quandrel.Art;

using Quandrel.Runtime;

/// <summary>Currencies and what counts like one.</summary>
public static partial class Icons
{
    private static void Money(IconBuilder b)
    {
        b.Icon("Coin", Medium, GoldLine);
        var coin = b.Disc(50, 50, 42).Toy(0xFFDF55, 0xFFA81E, 0xD96F00, 8, 0.9f);
        // The dark disc spans y 20 to 80 and the lighter one over it 23 to 80. They meet at the
        // bottom and leave a dark crescent 3 units thick at the top, so the centre looks sunken.
        b.Disc(50, 50, 30).Fill(0xF08C0C, 0xFFC132).Mark();
        b.Disc(50, 51.5f, 28.5f).Fill(0xFFB929, 0xFFCE45).Mark();
        // The darker square sits 2.5 units lower than the bright one drawn over it and shows as
        // its lower edge; the last argument, 45, stands both on a corner.
        b.Box(50, 52, 25, 25, 6, 45).Fill(0xE07C08).Mark();
        b.Box(50, 49.5f, 25, 25, 6, 45).Toy(0xFFF0A0, 0xFFD64A, 0xF09A18, 5, 0.8f).Mark();
        b.Stroke("M20,40 C24,28 32,21 42,18", 5).Fill(Glow(0.85f)).Inside(coin);

        b.Icon("PlayCoin", Medium, 0x0E5A66);
        var chip = b.Disc(50, 50, 42).Toy(0xB4FBEA, 0x3FC9B4, 0x1A8C8F, 8, 0.9f);
        b.Disc(50, 50, 30).Fill(0x1E9E9A, 0x5BDCC6).Mark();
        b.Disc(50, 51.5f, 28.5f).Fill(0x45CDB8, 0x7FEAD6).Mark();
        b.Shape("M50,31 L56,44 L70,46 L60,55 L63,69 L50,62 L37,69 L40,55 L30,46 L44,44 Z", 2).Toy(White, 0xC9FFF2, 0x35B5A5, 4, 0.8f).Mark();
        b.Stroke("M20,40 C24,28 32,21 42,18", 5).Fill(Glow(0.85f)).Inside(chip);

        b.Icon("Bill", Medium, 0x12603A, 4, 0.95f);
        b.Box(54, 40, 78, 46, 7, 8).Toy(0x3FB765, 0x279150, 0x14703C, 5);
        var note = b.Box(48, 56, 84, 50, 8, -5).Toy(0x86E69A, 0x45C46C, 0x1E8F4C, 6, 0.7f);
        b.Box(48, 56, 70, 36, 5, -5).Fill(0x2FA65A).Mark();
        b.Box(48, 56, 65, 31, 4, -5).Fill(0x7FE094, 0x5DD07C).Mark();
        b.Disc(48, 56, 11.5f).Toy(0xEFFFF0, 0xB9F5C4, 0x5DD07C, 5).Mark();
        // The dots follow the note's tilt of -5: 24 units left of its centre at 48,56 the dot is 2
        // lower, and 24 units right it is 2 higher.
        b.Disc(24, 58, 3.5f).Fill(0x2FA65A).Mark();
        b.Disc(72, 54, 3.5f).Fill(0x2FA65A).Mark();

        b.Icon("Penny", Medium, 0x6B2A10);
        b.Disc(50, 50, 42).Toy(0xFFC08A, 0xE57E3E, 0xA94A1C, 8, 0.9f);
        b.Disc(50, 50, 30).Fill(0xB75524, 0xEE9555).Mark();
        b.Disc(50, 51.5f, 28.5f).Fill(0xE8874A, 0xF6A468).Mark();
        b.Shape("M50,30 L70,50 L62,50 L62,67 L38,67 L38,50 L30,50 Z", 3).Toy(0xFFE3C4, 0xFFC592, 0xC9652C, 4, 0.8f).Mark();

        b.Icon("PC", Medium, 0x8C1152);
        // This adds a second name to the icon just opened, so it has to stay after that Icon call.
        b.Also("Gem");
        var gem = b.Shape("M30,20 L70,20 L88,43 L50,84 L12,43 Z", 5).Fill(0xFF8CC4, 0xE62C87);
        // The facets meet at 32,43, 68,43 and 50,92, so a change to one of these points must be
        // made in each facet that uses it, or gaps open. Their outer corners lie beyond the gem
        // and depend on Inside(gem).
        b.Shape("M8,43 L32,43 L50,92 Z").Fill(0xF7509F, 0xD42079).Inside(gem);
        b.Shape("M32,43 L68,43 L50,92 Z").Fill(0xFF79BA, 0xF03E95).Inside(gem);
        b.Shape("M68,43 L96,43 L50,92 Z").Fill(0xDD2C83, 0xB3125F).Inside(gem);
        b.Shape("M28,12 L50,14 L32,43 L4,43 Z").Fill(0xFFC3E2, 0xFF8CC6).Inside(gem);
        b.Shape("M50,12 L68,43 L32,43 Z").Fill(0xFFE6F4, 0xFFA6D4).Inside(gem);
        b.Shape("M50,14 L74,12 L98,43 L68,43 Z").Fill(0xFF9ACD, 0xF2569F).Inside(gem);
        b.Stroke("M27,27 L18,38", 4.5f).Fill(Glow(0.9f)).Mark();

        b.Icon("Amber", Medium, 0x7A3205);
        var amber = b.Shape("M50,10 C57,28 83,44 83,61 C83,79 68,90 50,90 C32,90 17,79 17,61 C17,44 43,28 50,10 Z", 3)
            .Toy(0xFFD873, 0xFF9A1F, 0xC85A04, 9, 0.9f);
        b.Shape("M32,74 C30,55 45,46 66,47 C68,66 54,79 32,74 Z", 2).Fill(0xA84A08, 0xD97812).Inside(amber);
        b.Stroke("M28,79 L55,57", 3.5f).Fill(0xFFC04A).Inside(amber);
        b.Stroke("M26,60 C26,50 34,41 42,32", 5.5f).Fill(Glow(0.9f)).Inside(amber);

        b.Icon("Star", Medium, GoldLine);
        var star = b.Star(50, 53, 5, 46, 24, 8).Toy(0xFFE95C, 0xFFB01F, 0xE87F00, 10, 0.9f);
        b.Stroke("M46,24 L40,37 L27,40", 5).Fill(Glow(0.8f)).Inside(star);

        b.Icon("StarEmpty", Medium, 0x3C4677);
        // The same star measures as in the full star above, so one can stand in for the other
        // without a jump.
        b.Star(50, 53, 5, 46, 24, 8).Toy(0x7D8ABF, 0x5C689E, 0x48538A, 8, 0.25f);

        b.Icon("LevelStar", Medium, 0x0E4C9E);
        var xp = b.Star(50, 53, 5, 46, 24, 8).Toy(0x7FE3FF, 0x2B9BFA, 0x1767CF, 10, 0.9f);
        b.Stroke("M46,24 L40,37 L27,40", 5).Fill(Glow(0.8f)).Inside(xp);

        b.Icon("BoostToken", Medium, 0x47169C);
        var boost = b.Star(50, 50, 6, 48, 34.2f, 9).Toy(0xB98BFF, 0x7A3DF0, 0x5320B8, 9, 0.8f);
        b.Star(50, 50, 6, 37, 27.2f, 7).Fill(0x6229D6, 0x8D54FA).Mark();
        // Both dark chevrons come first and lie 3 units lower than the bright ones, which leaves a
        // shadow beneath each.
        b.Stroke("M32,50 L50,33 L68,50", 11).Fill(0x4A17B0).Mark();
        b.Stroke("M32,70 L50,53 L68,70", 11).Fill(0x4A17B0).Mark();
        b.Stroke("M32,47 L50,30 L68,47", 11).Fill(White, 0xFFF3B8).Mark();
        b.Stroke("M32,67 L50,50 L68,67", 11).Fill(0xFFE26A, 0xFFC02E).Mark();
    }
}
