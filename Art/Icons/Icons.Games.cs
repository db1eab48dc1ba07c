/*
 * Draws the emblems of eleven games in one long method of fixed coordinates, without helpers. Each
 * Icon call starts a picture, and the shapes after it belong to that picture and stack from back
 * to front, so the order of lines decides what hides what. Where a shape runs past its
 * surroundings, the outline is first kept in a variable and the shape is tied to it with Inside.
 * Mirrored parts are written out twice, with each x taken from 100, so a change on one side has to
 * be made by hand on the other.
 */
namespace Quandrel.Art;

/// <summary>One picture for each game whose toy is not among the others.</summary>
public static partial class Icons
{
    private static void Games(IconBuilder b)
    {
        b.Icon("HamletCraft", Medium, 0x2C4A7A, 4, 0.92f);
        // The blue diamond reaches down to y 92 and the green one over it only to 79, which leaves
        // a rim of water showing below the land.
        b.Shape("M50,50 L94,70 L50,92 L6,70 Z", 3).Toy(0x7FDDF5, 0x35B5F2, 0x1B86CC, 5);
        b.Shape("M50,46 L84,62 L50,79 L16,62 Z", 3).Toy(0xB2EC62, 0x62C23C, 0x3B8F2C, 5);
        b.Box(31, 52, 24, 24, 3).Toy(0xFFF3DC, 0xF7D79C, 0xCFA05C, 4);
        // The wall below spans x 19 to 43 from y 40 down. The roof ends at y 42 and spans 14 to
        // 48, so it overlaps the wall by 2 and juts out 5 on each side.
        b.Shape("M31,22 L48,42 L14,42 Z", 4).Toy(0xFF8A78, 0xE83F4C, 0xAE1C3B, 6, 0.7f);
        b.Box(31, 57, 9, 15, 3).Fill(0x8A4C22).Mark();
        b.Box(66, 48, 28, 34, 3).Toy(0xFFDD72, 0xFFB42E, 0xCC7A10, 4);
        b.Shape("M66,8 L86,34 L46,34 Z", 4).Toy(0x7FD0FF, 0x2F8FEA, 0x1A5DAF, 6, 0.7f);
        b.Box(60, 46, 8, 10, 2).Fill(0x3F78C4).Mark();
        b.Box(73, 46, 8, 10, 2).Fill(0x3F78C4).Mark();
        b.Disc(50, 68, 7.5f).Toy(0x8BE24E, 0x3FA62E, 0x2A7A20, 4);

        b.Icon("TimberFell", Medium, 0x1E5A34);
        // The tree grows from the trunk upwards, so each tier covers the tip of the one beneath:
        // the second ends at y 50 over a first that starts at 38, and the third at 30 over a
        // second that starts at 22.
        b.Box(42, 80, 15, 24, 4).Toy(0xC98245, 0x96552A, 0x6E3815, 5);
        b.Shape("M42,38 L70,70 L14,70 Z", 7).Toy(0x5FCB6A, 0x279A58, 0x16704A, 7);
        b.Shape("M42,22 L64,50 L20,50 Z", 7).Toy(0x86E07A, 0x3CB460, 0x1F8A55, 7);
        b.Shape("M42,9 L56,30 L28,30 Z", 6).Toy(0xB4F08C, 0x5CCB62, 0x2F9A55, 6, 0.8f);
        b.Stroke("M62,90 L80,46", 8).Toy(0xFFB45A, 0xE27F2A, 0xB55812, 3);
        b.Shape("M70,42 L86,50 C92,50 96,46 95,40 C92,30 82,26 74,28 Z", 3).Toy(0xF6FAFF, 0xB9C6DE, 0x7486A8, 5, 0.9f);

        b.Icon("TitanDash", Medium, 0x123E8C, 4.4f, 0.87f);
        // Arms come before the trunk of the body, which then covers their inner ends at y 58.
        b.Stroke("M25,58 L11,40 L20,22", 17).Toy(0x6CCBFF, 0x2A8BEF, 0x1659AE, 6, 0.7f);
        b.Stroke("M75,58 L89,40 L80,22", 17).Toy(0x6CCBFF, 0x2A8BEF, 0x1659AE, 6, 0.7f);
        b.Shape("M24,54 C34,46 66,46 76,54 L70,86 L30,86 Z", 5).Toy(0x7FD4FF, 0x2386EC, 0x1659AE, 9, 0.7f);
        b.Shape("M40,58 L60,58 L50,76 Z", 3).Fill(0xFFE06A, 0xFFB52A).Mark();
        b.Disc(50, 34, 20).Toy(0x8ADBFF, 0x3396F2, 0x1B65B5, 8, 0.8f);
        b.Shape("M31,22 L34,4 L43,13 L50,2 L57,13 L66,4 L69,22 Z", 2).Toy(0xFFE66A, 0xFFB020, 0xD87400, 4, 0.9f);
        b.Oval(42.5f, 35, 4, 5).Fill(White).Mark();
        b.Oval(57.5f, 35, 4, 5).Fill(White).Mark();
        // The pupils stand one unit further in than the whites, 43.5 against 42.5 and 56.5 against
        // 57.5.
        b.Disc(43.5f, 36, 2.2f).Fill(0x1B2B5F).Mark();
        b.Disc(56.5f, 36, 2.2f).Fill(0x1B2B5F).Mark();
        b.Stroke("M43,45 C47,49 53,49 57,45", 3).Fill(0x1B2B5F).Mark();

        b.Icon("CritterCare", Medium, 0x75371A);
        b.Shape("M14,18 C26,10 38,18 40,28 L20,52 C10,46 8,28 14,18 Z", 3).Toy(0xC9783C, 0x9A5222, 0x6E3815, 6);
        b.Shape("M86,18 C74,10 62,18 60,28 L80,52 C90,46 92,28 86,18 Z", 3).Toy(0xC9783C, 0x9A5222, 0x6E3815, 6);
        // The face is kept since both pale patches leave it: the muzzle reaches y 91 below a chin
        // at 88, and the blaze starts at 16 above a brow at 20.
        var face = b.Shape("M50,20 C74,20 86,40 86,58 C86,78 70,88 50,88 C30,88 14,78 14,58 C14,40 26,20 50,20 Z", 2)
            .Toy(0xFFC98A, 0xF29A4A, 0xC4682A, 9, 0.6f);
        b.Oval(50, 72, 25, 19).Fill(0xFFF3DC, 0xFFE2B8).Inside(face);
        b.Shape("M44,16 L56,16 L54,52 L46,52 Z", 3).Fill(0xFFF3DC).Inside(face);
        foreach (int x in new[] { 33, 67 })
        {
            b.Oval(x, 50, 6.5f, 8).Fill(0x3A2440).Mark();
            b.Disc(x - 2, 47, 2.6f).Fill(White).Mark();
        }

        b.Shape("M43,60 L57,60 L50,67 Z", 3).Fill(0x3A2440).Mark();
        // Both halves of the mouth start at 50,68, just under the nose tip at y 67; moving the
        // nose means moving both.
        b.Stroke("M50,68 C50,75 42,77 38,73", 3).Fill(0x3A2440).Mark();
        b.Stroke("M50,68 C50,75 58,77 62,73", 3).Fill(0x3A2440).Mark();
        b.Oval(50, 79, 5, 5.5f).Fill(0xFF7F9C).Mark();

        b.Icon("HomeIsland", Medium, 0x57306B, 3.6f);
        b.Oval(50, 80, 44, 12).Toy(0x7FE8F5, 0x35B5F2, 0x1B86CC, 4);
        b.Oval(50, 72, 36, 13).Toy(0xB2EC62, 0x62C23C, 0x3B8F2C, 5);
        // The walls start at y 39 and the roof, drawn next, ends at 42, so no gap opens between
        // them. Sea and land lie beneath and must stay first.
        b.Box(50, 55, 44, 32, 4).Toy(0xFFF3DC, 0xF9DDAA, 0xCFA05C, 5);
        b.Shape("M50,10 L84,42 L16,42 Z", 6).Toy(0xFF8177, 0xE63B4D, 0xAE1C3B, 8, 0.7f);
        b.Box(50, 60, 14, 24, 5).Fill(0x6C3FA8, 0x4A2580).Mark();
        b.Disc(50, 30, 5.5f).Fill(0xFFE06A).Mark();

        b.Icon("GameHub", Medium, 0x2A2E78, 3.6f, 0.88f);
        b.Oval(50, 86, 44, 10).Toy(0xB2EC62, 0x62C23C, 0x3B8F2C, 4);
        b.Box(50, 62, 72, 50, 6).Toy(White, 0xFFF3DC, 0xCFA05C, 4);
        b.Shape("M50,5 L94,37 L6,37 Z", 6).Toy(0x9C8BFF, 0x6247E8, 0x3F2AB0, 8, 0.7f);
        b.Disc(50, 25, 6).Fill(0xFFE06A).Mark();
        // The four panes are 29 by 20 around x 33 and 67 and y 51 and 74. That leaves 5 units
        // between columns and 3 between rows, within walls that span x 14 to 86.
        b.Box(33, 51, 29, 20, 3).Fill(0x8FDCFF, 0x52B9F5).Mark();
        b.Box(67, 51, 29, 20, 3).Fill(0xFFD9A0, 0xFFB45A).Mark();
        b.Box(33, 74, 29, 20, 3).Fill(0xFFB5CF, 0xFF83AE).Mark();
        b.Box(67, 74, 29, 20, 3).Fill(0xA8F0C8, 0x58CF98).Mark();
        // One small sign goes in each pane, in the order the panes were drawn; a sign placed
        // before its pane would vanish under it.
        b.Disc(33, 54, 6.5f).Fill(0x7A4DF0).Mark();
        b.Shape("M67,43 L74,60 L60,60 Z", 2).Fill(0x279A58).Mark();
        b.Box(33, 78, 11, 11, 2).Fill(0xFFE06A).Mark();
        b.Shape("M67,82 L59,74 C57,69 64,67 67,71 C70,67 77,69 75,74 Z", 2).Fill(0xEE4258).Mark();

        b.Icon("Arcade", Medium, 0x2E1F78, 4, 0.96f);
        // The middle crown is last of the three, so it overlaps the outer two, and the trunk then
        // covers the lower part of all of them.
        foreach (var (x, y, radius) in ((float, float, float)[])[(27, 31, 17), (73, 31, 17), (50, 22, 19)])
            b.Disc(x, y, radius).Toy(0x7FE0E6, 0x3A8FD0, 0x2A4FA0, 5, 0.6f);
        b.Shape("M41,30 L59,30 L62,72 C65,84 74,89 84,94 L16,94 C26,89 35,84 38,72 Z", 3).Toy(0xDDA083, 0xA0645F, 0x6A3F62, 5, 0.5f);
        b.Shape("M41,94 L41,80 C41,69 59,69 59,80 L59,94 Z", 1).Fill(0xFFEE9A, 0xFFA63F).Mark();
        b.Box(21, 62, 33, 8, 4).Toy(0xFFFFFF, 0xFFE3BD, 0xC98A4E, 3);
        b.Box(79, 54, 33, 8, 4).Toy(0xFFFFFF, 0xFFE3BD, 0xC98A4E, 3);
        // The ball rests exactly on its plank: 48 plus radius 10 is 58, which is also the plank's
        // upper edge, 62 less half of its height of 8. Move the two together.
        b.Disc(21, 48, 10).Toy(0xFF9A8A, 0xF04358, 0xA81C3F, 4, 0.8f);
        b.Star(79, 39, 5, 13, 7, 2).Toy(0xFFF08A, 0xFFB42E, 0xCC7A10, 3);

        b.Icon("SplashBay", Medium, 0x12488F);
        // The round outline serves as a window: sea and sand are drawn wider than it or close to
        // its rim and rely on Inside(bay).
        var bay = b.Disc(50, 50, 42).Toy(0x9BE3FF, 0x45B4F7, 0x1B6CCB, 6);
        b.Shape("M0,62 C16,54 34,54 50,62 C66,70 84,70 100,62 L100,100 L0,100 Z").Fill(0x2FC4E8, 0x1584D0).Inside(bay);
        b.Oval(62, 64, 24, 9).Fill(0xFFE9B0, 0xF2C878).Inside(bay);
        // The trunk ends at 66,34, where all four leaves begin, so that point has to change in
        // five places at once.
        b.Stroke("M58,62 C56,50 60,40 66,34", 5).Fill(0xB5763A).Mark();
        foreach (string leaf in new[] { "M66,34 C54,26 44,30 40,38", "M66,34 C60,20 50,18 44,20", "M66,34 C76,22 86,26 90,36",
            "M66,34 C70,44 78,48 84,48" })
            b.Stroke(leaf, 7).Fill(0x46B84C).Mark();
        b.Disc(27, 30, 9).Fill(0xFFE15C).Inside(bay);

        b.Icon("SplashCanyon", Medium, 0x7A3410);
        var canyon = b.Disc(50, 50, 42).Toy(0xFFE3B0, 0xFFC07A, 0xD8824A, 6);
        // The sun precedes the rocks, so the right one, whose top is at y 38, hides the sun's
        // lower part.
        b.Disc(66, 36, 12).Fill(0xFFF6C8).Inside(canyon);
        b.Shape("M6,92 L14,46 L34,46 L40,70 L56,70 L62,38 L84,38 L94,92 Z", 2).Fill(0xF08A55, 0xC75A3C).Inside(canyon);
        b.Stroke("M8,58 L36,58", 4).Fill(0xFFB083).Inside(canyon);
        b.Stroke("M60,50 L88,50", 4).Fill(0xFFB083).Inside(canyon);
        // The ground comes last and covers the feet of the rocks from y 78 down.
        b.Shape("M0,78 L100,78 L100,100 L0,100 Z").Fill(0xE8935C, 0xC96A42).Inside(canyon);

        b.Icon("SplashPeaks", Medium, 0x2A4A8C);
        var peaks = b.Disc(50, 50, 42).Toy(0xBFE2FF, 0x7DB8F2, 0x4274C4, 6);
        b.Shape("M4,88 L34,30 L56,70 L70,46 L98,88 Z", 3).Fill(0x8FA9D8, 0x6C88C2).Inside(peaks);
        // Each snow cap starts 2 units above its summit, 28 over 30 here and 44 over 46 for the
        // other, so that no rock shows above the snow.
        b.Shape("M34,28 L46,50 L38,46 L33,53 L28,46 L22,51 Z", 1).Fill(White).Inside(peaks);
        b.Shape("M70,44 L79,58 L72,55 L67,60 L62,57 Z", 1).Fill(White).Inside(peaks);
        b.Shape("M0,76 C30,66 70,84 100,72 L100,100 L0,100 Z").Fill(White, 0xDCE9FB).Inside(peaks);

        b.Icon("SomerHop", Medium, 0x5B2A7A, 4, 0.9f);
        b.Shape("M4,84 C9,76 11,72 13,64 C19,70 21,76 28,79 C42,84 58,84 72,79 C79,76 81,70 87,64 C89,72 91,76 96,84 L92,96 L8,96 Z", 3)
            .Toy(0xFFE06A, 0xFF7A2A, 0xC93A1E, 5, 0.8f);
        var head = b.Oval(50, 36, 30, 27).Toy(0xFFE0BE, 0xFFC496, 0xD98A5A, 7, 0.6f);
        // This brown part spans x 14 to 86, while the head spans 20 to 80, hence Inside(head). The
        // yellow shape that follows covers it from about y 47, leaving only a strip.
        b.Shape("M14,38 C30,50 70,50 86,38 L86,70 L14,70 Z", 2).Fill(0x8F5A35).Inside(head);
        b.Shape("M19,47 C34,53 66,53 81,47 C79,70 21,70 19,47 Z", 4).Toy(0xFFE77A, 0xFFB42E, 0xCC7A10, 6, 0.7f);
        b.Stroke("M34,33 C36,39 43,39 45,33", 3.8f).Fill(0x3A2440).Mark();
        b.Stroke("M55,33 C57,39 64,39 66,33", 3.8f).Fill(0x3A2440).Mark();
        b.Oval(30, 25, 5, 3.6f).Fill(0xFF9488).Mark();
        b.Oval(70, 25, 5, 3.6f).Fill(0xFF9488).Mark();
        b.Shape("M39,24 C39,10 61,10 61,24 Z", 2).Fill(0x8A3B45).Mark();
        b.Oval(50, 16.5f, 6, 3).Fill(0xFF8A78).Mark();
        // The two white strokes are not mirror images, so neither can be worked out from the
        // other.
        b.Stroke("M9,48 C3,32 7,18 18,9", 6).Fill(White).Mark();
        b.Stroke("M90,14 C98,28 97,42 90,52", 6).Fill(White).Mark();
    }
}
