/*
 * Covers what happens on the open sea: islands that take people and kegs, the spawning of flotsam,
 * rafts that steer themselves, and the complete game scene. The small tests build just what they
 * need with Launch and Raise. The large ones register the content, load its scene, let a moment
 * pass and make the result the active scene before they look for rafts in it. Several of those run
 * for seconds or minutes of game time, since they check what only shows in the long run.
 */
namespace Quandrel.Tests.Games.Rafts;

using System.Numerics;
using Quandrel.Playtest;
using Quandrel.Rafts;
using Quandrel.Rafts.Content;
using Quandrel.Runtime;
using Xunit;

public sealed class SeaTests : Bay
{
    /// <summary>With so many blocks a raft is five wide.</summary>
    private const int RowOfFive = 8;

    [Fact]
    public void An_island_gets_spare_people_then_what_each_state_needs_and_more_people_for_its_new_seats()
    {
        var island = Raise(seats: 1, newSeats: 1);
        var raft = Launch(4, crew: 3);
        Pass(1);
        // Of these 15 kegs 3 are counted at the end although none is left aboard: the other 12
        // went into the first state, and Received counts for the current one only.
        for (int i = 0; i < 15; i++) Bring(raft, Flotsam.Keg);
        raft.Touch(island.Object);
        Pass(.3f);
        // People go over first: one of three fills the only seat. A second follows when the
        // finished state brings its new seat, which leaves one on the raft.
        Assert.Equal((1, 2), (island.Characters.Count, raft.Crew.Count));
        Pass(5);
        Assert.Equal((1, 3, 2, 1), (island.State, island.Received, island.Characters.Count, raft.Crew.Count));
        Assert.Null(raft.GetArrayWithResources());
    }

    [Fact]
    public void Unloading_ends_when_the_raft_is_gone_and_what_has_left_still_arrives()
    {
        var island = Raise(seats: 0, newSeats: 0);
        var raft = Launch(1);
        Pass(.1f);
        for (int i = 0; i < 9; i++) Bring(raft, Flotsam.Keg);
        raft.Touch(island.Object);
        // Touching again while unloading goes on must not start it twice.
        raft.Touch(island.Object);
        Pass(.5f);
        // Puts the raft out of reach halfway. Kegs already in the air still count and the others
        // stay aboard: 4 + 5 are the 9 brought.
        raft.Transform.Position = new(-20, 0, 0);
        Pass(2);
        Assert.Equal((4, 5), (island.Received, raft.GetArrayWithResources()!.Resources.Count));
    }

    [Fact]
    public void The_sea_is_full_at_some_time()
    {
        var area = new BoxCollider { Size = new(40, 1, 40), IsTrigger = true, Meets = 0 };
        // The number beside each template is its weight: with 0 no cannon ever appears, and the
        // sea fills up with kegs alone.
        var engine = new RaftsEngine
        {
            _resourceSpawnArea = area, _resourceTemplates = [new(Flotsam.Keg, 1), new(Flotsam.Gun, 0)], _spawnInterval = .01f,
        };
        Scenes.Active.Add(new SceneObject("Sea") { engine, area });
        Pass(8);
        Assert.Equal((RaftsEngine.MOST_AFLOAT, 0), (Scenes.FindAll<Resource>().Count, Scenes.FindAll<Cannon>().Count));
        engine._resourceTemplates = [new(Flotsam.Keg, 0)];
        // With no weight above 0 there is nothing to choose, and the answer is null.
        Assert.Null(engine.Choose());
    }

    [Fact]
    public void Who_steers_himself_prefers_a_cannon_to_people_and_people_to_kegs()
    {
        var raft = Launch(4, crew: 1, x: 0, isPlayer: false);
        (raft.NPC, raft._origin) = (true, default);
        // Distance runs against preference: the keg is about 3.4 away, the swimmer 6 and the
        // cannon 8, so going for the nearest would fail.
        Flotsam.Keg.Create(new(1.6f, 0, 3), Quaternion.Identity);
        var swimmer = Flotsam.Swimmer.Create(new(-6, 0, 0), Quaternion.Identity);
        var cannon = Flotsam.Gun.Create(new(8, Cannon.FLOATING_HEIGHT, 0), Quaternion.Identity);
        while (cannon.Pickupable && Clock.Time < 15) Water.Step();
        // The cannon must be aboard while the swimmer still drifts. Both loops also end by the
        // clock, at 15 and 30 seconds, so a raft that never gets there fails the check instead of
        // running on forever.
        Assert.Equal((raft, true), (cannon.MyRaft, swimmer._collider.Enabled));
        while (swimmer._collider.Enabled && Clock.Time < 30) Water.Step();
        Assert.Equal(raft, swimmer.MyRaftBlock!.MyRaft);
    }

    [Fact]
    public void The_own_raft_is_whole_in_the_picture_however_near_others_are()
    {
        new RaftsContent().Register();
        var loading = Scenes.Load(RaftsContent.SCENE);
        Pass(.05f);
        Scenes.Active = loading.Result;
        Pass(5);
        var raft = Scenes.FindAll<Raft>().Find(static raft => raft.PlayerRaft)!;
        AssertInPicture(raft);
        // Adds blocks up to index 7, at which the raft is five wide, and then looks at the picture
        // again.
        for (int i = raft.Blocks.Count; i < RowOfFive; i++) raft.CreateBlock(i, createEffect: false);
        Pass(5);
        AssertInPicture(raft);
    }

    /// <summary>
    /// Looks at the horizontal only and wants 25 to spare on either side: from 25 to 515 in a view
    /// 540 wide.
    /// </summary>
    private static void AssertInPicture(Raft raft) => Assert.All(raft.Blocks,
        static block => Assert.InRange(OutputCamera.Main!.WorldToScreen(block.Transform.Position).X, 25, GameView.Width - 25));

    [Fact]
    public void The_sea_is_the_players_when_the_last_rival_has_sunk_and_not_before()
    {
        new RaftsContent().Register();
        var loading = Scenes.Load(RaftsContent.SCENE);
        Pass(.05f);
        Scenes.Active = loading.Result;
        Pass(1);
        // Asks each canvas for a child of that name and takes the first that has one.
        var won = Scenes.FindAll<Canvas>().ConvertAll(static canvas => canvas.Object.Find("Won")).Find(static screen => screen != null)!;
        foreach (var rival in Scenes.FindAll<Raft>().FindAll(static raft => raft.NPC))
        {
            // Checked before each rival goes down, so the screen may not show while even one is
            // left.
            Assert.False(won.ActiveSelf);
            // Walks over a copy, because breaking a block takes it out of Blocks.
            foreach (var block in rival.Blocks.ToArray()) block.BreakDown(block.Transform);
            Pass(.1f);
        }

        Assert.True(won.ActiveSelf);
    }

    /// <summary>Where somebody sits decides who goes overboard, and which blocks are free for others.</summary>
    [Fact]
    public void Sailors_keep_their_seats()
    {
        var raft = Launch(12, crew: 5);
        Pass(6);
        // Compares in order: the first sailor sits on block 0, the fifth on block 4.
        Assert.Equal(raft.Blocks.Take(5), raft.Crew.Select(static person => person.MyRaftBlock!));
    }

    /// <summary>Everybody gathers, builds and fights; whoever plays on for an hour has no more in his sea than after some minutes.</summary>
    [Fact]
    public void A_battle_that_goes_on_leaves_nothing_behind_and_nobody_on_the_rocks()
    {
        new RaftsContent().Register();
        var loading = Scenes.Load(RaftsContent.SCENE);
        Pass(.05f);
        Scenes.Active = loading.Result;
        var player = Scenes.FindAll<Raft>().Find(static raft => raft.PlayerRaft)!;
        var island = Scenes.Find<Island>()!.Transform.Position;
        // Sets the raft down almost on the middle of the island, from where it has to be pushed
        // off.
        player.Transform.Position = island + new Vector3(.4f, 0, .2f);
        Pass(3);
        // Height is left out, so that a block's bobbing does not count as distance.
        Assert.All(player.Blocks, block => Assert.True(Vector3.Distance(block.Transform.Position with { Y = 0 }, island) > 2.1f));
        Pass(240);
        int things = ArcadeDoor.CountThings();
        // The upper bound catches things that pile up over four minutes, the lower one a sea that
        // has run empty.
        Assert.InRange(things, 2000, 6500);
        Assert.InRange(Scenes.Find<RaftsEngine>()!.Object.Children.Count, 200, RaftsEngine.MOST_AFLOAT + 60);
        // At least one rival must have grown to ten blocks, which shows that the others play too.
        Assert.Contains(Scenes.FindAll<Raft>(), static raft => raft.NPC && raft.Blocks.Count > 9);
    }

    /// <summary>
    /// Builds an island of two states at Z 3. Its own seats are open from the start, while newSeats
    /// belong to each state. It joins the scene only when it is complete.
    /// </summary>
    private static Island Raise(int seats, int newSeats)
    {
        var place = new SceneObject("Island", new Vector3(0, 0, 3));
        var parts = new IslandPart[2];
        for (int i = 0; i < parts.Length; i++)
        {
            SceneObject point = new("Point"), done = new("Done"), begun = new("Begun");
            parts[i] = new() { CharacterSlots = [.. Seats(place, newSeats)], Depositpoint = point.Transform, Model = done, ModelUnfinshed = begun };
            place.Add(new SceneObject("State") { parts[i], point, done, begun });
        }

        var island = new Island { _parts = parts, CharacterSlots = [.. Seats(place, seats)] };
        place.Add(island);
        Scenes.Active.Add(place);
        return island;
    }

    /// <summary>
    /// The seats all lie at the middle of the island, as only their number matters here; a count of
    /// 0 gives an empty list.
    /// </summary>
    private static List<Transform> Seats(SceneObject place, int count)
    {
        List<Transform> seats = [];
        for (int i = 0; i < count; i++)
        {
            var seat = new SceneObject("Seat");
            place.Add(seat);
            seats.Add(seat.Transform);
        }

        return seats;
    }
}
