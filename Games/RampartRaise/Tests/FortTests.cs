/*
 * Tests forts and their blocks: how pieces turn into blocks, whom archers shoot at, what damage
 * takes away and how a block is dressed. A fort fills the places of its plan in order, and its
 * current index and collector say what is built next. Tests either let a person bring pieces or
 * call CollectorComplete and GeneralDamage directly, then run the world, since a delayed block
 * takes a while to stand. Only the last test needs no fort, as it dresses a single block by
 * itself.
 */
namespace Quandrel.Tests.Games.RampartRaise;

using System.Numerics;
using Quandrel.Followers;
using Quandrel.Runtime;
using Quandrel.Shared.Content;
using Xunit;

public sealed class FortTests : BattleFixture
{
    /// <summary>
    /// The order is the order of building, so the x of a block tells which place of the plan it
    /// took.
    /// </summary>
    private static readonly Vector3Int[] Row = [new(0, 0, 0), new(1, 0, 0), new(2, 0, 0), new(3, 0, 0)];

    [Fact]
    public void Pieces_become_blocks_and_every_third_one_a_coin_across_blocks()
    {
        Scenes.Active.Add(PrototypeScreens.Coins());
        var fort = Fort(Vector3.Zero, 0, slotsPerBlock: 2, prebuilt: 0, Row);
        var builder = Person(new(0, 0, -9), 0);
        for (int i = 0; i < 6; i++) Piece(new(0, 0, -5 + i * .1f));
        Begin();
        Run(.1);
        builder.Transform.Position = new(0, 0, -4.8f);
        Run(1.2);
        Assert.Equal(6, builder._liftables.Count);
        // Each piece in his arms lies .4 above the one before.
        Assert.Equal([0, .4f, .8f], builder._liftables.Take(3).Select(static piece => MathF.Round(piece.Transform.LocalPosition.Y, 2)));

        builder.Transform.Position = Vector3.Zero;
        // Time for two pieces to leave his hands, but not yet for the block they pay for.
        Run(.12);
        Assert.Equal((0, 4), (fort.Blocks.Count, builder._liftables.Count));
        Run(3);
        Assert.Equal([0, 1, 2], fort.Blocks.Select(static block => block.coordinates.X));
        Run(3);
        // Five coins for each of three blocks and one for every third of six pieces make 17. With
        // two pieces to a block, a count begun anew at each block would not reach three.
        Assert.Equal(3 * 5 + 6 / 3, GenericCoinUI.Instance!.CoinCount);
    }

    [Fact]
    public void Blocks_that_are_full_at_the_same_time_stand_side_by_side()
    {
        var fort = Fort(Vector3.Zero, 0, 1, 0, Row);
        Begin();
        Run(.1);
        // All three are finished before the first one stands, so each must claim its place at
        // once; otherwise they would meet on the same one.
        for (int i = 0; i < 3; i++) fort.CollectorComplete(delay: true);
        Run(1);
        Assert.Equal([0, 1, 2], fort.Blocks.Select(static block => block.coordinates.X));
    }

    [Theory]
    [InlineData(5, 0, "Person")]        // three blocks reach five units
    [InlineData(5.01f, 0, "")]
    [InlineData(9, 5.5f, "Archer")]     // archers one unit farther than all else
    [InlineData(9, 6.5f, "")]
    public void Archers_are_shot_at_when_nobody_is_in_reach(float person, float enemysFort, string expected)
    {
        var fort = Fort(Vector3.Zero, 0, 1, 3, Row);
        if (enemysFort > 0) Fort(new(0, 0, enemysFort), 1, 1, 1, Row);
        Person(new(0, 0, -person), 1);
        // One of the fort's own side stands nearest of all and would appear in the result if sides
        // were not told apart.
        Person(new(0, 0, -1), 0);
        Begin();
        world.Step(2);
        // Reach is 5 for persons and 6 for archers: an enemy fort at 5.5 is hit, one at 6.5 is
        // not. No target gives the empty text.
        Assert.Equal(expected, string.Join(",", fort.GetTargets().Select(static target => target.Object.Name)));
    }

    [Fact]
    public void An_arrow_stops_the_building_and_a_fort_without_blocks_belongs_to_whoever_comes()
    {
        var fort = Fort(Vector3.Zero, 1, 3, 1, Row);
        var claimer = Person(new(0, 0, -9), 0);
        Begin();
        Run(.1);
        // The first hit takes the scaffold and spares the block, so the fort still has its owner.
        fort.GeneralDamage();
        Run(.1);
        Assert.Equal((1, false, true), (fort.Blocks.Count, fort.FreeForAll, fort._currentCollector == null));
        Run(20);        // however long nothing more happens
        Assert.True(fort._currentCollector == null);
        fort.GeneralDamage();
        fort.GeneralDamage();
        Run(.1);
        // With the last block gone the index is back at the start and a scaffold stands again,
        // ready for whoever comes.
        Assert.Equal((0, true, 0, true), (fort.Blocks.Count, fort.FreeForAll, fort._currentIndex, fort._currentCollector != null));
        // Standing there is enough; he brings no pieces.
        claimer.Transform.Position = Vector3.Zero;
        Run(.1);
        Assert.Equal((0, false), (fort.Id, fort.FreeForAll));
    }

    [Fact]
    public void What_was_about_to_stand_falls_with_the_rest()
    {
        var fort = Fort(Vector3.Zero, 0, 1, 0, Row);
        Begin();
        Run(.1);
        fort.CollectorComplete(delay: true);
        // The hit falls between completion and standing. The block must not appear afterwards, and
        // its place must be given back, which the next completion shows by taking x 0.
        fort.GeneralDamage();
        Run(1);
        Assert.Equal((0, 0), (fort.Blocks.Count, fort._currentIndex));
        fort.CollectorComplete(delay: true);
        Run(1);
        Assert.Equal([0], fort.Blocks.Select(static block => block.coordinates.X));
    }

    [Fact]
    public void An_archer_stands_where_nothing_is_planned_above_and_takes_his_column_along()
    {
        // Two columns of two and a single block. The lower two have something planned above them,
        // so no archer is wanted there.
        var fort = Fort(Vector3.Zero, 0, 1, 5, new(0, 0, 0), new(1, 0, 0), new(1, 1, 0), new(0, 1, 0), new(3, 0, 0));
        var engine = Begin();
        Run(.1);
        // the first of the upper pair had a pointed roof when it came: nobody stands there
        Assert.Equal([new Vector3(0, 1.5f, 0), new Vector3(3, .5f, 0)], engine.Archers.Select(static archer => archer.Transform.Position));
        var archer = engine.Archers[0];
        // Four hits leave everything standing; the fifth fells the archer and both blocks of his
        // column at x 0, while the other column and the single block remain.
        for (int i = 0; i < 4; i++) archer.TakeDamage(1);
        Assert.Equal(5, fort.Blocks.Count);
        archer.TakeDamage(1);
        Run(.1);
        Assert.Equal([new Vector3Int(1, 0, 0), new(1, 1, 0), new(3, 0, 0)], fort.Blocks.Select(static block => block.coordinates));
        Assert.Single(engine.Archers);
    }

    [Fact]
    public void Who_stayed_when_the_block_below_him_fell_gets_no_double_with_the_next_one()
    {
        // Blocks are taken from the back without those below, which leaves the three archers in
        // place. The next block comes up under one of them and must not bring a fourth.
        var fort = Fort(Vector3.Zero, 0, 1, 3, Row);
        var engine = Begin();
        Run(.1);
        Assert.Equal(3, engine.Archers.Count);
        while (fort.Blocks.Count > 0) fort.DestroyBlock(fort.Blocks[^1], destroyBlockBelow: false);
        fort.GeneralDamage();
        fort.CollectorComplete(delay: false);
        Assert.Equal((1, 3), (fort.Blocks.Count, engine.Archers.Count));
    }

    [Theory]
    [InlineData(0, true, false, "edges feet")]      // on the ground no pointed roof
    [InlineData(1, true, false, "roof")]
    [InlineData(1, false, false, "edges")]
    [InlineData(1, true, true, "edges")]
    public void A_block_dresses_by_its_neighbours(int height, bool mayBePointed, bool hasNeighbour, string expected)
    {
        // Height, roof permission and neighbour must be set before SetBlockProps, which chooses
        // the parts from them.
        var block = Block.Create();
        (block.coordinates, block.UseSingleRoof) = (new(0, height, 0), mayBePointed);
        if (hasNeighbour) block.blockLeft = Block.Create();
        block.SetBlockProps();
        List<string> worn = [];
        // The edge on the left must be there exactly when no neighbour is. If it is wrong, "edges"
        // is not noted and the comparison below fails.
        if (block.roofEdgeFront.ActiveSelf && block.roofEdgeBack.ActiveSelf && block.roofEdgeRight.ActiveSelf
            && block.roofEdgeLeft.ActiveSelf != hasNeighbour) worn.Add("edges");
        if (block.singleRoof.ActiveSelf || block.singleRoofB.ActiveSelf || block.singleRoofC.ActiveSelf) worn.Add("roof");
        if (block.bottomEdgeFront.ActiveSelf) worn.Add("feet");
        Assert.Equal(expected, string.Join(" ", worn));
        // The flag must agree with the roof that is really shown.
        Assert.Equal(worn.Contains("roof"), block.CappedRoof);
    }
}
