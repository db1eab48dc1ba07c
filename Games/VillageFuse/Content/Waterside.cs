namespace Quandrel.VillageFuse.Content;

using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>What grows on still water, y = 0, and what blows over it.</summary>
public static class Waterside
{
    /// <summary>A round leaf with a notch, 0.8 wide.</summary>
    public static readonly MeshRecipe LilyPad = new("Lily Pad", 300, static () =>
        Kit.Lathe([(.40f, 0, 0), (.41f, .035f, .012f), (.36f, .022f, .01f), (0, .012f, 0)], 26,
            static t => 1 - .75f * MathF.Exp(-MathF.Pow((t - MathF.PI) * 5, 2)), 1)
            .Paint(static (p, _) => Rgba.Lerp(0x7ED76A, 0x45B56A, Math.Clamp(MathF.Sqrt(p.X * p.X + p.Z * p.Z) * 2.4f - .2f, 0, 1))));

    /// <summary>One of a tree in blossom, 1 long; tint A.</summary>
    public static readonly MeshRecipe Petal = new("Petal", 60, static () => Kit.Ball(.5f, 1).Scale(.62f, .12f, 1).TintA());

    /// <summary>Three rings of petals around a light heart, 0.5 wide.</summary>
    public static readonly MeshRecipe Lotus = new("Lotus", 1000, static () =>
    {
        var lotus = new Shape(Kit.Ball(.06f, 1).At(0, .10f, 0).Paint(Palette.YellowLight));
        for (int ring = 0; ring < 3; ring++)
            for (int i = 0; i < 6; i++)
                lotus.Add(Kit.Ball(1, 1).Scale(.085f, .03f, .16f).At(0, 0, .12f).TurnX(-18 - ring * 24).At(0, .02f + ring * .015f, 0)
                    .TurnY(i * 60 + ring * 25)
                    .Paint((p, _) => Rgba.Lerp(0xFFF2F6, 0xFF8FB6, Math.Clamp(MathF.Sqrt(p.X * p.X + p.Z * p.Z) * 4.5f - .1f, 0, 1))));
        return lotus.Glow(.12f);
    });
}
