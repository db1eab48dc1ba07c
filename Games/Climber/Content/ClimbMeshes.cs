/*
 * Builds the meshes of the ice cliff, from icicles and hand prints to the shark and its foam.
 * Recipes put Kit parts together in static functions, and the order in which a part is turned and
 * moved decides where it ends up. The shark stands on shared helpers: Girth gives its radius at a
 * height, OnHide turns that into a point on its front, and Lip and Disc lay the mouth over such
 * points. A change to Girth therefore moves hull, eyes, teeth and mouth together.
 */
namespace Quandrel.Climbing;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>A wall of ice to climb, with its dangers. What stands looks along -z, to the camera.</summary>
public static class ClimbMeshes
{
    /// <summary>How far the hand of a <see cref="LongArm"/> is from the shoulder.</summary>
    public const float Reach = 1.02f;

    private static readonly Rgba Hide = 0x4B72C2, HideDark = 0x2F4A94;

    /// <summary>Hang from y = 0, 1 wide.</summary>
    public static readonly MeshRecipe Icicles = new("Cliff Icicles", 700, static () =>
    {
        var icicles = new Shape();
        // Each icicle is built upwards from its thick end, so the half turn must come before the
        // move. With length .62 the tip then hangs at .05 - .62 = -.57.
        foreach (var (x, length) in ((float, float)[])[(-.42f, .34f), (-.20f, .62f), (.06f, .40f), (.26f, .26f), (.44f, .50f)])
            icicles.Add(Kit.Lathe([(0, 0, 0), (.115f, 0, .02f), (.065f, length * .5f, .1f), (.012f, length, .012f), (0, length, 0)], 10, null, 1)
                .TurnX(180).At(x, .05f, 0).Paint(0x8FD6F6, Palette.White));
        return icicles.Gloss(.8f).Glow(.2f);
    });

    /// <summary>A flat piece of ice that drifts, 1.4 across; the water is y = 0.</summary>
    public static readonly MeshRecipe Floe = new("Ice Floe", 900, static () =>
        Kit.Lathe([(0, -.2f, 0), (.62f, -.2f, .05f), (.70f, .10f, .05f), (.60f, .15f, .03f), (0, .15f, 0)], 28, static t =>
            1 + .10f * MathF.Sin(3 * t) + .06f * MathF.Cos(5 * t), 2)
            .Paint(static (_, n) => n.Y > .7f ? Palette.White : 0x9FDDF4).Gloss(.3f));

    /// <summary>What a left hand leaves where it has held: .5 tall, its fingers upwards; tint A.</summary>
    public static readonly MeshRecipe Print = new("Hand Print", 600, static () =>
    {
        var print = Kit.Button(.125f, .115f, .008f, 14).At(0, -.10f, 0);
        // Each finger turns about its own middle before it is moved, so the angles fan the fingers
        // out without shifting them. The last entry, at -62 degrees, is the thumb.
        foreach (var (x, y, turn, high) in ((float, float, float, float)[])[(-.115f, .06f, 18, .075f), (-.042f, .10f, 5, .085f),
            (.035f, .10f, -5, .085f),
            (.108f, .065f, -18, .075f), (.17f, -.09f, -62, .070f)])
            print.Add(Kit.Button(.033f, high, .008f, 8).TurnZ(turn).At(x, y, 0));
        return print.TurnY(180).TintA();
    });

    /// <summary>A thick arm that has become long: along -y from the shoulder. Tint A is the sleeve, tint B the hand.</summary>
    public static readonly MeshRecipe LongArm = new("Long Arm", 1000, static () => new Shape(
        Kit.Tube(Kit.Curve(3, new(0, .02f, 0), new(.02f, -.32f, 0), new(.01f, -.66f, 0), new(0, -.94f, 0)), .078f, 12, .070f).TintA(),
        Kit.Torus(.074f, .026f, 14, 1).At(0, -.95f, 0).TintA(), Kit.Ball(.105f, 3).At(0, -Reach, 0).TintB().Gloss(.15f)));

    /// <summary>Comes out of the water at y = 0 with its mouth wide open: 2.3 tall, 2 wide.</summary>
    public static readonly MeshRecipe Shark = new("Shark", 9700, static () =>
    {
        const int rows = 30;
        const float end = -2.2f;        // it still stands in the water when it leaps
        var profile = new (float, float, float)[rows + 1];
        for (int i = 0; i <= rows; i++)
        {
            // The sine crowds the rows towards the nose, where the girth shrinks fastest. Row 0 is
            // at -2.2, row 15 already at about 1.05, and row 29 only .006 below the tip.
            float y = end + (Nose - end) * MathF.Sin(i * MathF.PI / 2 / rows);
            // Girth never falls below .001, so the last row is set to 0 by hand to close the tip.
            profile[i] = (i == rows ? 0 : Girth(y), y, 0);
        }

        // The belly turns white where the surface faces the camera. Up to y = .9 the blend starts
        // at .30 of the girth and is complete at about .59. Higher up the start rises, and from
        // about y = 1.57 it passes 1, so the snout stays blue all round.
        var shark = Kit.Lathe(profile, 72, null, 1).Smooth().Paint(static (p, n) =>
            Rgba.Lerp(Hide, Palette.White, Math.Clamp((-p.Z / Girth(p.Y) - .30f - MathF.Max(0, p.Y - .9f) * 1.05f) * 3.4f, 0, 1))).Gloss(.5f);
        shark.Add(
            Disc(.64f, .60f, Palette.PinkDark, 0x6B2340, .012f), Kit.Ball(1, 3).Scale(.34f, .24f, .20f).At(OnHide(0, .52f, -.02f))
                .Paint(Palette.RedLight)
                .Gloss(.5f));
        // 33 points for 32 steps: the last repeats the first, which closes the ring.
        Span<Vector3> lip = stackalloc Vector3[33];
        for (int i = 0; i < lip.Length; i++) lip[i] = Lip(i * MathF.Tau / 32, 1, .02f);
        shark.Add(Kit.Tube(lip, .06f, 8).Paint(0xF0A9BE).Gloss(.4f));
        for (int i = 0; i < 18; i++)
        {
            // The half step leaves a gap at both corners of the mouth, at 0 and 180 degrees.
            float angle = (i + .5f) * MathF.Tau / 18;
            // The tip only gives the direction, inwards and a little forwards; the length of a
            // tooth comes from its own profile, .225.
            Vector3 foot = Lip(angle, .97f, .03f), tip = Lip(angle, .4f, .10f), way = Vector3.Normalize(tip - foot), out0 = -Vector3.UnitZ;
            var side = Vector3.Normalize(Vector3.Cross(way, out0));
            shark.Add(Kit.Lathe([(0, 0, 0), (.088f, 0, .02f), (.012f, .22f, .012f), (0, .225f, 0)], 9, null, 1)
                .Onto(foot, side, way, Vector3.Cross(side, way)).Gloss(.6f));
        }

        foreach (int side in FigureParts.Sides)
        {
            var eye = OnHide(side * .43f, 1.70f, 0);
            var normal = Vector3.Normalize(new Vector3(eye.X, .45f, eye.Z));
            // Right, up and normal form a frame on the hide. The parts of the eye are pushed out
            // along the normal by growing amounts, so that the pupil lies over the white and the
            // glint over the pupil.
            var right = Vector3.Normalize(Vector3.Cross(Vector3.UnitY, normal));
            var up = Vector3.Cross(normal, right);
            shark.Add(
                Kit.Button(.165f, .175f, .07f, 20).Onto(eye, right, up, normal).Gloss(.8f),
                Kit.Button(.075f, .085f, .03f, 14).Onto(eye + normal * .055f + up * .055f, right, up, normal).Paint(Palette.Ink).Gloss(.8f),
                Kit.Button(.024f, .026f, .01f, 8).Onto(eye + normal * .083f + up * .085f + right * .02f, right, up, normal).Glow(1),
                Kit.Tube([eye + normal * .06f + up * .20f - right * side * .17f, eye + normal * .09f + up * .155f + right * side * .16f], .045f, 8)
                    .Paint(HideDark));
            // The fin narrows to .28 of its width and bends aside by .20 towards its tip. Bending
            // comes before the mirroring by side, so that both fins sweep alike, and the turn then
            // lays them outwards.
            shark.Add(Kit.Box(.62f, 1.05f, .16f, .07f, 2, .2f).Deform(p =>
            {
                float along = Math.Clamp(p.Y / 1.05f, 0, 1);
                return new(p.X * (1 - .72f * along) - along * along * .20f, p.Y, p.Z * (1 - along * .5f));
            }).Scale(side, 1, 1).TurnZ(side * -52).At(side * .78f, .02f, -.2f).Paint(Hide).Gloss(.5f));
        }

        return shark;
    });

    /// <summary>Foam around the origin, 1.1 in radius, with drops that fly away from it.</summary>
    public static readonly MeshRecipe Foam = new("Foam Ring", 7800, static () =>
    {
        // The fixed seed gives the same ring on every build. An extra draw anywhere in the loop
        // changes all that follows it.
        var random = new Random(4);
        var foam = new Shape();
        for (int i = 0; i < 26; i++)
        {
            var (sin, cos) = MathF.SinCos((i + random.NextSingle() * .5f) * MathF.Tau / 26);
            float far = 1.10f + random.NextSingle() * .14f, size = .13f + random.NextSingle() * .13f;
            foam.Add(Kit.Ball(size, 2).Scale(1, .8f, 1).At(cos * far, .02f, sin * far));
            if (i % 2 == 0) continue;
            // The puff is already placed, so far can be reused: the drop of each odd step flies
            // .16 to .51 further out.
            far += .16f + random.NextSingle() * .35f;
            float high = .30f + random.NextSingle() * .55f;
            foam.Add(Kit.Ball(.045f + random.NextSingle() * .05f, 2).Scale(1, 1.5f, 1).At(cos * far, high, sin * far));
        }

        return foam.TintA().Glow(.35f).Gloss(.3f);
    });

    /// <summary>What is seen where a plate is missing.</summary>
    public static readonly MeshRecipe Dark = new("Ice Hole", 200, static () => Kit.Button(.85f, .75f, .01f, 18).TurnY(180).Paint(0x2456AC));

    /// <summary>Strokes around a hand that has just taken hold, .5 in radius; they lie at z = 0.</summary>
    public static readonly MeshRecipe Grip = new("Grip Strokes", 500, static () =>
    {
        var strokes = new Shape();
        // Moving before turning swings each stroke around the hand. They start .24 from the middle
        // and end at .41 and .46 in turn.
        for (int i = 0; i < 8; i++)
            strokes.Add(Kit.Lathe([(0, 0, 0), (.030f, .02f, .02f), (.022f, .15f + i % 2 * .05f, .02f), (0, .17f + i % 2 * .05f, 0)], 7, null, 1)
                .At(0, .24f, 0).TurnZ(i * 45 + 12));
        return strokes.TintA().Glow(1);
    });

    /// <summary>A far iceberg, 3 wide.</summary>
    public static readonly MeshRecipe Berg = new("Far Iceberg", 400, static () =>
        Kit.Rock(5, 1.5f, 14, .03f, 2).Scale(1, .9f, .8f).Paint(static (_, n) => Rgba.Lerp(0x8CCBEE, 0xFFE9E6, n.Y * .6f + .5f)).Ground());

    /// <summary>
    /// Height of the tip, and the scale of Girth. Eyes and mouth keep their own fixed heights when
    /// it changes.
    /// </summary>
    private const float Nose = 2.4f;

    /// <summary>
    /// Radius of the hull at a height: 1.021 at the water and below, about .86 at y = 1.2, and .001
    /// at the nose. The clamp and the maximum keep negative numbers out of the powers, which would
    /// give NaN, and the .001 keeps the division in the belly paint from being by zero.
    /// </summary>
    private static float Girth(float y)
    {
        float u = Math.Clamp(y / Nose, 0, 1);
        return 1.02f * MathF.Pow(MathF.Max(1 - MathF.Pow(u, 2.2f), 0), .72f) + .001f;
    }

    /// <summary>The point of the belly in front of (x, y).</summary>
    private static Vector3 OnHide(float x, float y, float lift)
    {
        float girth = Girth(y) + lift;
        // Cross-sections are circles, so z follows from x and the girth. Where x lies outside the
        // circle, the floor keeps the root real and z at -.02.
        return new(x, y, -MathF.Sqrt(MathF.Max(girth * girth - x * x, .0004f)));
    }

    /// <summary>
    /// An angle around the mouth, with share 1 on the rim and 0 in the middle. The sine term makes
    /// the upper half narrower: x shrinks by 7% at 30 degrees and grows by 7% at -30.
    /// </summary>
    private static Vector3 Lip(float angle, float share, float lift)
    {
        var (sin, cos) = MathF.SinCos(angle);
        return OnHide(cos * .64f * share * (1 - .14f * sin), .86f + sin * .56f * share, lift);
    }

    /// <summary>
    /// The mouth is no hole but a sheet laid over the hide by lift. Its 6 rings of 33 corners run
    /// from the rim to a single point, and the last corner of a ring repeats the first to close the
    /// seam.
    /// </summary>
    private static Shape Disc(float wide, float high, Rgba rim, Rgba heart, float lift)
    {
        const int rings = 5, sides = 32;
        var disc = new Shape();
        for (int ring = 0; ring <= rings; ring++)
            for (int side = 0; side <= sides; side++)
            {
                float share = 1 - ring / (float)rings;
                disc.Corner(Lip(side * MathF.Tau / sides, share, lift), new(0, 0, -1));
            }

        disc.Grid(0, rings + 1, sides + 1);
        var middle = new Vector2(0, .86f);
        // The heart colour holds to about .38 of the way out; at the side corners the mix is 80%
        // rim.
        return disc.Paint((p, _) =>
            Rgba.Lerp(heart, rim, Math.Clamp(Vector2.Distance(new(p.X / wide, p.Y / high), new(0, middle.Y / high)) * 1.3f - .5f, 0, 1)))
            .Glow(.3f);
    }
}
