namespace Quandrel.HamletCraft.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>What lives and drifts in the water around a village. Each hour of the day has its own.</summary>
internal static class Neighbours
{
    private const int Always = -1;
    private const float Draught = .08f;

    /// <summary>Where they are, and how high over the water in their own size.</summary>
    private static readonly (MeshRecipe Thing, int Hour, float X, float Z, float Turn, float Size, float Up)[] All =
    [
        (Harbour.Boat, Always, -3f, 4.5f, 70, .5f, -.06f),
        (BathToys.Whale, 0, .72f, -1.7f, -20, .5f, .2f), (BathToys.Duck, 0, 2.1f, -1.15f, -40, .5f, .2f),
        (BathToys.Octopus, 1, .7f, -1.75f, -30, .6f, .3f),
        (LanternLake.LilyPad, 2, .7f, -1.7f, 0, .55f, .07f), (BathToys.Frog, 2, .7f, -1.7f, -20, .4f, .4f),
        (LanternLake.Lantern, 3, .7f, -1.75f, 10, .6f, 0), (LanternLake.Lantern, 3, -.99f, -.98f, 50, .55f, 0),
    ];

    /// <param name="sea">How high the water stands.</param>
    public static IEnumerable<SceneObject> Build(HamletCraftEngine engine, float sea)
    {
        foreach (var (thing, hour, x, z, turn, size, up) in All)
            yield return new SceneObject(thing.Name, new Vector3(x, sea + up * size, z), new(0, turn, 0), size)
            {
                new MakingWay { Engine = engine, Hour = hour == Always ? null : hour }, new SceneObject("Floating") { thing.Drawn(), new Afloat() },
            };
        yield return Drifting(engine, Cabin.OnRaft(HouseStyle.All[4], Town.Gable, 11), new(-1.93f, sea, 1.08f), .8f, 1.45f, wide: .7f);
        yield return Drifting(engine, Cabin.OnRaft(HouseStyle.All[1], Town.HipRoof, 23), new(-3.38f, sea, 2.9f), .7f, 2);
        yield return Drifting(engine, Cabin.Supplies(), new(1.35f, sea, -1.3f), .74f, 1.15f);
        yield return Drifting(engine, Cabin.Garden(), new(-.33f, sea, -1.55f), .62f, 1.3f, comesToPeople: true);
        // aside of what the player builds: behind it, both would seem to be one
        var next = LittleTown.Build("Next Village", new(-.43f, sea, 3.04f), VillageView.FirstHeading, .45f);
        next.Add(new MakingWay { Engine = engine, Room = 1.9f });
        yield return next;
    }

    private static SceneObject Drifting(HamletCraftEngine engine, SceneObject raft, Vector3 place, float size, float room,
        float wide = 0, bool comesToPeople = false)
    {
        raft.Add(new Afloat());
        return new("Drifting", place - new Vector3(0, Draught * size, 0), new(0, VillageView.FirstHeading / 2, 0), size)
        {
            new MakingWay { Engine = engine, Room = room, Wide = wide, ComesToPeople = comesToPeople }, raft,
        };
    }
}
