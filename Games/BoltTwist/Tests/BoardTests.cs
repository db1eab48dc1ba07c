namespace Quandrel.Tests.Games.BoltTwist;

using System.Numerics;
using Quandrel.BoltTwist;
using Quandrel.BoltTwist.Content;
using Quandrel.Playtest;
using Quandrel.Runtime;
using Xunit;

public sealed class BoardTests : IDisposable
{
    private readonly World world = new() { Random = new(5) };

    public BoardTests()
    {
        GameView.Resize(540, 960);
        Content.RegisterAll(typeof(BoltTwistContent).Assembly);
    }

    public void Dispose()
    {
        Assert.DoesNotContain(world.Log.Entries, static entry => entry.Level == LogLevel.Error);
        world.Dispose();
    }

    /// <summary>A triangle: one screw less, and two planks swing, each on another screw. Put back, it holds both again.</summary>
    [Fact]
    public void A_screw_holds_all_planks_that_it_goes_through_wherever_it_is()
    {
        Open(Array.FindIndex(Board.All, static board => board.Planks == "TE EF FT"));
        var engine = Scenes.Find<BoltTwistEngine>()!;
        var planks = Scenes.FindAll<Plank>();
        var screw = engine.Screws[0];
        var hole = screw.MyHoles.Find(static hole => hole.MyPlank != null)!;
        Assert.Equal([2, 2, 2], Held());
        screw.Lift();
        Assert.Equal([2, 2, 2], Held());
        screw.Move(hole);
        Assert.Equal([2, 2, 2], Held());

        screw.Lift();
        screw.Move(engine.Holes[0]);
        Assert.Equal([1, 2, 1], Held());
        var before = planks[0].Transform.Position;
        world.Step(60);
        Assert.NotEqual(before, planks[0].Transform.Position);
        screw.Lift();
        screw.Move(engine.Holes[1]);        // what it held first has nothing more to do with it
        Assert.Equal([1, 2, 1], Held());
        Assert.Null(engine.Holes[0].MyScrew);

        IEnumerable<int> Held() => planks.Select(static plank => plank.HeldBy);
    }

    /// <summary>A hole counts as closed only when no finger finds a way to it.</summary>
    [Theory]
    [InlineData(.62f, true)]
    [InlineData(.2f, false)]
    public void Nobody_is_told_to_begin_anew_while_a_half_covered_hole_is_free(float narrow, bool isTold)
    {
        Open(0);
        CoverWall(narrow);
        world.Step(60 * 4);
        Assert.Equal(isTold, Sight.Find("No free hole left. Start again!") is not null);
    }

    /// <summary>A swinging plank leaves one of its own holes free, and that takes a screw like any other.</summary>
    [Fact]
    public void Nobody_is_told_to_begin_anew_while_a_plank_offers_a_hole()
    {
        Open(0);
        var engine = Scenes.Find<BoltTwistEngine>()!;
        Put(engine.Screws[0], engine.Holes[0]);
        CoverWall(.62f);
        world.Step(60 * 4);
        Assert.Null(Sight.Find("No free hole left. Start again!"));
    }

    [Fact]
    public void A_hole_beyond_the_picture_is_none()
    {
        Open(1);
        var engine = Scenes.Find<BoltTwistEngine>()!;
        Put(engine.Screws[0], engine.Holes[0]);
        CoverWall(.62f);
        engine.Holes.First(static hole => hole.MyPlank != null && hole.MyScrew == null).Transform.LocalPosition *= 3;
        world.Step(60 * 4);
        Assert.NotNull(Sight.Find("No free hole left. Start again!"));
    }

    /// <summary>A place for a third screw may lie beside its plank.</summary>
    [Theory, MemberData(nameof(DoorTests.Boards), MemberType = typeof(DoorTests))]
    public void Each_plank_is_held_by_all_its_screws(int board)
    {
        Open(board - 1);
        Assert.Equal(Board.All[board - 1].PlankHoles.Select(static holes => holes.Length),
            Scenes.FindAll<Plank>().Select(static plank => plank.HeldBy));
    }

    /// <summary>Three boards began with a single hole, and that lay behind a plank: only a sliver of it took the screw.</summary>
    [Theory, MemberData(nameof(DoorTests.Boards), MemberType = typeof(DoorTests))]
    public void Every_free_hole_lies_open_at_first(int board)
    {
        Open(board - 1);
        var engine = Scenes.Find<BoltTwistEngine>()!;
        foreach (var hole in engine.Holes.Where(static hole => hole.MyScrew == null))
        {
            var place = Stage.Current.ScreenPoint(hole.Transform.Position);
            Assert.Same(hole.Object, engine.Pick(new(place.X, place.Y)));
        }
    }

    [Fact]
    public void A_tall_plank_that_falls_on_its_end_lies_down()
    {
        Open(0);
        var engine = Scenes.Find<BoltTwistEngine>()!;
        var tall = Scenes.FindAll<Plank>()[^1];
        foreach (bool isUpper in (bool[])[false, true])
        {
            var held = tall.Object.GetAllInChildren<ScrewHole>().OrderBy(static hole => hole.Transform.Position.Y);
            var screw = (isUpper ? held.Last() : held.First()).MyScrew!;
            var free = engine.Holes.First(static hole => hole.MyPlank == null && hole.MyScrew == null);
            Put(screw, free);
        }

        world.Step(60 * 6);
        Assert.Equal(0, tall.HeldBy);
        Assert.InRange(MathF.Abs(tall.Transform.Right.Y), 0, .5f);
    }

    /// <summary>Upright they would bar it, but they lie on the snow below it: the window stood wide open, and nobody came out.</summary>
    [Fact]
    public void Planks_that_the_ground_holds_below_the_door_bar_it_no_longer()
    {
        Open(Array.FindIndex(Board.All, static board => board.Planks == "KOD LPC"));
        var engine = Scenes.Find<BoltTwistEngine>()!;
        foreach (string move in (string[])["KN", "DH", "LK", "CD"])
        {
            var hole = engine.Holes.First(hole => hole.MyPlank == null && IsAt(hole, move[1]));
            var screw = engine.Screws.First(screw => IsAt(screw, move[0]));
            Put(screw, hole);
        }

        Assert.Equal([1, 1], Scenes.FindAll<Plank>().Select(static plank => plank.HeldBy));
        world.Step(60 * 3);
        Assert.True(Scenes.Find<FreeDoor>()!.IsOpen);

        static bool IsAt(Component thing, char place) =>
            Vector2.Distance(new(thing.Transform.Position.X, thing.Transform.Position.Y), Board.PlaceOf(place)) < .1f;
    }

    /// <summary>And waits a little, as one does to see what comes of it.</summary>
    private void Put(Screw screw, ScrewHole hole)
    {
        screw.Lift();
        screw.Move(hole);
        world.Step(60 * 2);
    }

    /// <summary>Puts lids over all free holes in the wall.</summary>
    private static void CoverWall(float narrow)
    {
        foreach (var hole in Scenes.Find<BoltTwistEngine>()!.Holes)
            if (hole.MyPlank == null && hole.MyScrew == null)
                Scenes.Active.Add(new("Lid", hole.Transform.Position - .3f * Vector3.UnitZ, layer: hole.Object.Layer)
                {
                    new BoxCollider { Size = new(narrow * 2, 2, .1f) },
                });
    }

    private void Open(int board)
    {
        var loading = Scenes.Load(BoltTwistContent.SceneOf(board));
        world.Step(5);
        Assert.True(loading.IsCompletedSuccessfully);
    }
}
