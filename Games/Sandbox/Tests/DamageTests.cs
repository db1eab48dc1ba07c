/*
 * Checks what happens to a block that is hit: it shrinks, dies, goes to the bag or to nobody, or
 * breaks into pieces. Most tests call TakeDamage themselves; the last one goes through a Digger,
 * which picks its targets by distance. The bag is credited when the block dies, while its flight
 * and the fall of what lay above need further steps.
 */
namespace Quandrel.Tests.Games.Sandbox;

using System.Numerics;
using Quandrel.Runtime;
using SandBox;
using Xunit;

public sealed class DamageTests : TestIsland
{
    private readonly Transform attacker = new SceneObject("Attacker", new Vector3(-2, 0, 0)).Transform;

    [Fact]
    public void Shrinks_with_its_health_and_flies_into_the_bag_in_the_end()
    {
        Player(new(0, 0, -5));
        Block block = Put(Sand, 0, 0, 0), above = Put(Sand, 0, 0, 1);
        block.TakeDamage(.4f, attacker, collect: true);
        World.Step(30);
        // With .6 of its health left the model is still .84 of its size, so it shrinks more slowly
        // than its health.
        Assert.Equal(.84f, block.Object.Find("Model")!.Transform.LocalScale.X, .001f);
        block.TakeDamage(1, attacker, collect: true);
        // The block is dead by now; this blow must not bring a second one into the bag.
        block.TakeDamage(1, attacker, collect: true);
        Assert.Equal((1, 1, 1), (CountInBag(Sand), GameManager.Instance!.blockInventory[0], Pack.resources.Count));
        World.Step(90);
        Assert.Equal((true, 0), (block.IsDestroyed, above.coordinates.Z));
    }

    [Fact]
    public void What_others_destroy_is_nobodys()
    {
        Player(new(0, 0, -5));
        Put(Sand, 0, 0, 0).TakeDamage(1, attacker, collect: false);
        World.Step(90);
        Assert.Empty(Grid.blocks);
        Assert.Equal((0, 0), (CountInBag(Sand), Pack.resources.Count));
    }

    /// <summary>One of its four cells is taken by another block: no piece comes there.</summary>
    [Fact]
    public void A_large_one_breaks_into_loot_piece_by_piece()
    {
        Player(new(0, 0, -5));
        var rock = Put(Kind("Block Rock", static block => (block.blockToBreakInto, block.breakToDeadBlocks) = (Wood, true), new(2, 2, 1)), 0, 0, 0);
        // It stands at 5, but its coordinates claim the last of the rock's four cells, which
        // leaves room for three pieces.
        Put(Stone, 5, 0, 0).coordinates = new(1, 1, 0);
        rock.TakeDamage(1, attacker, collect: true);
        Assert.Contains(World.Log.Entries, static entry => entry.Text == "No ");
        List<int> found = [];
        for (int i = 0; i < 6; i++, World.Step()) found.Add(CountInBag(Wood));
        // The first count above zero is 1, so the pieces come in one at a time and not all at
        // once.
        Assert.Equal((1, 3), (found.Find(static count => count > 0), CountInBag(Wood)));
        World.Step(5);
        Assert.Single(Grid.blocks);
    }

    [Fact]
    public void The_axe_takes_the_nearest_within_reach_and_leaves_alone_what_it_must()
    {
        Player(new(0, 0, -5));
        var hand = new SceneObject("Hand", new Vector3(.5f, .5f, -1));
        Scenes.Active.Add(hand);
        // From the hand they are 1.5, about 1.8 and 2.5 away, in this order.
        Block near = Put(Wood, 0, 0, 0), second = Put(Wood, 1, 0, 0), far = Put(Wood, 0, 1, 0);
        near.indestructible = true;
        var digger = new Digger { digPoint = hand.Transform, attackPower = .5f };
        Scenes.Active.Add(new("Digger") { digger });
        World.Step(70);
        // The list is filled before any blow, nearest first, and passes over the indestructible
        // one.
        Assert.Equal([second, far], digger.targets);
        digger.Attack();
        // One blow hits one block and takes .5 from it.
        Assert.Equal((1, .5f, 1), (near.health, second.health, far.health));
        digger.Attack();
        digger.Attack();        // the nearest one is flying away, the next one is 2.5 away
        Assert.Equal((true, 1), (second.dead, far.health));
    }
}
