/*
 * Checks how the grid finds blocks by cell, including blocks of several cells, overlaps, full
 * columns and the lookup through colliders. Cells count height as Z, while world positions count
 * it as Y. Put creates blocks through the grid itself, and tests that need an overlap make it by
 * writing coordinates afterwards.
 */
namespace Quandrel.Tests.Games.Sandbox;

using System.Numerics;
using Quandrel.Runtime;
using SandBox;
using Xunit;

public sealed class GridTests : TestIsland
{
    private static readonly Template<Block> Slab = Kind("Block Slab", size: new(2, 1, 2)), Pillar = Kind("Block Pillar", size: new(1, 1, 2));

    [Fact]
    public void Finds_a_block_in_each_of_its_cells_wherever_it_goes()
    {
        var slab = Put(Slab, 3, 4, 0);
        Assert.Equal([new(3, 4, 0), new(3, 4, 1), new(4, 4, 0), new(4, 4, 1)], slab.subCoordinates);
        // The position is the centre of the box with Y and Z swapped: x = 3 + 2/2, height = 0 +
        // 2/2, depth = 4 + 1/2.
        Assert.Equal(new Vector3(4, 1, 4.5f), slab.Transform.Position);
        Assert.Same(slab, Grid.GetBlock(new(4, 4, 1)));
        slab.coordinates = new(5, 4, 0);
        Assert.Equal((null, slab), (Grid.GetBlock(new(3, 4, 0)), Grid.GetBlock(new(6, 4, 1))));
        slab.Object.Destroy();
        // The destroyed block leaves the grid's list only with the next step.
        World.Step();
        Assert.Null(Grid.GetBlock(new(6, 4, 1)));
        Assert.Empty(Grid.blocks);
    }

    /// <summary>Only the first cell of a new block must be free, so boxes can overlap.</summary>
    [Fact]
    public void Of_blocks_that_overlap_the_older_one_answers()
    {
        // The pillar fills heights 0 and 1 and so overlaps the older block at 1; only its own
        // first cell was free.
        Block old = Put(Wood, 0, 0, 1), pillar = Put(Pillar, 0, 0, 0), other = Put(Wood, 1, 0, 0);
        Assert.Same(old, Grid.GetBlock(new(0, 0, 1)));
        other.coordinates = new(0, 0, 1);
        Grid.blocks.Remove(old);
        Assert.Same(pillar, Grid.GetBlock(new(0, 0, 1)));
        Grid.blocks.Remove(pillar);
        Assert.Same(other, Grid.GetBlock(new(0, 0, 1)));
        Grid.blocks.Remove(other);
        Assert.Null(Grid.GetBlock(new(0, 0, 1)));
        // The first cell is taken and no other may be searched for, so nothing is created.
        Assert.Null(Grid.CreateBlock(Wood, Put(Wood, 2, 0, 0).coordinates, findFreePosition: false, ignoreBusy: true));
    }

    /// <summary>
    /// The search gives up at height 31 and logs it, so 35 blocks also yield 31, a cell that is
    /// taken.
    /// </summary>
    [Theory]
    [InlineData(0, 0), InlineData(6, 6), InlineData(31, 31), InlineData(35, 31)]
    public void Climbs_to_the_first_room_in_a_column_but_not_for_ever(int filled, int free)
    {
        for (int z = 0; z < filled; z++) Put(Wood, 2, 2, z);
        Assert.Equal(new(2, 2, free), Grid.GetFreeVerticalPosition(new(2, 2, 0), Wood.Inert, 0));
        Assert.Equal(filled >= 31, World.Log.Entries.Any(static entry => entry.Text == "Overload!"));
    }

    [Fact]
    public void The_top_of_a_column_is_below_its_first_gap()
    {
        Assert.Null(Grid.GetTopmostBlock(new(0, 0, 0)));
        Put(Wood, 0, 0, 0);
        var top = Put(Wood, 0, 0, 1);
        Put(Wood, 0, 0, 3);
        Assert.Same(top, Grid.GetTopmostBlock(new(0, 0, 0)));
    }

    [Fact]
    public void Asks_the_colliders_if_it_is_told_to()
    {
        var block = Put(Wood, 0, 0, 0);
        World.Step();
        // Out of the list the block can be found only by its collider, which the step before has
        // made known to the physics.
        Grid.blocks.Remove(block);
        Grid.checkWithRaycast = true;
        Assert.Equal((block, null), (Grid.GetBlock(new(0, 0, 0)), Grid.GetBlock(new(0, 0, 2))));
        Assert.Contains(World.Log.Entries, static entry => entry.Text == "Got block Block Wood (SandBox.Block) (0, 0, 0), looking for (0, 0, 2)");
    }

    [Fact]
    public void Reports_each_overlap_from_both_sides()
    {
        Put(Wood, 1, 1, 0);
        // Created on a free cell and moved afterwards, because CreateBlock refuses a taken one.
        // The single pair is then reported as 2, once from each block.
        Put(Sand, 2, 1, 0).coordinates = new(1, 1, 0);
        Grid.CheckIfBlocksInSameCoordinates();
        Assert.Equal("2 blocks in same coordinates", World.Log.Entries[^1].Text);
    }
}
