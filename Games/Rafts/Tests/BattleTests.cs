/*
 * Plays short fights in a stepped world and checks which blocks break, who ends up swimming and
 * when a raft goes down. Each test builds its rafts with Launch, lets some time pass before the
 * first check or blow, and then reads blocks, crew and cannons again. Blows come either from a
 * cannon that fires by itself or from a direct call to BreakDown. Lists such as Blocks and Crew
 * change when a block breaks, so whoever is needed afterwards is picked out beforehand.
 */
namespace Quandrel.Tests.Games.Rafts;

using Quandrel.Art;
using Quandrel.Rafts;
using Quandrel.Rafts.Content;
using Quandrel.Runtime;
using Xunit;

public sealed class BattleTests : Bay
{
    [Fact]
    public void A_cannon_takes_the_nearest_block_and_what_was_on_it_swims()
    {
        // The two stand 6.5 apart, which is within range; a later test shows that 9 is not.
        Raft attacker = Launch(1, cannons: 1), target = Launch(3, crew: 2, x: 6.5f, isPlayer: false);
        Pass(1.2f);
        Assert.Single(attacker.Cannons);
        Assert.Equal(2, target.Crew.Count);
        // He has to be remembered before the shot, because Blocks[0] is another block once the
        // first has gone.
        var sailor = target.Blocks[0].MyCharacter!;
        int parts = Scenes.FindAll<RaftPart>().Count;
        Pass(3.4f);
        Assert.Equal((2, 1), (target.Blocks.Count, attacker.Blocks.Count));
        Assert.Equal(parts + 3, Scenes.FindAll<RaftPart>().Count);
        // It began at 6.5, so the hit has to have pushed it at least .1 away.
        Assert.True(target.Transform.Position.X > 6.6f);
        Pass(2);
        // Folds two checks into one number: one man left who is not this sailor gives 1 + 0. Were
        // the sailor the one left it would be 1 + 1 = 2, and with both still aboard 2 + 1 = 3.
        Assert.Equal(1, target.Crew.Count + (target.Crew.Contains(sailor) ? 1 : 0));
    }

    [Fact]
    public void Who_has_hit_somebody_leaps_for_joy_and_sits_down_again()
    {
        Raft raft = Launch(3, crew: 2), foe = Launch(3, crew: 1, x: 7, isPlayer: false);
        // Launch only puts rafts into the scene, so Spirits is told here which ones to watch.
        Scenes.Active.Add(new SceneObject("Spirits") { new Spirits { Rafts = [raft, foe] } });
        Pass(1.5f);
        // The transform handed over is that of the other raft, which makes the blow its own and
        // gives its crew the reason to cheer.
        foe.Blocks[2].BreakDown(raft.Transform);
        Pass(.5f);
        Assert.All(raft.Crew, static sailor => Assert.Equal("Cheer", sailor._animator.StateOf()));
        Pass(3);
        Assert.DoesNotContain(raft.Crew, static sailor => sailor._animator.StateOf() == "Cheer");
    }

    [Fact]
    public void Whoever_is_seen_but_out_of_range_is_spared()
    {
        Raft attacker = Launch(1, cannons: 1), target = Launch(1, crew: 1, x: 9);
        // Almost twice the 4.6 seconds within which the first test sees a block fall, so a shot
        // would have shown by now.
        Pass(9);
        Assert.Equal((1, 1), (attacker.Cannons.Count, target.Blocks.Count));
    }

    [Fact]
    public void A_raft_without_crew_and_cannons_sinks_two_seconds_after_a_blow()
    {
        var raft = Launch(4, crew: 1);
        Pass(1);
        var captain = raft.Blocks[0];
        // With its only sailor gone the raft has neither crew nor cannon, though three of four
        // blocks remain. It still lives after 1.9 seconds and is dead after 2.2.
        captain.BreakDown(captain.Transform);
        Pass(1.9f);
        Assert.False(raft.Dead);
        Pass(.3f);
        Assert.Equal((true, 3), (raft.Dead, raft.Blocks.Count));
        Pass(4.1f);
        Assert.Equal(-4, raft.Transform.Position.Y, .01f);
    }

    [Fact]
    public void Once_the_captain_is_overboard_whoever_leads_the_raft_looks_like_the_player()
    {
        var raft = Launch(3, crew: 2);
        Pass(1.5f);
        RaftCharacter captain = raft.Crew[0], mate = raft.Crew[1];
        Assert.Equal((true, false), (IsPlayer(captain), IsPlayer(mate)));
        // Breaking the block under the captain is what throws him overboard; both people were
        // taken from Crew before that, since the mate moves up in the list.
        captain.MyRaftBlock!.BreakDown(raft.Transform);
        Pass(.1f);
        Assert.Equal((false, true), (IsPlayer(captain), IsPlayer(mate)));

        // Compares the mesh of the hat somebody wears with that of the player's outfit, so a
        // change of hats is what this test sees.
        static bool IsPlayer(RaftCharacter person) => person.Object.FindDeep("Hat")!.Require<MeshRenderer>().Mesh == Outfit.Player.Hat!.Mesh;
    }

    [Fact]
    public void Nobody_stays_on_a_raft_that_sinks_while_he_lands()
    {
        var raft = Launch(2);
        Pass(.1f);
        // Starts the two seconds until the raft sinks. The swimmer comes after 1.6 of them, so
        // that the end falls into his landing.
        raft.Blocks[1].BreakDown(raft.Blocks[1].Transform);
        Pass(1.6f);
        RaftCharacter late = Bring(raft, Flotsam.Swimmer);
        Pass(3.5f);
        Assert.True(raft.Dead);
        Assert.Equal((true, true, 0), (late.MyRaftBlock == null, late._collider.Enabled, late.Transform.Position.Y));
    }

    [Theory, InlineData(true, false), InlineData(false, true)]
    public void Some_blocks_can_be_protected(bool center, bool cannons)
    {
        var raft = Launch(1, cannons: 1);
        (raft.ProtectCenter, raft.ProtectCannons) = (center, cannons);
        Pass(1);
        // The only block also carries the cannon, so either flag alone has to save it. With both
        // flags off the next blow takes the last block, and the raft is dead at once, without any
        // time passing.
        raft.Blocks[0].BreakDown(raft.Blocks[0].Transform);
        Assert.Single(raft.Blocks);
        (raft.ProtectCenter, raft.ProtectCannons) = (false, false);
        raft.Blocks[0].BreakDown(raft.Transform);
        Assert.True(raft.Dead);
    }
}
