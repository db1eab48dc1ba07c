namespace Quandrel.RampartRaise.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>What a harbour is made of: ships that lie still, piers and quays.</summary>
internal static class PortParts
{
    public const float PierHalf = .95f, PierLong = 18;

    /// <summary>Half the width and depth: of the ships that are somebody's home, of the tug, and of the quay.</summary>
    public static readonly Vector2 Ship = new(2.7f, 2.75f), Tug = new(2.3f, 2), Square = new(3, 3.2f);

    private static readonly Rgba[] Stones = [0xD8C8C4, 0xE2D4CA, 0xC9BCC4, 0xE2D4CA, 0xDCCEC8];

    private static readonly (string Name, Vector2 Half, Rgba Hull)[] Fleet =
        [("Blue", Ship, Palette.BlueDark), ("Red", Ship, Palette.RedDark), ("Violet", Ship, Palette.VioletDark), ("Free", Tug, Palette.MintDark)];

    private static readonly MeshRecipe[]
        Ships = [.. Fleet.Select(static ship => Barge(ship.Name + " Barge", ship.Half, ship.Hull, Palette.WoodLight, Palette.WoodPlank))],
        WhiteShips = [.. Fleet.Select(static ship => Barge("Snowy " + ship.Name + " Barge", ship.Half, ship.Hull, 0xF4F8FF, 0xDDE8F6))];

    public static readonly MeshRecipe Gangway = new("Gangway", 250, static () =>
    {
        var way = new Shape(Kit.Box(1.3f, .06f, 1.06f, .02f, 1).At(0, -.05f, 0).Paint(Palette.WoodLight));
        for (int i = 0; i < 3; i++) way.Add(Kit.Box(.07f, .03f, 1, .01f, 1).At(i * .4f - .4f, 0, 0).Paint(Palette.Cream));
        return way;
    });

    /// <summary>Planks across, on posts along both sides. These end at the deck: ships lie beside it, and one steps over.</summary>
    public static readonly MeshRecipe Pier = new("Long Pier", 2900, static () =>
    {
        const float half = PierLong / 2;
        const int planks = 28;
        var pier = new Shape(Kit.Box(PierHalf * 2 - .1f, .2f, half * 2 - .1f, .03f, 1).At(0, -.3f, 0).Paint(Palette.WoodDark));
        for (int i = 0; i < planks; i++)
            pier.Add(Kit.Box(PierHalf * 2 + i % 3 * .05f, .1f, half * 2 / planks - .035f, .02f, 1).At(0, -.1f, (i + .5f) * half * 2 / planks - half)
                .Paint(i % 4 == 1 ? Palette.Wood : i % 4 == 2 ? Palette.WoodPlank : 0xD9A468));
        for (int i = 0; i < 6; i++)
            foreach (int side in FigureParts.Sides) pier.Add(Kit.Cylinder(.12f, 1.22f, .03f, 8)
                .At(side * (PierHalf + .08f), -1.2f, (i + .5f) * half / 3 - half).Paint(Palette.WoodDark, Palette.Wood));
        return pier;
    });

    /// <summary>A square of cut stone in the middle of the water.</summary>
    public static readonly MeshRecipe Quay = new("Stone Quay", 4200, static () =>
    {
        const int across = 6, deep = 7;
        var quay = new Shape(Kit.Box(Square.X * 2, 1.1f, Square.Y * 2, .1f, 2).At(0, -1.25f, 0).Paint(0x8C86A8, 0xB8B0C8),
            Kit.Box(Square.X * 2 + .12f, .14f, Square.Y * 2 + .12f, .05f, 1).At(0, -.21f, 0).Paint(0xE8DCD0));
        float wide = Square.X * 2 / across, high = Square.Y * 2 / deep;
        for (int i = 0; i < across * deep; i++)
        {
            var place = new Vector2((i % across + .5f) * wide, (i / across + .5f) * high) - Square;
            quay.Add(Kit.Box(wide - .06f, .1f, high - .06f, .03f, 1).At(place.X, -.1f, place.Y).Paint(Stones[(i * 7 + i / across) % Stones.Length]));
        }

        return quay;
    });

    /// <summary>Along one edge of a ship, 5.4 long: posts, two ropes and a lifebuoy.</summary>
    public static readonly MeshRecipe Rail = new("Ship Rail", 1800, static () =>
    {
        const int posts = 6;
        const float wide = 5.4f;
        var rail = new Shape(Seaside.Lifebuoy.Shape().TurnX(90).Scale(.72f).At(0, .30f, -.06f));
        for (int i = 0; i < posts; i++)
            rail.Add(Kit.Cylinder(.06f, .52f, .02f, 7).At((i / (posts - 1f) - .5f) * wide, 0, 0).Paint(Palette.White));
        foreach (float height in (ReadOnlySpan<float>)[.22f, .42f])
            rail.Add(Kit.Box(wide, .045f, .045f, .015f, 1).At(0, height, 0).Paint(Palette.SandDark));
        return rail;
    });

    /// <summary>Painted on a deck, 2 across; tint A is the ring around its star.</summary>
    public static readonly MeshRecipe Compass = new("Deck Compass", 260, static () =>
    {
        const float above = .004f;
        var compass = new Shape(Kit.Lathe([(1, 0, 0), (.86f, 0, 0)], 40, null, 1).TintA(),
            Kit.Lathe([(.80f, 0, 0), (.76f, 0, 0)], 40, null, 1).TintA());
        for (int i = 0; i < 4; i++)
            compass.Add(Kit.Lathe([(i % 2 == 0 ? .56f : .78f, 0, 0), (0, 0, 0)], 4, null, 1).Scale(1, 1, .17f).TurnY(i * 45 + 45)
                .At(0, above * (1 + i % 2), 0).Paint(i % 2 == 0 ? Palette.Yellow : Palette.White));
        return compass;
    })
    { Tint = Palette.Blue };

    /// <summary>A long pennant in the wind, 1.7 tall; in nobody's colours.</summary>
    public static readonly MeshRecipe Pennant = new("Pier Pennant", 300, static () => new Shape(
        Kit.Cylinder(.045f, 1.7f, .015f, 8).Paint(Palette.White), Kit.Ball(.08f, 1).At(0, 1.72f, 0).Paint(Palette.Yellow),
        Kit.Plate([new(.03f, 1.62f), new(.03f, 1.18f), new(.42f, 1.32f), new(.86f, 1.42f), new(.42f, 1.54f)], .03f).Paint(Palette.Mint)));

    /// <param name="number">Of the side that lives on it; that of the tug comes last.</param>
    public static MeshRecipe ShipOf(int number, bool isWhite) => (isWhite ? WhiteShips : Ships)[number];

    /// <summary>A flat ship, its deck at y = 0.</summary>
    private static MeshRecipe Barge(string name, Vector2 half, Rgba hull, Rgba plank, Rgba thirdPlank) => new(name, 2600, () =>
    {
        var barge = new Shape(Kit.Box(half.X * 2 + .34f, .9f, half.Y * 2 + .34f, .22f, 2).At(0, -1.0f, 0)
            .Paint(Rgba.Lerp(hull, Palette.Ink, .3f), hull),
            Kit.Box(half.X * 2 + .42f, .12f, half.Y * 2 + .42f, .05f, 1).At(0, -.17f, 0).Paint(Palette.White));
        int planks = (int)(half.Y * 2 / .5f);
        float deep = half.Y * 2 / planks;
        for (int i = 0; i < planks; i++)
            barge.Add(Kit.Box(half.X * 2, .1f, deep - .03f, .02f, 1).At(0, -.1f, (i + .5f) * deep - half.Y).Paint(i % 3 == 1 ? thirdPlank : plank));
        return barge;
    });
}
