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
        Ships = [.. Fleet.Select(static ship => Barge(ship.Name + " Barge", ship.Half, ship.Hull, Meadow.Lawn))],
        WhiteShips = [.. Fleet.Select(static ship => Barge("Snowy " + ship.Name + " Barge", ship.Half, ship.Hull, 0xF4F8FF))];

    public static readonly MeshRecipe Gangway = new("Gangway", 250, static () =>
        new Shape(Kit.Box(1.3f, .06f, 1.06f, .02f, 1).At(0, -.05f, 0).Paint(Palette.WoodLight)));

    /// <summary>Planks across, on posts along both sides. These end at the deck: ships lie beside it, and one steps over.</summary>
    public static readonly MeshRecipe Pier = new("Long Pier", 2900, static () =>
    {
        const float half = PierLong / 2;
        const int planks = 28;
        var pier = new Shape(Kit.Box(PierHalf * 2 - .1f, .2f, half * 2 - .1f, .03f, 1).At(0, -.3f, 0).Paint(Palette.WoodDark));
        for (int i = 0; i < planks; i++)
            pier.Add(Kit.Box(PierHalf * 2 + i % 3 * .05f, .1f, half * 2 / planks - .035f, .02f, 1).At(0, -.1f, (i + .5f) * half * 2 / planks - half)
                .Paint(i % 3 == 1 ? Palette.WoodPlank : Palette.WoodLight));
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

    /// <summary>Along one edge of a ship, 5.4 long: low and white, like the fence of a garden.</summary>
    public static readonly MeshRecipe Rail = new("Ship Rail", 900, static () =>
    {
        const int posts = 7;
        const float wide = 5.4f;
        var rail = new Shape(Kit.Box(wide, .07f, .07f, .02f, 1).At(0, .24f, 0).Paint(Palette.White));
        for (int i = 0; i < posts; i++)
            rail.Add(Kit.Cylinder(.07f, .4f, .03f, 7).At((i / (posts - 1f) - .5f) * wide, 0, 0).Paint(Palette.White));
        return rail;
    });

    /// <param name="number">Of the side that lives on it; that of the tug comes last.</param>
    public static MeshRecipe ShipOf(int number, bool isWhite) => (isWhite ? WhiteShips : Ships)[number];

    /// <summary>A flat ship that carries a garden, which lies at y = 0.</summary>
    private static MeshRecipe Barge(string name, Vector2 half, Rgba hull, Rgba garden) => new(name, 1200, () => new Shape(
        Kit.Box(half.X * 2 + .34f, .9f, half.Y * 2 + .34f, .22f, 2).At(0, -1.0f, 0).Paint(Rgba.Lerp(hull, Palette.Ink, .3f), hull),
        Kit.Box(half.X * 2 + .42f, .12f, half.Y * 2 + .42f, .05f, 1).At(0, -.17f, 0).Paint(Palette.White),
        Kit.Box(half.X * 2, .12f, half.Y * 2, .05f, 2).At(0, -.12f, 0).Paint(garden)));
}
