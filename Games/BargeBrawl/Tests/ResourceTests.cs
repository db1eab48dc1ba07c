/*
 * Checks how resources appear, drift and come back: from spawner areas, from wrecks, as people in
 * the water, and as barrels that a raft pushes under. Most tests drive a ResourceController built
 * on the engines of the Sea, while the last one uses a barrel alone. Afloat counts what lies
 * uncollected in the scene. Spawning goes on over time, so counts are taken at chosen moments
 * between Waits.
 */
namespace Quandrel.Tests.Games.BargeBrawl;

using System.Numerics;
using Quandrel.BargeBrawl;
using Quandrel.Runtime;
using Quandrel.Utils;
using Xunit;

public sealed class ResourceTests : IDisposable
{
    private readonly Sea sea = new();
    private readonly CancellationTokenSource end = new();
    private readonly ResourceController resources;

    /// <summary>
    /// Done here because a field initializer cannot read another field such as sea.
    /// </summary>
    public ResourceTests() => resources = new(sea.Engines);

    public void Dispose()
    {
        // Stops the spawner loops before the world they spawn into is disposed; a disposed source
        // could no longer be cancelled.
        end.Cancel();
        end.Dispose();
        sea.Dispose();
    }

    private static List<ResourceBehaviour> Afloat(ResourceType type) =>
        Scenes.FindAll<ResourceBehaviour>().FindAll(thing => thing.Type == type && !thing.IsCollected);

    [Fact]
    public void What_was_collected_comes_up_again_one_by_one_but_not_beside_the_player()
    {
        var raft = sea.Launch(30, 0, 1, people: [0], isPlayer: true);
        // Names no resource type, and wood is what comes up.
        var area = new ResourceSpawnerArea { _spawnRadius = 3, _spawnBlockRadius = 5, _initialSpawnAmount = 5, _spawnIntervalInSeconds = 2 };
        Scenes.Active.Add(new SceneObject("Area") { area });
        resources.AddAndRunSpawnerAreas(raft, [area], end.Token).Forget();
        Assert.Equal(5, Afloat(ResourceType.Wood).Count);
        sea.Wait(4.1);
        // Two intervals have passed, but the area does not go beyond its initial amount.
        Assert.Equal(5, Afloat(ResourceType.Wood).Count);

        foreach (var log in Afloat(ResourceType.Wood).Take(2)) raft.CollectResource(log);
        sea.Wait(2);
        // Two of five were taken and one interval has passed, so one is back: 5 - 2 + 1 = 4.
        Assert.Equal(4, Afloat(ResourceType.Wood).Count);
        // At x = 2 the raft is within the block radius of 5, so two more intervals bring nothing.
        raft.Transform.Position = new(2, 0, 0);
        sea.Wait(4);
        Assert.Equal(4, Afloat(ResourceType.Wood).Count);
        raft.Transform.Position = new(30, 0, 0);
        sea.Wait(6);
        Assert.Equal(5, Afloat(ResourceType.Wood).Count);
    }

    [Theory]
    [InlineData(false, 0)]
    [InlineData(true, 10)]
    public void Wrecks_leave_wood_and_metal_sooner_or_later(bool isPlayers, float delay)
    {
        resources.SpawnRaftPieceDeathResources(new(20, 0), isPlayers, end.Token);
        resources.SpawnCannonDeathResources(new(20, 0), isPlayers, end.Token);
        // What an enemy loses comes up after .1 to .7 seconds, and what the player loses ten
        // seconds later than that.
        sea.Wait(delay + .1);
        Assert.Empty(Scenes.FindAll<ResourceBehaviour>());
        sea.Wait(.6);
        Assert.Equal((2, 3), (Afloat(ResourceType.Wood).Count, Afloat(ResourceType.Metal).Count));
        Assert.All(Scenes.FindAll<ResourceBehaviour>(), static thing =>
            Assert.InRange(Vector2.Distance(new(thing.Transform.Position.X, thing.Transform.Position.Z), new(20, 0)), 0, 1.5f));
    }

    /// <summary>Also who was made before the player's raft was: the crews of the enemies.</summary>
    [Theory]
    [InlineData(5, 0, 4.7f, 2.1)]       // towards the raft
    [InlineData(12, 0, 12, 2.1)]        // too far to see it
    [InlineData(-25, 0, -18, 4.1)]      // back into the level
    public void People_in_the_water_know_where_to_swim(float x, float z, float expected, double seconds)
    {
        // Made before there is a raft or a level area, so SetupAfterLevelLoad has to reach people
        // who exist already.
        var person = (CharacterResourceBehaviour)resources.SpawnCharacterResource().GetOrElse(null!);
        var raft = sea.Launch(0, 0, 1, isPlayer: true);
        resources.SetupAfterLevelLoad(new(raft), new(new Rect(-20, -20, 40, 40)));
        // He starts 2 short of z and is thrown along Z, which lands him at z. Then only X tells
        // where he swims: from 5 to 4.7 towards the raft, not at all from 12, and from -25 to -18,
        // inside the level that begins at -20.
        person.Transform.Position = new(x, 0, z - 2);
        person.Respawn(Vector3.UnitZ);
        sea.Wait(1.45 + seconds);
        Assert.Equal(expected, person.Transform.Position.X, .05f);
        Assert.Equal(z, person.Transform.Position.Z, .05f);
    }

    /// <summary>With one for everybody who floats about there were ten in a column.</summary>
    [Fact]
    public void Arrows_lead_to_whoever_was_thrown_overboard_and_to_nobody_else()
    {
        var raft = sea.Launch(30, 0, 1, people: [0], isPlayer: true);
        var area = new ResourceSpawnerArea { _resourceType = ResourceType.Character, _spawnRadius = 3, _initialSpawnAmount = 3 };
        Scenes.Active.Add(new SceneObject("Area") { area });
        resources.AddAndRunSpawnerAreas(raft, [area], end.Token).Forget();
        sea.Wait(1);
        var people = Afloat(ResourceType.Character).Cast<CharacterResourceBehaviour>().ToList();
        Assert.Equal([false, false, false], people.Select(IsPointedAt));
        Assert.All(people, static person => Assert.Equal("Afloat", person._animator.StateOf()));
        // Only Respawn, the throw overboard, turns an arrow on; the area's own people stay
        // without.
        people[1].Respawn(Vector3.UnitZ);
        sea.Wait(.1);
        Assert.Equal([false, true, false], people.Select(IsPointedAt));

        static bool IsPointedAt(CharacterResourceBehaviour person) => person.WaypointTarget.IsActive.CurrentValue;
    }

    /// <summary>Where the player sees him, and not on the far side.</summary>
    [Fact]
    public void Who_is_thrown_onto_an_island_goes_back_the_way_he_came()
    {
        sea.Levels.LoadLevel(0);
        var island = Scenes.Find<HomeIsland>()!.Transform.Position;
        var person = (CharacterResourceBehaviour)resources.SpawnCharacterResource().GetOrElse(null!);
        resources.SetupAfterLevelLoad(new(sea.Launch(island.X, island.Z - 7, 1, isPlayer: true)), new(sea.Levels.GetLevelArea()));
        // One unit before the middle of the island and thrown further onto it, while the raft lies
        // on the near side, 7 before the middle. He has to end on that side.
        person.Transform.Position = new(island.X, 0, island.Z - 1);
        person.Respawn(Vector3.UnitZ);
        sea.Wait(1.45 + 3.1);
        Assert.InRange(person.Transform.Position.Z, island.Z - 3, island.Z - 1);
    }

    [Fact]
    public void What_nobody_has_room_for_dips_under_the_raft_and_comes_up_again()
    {
        var barrel = sea.Spawn(ResourceType.Metal);
        barrel.PushDown();
        sea.Wait(.4);
        // Pushed again while it is still down: it must go no deeper than .8, and must still come
        // up.
        barrel.PushDown();
        sea.Wait(.5);
        Assert.Equal(-.8f, barrel.Transform.Position.Y, .01f);
        sea.Wait(2.1);
        Assert.Equal(0, barrel.Transform.Position.Y, .01f);
    }
}
