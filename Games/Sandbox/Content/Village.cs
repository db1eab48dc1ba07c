namespace SandBox.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>
/// Little houses on the way up to the lake: who sees them wants to build as well. They stand on the grid like all that was built, so that one
/// sinks when somebody digs below it, and what is set down there lands on its roof.
/// </summary>
public static class Village
{
    private const float Wide = .84f, Storey = .78f;

    private static readonly Rgba Door = 0x7C4A44;

    public static readonly MeshRecipe
        RedHouse = new("Red Block House", 1900, static () => House(2, 0xE56F5C, 0xFF9C7E)),
        BlueHouse = new("Blue Block House", 1900, static () => House(1, 0x3F8FE0, 0x7CC4FF));

    private static readonly MeshRecipe YellowHouse = new("Yellow Block House", 1900, static () => House(2, 0xF0A42E, 0xFFD86A));

    /// <summary>On the terraces, clear of the stairs.</summary>
    private static readonly (MeshRecipe Look, Vector3Int Cell, int Storeys, float Turn)[] All =
    [
        (BlueHouse, new(15, 16, 2), 1, 40), (YellowHouse, new(15, 17, 3), 2, 24), (RedHouse, new(16, 18, 3), 2, 24),
        (BlueHouse, new(21, 15, 2), 1, 10), (YellowHouse, new(21, 16, 3), 2, 34),
    ];

    public static SceneObject Build(GridManager grid)
    {
        var hiding = new List<(Transform, List<MeshRenderer>)>();
        foreach (var (look, cell, storeys, turn) in All)
        {
            var house = Land.Put(grid, new(() => Block(look, storeys, turn)), cell);
            hiding.Add((house.Transform, house.Object.GetAllInChildren<MeshRenderer>()));
        }

        // Who has climbed past them would have half a roof before his feet.
        return new("Lookout") { new Lookout { Hiding = [.. hiding], Aside = 3.6f, Before = 8, Nearest = .8f } };
    }

    private static SceneObject Block(MeshRecipe look, int storeys, float turn) => new(look.Name, layer: Layers.Blocks)
    {
        new Block { model = static () => new("Model"), size = new(1, 1, storeys), indestructible = true, blockGrassGrowth = true },
        new TweenChain(), new BoxCollider { Size = new(Wide, storeys, Wide) },
        new SceneObject("Model", new Vector3(0, -storeys / 2f, 0), new(0, turn, 0)) { look.Drawn(), new ContactShade { Radius = .7f } },
    };

    /// <summary>Storeys of one block each, a window in every one but the lowest, and a roof in steps. Its door looks to -z.</summary>
    public static Shape House(int storeys, Rgba dark, Rgba light)
    {
        const float before = -Wide / 2, step = .2f;
        var house = new Shape();
        for (int i = 0; i < storeys; i++)
        {
            house.Add(Kit.Box(Wide, Storey, Wide, .05f, 1).At(0, i * Storey, 0).Paint(0xF3D9C0, 0xFFF6E4));
            if (i > 0)
                house.Add(Kit.Box(.42f, .4f, .06f, .03f, 1).At(0, i * Storey + .2f, before).Paint(Palette.White),
                    Kit.Box(.3f, .28f, .06f, .02f, 1).At(0, i * Storey + .26f, before - .03f).Paint(0x6FD6FF, 0xC4F2FF).Glow(.3f));
        }

        house.Add(Kit.Box(.32f, .5f, .08f, .05f, 2).At(0, 0, before).Paint(Door),
            Kit.Ball(.035f, 1).At(.09f, .25f, before - .06f).Paint(Palette.Yellow));
        for (int i = 0; i < 3; i++)
            house.Add(Kit.Box(1.08f - i * .34f, step, 1.08f - i * .34f, .05f, 1).At(0, storeys * Storey + i * step, 0).Paint(dark, light));
        return house.Occlude(.35f, .25f);
    }
}
