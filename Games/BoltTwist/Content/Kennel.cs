/*
 * Describes the meshes of a house front: boarded walls in five paints, the den behind the door,
 * the ring around it and the snowy roof. Each recipe carries a function that puts its shape
 * together from Kit parts. They fit each other because they share the measures below: HalfWidth
 * gives the outline of the gable and DoorHalf the round gap, from which the boards are cut. Den
 * and Frame are shaped around the middle of the door and lifted to DoorHeight last.
 */
namespace Quandrel.BoltTwist.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>The front of a small house in the snow with one round door, seen from the street. Looks along -z, its wall at 0.</summary>
public static class Kennel
{
    /// <summary>
    /// Peeking aims at DoorHeight too, so whoever moves the door also moves where the pets look
    /// out.
    /// </summary>
    public const float Wide = 5.5f, Eaves = 5.7f, Peak = 8.4f, DoorRadius = 1.95f, DoorHeight = 3.95f;

    private const float BoardHeight = .50f;

    /// <summary>Mint, sky, rose, lilac and leaf.</summary>
    public static readonly MeshRecipe[] Walls =
    [
        Wall("Mint", 0x5CC9BA, 0x50BDAF, 0x3BA396), Wall("Sky", 0x78BDF0, 0x6AB0E8, 0x4E92CE), Wall("Rose", 0xF7A8BE, 0xF09AB3, 0xD47C98),
        Wall("Lilac", 0xB49AF0, 0xA78CE6, 0x8B6FCB), Wall("Leaf", 0x9AD07E, 0x8CC571, 0x6DA653),
    ];

    /// <summary>Boards on top of each other, cut out around the door.</summary>
    private static MeshRecipe Wall(string name, Rgba paint, Rgba paintDark, Rgba groove) => new($"{name} Kennel Wall", 2700, () =>
    {
        const int steps = 8;
        var wall = new Shape();
        // Nine points along the door and two outer corners. It is allocated once, outside the
        // loops, so the stack doesn't grow with each board, and every pass fills it anew.
        Span<Vector2> outline = stackalloc Vector2[steps + 3];
        // Sixteen rows: the last one ends at 8.0, as a seventeenth would reach 8.5, above the
        // peak.
        for (int i = 0; (i + 1) * BoardHeight < Peak; i++)       // the tip lies under the snow
        {
            float low = i * BoardHeight, high = low + BoardHeight;
            foreach (int side in Bolts.Sides)
            {
                // Up along the door's curve, then back down the outer edge, so that the points run
                // around the board. Where there is no door, all nine lie at x = 0 and the two
                // halves of a row meet.
                for (int k = 0; k <= steps; k++)
                {
                    float at = float.Lerp(low, high, k / (float)steps);
                    outline[k] = new(side * DoorHalf(at), at);
                }

                (outline[steps + 1], outline[steps + 2]) = (new(side * HalfWidth(high), high), new(side * HalfWidth(low), low));
                // The groove follows the lower edge only. At a height of 4.0 the gap is 2.05 and
                // the wall 2.75, so it is .70 long with its middle at 2.40.
                float from = DoorHalf(low), wide = HalfWidth(low) - from;
                wall.Add(Kit.Plate(outline, .16f).At(0, 0, .08f).Paint(i % 2 == 0 ? paint : paintDark),
                    Kit.Box(wide, .035f, .03f, .01f, 1).At(side * (from + wide / 2), low - .018f, 0).Paint(groove));
            }
        }

        return wall;
    });

    /// <summary>What lies behind the door: a warm den with straw.</summary>
    public static readonly MeshRecipe Den = new("Kennel Den", 1700, static () =>
    {
        // A bowl, turned so that its depth runs along z, away from the street. The paint is palest
        // .4 below the middle of the door and darkest from 2.3 away.
        var den = new Shape(
            Kit.Lathe([(0, 1.95f, 0), (DoorRadius + .05f, 1.9f, .5f), (DoorRadius + .1f, 0, 0)], 36, null, 2).TurnX(90)
                .Paint(static (p, _) => Rgba.Lerp(0xFFC07A, 0xA85658, Math.Clamp(new Vector2(p.X, p.Y + .4f).Length() / 2.3f, 0, 1))).Glow(.55f));
        for (int i = 0; i < 26; i++)        // straw
        {
            // The remainders scatter the straws without chance, so the den looks the same each
            // time: i = 0 to 4 lie 0, .32, .64, .16 and .48 deep.
            float x = (i - 12.5f) * .105f, deep = i * 7 % 5 * .16f;
            den.Add(Kit.Tube([new(x - .22f, -1.72f + i * 3 % 4 * .07f, .25f + deep), new(x + .20f, -1.62f + i * 5 % 3 * .09f, .2f + deep)], .045f,
                4, .02f, 1)
                .Paint(i % 2 == 0 ? Palette.Sand : Palette.SandDark).Glow(.2f));
        }

        return den.At(0, DoorHeight, .05f);
    });

    /// <summary>The white ring around the door, with snow on its top.</summary>
    public static readonly MeshRecipe Frame = new("Kennel Frame", 1500, static () =>
    {
        // The ring reaches from 1.91 to 2.20 and so hides the cut edge of the boards at 2.05.
        var frame = Kit.Lathe([(DoorRadius + .25f, -.06f, 0), (DoorRadius + .25f, .13f, .05f), (DoorRadius - .04f, .13f, .05f),
            (DoorRadius - .04f, -.16f, 0)], 56, null, 2)
            .TurnX(-90).Paint(Palette.White).Gloss(.3f);
        var rim = new Vector3[9];
        for (int i = 0; i < rim.Length; i++)
        {
            // Sine serves as x and cosine as y, so the angle counts from the top: i = 4 is the
            // highest point, and the ends lie .76 rad, about 44 degrees, to either side.
            var (sin, cos) = MathF.SinCos((i - 4) * .19f);
            rim[i] = new(sin * (DoorRadius + .24f), cos * (DoorRadius + .24f), -.06f);
        }

        return frame.Add(Snow(rim, .15f, 3)).At(0, DoorHeight, 0);
    });

    /// <summary>White boards along the gable, a thick white cover on them, and icicles.</summary>
    public static readonly MeshRecipe Roof = new("Kennel Roof", 5000, static () =>
    {
        var roof = new Shape();
        float slope = (Peak - Eaves) / (Wide / 2), beyond = .55f;
        foreach (int side in Bolts.Sides)
        {
            // The foot lies on the line of the gable, carried on past the wall: 3.30 aside and
            // 5.16 high.
            Vector3 foot = new(side * (Wide / 2 + beyond), Eaves - beyond * slope, -.12f), top = new(0, Peak, -.12f);
            var way = Vector3.Normalize(top - foot);
            // Lowered by half its thickness, the board has its upper face on the line from foot to
            // top. The extra .1 lets the two boards overlap at the peak.
            roof.Add(Kit.Box(Vector3.Distance(foot, top) + .1f, .34f, .36f, .05f, 1).At(0, -.17f, 0)
                .Onto((foot + top) / 2, way, new(side * way.Y, -side * way.X, 0), Vector3.UnitZ).Paint(0xF4566A));
            var crest = new Vector3[40];
            for (int i = 0; i < crest.Length; i++) crest[i] = Vector3.Lerp(foot, top, i / 39f) + new Vector3(0, .30f, -.02f);
            roof.Add(Kit.Tube(crest, .36f, 14, .36f, 3).Deform(p =>
            {
                // Only what lies below the crest sinks, and only where the waves are positive,
                // which leaves lobes with gaps between them. With drops at 1, a point .3 below
                // sinks by .165. Adding side makes the two slopes differ.
                float along = MathF.Abs(p.X), low = MathF.Max(0, Peak + .30f - along * slope - p.Y);       // how far below the crest
                float drops = MathF.Max(0, MathF.Sin(along * 7.3f + side) + .6f * MathF.Sin(along * 3.1f + 2));
                return p + new Vector3(0, .05f * MathF.Sin(p.X * 4.1f) - low * drops * .55f, 0);
            }).Paint(Palette.White).Glow(.1f));
            foreach (int i in (int[])[0, 1, 5, 6])
            {
                // The four get .22, .495, .44 and .33, so neighbours differ.
                float length = .22f + i * 5 % 7 * .055f;
                roof.Add(Kit.Lathe([(0, -length, 0), (.06f, 0, .02f), (0, .02f, 0)], 7, null, 1)
                    .At(Vector3.Lerp(foot, top, .05f + i * .13f) + new Vector3(0, -.30f, -.16f)).Paint(0xD6F1FF).Gloss(1).Glow(.3f));
            }
        }

        return roof;
    });

    private static Shape Snow(ReadOnlySpan<Vector3> way, float thick, int seed)
    {
        var snow = Kit.Tube(way, thick, 12, thick, 3);
        return snow.Deform(p => p + new Vector3(0, MathF.Sin(p.X * 3.1f + seed) * .05f + MathF.Sin(p.X * 5.3f + seed * 2) * .03f, 0))
            .Paint(Palette.White).Glow(.1f);
    }

    private static float HalfWidth(float height) => height < Eaves ? Wide / 2 : MathF.Max(0, Wide / 2 * (Peak - height) / (Peak - Eaves));

    /// <summary>Half of what the boards leave free at a height: up to the middle of the frame.</summary>
    private static float DoorHalf(float height)
    {
        const float radius = DoorRadius + .1f;
        float up = height - DoorHeight;
        // Above and below the door the difference is negative; the clamp gives 0 there instead of
        // NaN, and the boards close.
        return MathF.Sqrt(MathF.Max(0, radius * radius - up * up));
    }
}
