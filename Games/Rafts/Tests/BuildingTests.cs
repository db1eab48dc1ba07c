/*
 * Checks what rafts do with things that drift against them: parts mend a missing block, swimmers
 * take seats, and kegs pile up into a cannon. Bring makes the contact at once, while the result
 * needs time, so the tests look both right after the touch and some seconds later. Several of them
 * break a block in between, to see that whatever was on its way is given back to the sea or lost.
 */
namespace Quandrel.Tests.Games.Rafts;

using System.Numerics;
using Quandrel.Rafts;
using Quandrel.Rafts.Content;
using Quandrel.Runtime;
using Xunit;

public sealed class BuildingTests : Bay
{
    [Fact]
    public void Four_parts_make_a_block_where_one_is_missing_and_a_fifth_has_to_wait()
    {
        var raft = Launch(5);
        Pass(.1f);
        Break(raft.Blocks[2]);
        Pass(.1f);
        for (int i = 0; i < 4; i++) Bring(raft, Flotsam.Part);
        // The building site takes the slot that was broken, not the next one at the end.
        Assert.Equal(2, raft.Construction!.Index);
        // Nothing is missing any more once four parts are on their way, so this one is turned
        // away: it dips below -.4 and is back at 0 with its collider on some seconds later.
        var late = Bring(raft, Flotsam.Part, new(8, 0, 0));
        Pass(.7f);
        Assert.True(late.Transform.Position.Y < -.4f);
        Pass(.5f);
        // The mended block stands last in the list but has index 2, so place in the list and index
        // are different things.
        Assert.Equal((5, 2, true), (raft.Blocks.Count, raft.Blocks[^1].Index, raft.Construction == null));
        Pass(3);
        Assert.Equal((0, true), (late.Transform.Position.Y, late.Collider.Enabled));
    }

    [Fact]
    public void A_raft_that_has_all_its_blocks_leaves_parts_alone_also_after_it_was_mended()
    {
        // Asks for more blocks than there are slots; the raft stops at the number of slots.
        var raft = Launch(99);
        Pass(.1f);
        int most = raft._blockSlots.Count;
        Assert.Equal(most, raft.Blocks.Count);
        Break(raft.Blocks[3]);
        for (int i = 0; i < 4; i++) Bring(raft, Flotsam.Part);
        Pass(1.5f);
        Assert.Equal(most, raft.Blocks.Count);
        var part = Bring(raft, Flotsam.Part);
        Assert.Equal((true, true), (raft.Construction == null, part.Collider.Enabled));
        // Fewer distinct coordinates than blocks would mean that two blocks share one place.
        Assert.Equal(most, raft.Blocks.Select(static block => block.Coordinates).Distinct().Count());
    }

    [Fact]
    public void People_take_different_seats_and_who_finds_none_bobs_up_again()
    {
        var raft = Launch(2);
        Pass(.1f);
        RaftCharacter one = Bring(raft, Flotsam.Swimmer, new(.9f, 0, 0)), other = Bring(raft, Flotsam.Swimmer, new(1, 0, 0)),
            third = Bring(raft, Flotsam.Swimmer, new(2, 0, 0));
        // A seat is taken at the touch, before anybody has landed, which is why the second swimmer
        // gets another one and the third gets none.
        Assert.Equal((1, 0), (one.MyRaftBlock!.Index, other.MyRaftBlock!.Index));
        Assert.Null(third.MyRaftBlock);
        // Crew lists only those who have sat down, so it is still empty here although both seats
        // are taken.
        Assert.Empty(raft.Crew);
        Pass(1);
        Assert.Equal([one, other], raft.Crew);
        Pass(3);
        Assert.Equal(0, third.Transform.Position.Y);
    }

    [Fact]
    public void Whose_block_breaks_before_he_sits_never_was_aboard_and_can_be_taken_again()
    {
        var raft = Launch(3);
        Pass(.1f);
        var swimmer = Bring(raft, Flotsam.Swimmer);
        var cannon = Bring(raft, Flotsam.Gun, new(3, Cannon.FLOATING_HEIGHT, 0));
        // Long enough to be under way and too short to have arrived: both already have a block but
        // do not count as crew or cannon yet.
        Pass(.65f);
        Break(swimmer.MyRaftBlock!);
        Break(raft.Blocks.First(block => block.MyCannon == cannon));
        Pass(4);
        Assert.Equal((0, 0), (raft.Crew.Count, raft.Cannons.Count));
        // The colliders have to be on again, or no other raft could pick the two up.
        Assert.Equal((true, true, true), (swimmer._collider.Enabled, cannon._pickupCollider.Enabled, cannon.Pickupable));
        Assert.Equal(Cannon.FLOATING_HEIGHT, cannon.Transform.Position.Y, .001f);
        var rescue = Launch(2, x: 9);
        Pass(.1f);
        rescue.Touch(swimmer.Object);
        rescue.Touch(cannon.Object);
        Pass(1);
        Assert.Equal((1, 1), (rescue.Crew.Count, rescue.Cannons.Count));
    }

    [Fact]
    public void Twenty_seven_kegs_become_a_cannon_and_the_next_one_begins_another_stack()
    {
        var raft = Launch(2);
        Pass(.1f);
        for (int i = 0; i < 27; i++) Bring(raft, Flotsam.Keg);
        // All 27 go onto one block without any time passing; only the 28th opens a stack on the
        // next.
        Assert.Equal(27, raft.Blocks[0].MyArray!.Resources.Count);
        Bring(raft, Flotsam.Keg);
        Assert.Single(raft.Blocks[1].MyArray!.Resources);
        Pass(2.2f);
        Assert.Single(raft.Cannons);
        Pass(1);
        Assert.True(raft.Blocks[0].MyArray == null);
    }

    [Fact]
    public void A_stack_that_goes_down_with_its_block_leaves_no_cannon()
    {
        // The sailor sits on block 0, so the kegs pile up on block 1. He also keeps the raft from
        // sinking for want of crew and cannons.
        var raft = Launch(2, crew: 1);
        Pass(.1f);
        for (int i = 0; i < 27; i++) Bring(raft, Flotsam.Keg);
        // Breaks the block while the full stack is still turning into a cannon, which takes longer
        // than half a second.
        Pass(.5f);
        Break(raft.Blocks[1]);
        Pass(4);
        Assert.Empty(raft.Cannons);
        Assert.Empty(Scenes.FindAll<Cannon>());
    }

    /// <summary>
    /// Passes the block's own transform, so that no other raft is behind the blow.
    /// </summary>
    private static void Break(RaftBlock block) => block.BreakDown(block.Transform);
}
