/*
 * Lets companions fight, gather and follow on a floor that the constructor lays out together with
 * the player. The world has a fixed random seed, and Steps runs it until a condition holds or a
 * time limit is over. A last test works on a bare entity and its damage. Disposing accepts
 * messages in the log but no errors.
 */
namespace Quandrel.Tests.Shared.Legacy;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.Content;
using Xunit;

public sealed class CompanionTests : IDisposable
{
    private readonly World world = new() { Random = new Random(4) };
    private readonly SceneObject player = OlderPlayer.Build();

    public CompanionTests()
    {
        // One unit high and centred at -.5, so its top lies at height 0, where the others are
        // placed.
        Scenes.Active.Add(new SceneObject("Floor", new Vector3(0, -.5f, 0), layer: Layers.Ground) { new BoxCollider { Size = new(60, 1, 60) } });
        Scenes.Active.Add(player);
    }

    public void Dispose()
    {
        Assert.Equal(0, world.Log.Errors);
        world.Dispose();
    }

    [Fact]
    public void A_companion_fights_the_nearest_enemy_until_it_falls()
    {
        var fox = OlderCompanions.Of(Pets.Fox).Create(new(-2, 0, 0), Quaternion.Identity);
        var wolf = OlderCompanions.Of(Pets.Dog, NPC.Type.Enemy).Create(new(4, 0, 0), Quaternion.Identity);
        // Without attack power the wolf cannot hurt the fox, whose health therefore has to be 5 at
        // the end.
        wolf.attackPower = 0;
        Steps(() => wolf.dead, 8);
        Assert.Equal((5, false), (fox.health, fox.dead));
        world.Step(60);
        Assert.Null(fox.target);
    }

    [Fact]
    public void It_gathers_from_the_farthest_bush_and_comes_back_when_the_player_leaves()
    {
        Bush near = new(), far = new();
        Scenes.Active.Add(new SceneObject("Near", new Vector3(3, 0, 0)) { near, new SphereCollider { IsTrigger = true } });
        Scenes.Active.Add(new SceneObject("Far", new Vector3(0, 0, 5)) { far, new SphereCollider { IsTrigger = true } });
        var owl = OlderCompanions.Of(Pets.Owl).Create(Vector3.Zero, Quaternion.Identity);
        Steps(() => far.health < 100, 6);
        // The near bush is 3 away and the far one 5, and the near one must not lose anything.
        Assert.Equal(100, near.health);
        player.Transform.Position = new(-14, 0, 0);
        Steps(() => Vector3.Distance(owl.Transform.Position, player.Transform.Position) < 5, 8);
        Assert.Null(owl.target);
    }

    [Fact]
    public void Who_is_switched_off_says_so_and_who_is_dead_feels_nothing()
    {
        var left = new List<Entity>();
        Entity.Left += left.Add;
        var entity = new Entity();
        var carrier = new SceneObject("Crate") { entity };
        Scenes.Active.Add(carrier);
        entity.TakeDamage(4, null);
        Assert.False(entity.dead);
        // The hits of 4 and 1 use up the health. The further hit must neither push it below 0 nor
        // report the entity a second time.
        entity.TakeDamage(1, null);
        entity.TakeDamage(1, null);
        world.Step();
        Assert.Equal((0f, true, true), (entity.health, entity.dead, carrier.IsDestroyed));
        Assert.Same(entity, Assert.Single(left));
    }

    private void Steps(Func<bool> until, int seconds)
    {
        // Counts 60 steps to a second, so 8 seconds are at most 480. The condition is asked before
        // each step and ends the loop early.
        for (int i = 0; i < seconds * 60 && !until(); i++) world.Step();
        Assert.True(until());
    }

    private sealed class Bush : Entity
    {
        public Bush() => health = 100;

        public override Nature Kind => Nature.Harvestable;
    }
}
