/*
 * Draws faces and flags: numbered racers, the player's figures, three moods, and two single
 * characters. People runs through them all, and each helper opens its own icon. Guest, Player and
 * Racer only choose colours, fringe and scale and hand them to Face, which draws the head;
 * anything worn on top must be added after Face returns. Flag and Mood work alone, deriving
 * stripes from a number and features from path strings.
 */
namespace Quandrel.Art;

using Quandrel.Runtime;

/// <summary>Faces: racers with their flags, moods, and a boss.</summary>
public static partial class Icons
{
    /// <summary>How many racers, and flags, there are: "Racer1", "Flag1" and so on.</summary>
    public const int RacerCount = 8;

    /// <summary>
    /// Flag steps through this list by 3 and wraps round. With eight entries the three stripes
    /// always differ; with six the outer two would match, and with three all of them would.
    /// </summary>
    private static readonly Rgba[] FlagColours = [0xF04358, 0x2D94F5, 0xFFB021, 0x43C03B, 0x804CF2, 0xFFFFFF, 0x35C9C9, 0xFF7FA8];

    private static void People(IconBuilder b)
    {
        for (int i = 0; i < RacerCount; i++)
        {
            // Guest counts from 1 and Flag from 0, adding the 1 itself, so both lists run from 1
            // to RacerCount.
            Guest(b, i + 1);
            Flag(b, i);
        }

        foreach (var (name, outfit) in PlayerSkin.All) Player(b, name, outfit);
        Mood(b, "Happy", 0xFFE15C, 0xFFB021, "M30,58 C36,74 64,74 70,58 Z", eyes: "M30,42 C33,36 39,36 42,42 M58,42 C61,36 67,36 70,42");
        Mood(b, "Cool", 0x8CE0FF, 0x2D94F5, "M34,62 C42,70 58,70 66,60", eyes: "M24,42 L76,42");
        Mood(b, "Sad", 0xB9C6FF, 0x6C7BE8, "M34,70 C42,60 58,60 66,70", eyes: "M30,44 L40,40 M70,44 L60,40");

        b.Icon("Dreamling", Medium, 0x0F4590);
        // The tail of the cap is drawn before the body, which covers its root at 50,20.
        b.Stroke("M50,20 C50,6 68,2 76,12", 13).Toy(0x8AD4FF, 0x3FA0F5, 0x1B6CCB, 5);
        b.Disc(79, 15, 8).Toy(White, Cloud, SteelLow, 3);
        b.Shape("M50,14 C80,14 90,36 88,58 C86,80 70,90 50,90 C30,90 14,80 12,58 C10,36 20,14 50,14 Z", 3).Toy(0x8AD4FF, 0x3FA0F5, 0x1B6CCB, 9, 0.7f);
        b.Oval(50, 57, 27, 23).Fill(0xFFDDBE, 0xFFC898).Mark();
        b.Oval(39, 55, 4.5f, 6).Fill(0x2E2442).Mark();
        b.Oval(61, 55, 4.5f, 6).Fill(0x2E2442).Mark();
        b.Stroke("M44,66 C47,70 53,70 56,66", 3).Fill(0x8A3B45).Mark();

        b.Icon("Boss", Medium, 0x3B1890);
        b.Shape("M22,34 L10,8 L36,20 Z", 4).Toy(0xFFF3DC, 0xE9C183, 0xB98A48, 4);
        b.Shape("M78,34 L90,8 L64,20 Z", 4).Toy(0xFFF3DC, 0xE9C183, 0xB98A48, 4);
        b.Shape("M50,16 C78,16 88,36 86,56 C84,78 70,88 50,88 C30,88 16,78 14,56 C12,36 22,16 50,16 Z", 3).Toy(0xB98BFF, 0x7A3DF0, 0x4A1FA8, 9, 0.6f);
        b.Stroke("M28,38 L42,46", 6).Fill(0x2A0F66).Mark();
        b.Stroke("M72,38 L58,46", 6).Fill(0x2A0F66).Mark();
        b.Disc(36, 52, 6).Fill(0xFFE663).Mark();
        b.Disc(64, 52, 6).Fill(0xFFE663).Mark();
        b.Stroke("M32,69 L68,69", 9).Fill(0x2A0F66).Mark();
        // The teeth follow the mouth and reach y 76, past its lower edge at 73.5, so they stick
        // out over the lip.
        b.Shape("M37,65 L45,65 L41,76 Z", 1).Fill(White).Mark();
        b.Shape("M55,65 L63,65 L59,76 Z", 1).Fill(White).Mark();
    }

    /// <summary>The guest of the same number, so that a list shows who was met.</summary>
    private static void Guest(IconBuilder b, int number)
    {
        var guest = Outfit.Guest(number);
        Face(b, $"Racer{number}", guest.Skin, guest.HairColour, guest.Hair == Hairs.Bunches, Fringe(number), 1);
    }

    /// <summary>
    /// The number alone fixes the look, so equal numbers give equal faces. Number 2 takes skin 2
    /// and hair 11, each wrapped to its palette's length, and no bunches, as those go to odd
    /// numbers. It must not be negative, because the remainder would then be a negative index.
    /// </summary>
    private static void Racer(IconBuilder b, int number, string name, float scale) =>
        Face(b, name, Palette.Skins[number % Palette.Skins.Length], Palette.Hairs[(number * 5 + 1) % Palette.Hairs.Length], number % 2 == 1,
            Fringe(number), scale);

    /// <summary>
    /// Multiples of 3 get a fringe swept to one side, the others a parted one. Both paths are wider
    /// than the face, and Face ties them to it.
    /// </summary>
    private static string Fringe(int number) =>
        number % 3 == 0 ? "M12,18 L88,18 L84,44 C66,26 40,28 16,46 Z" : "M12,18 L88,18 L86,46 C70,40 56,34 48,28 C42,38 28,42 14,46 Z";

    /// <summary>The player, in each of his figures, under the yellow cap that nobody else wears.</summary>
    private static void Player(IconBuilder b, string name, Outfit outfit)
    {
        Face(b, name, outfit.Skin, outfit.HairColour, outfit.Hair == Hairs.Bunches, "M12,18 L88,18 L86,44 C66,36 34,36 14,44 Z", UnderHat);
        var cap = b.Shape("M12,38 C6,2 94,0 88,38 C64,30 36,30 12,38 Z", 3).Toy(Palette.YellowLight, Palette.Yellow, 0xC87C18, 8, .7f);
        b.Stroke("M26,15 C34,8 44,6 54,6", 4).Fill(Glow(.6f)).Inside(cap);
        // The peak comes after the cap and its shine because it has to cover the cap's lower edge.
        b.Shape("M16,38 C30,24 70,24 84,38 C66,45 34,45 16,38 Z", 3).Toy(Palette.Yellow, 0xF0A020, 0xB86C10, 5, .5f);
    }

    /// <summary>
    /// Hair goes down first, then bunches, face, fringe and features, so the face leaves only a rim
    /// of hair. Outline and shadow tones are mixed from hair and skin, so a new palette colour
    /// needs no further values.
    /// </summary>
    private static void Face(IconBuilder b, string name, Rgba skin, Rgba hair, bool hasBunches, string fringe, float scale)
    {
        var shade = Rgba.Lerp(skin, 0x8A3B45, 0.45f);
        b.Icon(name, Medium, Rgba.Lerp(hair, Theme.Night, 0.6f), scale: scale);
        b.Disc(50, 46, 37).Toy(Rgba.Lerp(hair, Rgba.White, 0.2f), hair, Rgba.Lerp(hair, Theme.Night, 0.4f), 8);
        if (hasBunches)
        {
            b.Disc(17, 66, 12).Toy(Rgba.Lerp(hair, Rgba.White, 0.2f), hair, Rgba.Lerp(hair, Theme.Night, 0.4f), 5);
            b.Disc(83, 66, 12).Toy(Rgba.Lerp(hair, Rgba.White, 0.2f), hair, Rgba.Lerp(hair, Theme.Night, 0.4f), 5);
        }

        var face = b.Oval(50, 56, 32, 30).Toy(Rgba.Lerp(skin, Rgba.White, 0.25f), skin, shade, 7);
        b.Shape(fringe, 2).Fill(hair).Inside(face);
        // Eyes and cheeks are mirrored, with cheeks at 29 and 71, but the glint is 1.4 to the left
        // in both eyes.
        foreach (int x in new[] { 38, 62 })
        {
            b.Oval(x, 57, 4.2f, 5.6f).Fill(0x2E2442).Mark();
            b.Disc(x - 1.4f, 55, 1.7f).Fill(White).Mark();
            b.Oval(x < 50 ? 29 : 71, 67, 5, 3.4f).Fill(((Rgba)0xFF7F7F).Fade(0.55f)).Mark();
        }

        b.Stroke("M43,69 C47,73 53,73 57,69", 3.2f).Fill(0x8A3B45).Mark();
    }

    /// <summary>Invented flags: three stripes, upright or lying, some with a disc.</summary>
    private static void Flag(IconBuilder b, int number)
    {
        // Number 7 takes entries 7, 10 % 8 = 2 and 13 % 8 = 5: pink, amber and white.
        Rgba Colour(int stripe) => FlagColours[(number + stripe * 3) % FlagColours.Length];
        b.Icon($"Flag{number + 1}", Small, Theme.Ink);
        // The cloth itself is the middle stripe, so only the outer two are laid over it. They run
        // past its edges and rely on Inside(cloth): upright ones cover x 1 to 35 and 65 to 99 on a
        // cloth from 8 to 92.
        var cloth = b.Box(50, 50, 84, 58, 8).Toy(Colour(1), Colour(1), Rgba.Lerp(Colour(1), Theme.Night, 0.3f), 4, 0.3f);
        bool upright = number % 2 == 0;
        (upright ? b.Box(18, 50, 34, 80, 0) : b.Box(50, 28, 100, 24, 0)).Fill(Colour(0)).Inside(cloth);
        (upright ? b.Box(82, 50, 34, 80, 0) : b.Box(50, 72, 100, 24, 0)).Fill(Colour(2)).Inside(cloth);
        // Among the eight flags this holds for numbers 2 and 5, which are Flag3 and Flag6.
        if (number % 3 == 2) b.Disc(50, 50, 10).Fill(Colour(0)).Mark();
    }

    /// <summary>
    /// The eyes string is cut at each capital M, which Split removes and the loop puts back:
    /// "M30,44 L40,40 M70,44 L60,40" becomes two strokes. The name matters too, since "Cool" gets a
    /// stroke of 15 instead of 7, wide enough for dark glasses.
    /// </summary>
    private static void Mood(IconBuilder b, string name, Rgba top, Rgba low, string mouth, string eyes)
    {
        var line = Rgba.Lerp(low, Theme.Night, 0.55f);
        b.Icon(name, Medium, line);
        var head = b.Disc(50, 50, 42).Toy(top, low, Rgba.Lerp(low, line, 0.4f), 9, 0.8f);
        b.Stroke("M20,38 C24,27 32,20 42,17", 5).Fill(Glow(0.7f)).Inside(head);
        // one stroke is one line
        foreach (string eye in eyes.Split('M', StringSplitOptions.RemoveEmptyEntries)) b.Stroke("M" + eye, name == "Cool" ? 15 : 7).Fill(line).Mark();
        // A mouth path ending in a capital Z is closed and gets filled; any other is drawn as a
        // line.
        if (mouth.EndsWith('Z')) b.Shape(mouth, 2).Fill(line).Mark();
        else b.Stroke(mouth, 6).Fill(line).Mark();
    }
}
