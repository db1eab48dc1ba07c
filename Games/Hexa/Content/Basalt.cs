namespace Quandrel.HexIsland;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>Six-sided columns of dark stone that rise from the sea, with moss on top. Corners point along z.</summary>
public static class Basalt
{
    /// <summary>From the middle of a column to its corners.</summary>
    public const float Reach = 1;

    private static readonly Rgba Stone = 0x7B74B8, StoneDark = 0x4A4588, StoneLight = 0xA9A6DC;

    /// <summary>Its top is y = 0; tint A is the moss.</summary>
    public static readonly MeshRecipe Column = new("Basalt Column", 1100, static () => new Shape(
        Kit.Lathe([(.90f, -2.4f, 0), (.90f, -.95f, 0), (.93f, -.93f, 0), (.93f, -.50f, 0), (.96f, -.47f, 0), (.96f, -.12f, 0)], 36, Six, 1)
            .Paint(static (p, normal) =>
            Rgba.Lerp(StoneDark, (int)MathF.Floor((MathF.Atan2(p.Z, p.X) + 3.2f) * 3 / MathF.PI) % 2 == 0 ? Stone : StoneLight,
                Math.Clamp(1.1f + p.Y * .55f, 0, 1))),
        Kit.Lathe([(.90f, -.24f, 0), (.985f, -.20f, .04f), (.985f, 0, .08f), (.6f, .012f, 0), (0, .014f, 0)], 36, Six, 3).TintA()
            .Paint(static (p, normal) => Rgba.Lerp(0xA8B4C8, Palette.White, normal.Y * .6f + .5f))));

    /// <summary>Water that runs off a column on its way up.</summary>
    public static readonly MeshRecipe RunOff = new("Basalt Run Off", 1800, static () =>
    {
        var water = new Shape();
        for (int i = 0; i < 18; i++)
        {
            float angle = i * MathF.Tau / 18 + .1f, high = .5f + i * 7 % 5 * .13f, radius = .99f * Six(angle);
            var (sin, cos) = MathF.SinCos(angle);
            water.Add(Kit.Capsule(.045f + i % 3 * .015f, high, 6).At(cos * radius, -.25f - high, sin * radius));
        }

        return water.Paint(0xE4FFF8).Glow(.6f);
    });

    /// <summary>Foam that a rising column pushes aside.</summary>
    public static readonly MeshRecipe Splash = new("Basalt Splash", 2600, static () =>
    {
        var splash = new Shape();
        for (int i = 0; i < 30; i++)
        {
            float angle = i * MathF.Tau / 30, radius = 1.04f * Six(angle) + i * 5 % 4 * .05f, size = .085f + i * 3 % 5 * .022f;
            var (sin, cos) = MathF.SinCos(angle);
            splash.Add(Kit.Ball(size, 1).Scale(1, .7f, 1).At(cos * radius, size * .2f, sin * radius));
            if (i % 2 == 0) splash.Add(Kit.Ball(.04f + i % 3 * .016f, 1).Scale(1, 1.5f, 1).At(cos * (radius + .24f), .3f + i * 7 % 6 * .13f,
                sin * (radius + .24f)));
        }

        return splash.Paint(0xD8FBF4, Palette.White).Glow(.55f);
    });

    /// <summary>Marks a place in the sea where a column may rise next.</summary>
    public static readonly MeshRecipe Mark = new("Basalt Mark", 400, static () =>
        Kit.Lathe([(.96f, 0, 0), (.95f, .03f, .01f), (.885f, .03f, .01f), (.875f, 0, 0)], 36, Six, 1).TintA().Glow(.7f));

    /// <summary>Lies within <see cref="Mark"/>: how much of the place is paid. Grows with its object.</summary>
    public static readonly MeshRecipe Fill = new("Basalt Fill", 120, static () =>
        Kit.Lathe([(.875f, .02f, 0), (0, .022f, 0)], 36, Six, 1).TintA().Glow(.5f));

    /// <summary>Stands in the mist, 1 from the middle; its ends fade. Drawn as a soft volume.</summary>
    public static readonly MeshRecipe Rainbow = new("Rainbow", 2200, static () =>
    {
        var rainbow = new Shape();
        Rgba[] bands = [0xFF8FA0, 0xFFC58A, 0xFFF0A0, 0x9BE8B0, 0x9CC8FF, 0xC9B0FF];
        for (int band = 0; band < bands.Length; band++)
        {
            float outer = 1 - band * .038f;
            int first = rainbow.Corners.Length;
            for (int i = 0; i <= 40; i++)
            {
                var (sin, cos) = MathF.SinCos(MathF.PI * i / 40);
                rainbow.Corner(new(cos * outer, sin * outer, 0), -Vector3.UnitZ);
                rainbow.Corner(new(cos * (outer - .038f), sin * (outer - .038f), 0), -Vector3.UnitZ);
            }

            rainbow.Grid(first, 41, 2);
            foreach (ref var corner in rainbow.Corners[first..]) corner.Colour = bands[band].Fade(Math.Clamp(corner.Position.Y * 1.7f - .12f, 0, 1));
        }

        return rainbow.Glow(1);
    });

    private static float Six(float angle)
    {
        const float sixth = MathF.PI / 3;
        float from = MathF.Abs((angle % sixth + sixth) % sixth - sixth / 2);       // 0 on a flat side's middle, 30 degrees at a corner
        return MathF.Min(.866f / MathF.Cos(from), .982f);
    }
}
