namespace SandBox.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>Little houses of blocks on the way up to the lake: who sees them wants to build as well. Whoever digs below one takes it down.</summary>
internal static class Village
{
    private const float Wide = .84f, Storey = .78f;

    private static readonly Rgba Door = 0x7C4A44;

    public static readonly MeshRecipe
        RedHouse = new("Red Block House", 1900, static () => House(2, 0xE56F5C, 0xFF9C7E)),
        BlueHouse = new("Blue Block House", 1900, static () => House(1, 0x3F8FE0, 0x7CC4FF));

    private static readonly MeshRecipe YellowHouse = new("Yellow Block House", 1900, static () => House(2, 0xF0A42E, 0xFFD86A));

    /// <summary>On the terraces, beside the way up, each with how high its cell lies over the beach.</summary>
    private static readonly (MeshRecipe Look, float X, float High, float Z, float Turn)[] All =
    [
        (BlueHouse, 15.5f, 1, 16.5f, 40), (YellowHouse, 16.5f, 2, 16.5f, 24), (RedHouse, 18.5f, 2, 14.5f, 24),
        (YellowHouse, 19.5f, 2, 14.5f, 34), (BlueHouse, 20.5f, 1, 14.5f, 10),
    ];

    public static IEnumerable<SceneObject> Build()
    {
        var hiding = new List<(Transform, List<MeshRenderer>)>();
        foreach (var (look, x, high, z, turn) in All)
        {
            var walls = look.Drawn();
            var house = new SceneObject(look.Name, new Vector3(x, Land.Floor + high, z), new(0, turn, 0))
            {
                walls, new ContactShade { Radius = .7f }, new Trampled(),
            };
            hiding.Add((house.Transform, [walls]));
            yield return house;
        }

        // Who has climbed past them would have half a roof before his feet.
        yield return new SceneObject("Lookout") { new Lookout { Hiding = [.. hiding], Aside = 3.6f, Before = 8, Nearest = .8f } };
    }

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
