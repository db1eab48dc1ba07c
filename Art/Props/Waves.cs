namespace Quandrel.Art;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>What the sea does around things that float on it, and who lives there. The water is y = 0.</summary>
public static class Waves
{
    private const uint PaleSea = 0x5CD9F0;

    /// <summary>The foam around a square of 1 x 1, with a paler sea outside of it: tint A. That of neighbours runs together into one line around
    /// all of them.</summary>
    public static readonly MeshRecipe Wash = new("Wash", 250, static () => new Shape(
        Kit.Lathe([(.66f, .006f, 0), (0, .006f, 0)], 40, static t => Square(t) * (1 + .030f * MathF.Sin(7 * t) + .02f * MathF.Sin(12 * t + 1)), 1)
            .TintA().Glow(.2f),
        Kit.Lathe([(.555f, .016f, 0), (0, .016f, 0)], 40, static t => Square(t) * (1 + .022f * MathF.Sin(9 * t + 2) + .016f * MathF.Sin(14 * t)), 1)
            .Paint(Palette.White).Glow(.35f)))
    { Tint = PaleSea };

    /// <summary>The same around something that drifts, 2 wide: stretch it to fit.</summary>
    public static readonly MeshRecipe Ripple = new("Ripple", 300, static () => new Shape(
        Kit.Lathe([(1.32f, .006f, 0), (0, .006f, 0)], 32, Wavy, 1).TintA().Glow(.2f),
        Kit.Lathe([(1, .016f, 0), (0, .016f, 0)], 32, Wavy, 1).Paint(Palette.White).Glow(.35f)))
    { Tint = PaleSea };

    /// <summary>A ring of foam that runs outwards: 2 wide.</summary>
    public static readonly MeshRecipe Ring = new("Foam Ring", 200, static () =>
        Kit.Lathe([(1, .012f, 0), (.86f, .020f, 0), (.74f, .012f, 0)], 32, Wavy, 1).Paint(Palette.White).Glow(.4f));

    /// <summary>The crest of a small wave that runs outwards, broken in many places: 2 wide.</summary>
    public static readonly MeshRecipe Surge = new("Surge", 700, static () =>
    {
        const int crests = 9, steps = 4;
        var surge = new Shape();
        Span<Vector3> crest = stackalloc Vector3[steps + 1];
        for (int i = 0; i < crests; i++)
        {
            float from = i * MathF.Tau / crests, length = (.42f + i * 4 % 5 * .055f) * MathF.Tau / crests, far = .97f - i * 2 % 3 * .045f;
            for (int k = 0; k <= steps; k++)
            {
                var (x, z) = MathF.SinCos(from + length * k / steps);
                crest[k] = new Vector3(x, 0, z) * far;
            }

            surge.Add(Kit.Tube(crest, .024f, 5, .010f, 1));
        }

        return surge.Scale(1, .5f, 1).At(0, .02f, 0).Paint(Palette.White).Glow(.4f);
    });

    /// <summary>A crown of water, as something falls in: 2 wide and 1 high.</summary>
    public static readonly MeshRecipe Splash = new("Splash", 1300, static () =>
    {
        const int tips = 9;
        var splash = Kit.Lathe([(.62f, 0, 0), (.70f, .25f, .2f), (.98f, .62f, 0), (.90f, .60f, 0), (.60f, .22f, .2f),
            (.50f, 0, 0)], tips * 6, null, 1)
            .Deform(static p => p with { Y = p.Y * (.45f + .9f * MathF.Pow(MathF.Abs(MathF.Cos(tips / 2f * MathF.Atan2(p.X, p.Z))), 1.5f)) });
        for (int i = 0; i < tips; i++)
            splash.Add(Kit.Ball(.075f + i % 3 * .02f, 1).At(0, .92f + i * 4 % 5 * .09f, 1.05f + i * 2 % 3 * .06f).TurnY(i * 360f / tips));
        return splash.Paint(0x9BEAF6, Palette.White, .6f).Gloss(.6f).Glow(.35f);
    });

    /// <summary>The sun on a wave: lies flat, 2 wide.</summary>
    public static readonly MeshRecipe Glint = new("Glint", 40, static () =>
        Kit.Lathe([(1, .02f, 0), (0, .02f, 0)], 16, static t => .12f + .88f * MathF.Pow(MathF.Abs(MathF.Cos(2 * t)), 5), 1).Glow(1));

    /// <summary>Red and white, to be thrown to those who swim; lies on the water.</summary>
    public static readonly MeshRecipe LifeRing = new("Life Ring", 900, static () => Kit.Torus(.40f, .125f, 32, 3)
        .Paint(static (p, _) => (int)MathF.Floor((MathF.Atan2(p.X, p.Z) / MathF.Tau + 1.0625f) * 8) % 2 == 0 ? Palette.Red : Palette.White)
        .Gloss(.4f));

    /// <summary>Marks the end of the waters that one may sail; 0.9 high. Tint A are its stripes.</summary>
    public static readonly MeshRecipe Buoy = new("Buoy", 700, static () => new Shape(
        Kit.Lathe([(0, -.12f, 0), (.30f, -.10f, .08f), (.33f, .12f, .08f), (.12f, .46f, .05f), (.09f, .62f, .03f), (0, .62f, 0)], 16, null, 2)
            .TintA().Gloss(.4f),
        Kit.Lathe([(.275f, .17f, 0), (.285f, .18f, .01f), (.205f, .34f, .01f), (.19f, .34f, 0)], 16, null, 1).Paint(Palette.White).Gloss(.4f),
        Kit.Ball(.10f, 2).At(0, .70f, 0).Paint(Palette.YellowLight).Glow(.7f)))
    { Tint = Palette.Red };

    /// <summary>Rests on whatever drifts: 0.45 long, looks along +z.</summary>
    public static readonly MeshRecipe Gull = new("Gull", 700, static () =>
    {
        var gull = GullBody();
        foreach (int side in FigureParts.Sides)
            gull.Add(
                Kit.Ball(1, 1).Scale(.035f, .085f, .20f).TurnX(-20).At(side * .125f, .20f, -.05f).Paint(Palette.Stone),
                Kit.Lathe([(.014f, 0, 0), (.014f, .10f, 0)], 5, null, 1).At(side * .05f, 0, .02f).Paint(Palette.Orange));
        return gull.Occlude(.3f, .1f, false);
    });

    /// <summary>The same in the air, without its wings.</summary>
    public static readonly MeshRecipe FlyingGull = new("Flying Gull", 500, static () => GullBody().At(0, -.18f, 0));

    /// <summary>Reaches out along +x from the shoulder at the origin; mirror it for the other side.</summary>
    public static readonly MeshRecipe GullWing = new("Gull Wing", 120, static () => Kit.Box(.52f, .035f, .19f, .015f, 1, .13f).At(.26f, 0, 0)
        .Deform(static p => new(p.X, p.Y + .10f * MathF.Sin(p.X * 5.5f), p.Z * (1.1f - p.X * 1.3f) - p.X * p.X * .35f))
        .Paint(static (p, _) => p.X > .42f ? Palette.InkSoft : p.Z < -.02f ? Palette.White : Palette.StoneLight));

    private static Shape GullBody()
    {
        var gull = new Shape(
            Kit.Ball(1, 2).Scale(.13f, .125f, .20f).TurnX(-14).At(0, .18f, 0).Paint(Palette.White),
            Kit.Ball(.105f, 2).At(0, .34f, .13f).Paint(Palette.White),
            Kit.Lathe([(.035f, 0, 0), (0, .11f, 0)], 7, null, 1).TurnX(96).At(0, .33f, .215f).Paint(Palette.Orange));
        foreach (int side in FigureParts.Sides) gull.Add(Kit.Ball(.02f, 1).At(side * .07f, .36f, .205f).Paint(Palette.Ink));
        return gull;
    }

    private static float Square(float t) => MathF.Pow(MathF.Pow(MathF.Abs(MathF.Cos(t)), 5) + MathF.Pow(MathF.Abs(MathF.Sin(t)), 5), -.2f);

    private static float Wavy(float t)
    {
        float round = MathF.Pow(MathF.Pow(MathF.Abs(MathF.Cos(t)), 3) + MathF.Pow(MathF.Abs(MathF.Sin(t)), 3), -.333f);
        return round * (1 + .035f * MathF.Sin(5 * t + 1) + .025f * MathF.Sin(8 * t));
    }
}
