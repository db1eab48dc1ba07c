/*
 * Checks a Construction whose plan is a flat square of four blocks, three of sand and one of wood.
 * Site lays out the plan and lets the grid hand it over; from then on the blocks are missing until
 * the player pays for them by stepping into the trigger, or sets them down by hand. In the site,
 * blocks holds what is still missing and buildBlocks what is built, so a block moves from one list
 * to the other, and back when it is erased.
 */
namespace Quandrel.Tests.Games.Sandbox;

using System.Numerics;
using Quandrel.Runtime;
using SandBox;
using SandBox.Content;
using Xunit;

public sealed class BuildingTests : TestIsland
{
    private const string ID = "House";

    [Fact]
    public void Builds_what_the_player_carries_and_goes_on_when_he_brings_the_rest()
    {
        var player = Player(new(0, 0, 20));
        var site = Site();
        Assert.Equal([("Block Sand", 3), ("Block Wood", 1)], site.requirements.Select(static label => (label.blockID, label.amount)));
        Assert.Equal(-.5f, site.requirementsParent.LocalPosition.X);
        // The blocks of the plan have left the grid and wait in the site to be paid for.
        Assert.Empty(Grid.blocks);
        Give(Sand, 2);
        player.Position = default;
        World.Step(60);
        Assert.Equal((2, 2, 0, 1), (Grid.blocks.Count, site.blocks.Count, CountInBag(Sand), site.requirements[0].amount));
        Give(Sand, 1);
        Give(Wood, 5);
        World.Step(60);
        Assert.Equal(2, Grid.blocks.Count);     // he must come anew
        Come(player, away: 30);
        // One of the five pieces of wood is used and four stay in the bag; a requirement that is
        // met leaves the list.
        Assert.Equal((4, 0, 4, true), (Grid.blocks.Count, site.requirements.Count, CountInBag(Wood),
            Grid.blocks.All(static block => block.immovable && block.indestructible)));
        World.Step(3 * 60);
        Assert.False(site.Object.ActiveSelf);
        // The third coordinate is the height, and a block stands in the middle of its cell, hence
        // the halves.
        Assert.Equal(new Vector3(1.5f, .5f, .5f), Grid.GetBlock(new(1, 0, 0))!.Transform.Position);
    }

    /// <summary>Each block is paid and set up once, however often he steps in and out.</summary>
    [Fact]
    public void Who_runs_in_and_out_does_not_build_twice()
    {
        var player = Player(new(0, 0, 20));
        var site = Site();
        int completed = 0;
        site.Completed += () => completed++;
        Give(Sand, 9);
        Give(Wood, 9);
        // Three steps are too short to finish the work, so each entry meets blocks that are still
        // on their way.
        for (int i = 0; i < 12; i++) Come(player, away: 3, there: 3);
        player.Position = default;
        World.Step(2 * 60);
        // Of nine each, three sand and one wood are spent, although he came in thirteen times.
        Assert.Equal((4, 4, 1, 6, 8), (site.buildBlocks.Count, Grid.blocks.Count, completed, CountInBag(Sand), CountInBag(Wood)));
    }

    [Fact]
    public void What_is_set_down_by_hand_on_the_site_is_built()
    {
        Player(new(0, 0, 20));
        var site = Site();
        int completed = 0;
        site.Completed += () => completed++;
        Place(Wood, 0, 0);      // sand is missing there
        // A block of the wrong kind on a planned cell counts for nothing: all four are still
        // missing.
        Assert.Equal((4, 0), (site.blocks.Count, site.buildBlocks.Count));
        Grid.DeleteBlock(Grid.GetBlock(new(0, 0, 0)));
        foreach (var (kind, x, y) in ((Template<Block>, int, int)[])[(Sand, 0, 0), (Wood, 1, 0), (Sand, 0, 1)]) Place(kind, x, y);
        Assert.Equal((1, 3, 0), (Assert.Single(site.requirements).amount, site.buildBlocks.Count, completed));
        Place(Sand, 1, 1);
        World.Step(2);
        Assert.Equal((4, 1, true), (Grid.blocks.Count, completed, Grid.blocks.All(static block => block.indestructible)));

        void Place(Template<Block> kind, int x, int y)
        {
            var block = Put(kind, x, y, 0);
            Grid.AnimateBlockPlace(block, block.Transform.Position, .3f);
        }
    }

    [Fact]
    public void What_is_erased_is_missing_again()
    {
        var player = Player(new(0, 0, 20));
        var site = Site();
        LookDown();
        Give(Sand, 3);
        Come(player, away: 3);
        player.Position = new(0, 0, 20);
        Grid.StartErasing();
        Tap(Over(0, 0));
        Assert.Equal((2, 2), (site.blocks.Count, Grid.blocks.Count));
        // The sand label had gone when the third sand was paid, so it comes back behind the wood
        // that was open all along.
        Assert.Equal([("Block Wood", 1), ("Block Sand", 1)], site.requirements.Select(static label => (label.blockID, label.amount)));
        Give(Sand, 1);
        Give(Wood, 1);
        Come(player, away: 3);
        // The default coordinates are cell (0, 0, 0), the one that was erased.
        Assert.Equal((0, 4, "Block Sand"), (site.blocks.Count, Grid.blocks.Count, Grid.GetBlock(default)!.Object.Name));
    }

    /// <summary>It hung in the air from then on.</summary>
    [Fact]
    public void What_is_erased_on_its_way_is_built_in_its_place()
    {
        var player = Player(new(0, 0, 20));
        var site = Site();
        LookDown();
        Give(Sand, 1);
        Grid.StartErasing();
        // Six steps are enough for the sand to set out, but not to arrive.
        Come(player, away: 3, there: 6);
        player.Position = new(0, 0, 20);
        // The tap has to hit the block where it flies at this moment, not the cell it is bound
        // for.
        var seen = Stage.Current.ScreenPoint(site.buildBlocks[0].Transform.Position);
        Tap(new(seen.X, seen.Y));
        Give(Sand, 3);
        Come(player, away: 3);
        Assert.Equal(new Vector3(.5f), site.buildBlocks.Find(static block => block.coordinates == default)!.Transform.Position);
    }

    [Fact]
    public void One_finished_thing_takes_the_place_of_all_blocks_which_fly_apart_for_nobody()
    {
        var player = Player(new(0, 0, 20));
        var finished = Kind("Block House", static block => block.immovable = true, new(2, 2, 1)).Create();
        // The middle of the 2 by 2 cells, half a block above the floor; from it comes the cell (0,
        // 0, 0) checked at the end.
        finished.Transform.Position = new(1, .5f, 1);
        var site = Site(finished);
        Assert.False(finished.Object.ActiveSelf);
        Give(Sand, 3);
        Give(Wood, 1);
        Put(Stone, 1, 1, 0);        // in the way: it goes back into the bag
        player.Position = default;
        StepUntil(() => site.buildBlocks.Count == 4, 3);
        World.Step(3 * 60);
        Assert.Same(finished, Assert.Single(Grid.blocks));
        // The stone in the way is given back, but the sand that was paid is not, though its blocks
        // vanish.
        Assert.Equal((new Vector3Int(0, 0, 0), 0, 1), (finished.coordinates, CountInBag(Sand), CountInBag(Stone)));
    }

    private void Come(Transform player, int away, int there = 120)
    {
        // At 20 he is well outside the trigger, which is 4 wide, so the way back counts as a new
        // entry.
        player.Position = new(0, 0, 20);
        World.Step(away);
        player.Position = default;
        World.Step(there);
    }

    private Construction Site(Block? finished = null)
    {
        // The shared ID ties these blocks to the site, so it has to be set before the grid
        // initializes its constructions.
        foreach (var (kind, x, y) in ((Template<Block>, int, int)[])[(Sand, 0, 0), (Wood, 1, 0), (Sand, 0, 1), (Sand, 1, 1)]) Put(kind, x, y, 0)
            .constructionID = ID;
        var labels = new SceneObject("Labels");
        var site = new Construction { ID = ID, requirementTemplate = new(Label), requirementsParent = labels.Transform, finalBlock = finished };
        Scenes.Active.Add(new("Site") { site, labels, new BoxCollider { IsTrigger = true, Size = new(4, 4, 4) } });
        Grid.InitializeContructions(onlyInitialize: true);
        World.Step();
        return site;
    }

    private static SceneObject Label()
    {
        var stand = new SceneObject("Stand");
        return new("Label") { new ConstructionRequirement { modelParent = stand.Transform, amountText = new() }, stand };
    }
}
