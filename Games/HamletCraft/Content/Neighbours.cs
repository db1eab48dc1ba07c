namespace Quandrel.HamletCraft.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>What lives and drifts in the water around a village. Each hour of the day has its own.</summary>
internal static class Neighbours
{
    private const int Always = -1;

    /// <summary>Where they are, and how high over the water in their own size.</summary>
    private static readonly (MeshRecipe Thing, int Hour, float X, float Z, float Turn, float Size, float Up)[] All =
    [
        (Seaside.Buoy, Always, -2.95f, 1.8f, 0, .8f, -.06f), (Harbour.Boat, Always, -3.05f, 3.3f, 70, .5f, -.06f),
        (Seaside.Lifebuoy, Always, 2.5f, -1.6f, 20, .6f, -.06f),
        // before the others: seen when one looks at the finished village from farther away
        (BathToys.Whale, Always, 1.9f, -5.0f, -50, 1.15f, .05f), (BathToys.Duck, Always, 3.1f, -3.6f, -40, .75f, .2f),
        (Playthings.Duckling, Always, 3.8f, -3.8f, 130, 1.1f, .1f), (Playthings.Duckling, Always, 3.5f, -4.4f, 150, 1.1f, .1f),
        (Harbour.Boat, Always, 4.3f, -5.8f, 70, .55f, -.06f), (BathToys.Octopus, Always, 2.4f, -6.8f, -30, 1.1f, .1f),
        (Harbour.Barrel, 0, .1f, -3.1f, 40, .55f, -.06f), (BathToys.Duck, 0, 1.25f, -2.65f, -20, .62f, .2f),
        (BathToys.Duck, 0, 1.2f, -3.15f, -30, .5f, .2f),
        (BathToys.Whale, 0, 1.7f, -1.7f, -8, .6f, .05f), (Playthings.Duckling, 0, .75f, -1.5f, 150, .8f, .1f),
        (BathToys.Octopus, 1, 1.5f, -2.5f, -30, 1.1f, .1f), (Harbour.Crate, 1, .1f, -3.1f, 25, .4f, -.06f),
        (BathToys.Whale, 1, 2.9f, .1f, -50, .8f, .05f),
        (LanternLake.LilyPad, 2, 1.5f, -1.9f, 0, .9f, .07f), (BathToys.Frog, 2, 1.5f, -1.9f, -20, .6f, .4f),
        (LanternLake.LilyPad, 2, 2.5f, -2.4f, 80, .8f, .07f),
        (LanternLake.Lotus, 2, 2.5f, -2.4f, 0, 1, .1f), (LanternLake.LilyPad, 2, -2.9f, .6f, 40, .7f, .07f),
        (LanternLake.Lotus, 2, -2.9f, .6f, 0, .9f, .1f),
        (LanternLake.Lantern, 3, 1.5f, -2.4f, 10, .6f, 0), (LanternLake.Lantern, 3, .3f, -3.0f, 50, .55f, 0),
        (LanternLake.Lantern, 3, 2.8f, -.2f, 30, .5f, 0),
        (LanternLake.Lantern, 3, -2.6f, 3.0f, 70, .6f, 0), (LanternLake.Lantern, 3, -3.0f, .2f, 20, .5f, 0),
    ];

    /// <param name="sea">How high the water stands.</param>
    public static IEnumerable<SceneObject> Build(HamletCraftEngine engine, float sea)
    {
        foreach (var (thing, hour, x, z, turn, size, up) in All)
            yield return new SceneObject(thing.Name, new Vector3(x, sea + up * size, z), new(0, turn, 0), size)
            {
                thing.Drawn(), new Afloat(), new MakingWay { Engine = engine, Hour = hour == Always ? null : hour },
            };
        // aside of what the player builds: behind it, both would seem to be one
        var next = LittleTown.Build("Next Village", new(-.95f, sea, 4.05f), VillageView.FirstHeading, .37f);
        next.Add(new MakingWay { Engine = engine, Room = 2.1f });
        yield return next;
    }
}
