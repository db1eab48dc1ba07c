/*
 * Checks the race from the wait at the start to the pool at the end: the order of starts, the
 * camera, flights over the rim, the fall past everything and the finish. Each test gets a fresh
 * FlumeFixture, begins the race with Start or the start button where it needs one, and moves the
 * player by setting his transform or Percent. Hover holds him over a point frame by frame until
 * the flume catches him.
 */
namespace Quandrel.Tests.Games.Slide;

using System.Numerics;
using global::Slide;
using Quandrel.Runtime;
using Quandrel.Sliding;
using Xunit;

public sealed class SlideTests : IDisposable
{
    private readonly FlumeFixture flume = new();

    private SlidePlayerController Player => flume.Player;

    public void Dispose() => flume.Dispose();

    [Fact]
    public void Rivals_jump_one_after_the_other_and_set_out_before_the_player()
    {
        var delays = flume.Rivals.ConvertAll(static rival => MathF.Round(rival.jumpDelay * 10));
        // In tenths of a second the sorted delays must be consecutive: 5, 6, 7 passes, while 5, 5,
        // 6 and 5, 6, 8 fail. Their order among the rivals is free, and the next check wants it to
        // differ by seed.
        Assert.Equal(Enumerable.Range(0, delays.Count).Select(number => delays.Min() + number), delays.Order());
        using (var other = new FlumeFixture(seed: 3))
            Assert.NotEqual(delays, other.Rivals.ConvertAll(static rival => MathF.Round(rival.jumpDelay * 10)));

        var calls = new List<string>();
        GameManager.ReadyRace += () => calls.Add("ready");
        GameManager.StartRace += () => calls.Add($"rivals {Clock.Time:0.0}");
        GameManager.PlayerStartRace += () => calls.Add($"player {Clock.Time:0.0}");
        // Taken before the button is pressed, as the expected times are counted from there. The
        // second press must add no calls of its own.
        float began = Clock.Time;
        flume.Race.StartButton();
        flume.Race.StartButton();       // twice in a hurry
        flume.Step(3);
        Assert.Equal(["ready", $"rivals {began + 2.5f:0.0}", $"player {began + 2.7f:0.0}"], calls);
    }

    /// <summary>One sees whom one is up against.</summary>
    [Fact]
    public void All_who_wait_at_the_start_are_in_the_picture_while_they_count()
    {
        const float near = 13;
        GameView.Resize(540, 960);
        flume.Step(.5);
        var racers = flume.Rivals.Select(static rival => rival.cv.Transform)
            .Where(one => Vector3.Distance(one.Position, Player.Transform.Position) < near).Append(Player.Transform).ToArray();
        // Four rivals and the player; a fixed count keeps the loop below from passing on an empty
        // list.
        Assert.Equal(5, racers.Length);
        flume.Race.StartButton();
        for (int i = 0; i < 12; i++)
        {
            // Twelve steps of .2 come to 2.4 seconds, just short of the 2.5 at which the rivals
            // set out.
            flume.Step(.2);
            foreach (var racer in racers)
            {
                // Dividing by the view size turns pixels into shares of the screen; the 1 leaves
                // depth as it is.
                var seen = Stage.Current.ScreenPoint(racer.Position) / new Vector3(GameView.Size, 1);
                Assert.True(seen is { X: > .15f and < .85f, Y: > .08f and < .85f }, $"{racer.Object.Name} is at {seen}");
            }
        }
    }

    /// <summary>His look goes along into other games.</summary>
    [Fact]
    public void Who_leaves_before_the_start_does_not_look_at_the_sky_from_then_on()
    {
        flume.Step(1);
        var neck = Player.cv!.Object.FindDeep("Neck")!.Transform;
        Assert.NotEqual(Quaternion.Identity, neck.LocalRotation);
        Scenes.FindAll<RidesBackwards>().ForEach(static one => one.Enabled = false);
        // Disabling the component has to undo the turn of the neck at once, without another frame.
        Assert.Equal(Quaternion.Identity, neck.LocalRotation);
    }

    [Fact]
    public void Over_the_rim_one_flies_for_a_second_at_least_and_the_flume_below_catches_one_again()
    {
        flume.Start();
        flume.LeaveFlume();
        double left = Player.follower.Percent;
        float below = Flume.Exits[1].Leg;
        var leg = Flume.Way.At(below);        // right over it, as low as can be
        // He begins 13 before the leg and close above the flume, so being near it within the first
        // second is what must not catch him.
        Player.Transform.Position = leg.Place + new Vector3(0, .9f, 0) - leg.Forward * 13;
        Player.Transform.Rotation = Angles3.Look(leg.Forward with { Y = 0 });
        flume.Step(.5);
        Assert.True(Player.flying);
        while (Player.flying && Player.time <= 1) Hover(leg.Place);
        // Player.time has only just passed 1 here, so a few frames are left for the catch itself.
        for (int i = 0; i < 3; i++) Hover(leg.Place);
        Assert.False(Player.flying);
        // Percent is a share, so it is multiplied by the length to compare places, with 3 units of
        // tolerance for the slide since the catch.
        Assert.Equal(below, Player.follower.Percent * Flume.Way.Length, 3f);
        Assert.True(Player.follower.Percent > left);
        // Being caught ends the flight, but he is drawn to the follower only over the following
        // moments.
        flume.Step(.7);
        Assert.Same(Player.follower.Transform, Player.Transform.Parent);
        Assert.True(Vector3.Distance(Player.Transform.Position, Player.follower.Transform.Position) < .3f);
    }

    [Fact]
    public void The_rim_holds_a_beginner_where_nothing_would_catch_him()
    {
        flume.Start();
        // Start leaves him near the beginning of the flume, and he is pulled from there without
        // being moved to an exit.
        flume.PullRight();
        Assert.False(Player.flying);
    }

    [Fact]
    public void Whom_no_flume_catches_falls_on_and_is_asked_to_begin_again()
    {
        flume.Start();
        flume.LeaveFlume();
        Player.Transform.Position = new(120, 40, -100);
        flume.Step(20);
        Assert.True(Player.flying);
        Assert.True(Player.Transform.Position.Y < -40);
        Assert.True(Quandrel.Shared.Legacy.ArcadeVisit.Current.IsOver);
    }

    [Fact]
    public void The_goal_counts_once_and_only_for_who_races()
    {
        int ends = 0;
        GameManager.EndRace += () => ends++;
        Player.FinalJump();
        Assert.Equal(0, ends);
        // Has to be set before Start, which then puts him beyond .92 of the way, so the goal is
        // reached within the 600 frames.
        flume.Race.testEnd = true;
        flume.Start();
        Assert.True(Player.follower.Percent > .92);
        for (int i = 0; i < 600 && Player.active; i++) flume.World.Step();
        // He has already arrived, so this further call must not raise EndRace again.
        Player.FinalJump();
        Assert.Equal(1, ends);
        flume.Step(12);
        Assert.Equal(0, Player.Transform.Position.Y, .01f);
        Assert.All(flume.Rivals, static rival => Assert.True(rival.HasArrived && MathF.Abs(rival.Transform.Position.Y) < .01f));
    }

    /// <summary>A landing that is still under way must not bring the diver back.</summary>
    [Fact]
    public void Who_dives_while_he_lands_stays_in_the_pool()
    {
        flume.Start();
        flume.LeaveFlume();
        var end = Flume.Way.At(Flume.Way.Length - 20);
        while (Player.flying) Hover(end.Place);
        // Called in the very frame that ends the flight, with no time to settle, so that the
        // landing is still running when he dives.
        Player.FinalJump();
        flume.Step(6);
        // A landing that went on would have made the follower his parent again.
        Assert.Null(Player.Transform.Parent);
        Assert.Equal(0, Player.Transform.Position.Y, .01f);
    }

    /// <summary>
    /// Placing him before the step undoes the fall of the frame before, so he never sinks further
    /// than one frame takes him.
    /// </summary>
    private void Hover(Vector3 over)
    {
        Player.Transform.Position = over + new Vector3(0, .6f, 0);
        flume.World.Step();
    }
}
