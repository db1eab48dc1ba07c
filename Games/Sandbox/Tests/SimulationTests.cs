/*
 * Checks how blocks fall, slide, float, sink and flow, and how sand and water turn into soil.
 * Simulate(0) runs its first pass before it returns and further ones every Pass frames until all
 * is at rest; then busy ends and Settled is raised. Tests of a single move use OnePass and read
 * the coordinates at once, while those of a final state use Settle or step the world themselves.
 * Coordinates jump by whole cells, and the visible positions follow over later frames.
 */
namespace Quandrel.Tests.Games.Sandbox;

using System.Numerics;
using Quandrel.Runtime;
using SandBox;
using Xunit;

public sealed class SimulationTests : TestIsland
{
    [Fact]
    public void A_column_falls_together_a_cell_a_pass_however_many_ask_for_it()
    {
        Settle();
        Block[] column = [Put(Wood, 0, 0, 3), Put(Wood, 0, 0, 4), Put(Wood, 0, 0, 5)];
        int settled = 0;
        Grid.Settled += () => settled++;
        // Five requests must be merged into one run; otherwise the column would fall several cells
        // at a time and Settled would come more than once.
        for (int i = 0; i < 5; i++) Grid.Simulate(0).Forget();
        // Half a pass of offset puts each check midway between two passes. The lowest block, put
        // at height 3, is then seen at 2, 1 and 0.
        World.Step(Pass / 2);
        for (int height = 2; height >= 0; height--, World.Step(Pass))
            Assert.Equal([height, height + 1, height + 2], column.Select(static block => block.coordinates.Z));
        World.Step(2 * Pass);
        Assert.Equal((1, false), (settled, Grid.busy));
        Assert.Equal(.5f, column[0].Transform.Position.Y, .001f);
    }

    /// <summary>A block over another one in the middle of a wide floor.</summary>
    [Theory]
    [InlineData("Sand", "Stone", 1, 1)]         // slides off
    [InlineData("Water", "Stone", 1, 1)]
    [InlineData("Wood", "Stone", 2, 1)]         // stays
    [InlineData("Wood", "Water", 2, 1)]         // floats
    [InlineData("Stone", "Water", 1, 2)]        // sinks
    [InlineData("Soil", "Water", 1, 2)]
    [InlineData("Mud", "Water", 1, 2)]          // sand that is soil as well sinks, too
    public void Goes_by_the_rules_of_its_kind(string above, string below, int aboveTo, int belowTo)
    {
        Floor(0, 6);
        for (int x = 2; x <= 4; x++)
            for (int y = 2; y <= 4; y++)
                if (above is "Soil" or "Mud" && (x, y) != (3, 3)) Put(Stone, x, y, 1).immovable = true;      // what it sinks into must not run away
        Block low = Put(Find(below), 3, 3, 1), high = Put(Find(above), 3, 3, 2);
        // A stone below is a fixed support, while water below stays free to be pushed up.
        low.immovable = below == "Stone";
        OnePass();
        // Sliding off gives (1, 1), both on the same level; staying gives (2, 1), and sinking
        // gives (1, 2), as the two have swapped.
        Assert.Equal((aboveTo, belowTo), (high.coordinates.Z, low.coordinates.Z));
    }

    [Fact]
    public void Water_and_sand_become_soil_with_grass_once_all_is_at_rest()
    {
        Floor(0, 4);
        // The wood is off the floor and needs four passes to fall from 4 to 0. That keeps the grid
        // busy, so the state between marking and changing can be seen.
        Block sand = Put(Sand, 2, 2, 1), water = Put(Water, 2, 2, 2), falling = Put(Wood, 9, 9, 4);
        sand.immovable = sand.indestructible = true;
        Grid.Simulate(0).Forget();
        World.Step(Pass);
        // The sand is already marked but still holds its cell, or blocks above could fall into it
        // too early.
        Assert.Equal((true, true), (sand.setForRemoval, Grid.blocks.Contains(sand)));
        StepUntil(() => !Grid.busy, 5);
        World.Step(2);
        Assert.Equal(0, falling.coordinates.Z);
        var soil = Grid.GetBlock(new(2, 2, 1))!;
        // The soil takes over both flags from the sand, so fixed ground stays fixed.
        Assert.Equal(("Block Soil", true, true, true), (soil.Object.Name, soil.greenActive, soil.immovable, soil.indestructible));
        // The old blocks are still there to be seen for a while, but dead and without colliders,
        // so nothing can hit them.
        Assert.All([sand, water], static gone => Assert.Equal((true, false), (gone.dead, gone.Get<Collider>()!.Enabled)));
        World.Step(3 * 60);
        Assert.Equal((true, true, Vector3.One), (sand.IsDestroyed, water.IsDestroyed, soil.green!.Transform.LocalScale));
        Assert.Single(Grid.blocks, static block => block.soil);
    }

    /// <summary>Else whoever dug there would fall through the island.</summary>
    [Fact]
    public void Sand_that_runs_into_a_river_leaves_a_bed_that_no_axe_breaks()
    {
        Floor(0, 4);
        Put(Sand, 2, 2, 2);
        var river = Put(Water, 2, 2, 1);
        // Here the water carries the flags, so the soil must inherit them from either of the two.
        river.immovable = river.indestructible = true;
        Settle();
        var soil = Grid.GetBlock(new(2, 2, 1))!;
        Assert.Equal(("Block Soil", true, true), (soil.Object.Name, soil.immovable, soil.indestructible));
    }

    [Fact]
    public void Sand_that_is_dug_up_before_it_becomes_soil_leaves_the_water_alone()
    {
        Floor(0, 4);
        Block sand = Put(Sand, 2, 2, 1), water = Put(Water, 2, 2, 2);
        sand.immovable = true;
        // Falls for several passes and so delays the change to soil long enough for the sand to be
        // dug up.
        Put(Wood, 9, 9, 4);
        Grid.Simulate(0).Forget();
        World.Step(Pass);
        sand.Die(collect: false);
        World.Step(3 * 60);
        Assert.DoesNotContain(Grid.blocks, static block => block.soil);
        // The water has lost its mark and dropped from 2 to 1, into the cell that the sand left.
        Assert.Equal((false, false, 1), (water.IsDestroyed, water.setForRemoval, water.coordinates.Z));
    }

    /// <summary>Water on a lake finds the one gap in its bank; where the shore is too far away it stays.</summary>
    [Theory]
    [InlineData(3, true), InlineData(14, false)]
    public void Water_on_water_goes_straight_to_the_nearest_way_down(int toGap, bool isFound)
    {
        Floor(-14, 14);
        for (int x = -14; x <= 14; x++)
            for (int y = -14; y <= 14; y++)
                if ((x, y) != (toGap, 0)) Put(Water, x, y, 1).immovable = true;
        var drop = Put(Water, 0, 0, 2);
        OnePass();
        Assert.Equal(isFound ? new(toGap, 0, 1) : new Vector3Int(0, 0, 2), drop.coordinates);
        Assert.Equal(!isFound, World.Log.Entries.Any(static entry => entry.Text.Contains("Has too many to check", StringComparison.Ordinal)));
    }

    [Fact]
    public void Only_the_land_around_the_player_moves_if_it_is_told_so()
    {
        Player(new(20.5f, 0, 20.5f));
        Settle();
        Grid.simulateAroundPlayer = true;
        // The player is in cell (20, 20). The near block is 5 cells off on both axes and moves,
        // the far one 6 on one axis and does not. The range is therefore a square and not a
        // circle, since the near one is farther away in a straight line.
        Block near = Put(Wood, 25, 15, 5), far = Put(Wood, 26, 20, 5);
        OnePass();
        Assert.Equal((4, 5), (near.coordinates.Z, far.coordinates.Z));
    }

    [Fact]
    public void Grass_withers_below_what_keeps_the_light_away()
    {
        Block open = Put(Soil, 0, 0, 0), dark = Put(Soil, 3, 0, 0), shaded = Put(Soil, 6, 0, 0);
        Settle();
        // The grass starts inactive and grows with time, so all three must be green before two of
        // them are covered.
        World.Step(4 * 60);
        Assert.All([open, dark, shaded], static soil => Assert.True(soil.green!.ActiveSelf));
        Put(Sand, 3, 0, 1).immovable = true;
        Put(Wood, 6, 0, 1).immovable = true;
        Settle();
        World.Step(60);
        Settle();       // asks once more while it withers
        World.Step(2 * 60);
        // Only the soil below the sand loses its grass; wood on top does it no harm.
        Assert.Equal([true, false, true], ((Block[])[open, dark, shaded]).Select(static soil => soil.green!.ActiveSelf));
    }

    /// <summary>
    /// Attribute arguments must be constants, so the theories name the kinds and look the templates
    /// up in the palette.
    /// </summary>
    private Template<Block> Find(string name) => Grid.GetBlockByName("Block " + name)!;
}
