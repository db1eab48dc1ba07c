namespace Quandrel.Art;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>A slice of a melon to be cut, and what lives in it. Its face looks along -z, its middle is at the origin.</summary>
public static class Melon
{
    public const float Radius = 2.66f, Thick = 1;

    private const float Flesh = 2.30f, White = 2.46f, Gap = .006f;      // bodies that touch would share a rim

    private static readonly Rgba Red = 0xFF5B62, Cream = 0xFFF1DC, Rind = 0xA8E070;

    /// <summary>Flesh, the white around it and the rind: three bodies, each of its own stuff.</summary>
    public static readonly MeshRecipe Whole = new("Melon Slice", 6000, static () => new Shape(
        Kit.Lathe([(0, -.5f, 0), (Flesh, -.5f, 0), (Flesh, .5f, .03f), (1.9f, .5f, 0), (0, .5f, 0)], 90, null, 1).TurnX(-90)
            .Paint(static (p, _) => Rgba.Lerp(0xFF5560, 0xFF8278, Math.Clamp((new Vector2(p.X, p.Y).Length() - 1.7f) / .6f, 0, 1))).Gloss(.2f),
        Ring(Flesh + Gap, White, .98f).Paint(Cream),
        Ring(White + Gap, Radius, .96f).Paint(static (p, _) => MathF.Sin(MathF.Atan2(p.Y, p.X) * 13) > .1f ? 0x1F8A55 : (Rgba)0x5CC24A).Gloss(.5f)));

    public static Filling Inside { get; } = new(static paint => paint.G > paint.R ? Rind : paint.B > 0xB0 ? Cream : Red);

    /// <summary>Rattles about in the part that stays: a dark drop, wide awake.</summary>
    public static readonly MeshRecipe Pip = new("Pip", 1300, static () =>
    {
        var pip = new Shape(Kit.Ball(.30f, 4).Deform(static p => p with { X = p.X * (1 - .32f * MathF.Max(0, p.Y) / .30f), Y = p.Y * 1.25f })
            .Scale(1, 1, .62f).Paint(0x4A3350, 0x6B4A6E).Gloss(.8f));
        foreach (int side in FigureParts.Sides)
            pip.Add(Kit.Button(.088f, .104f, .05f, 14).At(side * .098f, .03f, .155f).Gloss(.6f),
                Kit.Button(.040f, .050f, .02f, 10).At(side * .088f, .02f, .198f).Paint(Palette.Ink).Gloss(.8f));
        return pip.Add(Kit.Button(.050f, .042f, .03f, 10).At(0, -.145f, .155f).Paint(0xFF8FA0)).TurnY(180);
    });

    /// <summary>Holds the part that stays: a peg with a round head.</summary>
    public static readonly MeshRecipe Pin = new("Melon Pin", 900, static () => new Shape(
        Kit.Cylinder(.30f, .14f, .05f, 24).TurnX(-90).Paint(Palette.Wood).Gloss(.2f),
        Kit.Cylinder(.20f, .05f, .02f, 20).TurnX(-90).At(0, 0, -.13f).Paint(Palette.WoodDark)));

    /// <summary>The way of a blade, 1 long from its thin end upwards.</summary>
    public static readonly MeshRecipe Slash = new("Slash", 200, static () =>
        Kit.Lathe([(0, 0, 0), (.35f, .45f, .3f), (.5f, .93f, .1f), (0, 1, 0)], 12, null, 2).Glow(1));

    private static Shape Ring(float inner, float outer, float thick)
    {
        float half = thick / 2;
        return Kit.Lathe([(inner, -half, 0), (outer, -half, .05f), (outer, half, .05f), (inner, half, 0), (inner, -half, 0)], 130, null, 1)
            .TurnX(-90);
    }
}
