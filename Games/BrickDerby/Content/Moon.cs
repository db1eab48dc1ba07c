namespace Quandrel.BrickDerby;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>A small moon that somebody wants to leave again. All stand on y = 0.</summary>
public static class Moon
{
    /// <summary>How high a step is, how far the next one, and where the hatch of the <see cref="Rocket"/> begins.</summary>
    public const float Rise = .28f, Tread = .37f, Hatch = 2.82f;

    /// <summary>Before the hatch, with room for who comes and who waits there.</summary>
    private const float Sill = 1.96f;

    /// <summary>Of a brick, on the ground and on a back.</summary>
    public const float BrickWide = .80f, BrickHigh = .27f, BrickDeep = .45f;

    private static readonly Rgba Dust = 0xD6CAF8, DustDark = 0xA893E2;

    /// <summary>All of it that one needs: 25 wide, its top at y = 0. Its inner rings let it bend with the world.</summary>
    public static readonly MeshRecipe Land = new("Moon Land", 4000, static () =>
    {
        var rings = new (float, float, float)[10];
        for (int i = 0; i < rings.Length; i++) rings[i] = (11.6f * (1 - (i + 1) / 10f), 0, 0);
        return Kit.Lathe([(10.5f, -3, 0), (12.2f, -.8f, .5f), (12.1f, -.12f, .3f), (11.6f, 0, .2f), .. rings], 72)
            .Paint((_, n) => Rgba.Lerp(DustDark, Dust, n.Y));
    });

    /// <summary>Large enough to be told from afar. Tint A.</summary>
    public static readonly MeshRecipe Brick = new("Derby Brick", 400, static () => new Shape(
        Kit.Box(BrickWide, BrickHigh, BrickDeep, .06f, 2).TintA(),
        Kit.Box(.45f, .04f, .16f, .016f, 1).At(0, BrickHigh - .02f, 0).TintA().Paint(0xFFF3D8)).Gloss(.5f));

    /// <summary>What a step will be, of light: to be drawn half clear.</summary>
    public static readonly MeshRecipe Slot = new("Derby Slot", 120, static () =>
        Kit.Box(Stairs.Wide - .02f, .235f, Tread * .88f, .03f, 1).At(0, -.24f, 0).TintA().Glow(.35f));

    /// <summary>The light behind a brick that has just become a step: rays towards -z, 2 wide.</summary>
    public static readonly MeshRecipe Flash = new("Derby Flash", 200, static () =>
    {
        const int tips = 11;
        var outline = new Vector2[tips * 2];
        for (int i = 0; i < outline.Length; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.PI / tips);
            outline[i] = new Vector2(cos, sin) * (i % 2 > 0 ? .42f : i % 4 == 0 ? 1 : .78f);
        }

        return Kit.Plate(outline, .02f).Paint(0xFFF6D0).Glow(1);
    });

    /// <summary>2.4 wide with its rim.</summary>
    public static readonly MeshRecipe Crater = new("Moon Crater", 900, static () =>
        Kit.Lathe([(1.20f, 0, 0), (.92f, .15f, .09f), (.74f, .03f, .06f), (.5f, .012f, 0), (0, .010f, 0)], 36, static t =>
            1 + .05f * MathF.Sin(3 * t) + .03f * MathF.Sin(5 * t + 1), 2)
            .Paint(static (p, n) => new Vector2(p.X, p.Z).Length() < .80f ? DustDark : Rgba.Lerp(DustDark, 0xF6F3FF, n.Y)));

    /// <summary>5.6 tall; its open hatch looks towards -z and has a ledge before it.</summary>
    public static readonly MeshRecipe Rocket = new("Moon Rocket", 6000, static () =>
    {
        var rocket = new Shape(
            Kit.Lathe([(0, .55f, 0), (.62f, .55f, .06f), (1.02f, 1.9f, .5f), (.94f, 3.7f, .5f), (.62f, 4.7f, .2f), (0, 4.72f, 0)], 36)
                .Paint(static (p, _) => p.Y is > 1.35f and < 1.75f ? Palette.Red : Palette.White).Gloss(.5f),
            Kit.Lathe([(.70f, 4.52f, .03f), (.60f, 4.78f, .1f), (.10f, 5.62f, .08f), (0, 5.66f, 0)], 30).Paint(Palette.Red).Gloss(.6f),
            Kit.Cone(.50f, .34f, .40f, .04f, 24).At(0, .22f, 0).Paint(Palette.InkSoft).Gloss(.4f),
            Kit.Box(Sill, .14f, .62f, .05f, 2).At(0, Hatch - .14f, -1.12f).Paint(Palette.Red).Gloss(.4f),
            Kit.Box(.92f, 1.38f, .22f, .10f, 3).At(0, Hatch, -.93f).Paint(Palette.Red).Gloss(.5f),
            Kit.Box(.70f, 1.18f, .10f, .045f, 2).At(0, Hatch + .04f, -1.02f).Paint(Palette.YellowLight, 0xFFF7CC).Glow(.95f),
            Kit.Torus(.27f, .065f, 26).TurnX(90).At(0, 2.1f, -1.03f).Paint(Palette.Red).Gloss(.6f),
            Kit.Button(.26f, .26f, .05f, 20).TurnY(180).At(0, 2.1f, -1.00f).Paint(Palette.Blue).Gloss(.9f));
        for (int i = 0; i < 4; i++)
            rocket.Add(Kit.Box(.16f, 1.45f, .62f, .07f, 2, .25f).Deform(static p => p with { Y = p.Y - .85f * Math.Clamp(p.Z + .31f, 0, .62f) })
                .At(0, .54f, 1.02f).TurnY(45 + i * 90).Paint(Palette.Red).Gloss(.5f));
        return rocket.Ground().Occlude(.4f, .3f);
    });

    /// <summary>Home, seen from there: 2 across, its middle at y = 0.</summary>
    public static readonly MeshRecipe Earth = new("Earth From Afar", 11000, static () =>
    {
        var earth = Kit.Ball(1, 8).Paint(0x58A9F5);
        foreach (var (aside, up, size) in ((float, float, float)[])
            [(-46, 40, .66f), (-30, 50, .60f), (-28, 30, .62f), (-14, 42, .45f), (-20, 14, .42f),
            (-12, 2, .36f), (-4, -14, .56f), (-8, -30, .56f), (-2, -46, .40f), (36, 40, .62f), (50, 24, .66f), (34, 18, .55f), (46, 2, .52f),
            (50, -14, .42f),
            (14, 60, .42f), (58, -40, .50f)])
            earth.Add(Coast(aside, up, size, 0x7CCF94));
        foreach (var (aside, up, size) in ((float, float, float)[])
            [(4, 24, .30f), (14, 20, .38f), (25, 17, .28f), (-58, -10, .34f), (-46, -14, .40f), (-35, -17, .28f),
            (18, -34, .30f), (29, -37, .38f), (41, -38, .28f)])
            earth.Add(Coast(aside, up, size, 0xF1F0FF).Scale(1.02f));
        return earth.Add(Coast(0, 88, .62f, 0xF1F0FF), Coast(0, -88, .62f, 0xF1F0FF)).Glow(.25f);
    });

    /// <summary>A thin cap on the ball. Those of one colour lie equally high, so that they melt into one land.</summary>
    private static Shape Coast(float aside, float up, float size, Rgba colour)
    {
        Span<(float, float, float)> rings = stackalloc (float, float, float)[5];
        for (int i = 0; i < rings.Length; i++)
        {
            var (sin, cos) = MathF.SinCos(size * .53f * (1 - MathF.Max(i - 1, 0) / 3f));
            float high = i == 0 ? .96f : 1.022f;
            rings[i] = (sin * high, cos * high, 0);
        }

        return Kit.Lathe(rings, 20).TurnX(90 - up).TurnY(180 + aside).Paint(colour);
    }
}
