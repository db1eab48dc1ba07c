/*
 * Checks what follows a loss in battle: parrots at deserted guns, ropes between parted pieces,
 * people overboard, and the advice and arrows of Rearming. Sea sets up the rafts and strikes
 * chosen pieces. Rearming belongs to the loaded scene and is read through Metal, Wood and Advice,
 * mostly .6 seconds after a change, as it does not answer at once. Pieces are named by index, and
 * those behind a lost piece move up.
 */
namespace Quandrel.Tests.Games.BargeBrawl;

using System.Numerics;
using Quandrel.Application.Haptics;
using Quandrel.Application.Sounds;
using Quandrel.BargeBrawl;
using Quandrel.BargeBrawl.Content;
using Quandrel.Runtime;
using Quandrel.Shared.Camera;
using Quandrel.Tests.Shared;
using R3;
using Xunit;

/// <summary>What a player has to see of a fight that took something away.</summary>
public sealed class WreckTests : IDisposable
{
    private readonly Sea sea = new();

    public void Dispose() => sea.Dispose();

    [Fact]
    public void Parrots_man_the_guns_of_strangers_whose_crew_is_gone_and_no_others()
    {
        var player = sea.Launch(-20, 0, 2, [1], [0], true);
        var enemy = sea.Launch(20, 0, 3, [1, 2], [0]);
        Assert.DoesNotContain(Scenes.FindAll<Parrot>(), static parrot => parrot.IsOnDuty);
        // Piece 0 carries the only sailor and no cannon, so one hit takes both. The two armed
        // pieces are left, now with the indices 0 and 1.
        sea.Hit(enemy.Pieces[0]);
        Assert.Equal(2, Scenes.FindAll<Parrot>().Count(static parrot => parrot.IsOnDuty));
        sea.Wait(2);
        Assert.All(enemy.Pieces, static piece => Assert.True(piece.Object.GetInChildren<Parrot>()!.Bird.IsActive));
        // Takes only the cannon, as a cannon goes before its piece. The parrot there goes off duty
        // though its piece still floats.
        sea.Hit(enemy.Pieces[0]);
        Assert.Equal(1, Scenes.FindAll<Parrot>().Count(static parrot => parrot.IsOnDuty));
        // The player's cannon has its captain aboard, so its parrot has not been called.
        Assert.False(player.Pieces[1].Object.GetInChildren<Parrot>()!.Bird.IsActive);
    }

    [Fact]
    public void Nobody_makes_room_for_a_captain_without_a_raft()
    {
        var captain = (CharacterResourceBehaviour)sea.Spawn(ResourceType.Character);
        captain.SetAsMainCharacter();
        var enemy = sea.Launch(2, 0, 2, [1], [0]);
        var swimmer = sea.Spawn(ResourceType.Character, -5);
        // This captain belongs to no raft, and neither the enemy's sailor nor the swimmer who
        // comes close to him may vanish for his sake.
        Scenes.Active!.Add(new SceneObject("Captain") { new Shipwrecked() });
        swimmer.Transform.TweenMove(new(-1, 0, 0), 2);
        // A little longer than the 2 seconds of the swim, so that it has ended at x = -1.
        sea.Wait(2.2);
        Assert.True(enemy.Object.GetInChildren<CharacterResourceBehaviour>(true)!.Object.IsActive);
        Assert.Equal((true, -1f), (swimmer.Object.IsActive, swimmer.Transform.Position.X));
    }

    /// <summary>Once he sat on the water for the rest of the battle, as if there were planks.</summary>
    [Fact]
    public void Whoever_is_thrown_overboard_while_he_cheers_swims()
    {
        var player = sea.Launch(0, 0, 3, people: [0, 1], isPlayer: true);
        var enemy = sea.Launch(6, 0, 3, people: [0]);
        sea.Wait(.6);
        // Fetched before his piece is struck, because Pieces[1] is another one afterwards.
        var sailor = player.Pieces[1].Object.GetInChildren<CharacterResourceBehaviour>(true)!;
        // An empty piece of the enemy: losing it is what the sailor cheers at. He must still be
        // cheering when his own piece goes.
        sea.Hit(enemy.Pieces[2]);
        sea.Wait(.8);
        Assert.Equal("Cheer", sailor._animator.StateOf());
        sea.Hit(player.Pieces[1]);
        sea.Wait(2.5);
        Assert.Equal("Afloat", sailor._animator.StateOf());
    }

    [Fact]
    public void Ropes_hold_together_what_no_plank_joins_any_more()
    {
        var raft = sea.Launch(0, 0, 5, people: [0], isPlayer: true);
        var ropes = raft.Object.Require<Ropes>();
        Assert.Equal(0, ropes.Count);
        // Without the middle the four outer pieces touch at corners only, and three ropes are
        // enough to join four pieces. When the middle is back, planks join them all and the ropes
        // go at once.
        sea.Hit(raft.Pieces[0]);
        Assert.Equal(3, ropes.Count);
        raft.AddRaftPiece(default, 0);
        Assert.Equal(0, ropes.Count);
    }

    [Fact]
    public void Whoever_has_lost_his_last_cannon_is_led_to_the_nearest_metal_while_somebody_threatens_him()
    {
        var rearming = Scenes.Find<Rearming>()!;
        var player = sea.Launch(0, 0, 2, [1], [0], true);
        var enemy = sea.Launch(30, 0, 2, [1], [0]);
        sea.Spawn(ResourceType.Metal, 9);
        sea.Spawn(ResourceType.Metal, -6);
        sea.Wait(.6);
        Assert.Null(rearming.Metal);
        // Takes the cannon and leaves its piece. Of the metal at 9 and at -6 the latter is nearer.
        sea.Hit(player.Pieces[1]);
        sea.Wait(.6);
        Assert.Equal(-6, rearming.Metal!.Value.X);
        // He still has no cannon, but without an armed enemy there is no hurry, so the hint goes.
        enemy.Object.Destroy();
        sea.Wait(.6);
        Assert.Null(rearming.Metal);
    }

    [Fact]
    public void Whoever_has_lost_a_seat_and_has_none_free_is_led_to_the_nearest_wood()
    {
        var rearming = Scenes.Find<Rearming>()!;
        // Two people on three pieces: piece 2, at 0,1, is the free seat. Losing it brings the
        // hint, and the same place added again ends it.
        var player = sea.Launch(0, 0, 3, people: [0, 1], isPlayer: true);
        sea.Spawn(ResourceType.Wood, 9);
        sea.Spawn(ResourceType.Wood, -6);
        sea.Wait(.6);
        Assert.Null(rearming.Wood);
        sea.Hit(player.Pieces[2]);
        sea.Wait(.6);
        Assert.Equal(-6, rearming.Wood!.Value.X);
        player.AddRaftPiece(new(0, 1), 0);
        sea.Wait(.6);
        Assert.Null(rearming.Wood);
    }

    /// <summary>The arrow stood on a pirate: what had just been shot off his raft still rose below it.</summary>
    [Fact]
    public void Nobody_is_led_to_wood_that_comes_up_below_a_stranger()
    {
        var rearming = Scenes.Find<Rearming>()!;
        var player = sea.Launch(0, 0, 3, people: [0, 1], isPlayer: true);
        sea.Launch(-6, 0, 5, people: [0]);
        sea.Spawn(ResourceType.Wood, 9);
        sea.Wait(.6);
        sea.Hit(player.Pieces[2]);
        // This log is nearer than the one at 9 but rises where the stranger's raft lies, so the
        // arrow has to point to the farther one.
        sea.Spawn(ResourceType.Wood, -6).SpawnUnderWater();
        sea.Wait(.6);
        Assert.Equal(9, rearming.Wood!.Value.X);
    }

    /// <summary>Somebody waited for a key to fire with. Before he has sailed he still learns how.</summary>
    [Fact]
    public void Whoever_sails_near_somebody_with_cannons_is_told_once_that_they_fire_by_themselves()
    {
        const string advice = "Cannons fire by themselves: sail on!";
        var rearming = Scenes.Find<Rearming>()!;
        var player = sea.Launch(0, 0, 3, people: [0], isPlayer: true);
        sea.Launch(8, 0, 2, [1], [0]);
        sea.Wait(1);
        // An armed raft is near already, but the player has not sailed yet.
        Assert.NotEqual(advice, rearming.Advice);
        // Moving him by 2 counts as sailing.
        player.Transform.Position += new Vector3(0, 0, 2);
        sea.Wait(.6);
        Assert.Equal(advice, rearming.Advice);
        sea.Wait(6);
        // He is still near the cannons, yet the advice has run out and is not given again.
        Assert.NotEqual(advice, rearming.Advice);
    }

    /// <summary>It had been said for long already, while a seat was more urgent.</summary>
    [Fact]
    public void Whoever_has_got_his_seat_back_is_told_then_how_he_gets_a_cannon()
    {
        var rearming = Scenes.Find<Rearming>()!;
        // He has no cannon from the start, while an armed enemy is about, so there is reason for
        // both pieces of advice. The lost seat comes first.
        var player = sea.Launch(0, 0, 3, people: [0, 1], isPlayer: true);
        sea.Launch(30, 0, 2, [1], [0]);
        sea.Spawn(ResourceType.Wood, 9);
        sea.Spawn(ResourceType.Metal, -9);
        sea.Wait(.6);
        sea.Hit(player.Pieces[2]);
        sea.Wait(.6);
        Assert.Equal("Wood makes new seats!", rearming.Advice);
        sea.Wait(9);
        // The advice about wood has run out although the seat is still missing. The one about
        // metal must not have been used up unseen meanwhile, so it appears as soon as the seat is
        // back.
        Assert.Equal("", rearming.Advice);
        player.AddRaftPiece(new(0, 1), 0);
        sea.Wait(.6);
        Assert.Equal("Metal makes a new cannon!", rearming.Advice);
    }

    [Fact]
    public void Several_who_find_no_seat_at_once_are_one_reason_to_tell_what_makes_one()
    {
        var rearming = Scenes.Find<Rearming>()!;
        // Five calls without a frame between them. If each were kept as a reason of its own, the
        // advice would still stand after 4 seconds; a later call shows it again.
        for (int i = 0; i < 5; i++) rearming.AskForSeat();
        sea.Wait(4);
        Assert.Equal("", rearming.Advice);
        rearming.AskForSeat();
        Assert.Equal("Wood makes new seats!", rearming.Advice);
    }

    /// <summary>He looked for wood on the island that he was shown.</summary>
    [Fact]
    public void Whoever_is_called_home_is_not_told_what_makes_a_seat()
    {
        sea.Levels.LoadLevel(0);
        var rearming = Scenes.Find<Rearming>()!;
        rearming.AskForSeat();
        Assert.Equal("Wood makes new seats!", rearming.Advice);
        // Stands for the call to the island: while it is true, Rearming keeps quiet, and the
        // advice shown goes in the same moment.
        using var calls = new ReactiveProperty<bool>(true);
        Scenes.Find<HomeIsland>()!._waypointGuideTarget.Setup(calls);
        Assert.Equal("", rearming.Advice);

        var player = sea.Launch(0, 0, 3, people: [0, 1], isPlayer: true);
        sea.Spawn(ResourceType.Wood, 9);
        sea.Wait(.6);
        sea.Hit(player.Pieces[2]);
        sea.Wait(.6);
        // A seat has been lost and wood is afloat, so only the call home holds back both the
        // advice and the arrow.
        Assert.Equal(("", null), (rearming.Advice, rearming.Wood));
        calls.Value = false;
        sea.Wait(.6);
        // The need outlasts the call, so the advice comes once the call ends.
        Assert.Equal("Wood makes new seats!", rearming.Advice);
    }

    /// <summary>Half a ring beside the planks.</summary>
    [Fact]
    public void A_swimmer_whose_ring_touches_the_raft_in_passing_is_taken_aboard()
    {
        var rafts = new RaftController(sea.Engines, Blank.Of<ICameraController>(), Blank.Of<IHapticsController>(), Blank.Of<ISoundsController>());
        // Has to come before the raft is launched and meets the swimmer.
        rafts.SetupAfterSceneLoad();
        var raft = sea.Launch(0, -3, 2, people: [0], isPlayer: true);
        // The raft comes from z = -3 and passes along x = 0, so the swimmer stays 1.08 to the side
        // of its middle. The second piece is free for him.
        sea.Spawn(ResourceType.Character, 1.08f);
        raft.SetMoveInput(new(new(0, 1)));
        sea.Wait(2);
        Assert.Equal(1, raft.CurrentNonMainCharacterCount.CurrentValue);
    }
}
