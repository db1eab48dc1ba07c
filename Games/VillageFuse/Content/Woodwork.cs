namespace Quandrel.VillageFuse.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>
/// Things that become each other: logs, boards, frames, and from frames a house of <see cref="Hamlet"/>; stones that were cut. Each fits a cell of
/// 1 x 1.
/// </summary>
public static class Woodwork
{
    private static readonly int[] Sides = [-1, 1];

    /// <summary>Short and thick, with a twig that is still green: 0.66 x 0.36, along x; tint A is its bark.</summary>
    public static readonly MeshRecipe Log = new("Fresh Log", 700, static () =>
    {
        const float length = .66f, thick = .17f;
        const int sides = 12;
        const float half = length / 2, bevel = .02f;
        var log = Kit.Lathe([(thick - bevel, -half, 0), (thick, bevel - half, 0), (thick, half - bevel, 0), (thick - bevel, half, 0)], sides, null, 1)
            .TintA();
        foreach (int end in Sides)
            foreach (var (radius, wood, height) in ((float, Rgba, float)[])[(.15f, 0xFFDFAE, 0), (.1f, 0xE3A563, .003f), (.062f, 0xFFDFAE, .006f)])
                log.Add(Kit.Lathe([(radius, 0, 0), (0, .002f, 0)], sides, null, 1).TurnX(end < 0 ? 180 : 0).At(0, end * (half + height), 0)
                    .Paint(wood));
        return log.TurnZ(90).At(0, thick, 0)
            .Add(Kit.Cone(.04f, .03f, .14f, .01f, 6).TurnX(-24).At(.08f, thick * 1.8f, -.04f).Paint(Palette.WoodDark),
                Kit.Ball(1, 1).Scale(.10f, .022f, .06f).TurnZ(24).At(.17f, thick * 2 + .12f, -.1f).Paint(Palette.LeafLight),
                Kit.Ball(1, 1).Scale(.08f, .022f, .05f).TurnZ(-30).At(.01f, thick * 2 + .11f, -.1f).Paint(Palette.Leaf)).Occlude(.4f, .15f);
    })
    { Tint = 0xBF7D4A };

    /// <summary>Two rows of boards in a band, 0.7 x 0.35 x 0.55.</summary>
    public static readonly MeshRecipe Boards = new("Boards", 600, static () =>
    {
        var pile = new Shape();
        for (int row = 0; row < 3; row++)
            for (int i = 0; i < 2 + row % 2; i++)
            {
                var (wide, middle) = row % 2 == 0 ? (.26f, .5f) : (.17f, 1);
                pile.Add(Kit.Box(.72f, .10f, wide - .01f, .03f, 1).TurnY(row * 2 - 2 + i)
                    .At((row + i) % 2 * .03f, row * .105f, (i - middle) * wide).Paint((row + i) % 2 == 0 ? Palette.WoodLight : 0xF7D3A0));
            }

        foreach (int side in Sides)
            pile.Add(Kit.Box(.07f, .34f, .57f, .03f, 1).At(side * .19f, 0, 0).Paint(Palette.Red));
        return pile.Occlude(.4f, .15f);
    });

    /// <summary>Stones in two layers, as large as the boards.</summary>
    public static readonly MeshRecipe Blocks = new("Stone Blocks", 600, static () =>
    {
        var pile = new Shape();
        for (int layer = 0; layer < 2; layer++)
            for (int i = 0; i < 6; i++)
                pile.Add(Kit.Box(.235f, .165f, .265f, .035f, 1).At((i % 3 - 1) * .24f, layer * .17f, (i / 3 - .5f) * .27f)
                    .Paint((layer * 2 + i) % 5 == 0 ? (Rgba)0xB9BFE0 : 0xDDE1F5));
        return pile.Occlude(.4f, .15f);
    });

    /// <summary>For roofs of three colours, as large as the boards.</summary>
    public static readonly MeshRecipe Tiles = new("Roof Tiles", 600, static () =>
    {
        Rgba[] roofs = [Palette.Red, Palette.Orange, Palette.Blue];
        var pile = new Shape();
        for (int layer = 0; layer < 4; layer++)
            for (int i = 0; i < roofs.Length; i++)
                pile.Add(Kit.Box(.225f, .08f, .54f, .03f, 1).TurnY((layer + i) % 3 * 3 - 3).At((i - 1) * .24f, layer * .085f, 0)
                    .Paint(Rgba.Lerp(roofs[i], Palette.White, layer % 2 * .25f)));
        return pile.Occlude(.4f, .15f);
    });

    /// <summary>Three rows on top of each other, 0.8 x 0.5 x 0.35.</summary>
    public static readonly MeshRecipe CutStones = new("Cut Stones", 500, static () =>
    {
        var pile = new Shape();
        for (int row = 0; row < 3; row++)
            for (int i = 0; i < 3 - row; i++)
                pile.Add(Kit.Box(.255f, .165f, .36f, .035f, 1).TurnY((i * 7 + row * 5) % 9 - 4).At((i - (2 - row) / 2f) * .27f, row * .168f, 0)
                    .Paint((row + i) % 2 == 0 ? (Rgba)0xA9AFD6 : 0xDDE1F5));
        return pile.Occlude(.4f, .15f);
    });

    /// <summary>Posts, beams and bare rafters, 0.75 tall: nobody could live there yet.</summary>
    public static readonly MeshRecipe Frame = new("House Frame", 1500, static () =>
    {
        const float wide = .58f, deep = .56f, high = .36f, thick = .08f;
        var frame = new Shape(Kit.Box(wide + .1f, .06f, deep + .1f, .02f, 1).Paint(Palette.WoodDark));
        foreach (int side in Sides)
        {
            float x = side * (wide - thick) / 2, z = side * (deep - thick) / 2;
            frame.Add(Kit.Box(thick, high, thick, .02f, 1).At(x, 0, z).Paint(Palette.WoodLight),
                Kit.Box(thick, high, thick, .02f, 1).At(x, 0, -z).Paint(Palette.WoodLight),
                Kit.Box(wide + .08f, thick, thick, .02f, 1).At(0, high, z).Paint(Palette.WoodPlank),
                Kit.Box(thick, thick, deep + .08f, .02f, 1).At(x, high, 0).Paint(Palette.WoodPlank));
            for (int i = -1; i <= 1; i++)
                frame.Add(Kit.Box(.46f, .065f, thick, .02f, 1).TurnZ(-42 * side).At(side * .19f, .50f, i * z).Paint(Palette.WoodLight));
        }

        return frame.Add(Kit.Box(thick, thick, deep + .1f, .02f, 1).At(0, .65f, 0).Paint(Palette.WoodPlank)).Occlude(.4f, .15f);
    });

    /// <summary>An open box, 0.8 wide; what lies in it begins at 0.36.</summary>
    public static readonly MeshRecipe Box = new("Supply Box", 1700, static () =>
    {
        var box = new Shape(Kit.Box(.74f, .10f, .74f, .02f, 1).Paint(Palette.WoodDark));
        for (int side = 0; side < 4; side++)
            for (int i = 0; i < 3; i++)
                box.Add(Kit.Box(.80f, .14f, .07f, .025f, 1).At(0, .03f + i * .15f, -.385f).TurnY(side * 90).Paint(i == 1 ? Palette.White : 0xFF9A4A));
        foreach (int x in Sides)
            foreach (int z in Sides)
                box.Add(Kit.Box(.11f, .54f, .11f, .03f, 1).At(x * .385f, 0, z * .385f).Paint(Palette.White));
        return box.Occlude(.35f, .15f);
    });

    /// <summary>Keeps a swimmer up; the water reaches to its middle, y = 0.</summary>
    public static readonly MeshRecipe SwimRing = new("Swim Ring", 1000, static () => Kit.Torus(.36f, .13f, 28, 3).At(0, -.13f, 0)
        .Paint(static (p, _) => (int)MathF.Floor((MathF.Atan2(p.Z, p.X) / MathF.Tau + 1) * 8) % 2 == 0 ? Palette.White : Palette.Pink).Gloss(.4f));
}
