/*
 * Draws the larger coloured pictures of tools, finds and places into the shared builder, one block
 * to an icon. Icon opens a picture and the calls up to the next Icon add its parts, from back to
 * front, so moving a line changes what covers what. Parts that must follow another's edge are
 * drawn too large and held by Inside with the shape kept in a variable; details on top end in
 * Mark.
 */
namespace Quandrel.Art;

using Quandrel.Runtime;

/// <summary>Tools, finds and places.</summary>
public static partial class Icons
{
    private static void Things(IconBuilder b)
    {
        b.Icon("Key", Medium, GoldLine);
        // Never painted: it is kept to cut the hole into the ring below.
        var bow = b.Disc(31, 31, 10);
        // Begins 12.7 from the centre of the ring, between the hole's 10 and the rim's 22, so the
        // ring drawn later hides the joint.
        b.Stroke("M40,40 L80,80", 12).Toy(0xFFD84A, 0xFF9F1F, 0xD87400, 4, 0.8f);
        // Both teeth start on the line of the shaft, where x equals y, and leave it at a right
        // angle.
        b.Stroke("M68,68 L77,59", 10).Toy(0xFFC23A, 0xFF9F1F, 0xD87400, 3);
        b.Stroke("M79,79 L88,70", 10).Toy(0xFFC23A, 0xFF9F1F, 0xD87400, 3);
        b.Disc(31, 31, 22).Toy(0xFFE560, 0xFFAA20, 0xDD7700, 7, 0.9f).Without(bow);
        b.Stroke("M17,27 C20,20 25,16 31,15", 4).Fill(Glow(0.85f)).Mark();

        b.Icon("Map", Medium, 0x6B4A1E);
        b.Shape("M12,24 L37,14 L37,76 L12,88 Z", 3).Toy(0xFFF3D2, 0xF2D9A0, 0xC9A263, 6, 0.6f);
        // Shares its edges x = 37 and x = 63 with the outer sheets but slopes the other way and is
        // darker, which makes the folds. Move a shared corner in both sheets.
        b.Shape("M37,14 L63,24 L63,88 L37,76 Z", 3).Toy(0xF4DFAE, 0xE3C283, 0xB98E4F, 6);
        b.Shape("M63,24 L88,14 L88,76 L63,88 Z", 3).Toy(0xFFF3D2, 0xF2D9A0, 0xC9A263, 6);
        foreach (string dash in new[] { "M22,70 L28,62", "M36,56 L44,54", "M52,58 L60,58" }) b.Stroke(dash, 6).Fill(0xE0344F).Mark();
        // One stroke with two M commands, so both bars of the cross are a single part.
        b.Stroke("M68,40 L82,54 M82,40 L68,54", 7).Fill(0xE0344F).Mark();

        b.Icon("Shield", Medium, 0x0F4590);
        b.Shape("M50,11 C60,20 74,22 86,22 C88,56 76,78 50,90 C24,78 12,56 14,22 C26,22 40,20 50,11 Z", 3).Toy(0xF4F8FF, 0xBFCCE6, 0x8494BC, 5, 0.8f);
        var front = b.Shape("M50,23 C58,29 68,31 76,32 C76,56 67,71 50,79 C33,71 24,56 24,32 C32,31 42,29 50,23 Z", 2)
            .Fill(0x66C6FF, 0x2A86EE).Mark();
        // A plain rectangle over the right half. Inside trims it to the curved face, so only its
        // left edge at x = 50 shows as drawn.
        b.Shape("M50,10 L90,10 L90,90 L50,90 Z").Fill(0x3F9FF2, 0x1C6AD2).Inside(front);

        b.Icon("Sprout", Medium, 0x1C6B3A);
        b.Stroke("M50,90 L50,54", 10).Toy(0x8FDC5A, 0x4CB648, 0x2A8A3C, 4);
        b.Shape("M50,60 C28,62 13,48 11,22 C36,20 51,36 50,60 Z", 3).Toy(0xB4F26A, 0x4CBF4E, 0x2A8F40, 6, 0.8f);
        b.Shape("M50,66 C49,44 64,29 90,32 C88,55 73,68 50,66 Z", 3).Toy(0xD6FA7C, 0x6CCB4E, 0x38983F, 6, 0.8f);
        b.Stroke("M24,33 C31,39 37,45 42,52", 4).Fill(Glow(0.7f)).Mark();

        b.Icon("Cannon", Medium, 0x1B2440);
        b.Stroke("M30,60 L76,28", 30).Toy(0x8C9AC0, 0x4C587E, 0x2C3556, 7, 0.8f);
        // Lies across the mouth of the barrel: 14,20 against the barrel's 46,-32 is nearly a right
        // angle. Turn both together.
        b.Stroke("M70,22 L84,42", 9).Toy(0xA9B6D8, 0x64719A, 0x3B4668, 4);
        b.Disc(40, 70, 19).Toy(0xF2B26A, 0xC9803C, 0x8F5420, 6, 0.7f);
        b.Disc(40, 70, 6).Fill(0x5A3212).Mark();

        b.Icon("Disk", Medium, 0x1B3470);
        b.Shape("M18,14 L74,14 L86,26 L86,86 L14,86 L14,18 Z", 6).Toy(0x6FB6FF, 0x2F7BE6, 0x1D55B4, 7, 0.8f);
        b.Box(49, 27, 42, 24, 3).Fill(Steel, SteelLow).Mark();
        b.Box(60, 27, 11, 16, 2).Fill(0x2E4C8C).Mark();
        b.Box(50, 66, 54, 34, 4).Fill(White, Cloud).Mark();
        b.Stroke("M32,60 L68,60", 4).Fill(0xA9B7D6).Mark();
        b.Stroke("M32,71 L58,71", 4).Fill(0xA9B7D6).Mark();

        b.Icon("Lock", Medium, 0x2F3866);
        // The ends at y 50 reach 9 below the top of the body at 41; the body comes later and hides
        // them.
        b.Stroke("M30,50 L30,34 C30,10 70,10 70,34 L70,50", 13).Toy(Steel, SteelLow, 0x7888A8, 6);
        b.Box(50, 65, 66, 48, 11).Toy(0xFFD44A, 0xFF9F1F, 0xD87400, 7, 0.8f);
        b.Disc(50, 60, 7.5f).Fill(0x7A3A00).Mark();
        b.Stroke("M50,62 L50,74", 7).Fill(0x7A3A00).Mark();

        b.Icon("Bell", Medium, GoldLine);
        b.Disc(50, 83, 9.5f).Toy(0xFF9E1B, 0xE87900, 0xB95800, 5);
        b.Stroke("M50,16 L50,22", 12).Toy(Gold, GoldLow, 0xE07A00, 4);
        var bell = b.Shape("M50,20 C74,20 76,42 77,54 C78,64 84,66 86,72 L14,72 C16,66 22,64 23,54 C24,42 26,20 50,20 Z", 4)
            .Toy(0xFFE05A, 0xFFAB22, 0xE07A00, 10, 0.9f);
        // Drawn straight from 14 to 86; the clip cuts its ends to the flare of the bell.
        b.Stroke("M14,69 L86,69", 6).Fill(0xF08A10).Inside(bell);
        b.Stroke("M35,54 C35,40 39,33 45,30", 6).Fill(Glow(0.8f)).Mark();

        b.Icon("Table", Medium, 0x7E1230);
        b.Stroke("M50,44 L50,80", 10).Toy(0xFFD84A, 0xFF9F1F, 0xD87400, 4);
        b.Oval(50, 84, 22, 8).Toy(0xFFD84A, 0xFF9F1F, 0xD87400, 4);
        // Must follow the leg and the foot: it reaches down to y 56 and so covers the leg's upper
        // end at 44.
        b.Oval(50, 36, 44, 20).Toy(0xFF7F86, 0xE22F4C, 0xA8163A, 6, 0.5f);
        b.Oval(50, 32, 37, 14).Fill(White, 0xF1EBDD).Mark();

        b.Icon("Heart", Medium, 0x8E1034);
        var heart = b.Shape("M50,34 C44,16 14,14 14,42 C14,62 38,76 50,86 C62,76 86,62 86,42 C86,14 56,16 50,34 Z", 4)
            .Toy(0xFF7C8C, 0xF0284E, 0xB80F3A, 11, 0.7f);
        b.Oval(30, 37, 8, 5.5f, -42).Fill(Glow(0.85f)).Inside(heart);

        b.Icon("Paw", Medium, 0x75371A);
        b.Shape("M50,48 C64,48 66,60 74,66 C84,74 76,88 64,84 C54,81 46,81 36,84 C24,88 16,74 26,66 C34,60 36,48 50,48 Z", 2)
            .Toy(0xFFB57A, 0xF0793A, 0xC4521C, 9, 0.6f);
        // Two mirrored pairs: x adds up to 100 and the tilts differ in sign, so change a toe
        // together with its partner.
        foreach (var (x, y, t) in new[] { (18, 46, -24), (38, 26, -8), (62, 26, 8), (82, 46, 24) })
            b.Oval(x, y, 9.5f, 13, t).Toy(0xFFB57A, 0xF58A4B, 0xC4521C, 7, 0.6f);

        b.Icon("Hat", Medium, 0x7A3B0C);
        b.Oval(50, 70, 44, 15).Toy(0xFFE08A, 0xF0AE3C, 0xC87C18, 7, 0.7f);
        var crown = b.Shape("M27,66 C27,30 34,22 50,22 C66,22 73,30 73,66 C66,72 34,72 27,66 Z", 3).Toy(0xFFE79A, 0xF7BD50, 0xD08A20, 9, 0.7f);
        // Runs from 22 to 78, wider than the crown's 27 to 73, so that the clip and not the
        // stroke's end forms the sides of the band.
        b.Stroke("M22,59 C34,66 66,66 78,59", 12).Fill(0xF2455C, 0xC92543).Inside(crown);

        b.Icon("Box", Medium, 0x74400F);
        // Three plain faces instead of Toy: the top is lightest, the left one middling and the
        // right one darkest, in keeping with light from the upper left.
        b.Shape("M12,36 L50,52 L50,88 L12,70 Z", 3).Fill(0xE0A05A, 0xC98442);
        b.Shape("M88,36 L50,52 L50,88 L88,70 Z", 3).Fill(0xC07C3C, 0xA86530);
        b.Shape("M50,15 L88,34 L50,53 L12,34 Z", 3).Fill(0xFFD08A, 0xF4BA70);
        // Bends at 69,43.5, the middle of the lid's edge from 50,53 to 88,34, and goes on down the
        // right face. If the lid moves, this point has to move with it.
        b.Shape("M31,24.5 L69,43.5 L69,56 L59,60 L59,48 L22,29 Z").Fill(0xFFEFC9, 0xF0D09A).Mark();
        b.Stroke("M14,38 L50,55 L50,86", 2.5f).Fill(Glow(0.35f)).Mark();

        b.Icon("Pumpkin", Medium, 0x7A3208);
        b.Stroke("M52,32 C50,22 54,15 64,12", 10).Toy(0x8FDC5A, 0x4CB648, 0x2A8A3C, 4);
        b.Oval(24, 58, 18, 27).Toy(0xFFA64A, 0xEE7420, 0xB94E0E, 7, 0.6f);
        b.Oval(76, 58, 18, 27).Toy(0xFFA64A, 0xEE7420, 0xB94E0E, 7, 0.6f);
        // Spans x 28 to 72 and overlaps each outer rib by 14. Being last, it also covers the foot
        // of the stem at y 32.
        b.Oval(50, 59, 22, 31).Toy(0xFFC06A, 0xF98A2E, 0xC65A12, 8, 0.7f);

        b.Icon("Hammer", Medium, 0x3A3F66);
        b.Stroke("M22,82 L60,40", 14).Toy(0xFFB45A, 0xE27F2A, 0xB55812, 5);
        b.Stroke("M22,82 L32,71", 14).Toy(0xF2566B, 0xD02C48, 0x9F1733, 5);
        // The last number turns the box by 43 degrees, which sets it nearly square to the handle;
        // the gleam below runs at the same slant.
        b.Box(62, 35, 58, 27, 8, 43).Toy(Steel, SteelLow, 0x7486A8, 7, 0.9f);
        b.Stroke("M50,22 L66,37", 5).Fill(Glow(0.8f)).Mark();

        b.Icon("Axe", Medium, 0x3A3F66);
        b.Stroke("M22,84 L68,24", 13).Toy(0xFFB45A, 0xE27F2A, 0xB55812, 5);
        b.Stroke("M22,84 L31,72", 13).Toy(0x4FB7F5, 0x2688D8, 0x175FA5, 5);
        var blade = b.Shape("M46,26 L66,42 C74,52 88,54 92,50 C92,34 78,14 52,8 C46,10 46,18 46,26 Z", 3).Toy(0xFF7D6B, 0xE03B3B, 0xA81C2C, 6, 0.6f);
        // Follows the cutting edge slightly outside it. The clip drops the outer part of the 13
        // wide stroke and leaves a pale rim.
        b.Stroke("M56,6 C80,12 94,32 94,54", 13).Fill(0xF6FAFF, 0xC4D2E6).Inside(blade);

        b.Icon("Log", Medium, WoodLine);
        var bark = b.Stroke("M30,62 L68,40", 44).Toy(0xC98245, 0x96552A, 0x6E3815, 10, 0.5f);
        b.Stroke("M44,38 L64,27", 4).Fill(0x8A4C22).Mark();
        b.Stroke("M58,70 L80,57", 4).Fill(0x7A4018).Mark();
        b.Stroke("M62,50 L76,42", 4).Fill(0x8A4C22).Mark();
        // The log rises by 30 degrees, so the same tilt puts the oval's short axis along it and
        // the cut stands square to the bark. Its height of 46 just covers the bark's width of 44.
        b.Oval(30, 62, 18, 23, -30).Toy(0xFFE0AC, 0xF2BE7C, 0xC9884A, 5).Mark();
        // Rings are made by painting smaller ovals over larger ones: 11.5 dark, then 8.5 light,
        // leaves a dark ring 3 wide. The order can't be changed.
        b.Oval(30, 62, 11.5f, 15, -30).Fill(0xD99A58).Mark();
        b.Oval(30, 62, 8.5f, 12, -30).Fill(0xF7CC90).Mark();
        b.Oval(30, 62, 3.5f, 5, -30).Fill(0xD99A58).Mark();

        b.Icon("Clock", Medium, 0x26366E);
        b.Disc(50, 50, 42).Toy(0x66B9FF, 0x2A7CE8, 0x1A55B0, 7, 0.8f);
        b.Disc(50, 50, 31).Fill(0xE6EEFF, White).Mark();
        b.Stroke("M50,50 L50,31", 7).Fill(0x2B3A73).Mark();
        b.Stroke("M50,50 L63,57", 7).Fill(0xF2455C).Mark();
        // Comes after both hands to cover the point where they meet.
        b.Disc(50, 50, 5).Fill(0x2B3A73).Mark();

        b.Icon("Bolt", Medium, GoldLine);
        var bolt = b.Shape("M58,12 L24,54 L46,54 L38,88 L76,42 L54,42 Z", 5).Toy(0xFFF07A, 0xFFAE1C, 0xE88200, 8, 0.9f);

        b.Icon("Hand", Medium, 0x5A3A5E);
        b.Shape(
            "M44,16 C51,16 52,22 52,28 L53,46 C60,42 64,45 66,49 C72,46 76,50 77,54 C83,53 86,57 86,63 C86,80 76,90 60,90 C44,90 38,82 32,72 L20,56 C16,49 24,43 30,49 L37,56 L36,26 C36,20 38,16 44,16 Z",
            3)
            .Toy(White, 0xE8ECFA, 0xB7BFDD, 6, 0.5f);
        // These three lines part the curled fingers, which belong to one outline; they take the
        // darkest colour of the hand's own paint.
        b.Stroke("M66,51 L67,62", 3).Fill(0xB7BFDD).Mark();
        b.Stroke("M53,48 L54,62", 3).Fill(0xB7BFDD).Mark();
        b.Stroke("M77,56 L77,65", 3).Fill(0xB7BFDD).Mark();

        b.Icon("Gift", Medium, 0x8E1034);
        b.Box(50, 66, 66, 46, 6).Toy(0xFF6F82, 0xE33257, 0xB01840, 6);
        b.Box(50, 67, 15, 44, 1).Fill(0xFFE06A, 0xFFB52A).Mark();
        b.Stroke("M50,34 C40,10 18,18 28,32 Z", 9).Toy(Gold, GoldLow, 0xD87400, 4);
        b.Stroke("M50,34 C60,10 82,18 72,32 Z", 9).Toy(Gold, GoldLow, 0xD87400, 4);
        // Spans y 33.5 to 52.5 and hides both the top of the box at 43 and the point at 50,34
        // where the loops start, so it has to follow them.
        b.Box(50, 43, 80, 19, 6).Toy(0xFF8F9C, 0xF04767, 0xC2254A, 5);
        b.Box(50, 43, 17, 18, 1).Fill(0xFFEB8F, 0xFFC53C).Mark();

        b.Icon("Shop", Medium, 0x8A1736);
        b.Box(50, 68, 66, 40, 5).Toy(0xFFE9C4, 0xF2C98C, 0xC9954E, 5);
        b.Box(37, 72, 24, 32, 4).Fill(0x8A4C22, 0x6B3514).Mark();
        b.Box(65, 67, 22, 20, 4).Fill(0x9BE4FF, 0x4FBDF2).Mark();
        var awning = b.Shape("M20,16 L80,16 L91,42 C91,56 74,56 71,44 C69,56 53,56 50,44 C47,56 31,56 29,44 C26,56 9,56 9,42 Z", 2)
            .Toy(0xFF8E8A, 0xEE4258, 0xB81E3E, 6, 0.7f);
        // The stripes reach past the awning above and below. Their lower edges at 29, 50, 71 and
        // 92 meet the notches of the hem, so each scallop has one colour.
        b.Shape("M36,8 L50,8 L50,62 L29,62 L29,42 Z").Fill(White, 0xFFE9E4).Inside(awning);
        b.Shape("M64,8 L90,8 L100,42 L92,62 L71,62 L71,42 Z").Fill(White, 0xFFE9E4).Inside(awning);

        b.Icon("Games", Medium, 0x2A2E78, 4, 0.94f);
        b.Shape("M28,28 L72,28 C88,28 94,52 93,70 C92,84 80,84 74,76 L66,66 L34,66 L26,76 C20,84 8,84 7,70 C6,52 12,28 28,28 Z", 3)
            .Toy(0x8C97FF, 0x4B55E0, 0x2F38AE, 9, 0.7f);
        b.Stroke("M31,38 L31,56", 8).Fill(White, 0xDDE2FF).Mark();
        b.Stroke("M22,47 L40,47", 8).Fill(White, 0xDDE2FF).Mark();
        b.Disc(63, 52, 5.5f).Fill(0xFFD23C).Mark();
        b.Disc(76, 44, 5.5f).Fill(0xFF6F7C).Mark();

        b.Icon("Trophy", Medium, GoldLine);
        // The handles mirror each other around x = 50 and come before the cup, which covers their
        // inner ends.
        b.Stroke("M28,26 C6,24 10,54 32,52", 8).Toy(Gold, GoldLow, 0xD87400, 4);
        b.Stroke("M72,26 C94,24 90,54 68,52", 8).Toy(Gold, GoldLow, 0xD87400, 4);
        b.Box(50, 70, 12, 24, 2).Fill(0xF09312, 0xD87400);
        b.Box(50, 84, 44, 13, 5).Toy(0x9A6BFF, 0x6C3FE0, 0x47219C, 4);
        var cup = b.Shape("M26,16 L74,16 C76,44 68,64 50,64 C32,64 24,44 26,16 Z", 4).Toy(0xFFE560, 0xFFAA20, 0xDD7700, 9, 0.9f);
        b.Stroke("M35,24 C35,38 38,46 43,51", 6).Fill(Glow(0.8f)).Mark();
    }
}
