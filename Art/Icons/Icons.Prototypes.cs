namespace Quandrel.Art;

/// <summary>One picture for each prototype.</summary>
public static partial class Icons
{
    private static void Prototypes(IconBuilder b)
    {
        b.Icon("BoltTwist", Medium, 0x4A2A9A, 4, 0.9f);
        b.Stroke("M18,72 L80,84", 19).Toy(0xFF9DBE, 0xF0648F, 0xB93763, 5, 0.7f);
        b.Stroke("M22,30 L78,74", 20).Toy(0xA98BFF, 0x7449EA, 0x4A2AB4, 6, 0.7f);
        b.Disc(76, 73, 6.5f).Fill(0x2A1A66).Mark();
        b.Disc(28, 33, 21).Toy(0xFFE77A, 0xFFB42E, 0xCC7A10, 7, 0.8f);
        b.Stroke("M18,27 L38,39", 6.5f).Fill(0xA85A0C).Mark();
        b.Stroke("M22,43 L34,23", 6.5f).Fill(0xA85A0C).Mark();

        b.Icon("VillageFuse", Medium, 0x1C5E6A, 4, 0.92f);
        b.Shape("M50,46 L94,69 L50,93 L6,69 Z", 4).Toy(0xB2EC62, 0x62C23C, 0x3B8F2C, 8);
        b.Box(50, 53, 36, 30, 3).Toy(0xFFF3DC, 0xF9DDAA, 0xCFA05C, 4);
        b.Shape("M50,8 L80,41 L20,41 Z", 5).Toy(0xFF8177, 0xE63B4D, 0xAE1C3B, 8, 0.7f);
        b.Box(50, 60, 11, 17, 4).Fill(0x6C3FA8, 0x4A2580).Mark();
        b.Stroke("M6,40 C9,26 15,20 22,17", 5).Fill(White).Mark();
        b.Stroke("M94,40 C91,26 85,20 78,17", 5).Fill(White).Mark();
    }
}
