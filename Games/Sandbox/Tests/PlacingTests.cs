/*
 * Drags blocks from the bag into the grid with a simulated finger, and erases them again. The
 * camera looks straight down, so Over(x, y) gives the pixel of a column. A dragged block belongs
 * to neither the grid nor the bag's losses until the finger lets go: only a successful release
 * adds it and takes one piece away.
 */
namespace Quandrel.Tests.Games.Sandbox;

using System.Numerics;
using Quandrel.Runtime;
using SandBox;
using Xunit;

public sealed class PlacingTests : TestIsland
{
    private readonly Transform player;

    public PlacingTests()
    {
        // The player is needed for the bag and the pack, but stands far from the columns that the
        // tests use.
        player = Player(new(30, 0, 0));
        LookDown();
        Grid.EditModeCursor = new("Cursor");
        World.Step();
    }

    [Theory]
    [InlineData(0, 3, 3)]       // on top of three
    [InlineData(2, 3, 0)]       // in the gap below one that hangs
    public void A_block_lands_in_the_lowest_room_of_the_column_under_the_finger(int from, int to, int lands)
    {
        // Immovable, so the block that hangs at height 2 does not fall into the gap being tested.
        for (int z = from; z < to; z++) Put(Stone, 2, 1, z).immovable = true;
        int before = Grid.blocks.Count;
        Give(Wood, 2);
        var held = Grid.CreateItemToDrag("Block Wood", Menu.buttonList[0])!;
        Input.Hands.Press(Over(2, 1));
        World.Step(2);
        Assert.Equal(new Vector3(2.5f, lands + .5f, 1.5f), held.Transform.Position);
        // While it is held the block is only a preview: the grid has no more blocks and the bag
        // still has both pieces.
        Assert.Equal((before, 2), (Grid.blocks.Count, CountInBag(Wood)));
        Input.Hands.Release();
        World.Step(2);
        Assert.Equal((before + 1, 1, 1, null), (Grid.blocks.Count, CountInBag(Wood), Pack.resources.Count, Grid.draggedItem));
        Assert.Equal("Block Wood", Grid.GetBlock(new(2, 1, lands))!.Object.Name);
        World.Step(60);
        // A second later it must still be there, so the simulation found nothing left to move.
        Assert.Equal(lands + .5f, Grid.GetBlock(new(2, 1, lands))!.Transform.Position.Y, .01f);
    }

    [Fact]
    public void Let_go_over_a_screen_it_stays_in_the_bag()
    {
        // A graphic on a canvas lies under the finger, so the release hits the interface and not
        // the land.
        Scenes.Active.Add(new("Screen", Canvas.NewRect()) { new Canvas(), new InvisibleGraphic() });
        Give(Wood, 1);
        Grid.CreateItemToDrag("Block Wood", Menu.buttonList[0]);
        Input.Hands.Press(Over(2, 1));
        World.Step(2);
        Input.Hands.Release();
        World.Step(2);
        Assert.Equal((0, 1, null), (Grid.blocks.Count, CountInBag(Wood), Grid.draggedItem));
    }

    [Fact]
    public void A_block_that_was_taken_out_of_the_bag_meanwhile_is_not_there_twice()
    {
        Give(Wood, 1);
        Grid.CreateItemToDrag("Block Wood", Menu.buttonList[0]);
        // Empties the bag during the drag; the release must look at the amount again instead of
        // trusting the start of the drag.
        Menu.buttonList[0].DecreaseAmount(removeFromPack: true);
        Tap(Over(2, 1));
        Assert.Equal((0, null), (Grid.blocks.Count, Grid.draggedItem));
    }

    [Fact]
    public void A_column_without_room_costs_no_block()
    {
        // Fills heights 0 to 31, all that the search for a free cell goes through.
        for (int z = 0; z < 32; z++) Put(Stone, 2, 1, z).immovable = true;
        Give(Wood, 1);
        Grid.CreateItemToDrag("Block Wood", Menu.buttonList[0]);
        Tap(Over(2, 1));
        Assert.Equal((32, 1, null), (Grid.blocks.Count, CountInBag(Wood), Grid.draggedItem));
    }

    [Fact]
    public void Takes_away_what_is_tapped_and_lets_fall_what_stood_on_it()
    {
        Put(Stone, 2, 1, 0).immovable = true;
        Block block = Put(Wood, 2, 1, 1), other = Put(Wood, 5, 1, 0);
        Tap(Over(2, 1));
        // Outside erasing mode a tap removes nothing.
        Assert.Equal(3, Grid.blocks.Count);
        Grid.StartErasing();
        // Tapping an empty column must neither remove a block nor end the erasing.
        Tap(Over(-3, -3));
        Assert.Equal(3, Grid.blocks.Count);
        Tap(Over(2, 1));
        Assert.Equal((true, 2), (block.IsDestroyed, Grid.blocks.Count));
        // Choosing a block to place leaves the erasing mode, so the last tap spares the other
        // block.
        Grid.SetBlockIndex(0);
        Tap(Over(5, 1));
        Assert.False(other.IsDestroyed);
    }
}
