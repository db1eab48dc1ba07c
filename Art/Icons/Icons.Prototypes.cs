/*
 * Draws one picture for each of seven prototypes, from fixed coordinates and from back to front.
 * Prototypes opens every icon itself. The last two share their tower through Fort, which opens
 * none and only adds to the current icon, so it is called after the ground or hull it stands on.
 * Colours passed to Fort are what sets the two towers apart.
 */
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
        // The two strokes cross at right angles in the middle of the screw head: both have their
        // midpoint at 28,33, the centre of the disc. Shift all three together.
        b.Stroke("M18,27 L38,39", 6.5f).Fill(0xA85A0C).Mark();
        b.Stroke("M22,43 L34,23", 6.5f).Fill(0xA85A0C).Mark();

        b.Icon("VillageFuse", Medium, 0x1C5E6A, 4, 0.92f);
        b.Shape("M50,46 L94,69 L50,93 L6,69 Z", 4).Toy(0xB2EC62, 0x62C23C, 0x3B8F2C, 8);
        b.Box(50, 53, 36, 30, 3).Toy(0xFFF3DC, 0xF9DDAA, 0xCFA05C, 4);
        // The roof ends at y 41, 3 units below the top of the walls, so it has to follow them to
        // hide their upper edge.
        b.Shape("M50,8 L80,41 L20,41 Z", 5).Toy(0xFF8177, 0xE63B4D, 0xAE1C3B, 8, 0.7f);
        b.Box(50, 60, 11, 17, 4).Fill(0x6C3FA8, 0x4A2580).Mark();
        b.Stroke("M6,40 C9,26 15,20 22,17", 5).Fill(White).Mark();
        b.Stroke("M94,40 C91,26 85,20 78,17", 5).Fill(White).Mark();

        b.Icon("SquadDrop", Medium, 0x8A4A1E, 4, 0.92f);
        b.Stroke("M50,30 L50,4", 4).Toy(White, 0xE8E8E8, 0xA7B6CE, 2);
        b.Shape("M51,4 L80,13 L51,22 Z", 2).Toy(0xFF8177, 0xE63B4D, 0xAE1C3B, 4);
        b.Shape("M36,30 L41,30 L41,25 L47,25 L47,30 L53,30 L53,25 L59,25 L59,30 L64,30 L68,62 L32,62 Z", 2)
            .Toy(0xFFE3A8, 0xF7C070, 0xC4803A, 6, 0.7f);
        // The two front towers are mirror images, with each x taken from 100 (12 and 88, 18 and
        // 82), so a change to one path must be repeated in the other. They follow the keep in
        // order to stand before it.
        b.Shape("M12,48 L18,48 L18,43 L25,43 L25,48 L31,48 L31,43 L37,43 L37,48 L41,48 L44,92 L8,92 Z", 2).Toy(0xFFE9B8, 0xFBCB7E, 0xC4803A, 6, 0.7f);
        b.Shape("M59,48 L63,48 L63,43 L69,43 L69,48 L75,48 L75,43 L82,43 L82,48 L88,48 L92,92 L56,92 Z", 2)
            .Toy(0xFFE9B8, 0xFBCB7E, 0xC4803A, 6, 0.7f);
        b.Shape("M42,92 L42,76 C42,66 58,66 58,76 L58,92 Z", 1).Fill(0x5A2E6E, 0x3A1C50).Mark();
        b.Disc(26, 66, 11).Toy(0x8ADBFF, 0x2F8FEA, 0x1A5DAF, 4, 0.9f);
        // The triangle's base at y 57 reaches below the top of the disc at 55, so the two read as
        // one drop.
        b.Shape("M26,52 L31,57 L21,57 Z", 1).Toy(0x8ADBFF, 0x2F8FEA, 0x1A5DAF, 2);

        b.Icon("SquadDropSnow", Medium, 0x24508F, 4, 0.92f);
        b.Stroke("M50,26 L50,4", 4).Toy(White, 0xE8E8E8, 0xA7B6CE, 2);
        b.Shape("M51,4 L80,13 L51,22 Z", 2).Toy(0x7DF0D8, 0x22C3A6, 0x138C7C, 4);
        b.Shape("M32,64 C32,36 40,26 50,26 C60,26 68,36 68,64 Z", 2).Toy(White, 0xD4E6FF, 0x7FA6DE, 6, 0.8f);
        b.Box(24, 74, 32, 36, 4).Toy(White, 0xDCEBFF, 0x7FA6DE, 6, 0.8f);
        b.Box(76, 74, 32, 36, 4).Toy(White, 0xDCEBFF, 0x7FA6DE, 6, 0.8f);
        // The roofs end at y 58, 2 units below the tops of the towers at 56, which leaves no gap.
        b.Shape("M24,30 L42,58 L6,58 Z", 3).Toy(0xC4F0FF, 0x6CC4F7, 0x2A7CCB, 6, 0.9f);
        b.Shape("M76,30 L94,58 L58,58 Z", 3).Toy(0xC4F0FF, 0x6CC4F7, 0x2A7CCB, 6, 0.9f);
        b.Shape("M41,92 L41,76 C41,65 59,65 59,76 L59,92 Z", 1).Fill(0x35509A, 0x1F3068).Mark();
        b.Disc(73, 79, 12).Toy(White, 0xE6F0FF, 0x8FB0E2, 4, 0.9f);
        b.Icon("ShardCarve", Medium, 0x7A2348, 4, 0.92f);
        // The slice's side is kept because the cream and red layers run from x 0 to 100, while the
        // side spans only 7 to 93.
        var side = b.Shape("M7,52 L93,55 L93,87 L7,81 Z", 4).Toy(0xFFDD9C, 0xF3B45C, 0xB8722A, 5);
        b.Shape("M0,58 L100,62 L100,67 L0,62 Z").Fill(White).Inside(side);
        b.Shape("M0,70 L100,75 L100,80 L0,74 Z").Fill(0xF2386E).Inside(side);
        b.Shape("M6,49 L70,27 L95,54 Z", 5).Toy(0xFFC9DE, 0xFF86B3, 0xC94880, 6, 0.7f);
        b.Disc(75, 33, 10).Toy(0xFF8A78, 0xE83F4C, 0xAE1C3B, 6, 0.9f);
        b.Shape("M33,10 L49,13 C49,28 54,38 62,44 C52,54 34,52 24,40 C31,32 34,22 33,10 Z", 2).Toy(0xF6FAFF, 0xB9C6DE, 0x7486A8, 5, 0.9f);
        b.Stroke("M10,9 L56,19", 9).Toy(0xFFB45A, 0xE27F2A, 0xB55812, 3);
        b.Icon("RampartRaiseBoats", Medium, 0x123E7A, 4, 0.86f);
        b.Shape("M4,66 L96,66 L82,92 L18,92 Z", 6).Toy(0xFF8A78, 0xE83F4C, 0xA81C3F, 7);
        // The rail comes after the hull to cover its upper edge, and before Fort, whose walls
        // reach down to y 68 and so stand in front of it.
        b.Box(50, 65, 94, 9, 3).Toy(White, 0xFFF3DC, 0xCFA05C, 3);
        Fort(b, 0x6CC0FF, 0x2A84E8, 0x1659AE);

        b.Icon("RampartRaiseIsland", Medium, 0x3A2478, 4, 0.92f);
        b.Oval(50, 82, 46, 13).Toy(0x8FF0F5, 0x35C5E2, 0x1B86CC, 4);
        b.Oval(50, 73, 39, 12).Toy(0xA6F0C0, 0x4FBF8A, 0x2A8A68, 5);
        // The walls end at y 68, which lies on the green oval spanning 61 to 85, so the tower's
        // height ties the island to this position.
        Fort(b, 0xC6A8FF, 0x8557EA, 0x5326B4);
    }

    /// <summary>A tower with a gate, its battlements and its flag in the colour of its side.</summary>
    private static void Fort(IconBuilder b, uint light, uint plain, uint dark)
    {
        // The pole ends at y 26, and the battlements, drawn later, rise to 24 in the middle and
        // cover its foot.
        b.Stroke("M50,26 L50,4", 5).Fill(0x8A4C22).Mark();
        b.Shape("M52,4 L76,11 L52,19 Z", 2).Toy(0xFFE66A, 0xFFB020, 0xD87400, 3);
        b.Box(50, 50, 46, 36, 3).Toy(White, 0xFFF0D8, 0xD0B08C, 5);
        // Only this part takes the three given colours; pole, flag, walls and gate look the same
        // in both icons. It spans x 20 to 80 over walls from 27 to 73, so it juts out 7 on each
        // side.
        b.Shape("M20,24 L32,24 L32,31 L44,31 L44,24 L56,24 L56,31 L68,31 L68,24 L80,24 L80,42 L20,42 Z", 2).Toy(light, plain, dark, 5, 0.7f);
        b.Box(50, 58, 15, 21, 7).Fill(0x6C3FA8, 0x4A2580).Mark();
    }
}
