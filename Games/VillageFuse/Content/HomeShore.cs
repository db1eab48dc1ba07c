/*
 * Builds a village shore from fixed tables, with stepped hills, houses, plants, a ridge, woods, a
 * pier and people, all under one object turned to the board's heading. Build asks HeightAt for the
 * ground under most things, so the tables mostly give only x and z. HeightAt and DistanceAt both
 * rest on OffMiddle, which uses the same step sizes and coast outline as the mesh in Hills, so
 * these have to change together. Places are in the shore's own space, where y = 0 is the level of
 * the water.
 */
namespace Quandrel.VillageFuse.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>
/// The old village on the hills across the bay, from where everybody helps: the island may become as lively. Its middle is the beach, z leads inland.
/// </summary>
public static class HomeShore
{
    private const float HouseSize = .7f, PersonSize = .44f, Rocks = -.5f;
    private const int Woods = 30;

    /// <summary>Where boards are unloaded.</summary>
    private static readonly Vector3 PierEnd = new(-.25f, .14f, .45f);

    /// <summary>From the beach up: the middle of each step, half its size, how high it is, and its lawn.</summary>
    private static readonly (float X, float Z, float Wide, float Deep, float Top, Rgba Lawn)[] Steps =
    [
        (0, 3.4f, 9.6f, 3.4f, .14f, 0xFFE7B0), (-.3f, 3.9f, 8.6f, 3.2f, .42f, 0xA8DF62), (-1.4f, 5.2f, 7.4f, 3.2f, 1.15f, 0x93D354),
        (.8f, 7.2f, 9.4f, 3.4f, 2.1f, 0x7FC650), (-1, 10.2f, 12, 4, 3.3f, 0x6CB84E),
    ];

    /// <summary>
    /// Style is an index into HouseStyle.All and must stay within it. A house moved over the edge
    /// of a step changes its height by itself.
    /// </summary>
    private static readonly (float X, float Z, int Storeys, int Style, MeshRecipe Roof)[] Houses =
    [
        (-2.65f, 1.35f, 1, 2, Town.HipRoof), (-1.85f, 1.5f, 2, 1, Town.Gable), (-.95f, 1.3f, 1, 0, Town.Gable), (.05f, 1.55f, 2, 4, Town.Dome),
        (1, 1.35f, 1, 3, Town.Gable), (4.2f, 1.6f, 2, 0, Town.HipRoof), (-4.1f, 1.6f, 2, 3, Town.Gable),
        (-1.4f, 2.75f, 1, 4, Town.Gable), (.7f, 2.8f, 1, 1, Town.HipRoof),
    ];

    private static readonly (MeshRecipe Kind, float X, float Z, float Size)[] Growth =
    [
        (Outdoors.BlossomTree, -3.5f, 1.15f, .52f), (Nature.RoundTree, -.45f, 2.5f, .5f), (Outdoors.BlossomTree, 1.75f, 1.6f, .5f),
        (Nature.Pine, -2.4f, 2.7f, .55f), (Nature.Pine, -3.2f, 2.9f, .6f), (Nature.RoundTree, 1.7f, 2.9f, .55f), (Nature.Pine, 3.4f, 2.6f, .6f),
        (Nature.Palm, -2.3f, .45f, .42f), (Nature.Palm, 3.55f, .75f, .5f), (Nature.Bush, 2.15f, 1.1f, .5f), (Nature.Bush, -1.4f, 1.05f, .5f),
        (Harbour.Lighthouse, 2.5f, .95f, .56f), (Harbour.Boat, -3.4f, -.35f, .42f), (Outdoors.Parasol, 1.2f, .5f, .34f),
        (Outdoors.BlossomTree, 5.2f, 1.4f, .6f), (Nature.Pine, -5.1f, 1.9f, .7f),
        (Nature.Pine, 0, 5.2f, .6f), (Nature.RoundTree, -2.4f, 5, .6f), (Nature.Pine, 2.6f, 5, .6f), (Nature.RoundTree, 4.6f, 2.9f, .6f),
    ];

    /// <summary>Woods at the end of the world, for whoever looks so far.</summary>
    private static readonly (float X, float Z, float Wide, float High, Rgba Leaves)[] Ridge =
    [
        (-8, 12.5f, 9, 11, 0x57A94F), (-1.5f, 13.5f, 11, 15, 0x4B9F55), (5.5f, 12.5f, 9, 10, 0x5DB052), (11, 13, 10, 13, 0x4B9F55),
    ];

    private static readonly MeshRecipe Hills = new("Home Hills", 3600, static () =>
    {
        var hills = new Shape();
        foreach (var (x, z, wide, deep, top, lawn) in Steps)
        {
            var edge = Rgba.Lerp(lawn, Palette.GrassDark, .4f);
            // The profile is made at radius 1 and scaled to the step afterwards. Walls of each
            // step reach down to Rocks, so no gap opens between it and the lower ones. Flat parts
            // get the lawn, the lip below them its darker edge, and the wall fades from Rocks up
            // to the top.
            hills.Add(Kit.Lathe([(1.02f, Rocks, 0), (1, top - .16f, 0), (1.006f, top - .12f, 0), (.99f, top, .02f), (0, top, 0)], 56, Ground.Coast, 2)
                .Paint((p, n) => n.Y > .8f ? lawn : p.Y > top - .13f ? edge : Rgba.Lerp(0xE2B886, 0xFFEBC4, (p.Y - Rocks) / (top - Rocks)))
                .Scale(wide, 1, deep).At(x, 0, z));
        }

        return hills;
    });

    internal static SceneObject Build(VillageFuseEngine engine, Overview? view = null)
    {
        var shore = new SceneObject("Home Shore", new Vector3(0, Lagoon.Water, 0), new(0, BoardScene.Heading, 0))
        {
            new OtherShore { Engine = engine, View = view }, Hills.Drawn(),
        };
        foreach (var (x, z, storeys, style, roof) in Houses)
            shore.Add(House(new(x, HeightAt(x, z), z), storeys, HouseStyle.All[style], roof));
        foreach (var (kind, x, z, size) in Growth)
            shore.Add(new SceneObject(kind.Name, new Vector3(x, HeightAt(x, z), z), new(0, x * 70, 0), size) { kind.Drawn() });
        foreach (var (x, z, wide, high, leaves) in Ridge)
        {
            // Sunk .2 into the level of the last step, so that no gap shows below it.
            var ridge = new SceneObject("Ridge", new Vector3(x, Steps[^1].Top - .2f, z)) { FarLand.Hill.Drawn(leaves) };
            ridge.Transform.LocalScale = new(wide, high, wide * .5f);
            shore.Add(ridge);
        }

        for (int i = 0; i < Woods; i++)
        {
            // Scattered without dice, so the woods are the same each time. The remainder is taken
            // before the factor: i = 3 gives 21 % 11 = 10 and z = 5.8 + 4.2 = 10, the farthest
            // row; i = 0 gives 5.8, the nearest.
            float x = (i * Kit.Golden % 2 - 1) * 8.5f, z = 5.8f + i * 7 % 11 * .42f;
            shore.Add(new SceneObject("Wood", new Vector3(x, HeightAt(x, z), z), scale: .6f + i % 3 * .1f) { Nature.PlainPine.Drawn() });
        }

        shore.Add(Mill.Build(new(-.1f, HeightAt(-.1f, 3.4f), 3.4f), .62f));
        shore.Add(Pier());
        shore.Add(Neighbour(2, .15f, .7f));
        shore.Add(Neighbour(5, 1.8f, .55f));
        // Both ends share y and z, so he walks level along the beach. The way is 2.5 long, which
        // at his speed of .42 takes about six seconds.
        shore.Add(Errand.Build(Outfit.Guest(6) with { Hat = Hats.Straw }, PersonSize, PierEnd, new(-2.75f, PierEnd.Y, PierEnd.Z)));
        return shore;
    }

    /// <summary>From the beach to a point, in its own measures; negative on land.</summary>
    public static float DistanceAt(Vector3 point) => (OffMiddle(Steps[0], point.X, point.Z) - 1) * Steps[0].Deep;

    /// <summary>As a share of the way from the middle of a step to its edge.</summary>
    private static float OffMiddle((float X, float Z, float Wide, float Deep, float, Rgba) step, float x, float z)
    {
        Vector2 place = new((x - step.X) / step.Wide, (z - step.Z) / step.Deep);
        // The angle is taken after dividing by the size, as the mesh is also shaped before it is
        // scaled. 1 is the edge, less is inside. For the beach, 1.5 makes DistanceAt return .5 *
        // 3.4 = 1.7.
        return place.Length() / Ground.Coast(MathF.Atan2(place.Y, place.X));
    }

    /// <summary>Of the uppermost step there.</summary>
    private static float HeightAt(float x, float z)
    {
        // Later steps overwrite earlier ones, so Steps must stay sorted from low to high. Outside
        // all of them the result is 0, the water.
        float high = 0;
        foreach (var step in Steps)
            if (OffMiddle(step, x, z) < 1) high = step.Top;
        return high;
    }

    private static SceneObject House(Vector3 place, int storeys, HouseStyle style, MeshRecipe roof)
    {
        var house = new SceneObject("House", place, default, HouseSize);
        for (int i = 0; i < storeys; i++)
        {
            // A storey is one unit high before HouseSize shrinks the house, so the roof of two
            // storeys sits at 2 here and 1.4 above the ground. Only the lowest has a door.
            var storey = new SceneObject("Storey", new Vector3(0, i, 0)) { Hamlet.Storey.Drawn(style.Wall) };
            storey.Add(new SceneObject("Front") { i == 0 ? Hamlet.DoorFrame.Airy(style.Roof) : Hamlet.FlowerWindow.Airy(style.Shutters) });
            house.Add(storey);
        }

        house.Add(new SceneObject("Roof", new Vector3(0, storeys, 0)) { roof.Drawn(style.Roof, style.Wall) });
        return house;
    }

    /// <summary>Leads out towards the island.</summary>
    private static SceneObject Pier()
    {
        var pier = new SceneObject("Pier", new Vector3(-.25f, .2f, .1f), scale: .5f);
        for (int i = 0; i < 2; i++) pier.Add(new SceneObject("Planks", new Vector3(0, 0, -i)) { Harbour.Jetty.Drawn() });
        return pier;
    }

    private static SceneObject Neighbour(int number, float x, float z)
    {
        var figure = PlainFigure.Create(Outfit.Guest(number), "Neighbour");
        figure.Add(new ClipPlayer(FigureClips.Cheer) { PlaysAtOnce = true });
        // Turned by 180 degrees to look down z, out over the water.
        return new("Neighbour", new Vector3(x, HeightAt(x, z), z), new(0, 180, 0), PersonSize) { figure };
    }
}
