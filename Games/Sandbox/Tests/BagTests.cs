/*
 * Follows blocks from the find into the bag, onto the pile on the player's back, and through
 * storages and a converter. Each test first sets up a player with the helpers of TestIsland, then
 * steps the world so that flights, pauses and conversions can run.
 */
namespace Quandrel.Tests.Games.Sandbox;

using System.Numerics;
using Quandrel.Runtime;
using SandBox;
using Xunit;

public sealed class BagTests : TestIsland
{
    [Fact]
    public void Counts_all_that_is_found_but_shows_one_thing_for_each_find()
    {
        Player(default);
        GameManager.Instance!.AddBlockToInventory("Block Water", new(3, 0, 0), Quaternion.Identity, 3);
        // The one call adds three to the count of the kind, but a single thing to the pack and to
        // the bag.
        Assert.Equal((3, 1, 1), (GameManager.Instance.blockInventory[2], Pack.resources.Count, CountInBag(Water)));
        GameManager.Instance.AddBlockToInventory("Block Cheese", default, Quaternion.Identity, 1);
        Assert.Single(Menu.buttonList);
        Menu.buttonList[0].DecreaseAmount(removeFromPack: true);
        Assert.Equal((3, 0, 0), (GameManager.Instance.blockInventory[2], Pack.resources.Count, Menu.buttonList.Count));
    }

    /// <summary>Nine to a layer; whatever is taken from the middle lets the later ones move up.</summary>
    [Fact]
    public void Piles_up_in_layers_without_gaps()
    {
        Player(default);
        // Otherwise each thing is shifted by up to .02 when it lands, and the exact places below
        // would not match.
        Pack.randomPos = 0;
        Give(Sand, 4);
        Give(Stone, 1);
        Give(Sand, 5);
        World.Step(60);
        // The tenth thing begins the second layer: first slot, one spacing of .5 up.
        Assert.Equal(new Vector3(0, .5f, 0), Pack.resources[9].Transform.Position);
        // The stone came fifth, so it lies in the middle of the 3 by 3 layer, one slot along and
        // one back.
        Assert.Equal(new Vector3(.5f, 0, -.5f), Pack.RemoveResourceByID("Block Stone"));
        Assert.Equal((9, new Vector3(1, 0, -1)), (Pack.resources.Count, Pack.resources[8].Transform.Position));
        Assert.Equal(default, Pack.RemoveResourceByID("Block Stone"));
        Give(Wood, 1);
        World.Step(60);
        // Removing by kind counts slot and layer anew; with nine left, the next one starts layer
        // two again.
        Assert.Equal(.5f, Pack.resources[9].Transform.Position.Y);
    }

    [Fact]
    public void The_press_takes_what_it_needs_from_who_stands_by_and_waits_while_a_block_is_in_his_hand()
    {
        var player = Player(new(0, 0, 20));
        Give(Sand, 7);
        StorageArray input = Storage(new(0, 0, 0)), output = Storage(new(40, 0, 0));
        var bar = new SceneObject("Bar");
        var press = new Converter
        {
            inputBlock = Sand, outputBlock = Stone, conversionRate = 3, conversionTime = .5f, inputStorage = input, outputStorage = output,
            progressBar = bar.Transform,
        };
        Scenes.Active.Add(new("Press") { press, bar });
        player.Position = new(0, 0, 3.5f);      // near enough to go on, too far to begin
        World.Step(30);
        Assert.Equal(7, CountInBag(Sand));
        player.Position = new(0, 0, 2.5f);
        World.Step(2);
        // The taking began within 3 and goes on within 4, so at 3.5 it doesn't stop.
        player.Position = new(0, 0, 3.5f);
        // Two are fewer than the three that one conversion needs, so the bar hasn't moved yet.
        StepUntil(() => input.resourceCount == 2, 1);
        Assert.Equal(0, bar.Transform.LocalScale.X);
        Grid.CreateItemToDrag("Block Sand", null);
        World.Step(60);
        Assert.Equal((0, 7, 0, 0), (CountInBag(Sand), input.resourceCount, output.resourceCount, Pack.resources.Count));
        Input.Hands.Press(new(500, 900));
        World.Step();
        Input.Hands.Release();
        // Seven go in at three for one: two come out and one is left over.
        StepUntil(() => output.resourceCount == 2, 2);
        Assert.Equal((1, 1), (input.resourceCount, input.resources.Count));

        player.Position = new(40, 0, 1);
        StepUntil(() => output.resourceCount == 0, 1);
        Assert.Equal((2, 2), (CountInBag(Stone), GameManager.Instance!.blockInventory[3]));
    }

    private static StorageArray Storage(Vector3 place)
    {
        // It has no kind yet; the press sets that when it starts, and whether it takes or gives.
        var storage = new StorageArray { arrayParent = new SceneObject("Pile").Transform };
        Scenes.Active.Add(new("Storage", place) { storage, storage.arrayParent.Object });
        return storage;
    }
}
