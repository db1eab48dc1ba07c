/*
 * Draws the white signs into the builder that Pack hands over, before Pack has everything laid out
 * on one sheet. Each sign begins with the local Sign; the parts after it carry no name, so they go
 * to the sign begun last and must stay below its call. Places are on the 100 x 100 grid, and a box
 * is given by its centre and its full width and height.
 */
namespace Quandrel.Art;

using Quandrel.Runtime;

/// <summary>White signs with a black line; a button replaces the black by its own dark hue.</summary>
public static partial class Icons
{
    private static void Signs(IconBuilder b)
    {
        // Holds size, line colour and the two last numbers for the whole set, so that one sign
        // can't drift from the others.
        void Sign(string name) => b.Icon(name, Small, 0x000000, 7, 0.88f);
        Sign("Home");
        b.Shape("M50,14 L88,48 L12,48 Z", 7).Fill(White);
        // Spans y 40 to 86: its top lies 8 above the roof's foot at 48, so no gap opens between
        // them.
        b.Box(50, 63, 58, 46, 8).Fill(White, Cloud);
        b.Box(50, 75, 17, 30, 7).Fill(0x6A6A6A).Mark();
        Sign("Door");
        b.Shape("M16,14 L58,14 L58,86 L16,86 Z", 7).Fill(White, Cloud);
        b.Disc(46, 52, 6).Fill(0x6A6A6A).Mark();
        b.Stroke("M70,50 L86,50", 12).Fill(White, Cloud);
        b.Stroke("M76,34 L91,50 L76,66", 12).Fill(White, Cloud);
        Sign("Gear");
        // Gets no paint, since it only cuts. The bars run through the centre, so they must leave
        // it out as the disc does, or they would close the hole again.
        var hole = b.Disc(50, 50, 14);
        for (int i = 0; i < 4; i++)
        {
            // Bars at 22.5, 67.5, 112.5 and 157.5 degrees make eight teeth, as both ends reach 36
            // from the centre and the disc only 32.
            var (sin, cos) = MathF.SinCos(i * MathF.PI / 4 + MathF.PI / 8);
            // The first bar is M16.74,36.22 L83.26,63.78. A culture with a decimal comma would
            // break the path, hence Invariant.
            b.Stroke(FormattableString.Invariant($"M{50 - 36 * cos:0.00},{50 - 36 * sin:0.00} L{50 + 36 * cos:0.00},{50 + 36 * sin:0.00}"), 18)
                .Fill(White, Cloud).Without(hole);
        }

        b.Disc(50, 50, 32).Fill(White, Cloud).Without(hole);
        Sign("Cross");
        b.Stroke("M25,25 L75,75", 20).Fill(White, Cloud);
        b.Stroke("M75,25 L25,75", 20).Fill(White, Cloud);
        Sign("Tick");
        b.Stroke("M18,52 L41,75 L83,28", 19).Fill(White, Cloud);
        Sign("Dot");
        b.Disc(50, 50, 40).Fill(White, Cloud);
        Sign("Play");
        b.Shape("M33,24 L76,50 L33,76 Z", 10).Fill(White, Cloud);
        Sign("Back");
        b.Stroke("M62,20 L30,50 L62,80", 19).Fill(White, Cloud);
        Sign("Plus");
        b.Stroke("M50,20 L50,80", 21).Fill(White, Cloud);
        b.Stroke("M20,50 L80,50", 21).Fill(White, Cloud);
        Sign("Video");
        // A present: nothing is played before what it stands for is given.
        b.Stroke("M50,34 C38,8 14,20 27,33 Z", 9).Fill(White, Cloud);
        b.Stroke("M50,34 C62,8 86,20 73,33 Z", 9).Fill(White, Cloud);
        b.Box(50, 68, 68, 42, 7).Fill(White, Cloud);
        b.Box(50, 44, 82, 18, 6).Fill(White, Cloud);
        // Runs from y 35 to 89, the top of the lid to the foot of the box, so it crosses both in
        // one piece.
        b.Box(50, 62, 13, 54, 1).Fill(0x707070).Mark();
        b.Box(50, 55, 68, 4, 1).Fill(0x707070).Mark();
        Sign("Sound");
        b.Shape("M14,40 L28,40 L48,24 L48,76 L28,60 L14,60 Z", 5).Fill(White, Cloud);
        b.Stroke("M63,37 C70,44 70,56 63,63", 8).Fill(White, Cloud);
        b.Stroke("M75,25 C90,40 90,60 75,75", 8).Fill(White, Cloud);
        Sign("Music");
        b.Stroke("M37,72 L37,24 L78,16 L78,62", 10).Fill(White, Cloud);
        b.Oval(28, 74, 15, 12, -15).Fill(White, Cloud);
        b.Oval(69, 65, 15, 12, -15).Fill(White, Cloud);
        Sign("Shake");
        b.Box(50, 50, 38, 68, 9).Fill(White, Cloud);
        b.Box(50, 46, 25, 42, 3).Fill(0x6A6A6A).Mark();
        b.Stroke("M16,34 L11,44 L18,54 L13,65", 7).Fill(White, Cloud);
        b.Stroke("M84,34 L89,44 L82,54 L87,65", 7).Fill(White, Cloud);
        Sign("Pause");
        b.Stroke("M34,24 L34,76", 20).Fill(White, Cloud);
        b.Stroke("M66,24 L66,76", 20).Fill(White, Cloud);
        Sign("Again");
        b.Stroke("M70,28 C50,10 18,24 18,52 C18,86 68,92 80,62", 15).Fill(White, Cloud);
        // Covers the start of the arc at 70,28; the gap down to its other end at 80,62 stays open.
        b.Shape("M84,14 L84,44 L54,40 Z", 5).Fill(White, Cloud);
        Sign("Info");
        b.Disc(50, 20, 12).Fill(White);
        b.Stroke("M50,46 L50,80", 20).Fill(White, Cloud);
        Sign("Person");
        b.Disc(50, 30, 20).Fill(White, 0xF4F4F4);
        b.Shape("M16,86 C16,62 32,58 50,58 C68,58 84,62 84,86 Z", 5).Fill(White, Cloud);
        Sign("Cart");
        b.Stroke("M10,22 L24,22 L35,64 L76,64", 10).Fill(White, Cloud);
        b.Shape("M32,33 L84,33 L77,54 L37,54 Z", 5).Fill(White, Cloud);
        b.Disc(42, 80, 8).Fill(White, Cloud);
        b.Disc(70, 80, 8).Fill(White, Cloud);
    }
}
