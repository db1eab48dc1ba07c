/*
 * Plays the whole cliff from CliffScene.Build in a world of its own for each test, with a fixed
 * seed so that a run can be repeated. Each test adds the scene, steps a few frames so that the
 * climbers have entered themselves in ClimberEngine, then moves or watches them and checks the
 * outcome. Sixty steps are one second.
 */
namespace Quandrel.Tests.Games.Climber;

using System.Numerics;
using Quandrel.Climbing;
using Quandrel.Runtime;
using Xunit;

public sealed class CliffTests
{
    [Theory]
    [InlineData(-1), InlineData(1)]
    public void Whoever_hangs_at_the_edge_of_the_wall_sees_both_his_hands(int side)
    {
        using var world = new World { Random = new(3) };
        GameView.Resize(540, 960);
        foreach (var thing in CliffScene.Build()) Scenes.Active.Add(thing);
        world.Step(5);
        var player = Scenes.Find<ClimberEngine>()!.Player!;
        var hold = player._pivotPoint;
        // The body hangs on the pivot, so moving the pivot takes both hands along to the edge.
        hold.Position = hold.Position with { X = side < 0 ? -1.2f : 2.5f };
        world.Step(180);
        // The hands swing, so a single frame could miss their outermost place; this looks at a
        // full second, frame by frame.
        for (int i = 0; i < 60; i++)
        {
            world.Step();
            foreach (var hand in (Transform[])[player._leftPoint, player._rightPoint])
                Assert.InRange(OutputCamera.Main!.WorldToViewport(hand.Position).X, .03f, .97f);
        }

        // An error that is logged and not thrown would otherwise go unnoticed.
        Assert.DoesNotContain(world.Log.Entries, static entry => entry.Level == LogLevel.Error);
    }

    /// <summary>Hands that swing over nothing but the sides of the cliff never take hold.</summary>
    [Fact]
    public void Whoever_the_player_wakes_climbs_on_by_himself()
    {
        const int races = 6;
        float gained = 0;
        for (int race = 0; race < races; race++)
        {
            using var world = new World { Random = new(race) };
            foreach (var thing in CliffScene.Build()) Scenes.Active.Add(thing);
            world.Step(60);
            // FindAll gives a list of its own, so rivals that wake later don't shift the average.
            // If nobody were awake, Average would throw and the test would fail.
            var awake = Scenes.Find<ClimberEngine>()!.Rivals.FindAll(static rival => rival.Active);
            float before = awake.Average(static rival => rival._pivotPoint.Position.Y);
            world.Step(60 * 8);
            // Each race adds a sixth of its mean gain, so the sum is the mean over the races. A
            // rival who dies still counts, with his pivot where Die left it.
            gained += (awake.Average(static rival => rival._pivotPoint.Position.Y) - before) / races;
        }

        Assert.True(gained > 2, $"{gained} m in 8 s");
    }

    [Fact]
    public void Whoever_wakes_has_ice_in_his_hand()
    {
        using var world = new World { Random = new(3) };
        foreach (var thing in CliffScene.Build()) Scenes.Active.Add(thing);
        world.Step(5);
        var engine = Scenes.Find<ClimberEngine>()!;
        foreach (var rival in engine.Rivals)
        {
            engine._camereParent.Position = new(0, rival.Character.Position.Y, 0);
            world.Step(2);
            // The engine may have woken this one already, and a second Activate would make a
            // second name.
            if (!rival.Active) rival.Activate();
            // Activate feels for the first hold at once, so a missing wall shows here without
            // another step.
            Assert.False(rival.Dead, rival.ClimberName);
        }
    }

    [Theory]
    [InlineData(-1.6f), InlineData(0), InlineData(1.6f)]
    public void Whoever_is_caught_looks_at_us_large_between_the_counters_and_what_is_said(float x)
    {
        using var world = new World { Random = new(3) };
        GameView.Resize(540, 960);
        foreach (var thing in CliffScene.Build()) Scenes.Active.Add(thing);
        world.Step(5);
        var player = Scenes.Find<ClimberEngine>()!.Player!;
        player._pivotPoint.Position += new Vector3(x, 0, 0);
        player.Die();
        world.Step(300);
        var head = Scenes.Find<Shark>()!.Object.FindDeep("Caught")!.FindDeep("Head")!;
        Assert.True(head.IsActive);
        var face = head.Transform.ToWorld(new(0, Quandrel.Art.Figure.HeadMiddle, 0));
        // Half a unit above and below the middle of the face stand for its top and chin.
        Vector3 top = Stage.Current.ScreenPoint(face + new Vector3(0, .5f, 0)), chin = Stage.Current.ScreenPoint(face - new Vector3(0, .5f, 0));
        float said = ((RectTransform)Scenes.Find<ClimberEngine>()!._deathScreen.FindDeep("Lost Text")!.Transform).ScreenRect.Top;
        // Screen heights grow upwards: the chin must be above the text, the top under 870 of 960,
        // and the face more than 140 pixels high.
        Assert.True(chin.Y > said && top.Y < GameView.Height - 90 && top.Y - chin.Y > 140, $"from {chin} to {top}, texts up to {said}");
        Assert.InRange(top.X, GameView.Width * .3f, GameView.Width * .7f);
        // Opposite directions give -1; -.8 allows about 37 degrees to the side.
        Assert.True(Vector3.Dot(head.Transform.Forward, Stage.Current.Camera.Forward) < -.8f, "looks away");
    }
}
