/*
 * Builds the body mesh for three builds, each held as a recipe that Of picks. Build joins the
 * skin, the inside of the mouth and the lips, adds the teeth, tips it all and then sets the spots
 * on. Skin, mouth and lips take their edge from Rim and turn angles into directions with Way, so
 * they meet. The ball stays centred on the origin until the last step lifts and stretches it.
 */
namespace Quandrel.Art;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>A ball with a mouth from ear to ear. Tint A is the coat, tint B are spots and lips.</summary>
internal static class CreatureBody
{
    /// <summary>
    /// Pitch is in degrees, the three mouth reaches are angles in radians, and Radius and Throat
    /// are lengths.
    /// </summary>
    private const float Radius = .5f, Pitch = 27, MouthWide = 1.02f, MouthUp = .40f, MouthDown = .80f, Throat = .56f;
    private const int Columns = 36;

    private static readonly MeshRecipe
        Round = new("Creature Body", 5400, static () => Build(CreatureBuild.Round)),
        Tall = new("Tall Creature Body", 5400, static () => Build(CreatureBuild.Tall)),
        Wide = new("Wide Creature Body", 5400, static () => Build(CreatureBuild.Wide));

    public static MeshRecipe Of(CreatureBuild build) => build switch
    {
        CreatureBuild.Tall => Tall,
        CreatureBuild.Wide => Wide,
        _ => Round,
    };

    /// <summary>What a build makes of the ball; whatever sits on it moves along.</summary>
    public static Vector3 FormOf(CreatureBuild build) => build switch
    {
        CreatureBuild.Tall => new(.90f, 1.24f, .92f),
        CreatureBuild.Wide => new(1.20f, .88f, 1.06f),
        _ => Vector3.One,
    };

    private static Shape Build(CreatureBuild build)
    {
        var body = new Shape(Skin(), Gullet(), Lips());
        body.Add(Kit.Ball(1, 3).Scale(.20f, .085f, .21f).At(0, -.245f, .20f).Paint(0xE8557A, 0xFF9FB4).Gloss(.5f));
        // The angles are degrees around the mouth, from the side over the top; the other side
        // mirrors them, so 73 pairs with 107. A negative one stands on the lower rim.
        foreach (var (around, wide, high) in (ReadOnlySpan<(float, float, float)>)[(73, .135f, .135f), (46, .125f, .12f),
            (29, .11f, .10f), (-58, .10f, .08f)])
            foreach (int side in FigureParts.Sides) body.Add(Tooth(wide, high, (side > 0 ? around : 180 - around) * MathF.PI / 180));
        // Comes after the mouth and its teeth, so they tip together, and before the spots, whose
        // directions are meant for the tipped body.
        body.TurnX(-Pitch);
        foreach (var (x, y, z, size) in (ReadOnlySpan<(float, float, float, float)>)[(.02f, .98f, -.12f, .058f), (.25f, .95f, -.30f, .036f),
            (-.23f, .93f, -.34f, .044f), (.05f, .85f, -.50f, .05f)])
        {
            var way = Vector3.Normalize(new(x, y, z));
            // No spot may point straight up, as the cross product would then be zero and have no
            // direction.
            var aside = Vector3.Normalize(Vector3.Cross(Vector3.UnitY, way));
            body.Add(Kit.Button(size, size, .012f, 12).Onto(way * (Radius - .004f), aside, Vector3.Cross(way, aside), way).TintB());
        }

        var form = FormOf(build);
        // Lifted first, the ball stands on height 0, so the stretch leaves its foot there.
        return body.At(0, Radius, 0).Scale(form.X, form.Y, form.Z);
    }

    /// <summary>The ball around the mouth, from its rim to the back of the head.</summary>
    private static Shape Skin()
    {
        const int rings = 14;
        var skin = new Shape();
        for (int ring = 0; ring <= rings; ring++)
            for (int column = 0; column <= Columns; column++)
            {
                float around = MathF.Tau * column / Columns;
                var way = Way(float.Lerp(Rim(around), MathF.PI, (float)ring / rings), around);
                skin.Corner(way * Radius, way);
            }

        // One column more than Columns repeats the first and closes the seam; the counts must
        // match the loops above.
        skin.Grid(0, rings + 1, Columns + 1);
        return skin.Smooth().Paint((_, normal) => Rgba.Lerp(0xC9BEE6, Palette.White, normal.Y * .5f + .62f)).TintA().Gloss(.22f);
    }

    private static Shape Gullet()
    {
        const int rings = 7;
        var gullet = new Shape();
        for (int ring = 0; ring <= rings; ring++)
            for (int column = 0; column <= Columns; column++)
            {
                float around = MathF.Tau * column / Columns, open = 1 - (float)ring / rings;
                var way = Way(Rim(around) * open, around);
                // The depth is 0 at the rim, where it meets the skin, and Throat in the middle,
                // which puts the deepest point at .5 - .56 = -.06.
                gullet.Corner(way * Radius - Vector3.UnitZ * (Throat * MathF.Sqrt(1 - open * open)), new Vector3(-way.X, -way.Y, .8f));
            }

        gullet.Grid(0, rings + 1, Columns + 1);
        return gullet.Smooth().Paint((place, _) => Rgba.Lerp(0x4A0822, 0xB4204A, Math.Clamp((place.Z + .05f) / .42f, 0, 1)));
    }

    private static Shape Lips()
    {
        var rim = new Vector3[Columns + 1];
        for (int i = 0; i <= Columns; i++)
        {
            float around = MathF.Tau * i / Columns;
            rim[i] = Way(Rim(around), around) * (Radius - .004f);
        }

        return Kit.Tube(rim, .032f, 7).TintB().Gloss(.4f);
    }

    /// <summary>Stands on the rim of the mouth and points across it.</summary>
    private static Shape Tooth(float width, float height, float around)
    {
        var root = Way(Rim(around), around) * (Radius - .035f);
        var tooth = Kit.Box(width, height + .03f, .06f, .028f, 2).At(0, -.03f, 0);
        if (root.Y > 0) tooth.TurnZ(180);
        return tooth.TurnY(MathF.Atan2(root.X, root.Z) * 180 / MathF.PI * .8f).At(root).Paint(Palette.White).Gloss(.6f);
    }

    /// <summary>How far the mouth reaches from its middle, as an angle: wide, and deeper below than above.</summary>
    private static float Rim(float around)
    {
        const float soft = 2.3f;
        var (sin, cos) = MathF.SinCos(around);
        float high = sin > 0 ? MouthUp : MouthDown;
        // At 0 degrees the sine term vanishes and the result is MouthWide; at 90 degrees it is
        // MouthUp, at 270 MouthDown. Changing the height at the sides makes no jump, since the
        // sine is 0 there.
        return MathF.Pow(MathF.Pow(MathF.Abs(cos) / MouthWide, soft) + MathF.Pow(MathF.Abs(sin) / high, soft), -1 / soft);
    }

    /// <summary>
    /// A unit direction: aside is the angle away from +z, around runs from +x towards +y.
    /// </summary>
    private static Vector3 Way(float aside, float around)
    {
        var (sin, cos) = MathF.SinCos(aside);
        return new(sin * MathF.Cos(around), sin * MathF.Sin(around), cos);
    }
}
