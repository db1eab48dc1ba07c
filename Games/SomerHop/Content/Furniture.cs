namespace Quandrel.SomerHop.Content;

using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>What can be landed on, larger than at home.</summary>
/// <param name="Top">Where one stands, in the measures of the home.</param>
/// <param name="Half">Half of what carries, along the way.</param>
public sealed record Furniture(MeshRecipe Look, float Top, float Half, float Size, float Turn = 12, params Rgba[] Colours)
{
    public float Height => Top * Size;
    public float Reach => Half * Size;

    /// <summary>Nothing green: a green ring has to be seen on them.</summary>
    private static readonly Rgba[] Cloths = [0x35B9E9, 0x5B7CFA, Palette.Pink, Palette.Violet, Palette.Red];

    public static readonly Furniture[] Wide =
    [
        new(Rooms.Armchair, .47f, .42f, 1.45f, 26, Cloths), new(Leisure.Bathtub, .60f, .66f, 1.3f, 14), new(Home.Bed, .51f, .56f, 1.25f, -22, Cloths),
        new(Home.Sofa, .44f, .66f, 1.28f, 16, Cloths), new(Rooms.CoffeeTable, .44f, .44f, 1.45f),
        new(Leisure.Piano, 1.14f, .62f, 1.3f, 30, Palette.Red, Palette.Violet, 0x5B7CFA),
        new(HopMeshes.PartyTable, .79f, .66f, 1.25f), new(Rooms.Stove, .88f, .46f, 1.35f, 24), new(Home.Desk, .78f, .56f, 1.3f, 18, Cloths),
        new(Rooms.Fridge, 1.62f, .42f, 1.4f, 22, Cloths), new(Rooms.Wardrobe, 1.72f, .66f, 1.25f, 10), new(Leisure.Aquarium, 1.20f, .58f, 1.3f, 20),
        new(Nursery.BallPit, .36f, .66f, 1.6f),
    ];

    /// <summary>Where a second flip has to be timed: a hand is late.</summary>
    public static readonly Furniture[] Broad = Array.FindAll(Wide, static piece => piece.Reach is >= .8f and < 1);

    public static readonly Furniture[] Small =
    [
        new(Kitchen.Stool, .46f, .24f, 1.8f, 0, Cloths), new(Nursery.Drum, .46f, .34f, 1.5f), new(Leisure.Dice, .50f, .25f, 1.9f, 30),
        new(Rooms.Toilet, .43f, .26f, 1.75f, 24), new(Harbour.Crate, .58f, .29f, 1.7f, 20), new(Home.Chair, .48f, .23f, 1.85f, 30, Cloths),
        new(Harbour.Barrel, .57f, .23f, 2),
        new(Rooms.Clock, 1.72f, .22f, 1.5f, 28),
    ];

    /// <summary>What comes up for air.</summary>
    public static readonly Furniture Whale = new(BathToys.Whale, .27f, .36f, 2.1f, -70, Palette.Blue, 0x35B9E9);

    public MeshRenderer Draw(Random random) => Colours.Length == 0 ? Look.Drawn() : Look.Drawn(Colours[random.Next(Colours.Length)]);
}
