namespace Quandrel.VillageFuse.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>Pieces that become each other, three at a time, and a house in the end.</summary>
/// <param name="Looks">From the plainest on; the house comes after them.</param>
/// <param name="House">The kind of house, for which a villager may wait.</param>
/// <param name="Rewards">Tokens for each step.</param>
internal sealed record Line(string ID, Template[] Looks, string House, HouseStyle Style, int[] Rewards)
{
    public const string OldHouseKind = "Old House";

    private const int Together = 3, InContainer = 9;

    public static readonly Line
        Wood = new("Wood", [Lying(Woodwork.Log, 1.15f, 0, 8), Lying(Woodwork.Boards, 1.05f, 0, -70),
            Lying(Woodwork.Frame, 1.05f, 0, 0)],
            "House", HouseStyle.All[0], [1, 2, 5]),
        Stone = new("Stone", [Lying(Nature.Pebble, 1.5f, 0, 20), Lying(Woodwork.CutStones, 1.05f, 0, -25),
            Lying(Landmarks.Fountain, .3f, 0, 0)],
            "Stone House", HouseStyle.All[3], [1, 3, 7]),
        Flower = new("Flower", [Lying(Nature.Flower, 3, 0, 0, (Palette.Pink, Palette.White)), Lying(Nature.Bush, .8f, 0, 40),
            Lying(Outdoors.BlossomTree, .42f, 0, 0)],
            "Flower Shop", HouseStyle.All[4], [1, 3, 8]),
        Shell = new("Shell", [Lying(Seaside.Shell, 2, 0, 20), Lying(Seaside.Starfish, 1.4f, .02f, 0), Lying(Outdoors.SandCastle, .78f, 0, 0)],
            "Beach House", HouseStyle.All[2], [1, 3, 9]),
        Cookie = new("Cookie", [Lying(Breakfast.Cookie, 1.2f, 0, 0), Lying(Breakfast.Cupcake, 1.05f, 0, 0), Lying(Rooms.Cake, 1.1f, 0, 0)],
            "Bakery", HouseStyle.All[5], [1, 3, 10]);

    public static readonly Line[] All = [Wood, Stone, Flower, Shell, Cookie];

    /// <summary>Stood on the island before the sea rose, and comes up with it.</summary>
    public static readonly Template<VillageFuseBlock> OldHouse = new(static () =>
        Pieces.Build(new VillageFuseBlock { ID = OldHouseKind, _levelVisuals = [Houses.Template(OldHouseKind, HouseStyle.All[1])] }));

    /// <summary>One piece; the board says which level.</summary>
    public Template<VillageFuseBlock> Piece { get; } = new(() => Pieces.Build(new VillageFuseBlock
    {
        ID = ID, _levelUpRequirements = [Together - 1], _leveUpXPRewards = Rewards, _levelVisuals = [.. Looks, Houses.Template(House, Style)],
    }));

    /// <summary>A raft with a box of the plainest ones.</summary>
    public Template<VillageFuseBlock> Container => new(() => Pieces.BuildContainer(this, InContainer));

    private static Template Lying(MeshRecipe mesh, float size, float height, float turn, (Rgba First, Rgba Second)? tints = null) => new(() =>
    {
        var look = tints is { } paint ? mesh.Drawn(paint.First, paint.Second) : mesh.Drawn();
        return new(mesh.Name)
        {
            new SceneObject("Look", new Vector3(0, Pieces.Floor + height, 0), new(0, turn, 0), size) { look },
            new SceneObject("Shade", position: new(0, Pieces.Floor + .01f, 0))
            {
                new ContactShade { Sides = new(1.1f, .9f), Colour = new(0x18, 0x50, 0x30, 0x58) }
            },
        };
    });
}
