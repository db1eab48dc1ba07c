/*
 * Tests racing on three levels: whole races through ChuteRace.Run, single situations on a loaded
 * track through ChuteFixture, and the two navigators alone in a bare World. In the latter two the
 * test moves time itself with World.Step, so the outcome depends on the number of steps. Swipes
 * are fed in through a ReactiveProperty that stands for the finger.
 */
namespace Quandrel.Tests.Games.SplashChute;

using Quandrel.Playtest;
using Quandrel.Runtime;
using Quandrel.SplashChute;
using Quandrel.SplashChute.Content;
using R3;
using Xunit;

public sealed class RaceTests
{
    /// <summary>The first track and the last one; <c>./playtest races</c> runs a hundred on each.</summary>
    [Theory]
    [InlineData(0, 0)]
    [InlineData(2, 3)]
    public void Rivals_are_rivals_from_the_first_track_to_the_last(int world, int track)
    {
        var good = ChuteRace.Run(world, track, seed: 1, static () => new());
        Assert.InRange(good.Place, 1, 3);
        Assert.InRange(good.Lead, 0, 3);
        Assert.InRange(good.FlyRatio, .1, .8);
        // The same track and seed as before, so the difference comes from the driver: he may not
        // place better and must need over 5 seconds more.
        var clumsy = ChuteRace.Run(world, track, seed: 1, static () => new() { IsClumsy = true });
        Assert.True(clumsy.Place >= good.Place && clumsy.Seconds > good.Seconds + 5, $"{clumsy} against {good}");
    }

    /// <summary>On two tracks of each kind; <c>./playtest races</c> asks for nine in ten on all.</summary>
    [Theory]
    [InlineData(0, 2)]
    [InlineData(1, 0)]
    public void Who_steers_is_among_the_first_and_who_never_does_among_the_last(int world, int track)
    {
        int steered = 0, drifted = 0;
        for (int seed = 1; seed <= 5; seed++)
        {
            if (ChuteRace.Run(world, track, seed, static () => new()).Place is >= 1 and <= 3) steered++;
            if (ChuteRace.Run(world, track, seed, static () => new() { HandsOff = true }).Place >= 5) drifted++;
        }

        // One seed in five may go wrong on either side, as the races still contain luck.
        Assert.InRange(steered, 4, 5);
        Assert.InRange(drifted, 4, 5);
    }

    [Fact]
    public void Who_is_lost_far_behind_is_pulled_up_and_who_is_near_is_left_alone()
    {
        using var chute = new ChuteFixture();
        float length = Scenes.Find<SlideTrack>()!.SlideSpline.Length;
        // With no comparer the property also publishes a value equal to the last one, so a steady
        // swipe is heard at each step.
        using var swipe = new ReactiveProperty<float>(0, null!);
        chute.Engine.Race(swipe, chute.End).Forget();
        chute.World.Step(2);
        chute.Player.TeleportToRaceProgress(.6);
        // Progress is a share of the track, so units are divided by its length: 200 units on a
        // track of 1600 are .125, which puts this rival at .475.
        chute.Others[0].TeleportToRaceProgress(.6 - 200 / length);
        chute.Others[1].TeleportToRaceProgress(.6 - 100 / length);
        chute.World.Step();
        chute.Engine.OnStartedSliding(chute.Player);
        // Of the 200 units between them at most 112 may be left, but he must not land closer than
        // 38. The other, 100 behind, may shift only by what a step of sliding explains.
        Assert.InRange((.6 - chute.Others[0].GetCachedFollowerPercent()) * length, 38, 112);
        Assert.InRange((.6 - chute.Others[1].GetCachedFollowerPercent()) * length, 95, 102);
        chute.World.Step(10);
        // Those who were pulled up must not have passed the player.
        Assert.Equal(1, chute.Engine.CurrentPlayerRank.CurrentValue);
    }

    /// <summary>Out over the rim of a bend, with nothing but the sea before him: whoever follows the arrow in time comes down in the chute.</summary>
    [Theory]
    [InlineData(1, .3, 1)]
    [InlineData(0, .15, 1)]
    [InlineData(2, .3, 1)]
    [InlineData(2, .2, -1)]
    [InlineData(3, .3, -1)]
    [InlineData(3, .3, 1)]
    public void Who_has_flown_off_is_shown_the_way_back(int track, double progress, int side)
    {
        // A swipe of 1 turns the flight by 80 degrees, and quick is the largest swipe this test
        // makes in one step.
        const float quick = .035f, perScreen = 80;
        using var chute = new ChuteFixture(0, track);
        using var swipe = new ReactiveProperty<float>(0, null!);
        chute.Engine.Race(swipe, chute.End).Forget();
        var (me, back) = (chute.Player, Scenes.Find<BackToChute>()!);
        chute.World.Step(90);
        var urchins = Scenes.FindAll<SlideObject>().FindAll(static row => row.ShouldNPCsAvoidObjects);
        var way = me._follower.Spline!;
        me.TeleportToRaceProgress(progress);
        // Pushes him to one side until he leaves the chute. The limit of 600 steps keeps a failure
        // from hanging the test.
        for (int i = 0; i < 600 && !me.IsFlying; i++) Swipe(side * quick);
        bool wasShown = false;
        for (int i = 0; i < 600 && me.IsFlying; i++)
        {
            // Remembered along the way, since the arrow need not be there any more when he has
            // landed.
            wasShown |= back.Place != null;
            if (back.Goal is { } goal) Assert.DoesNotContain(urchins, row => IsJustBefore(goal, row));
            if (back.Place is not { } place) Swipe(0);
            else
            {
                var there = place - me.CharacterWorldPosition;
                // Both angles are measured from the Z axis towards X, in degrees, so their
                // difference is how far he still has to turn.
                float turn = Angles3.Difference(
                    MathF.Atan2(me.Heading.X, me.Heading.Z) * 180 / MathF.PI, MathF.Atan2(there.X, there.Z) * 180 / MathF.PI);
                // Corrects 12 percent of the error at each step: 10 degrees give a swipe of .015,
                // which turns him by 1.2. From about 23 degrees on the clamp holds it at .035.
                Swipe(Math.Clamp(turn * .12f / perScreen, -quick, quick));
            }
        }

        Assert.True(wasShown && (me.IsSliding || me.IsFinishing) && !me.HasCrashed, $"Shown: {wasShown}, slides: {me.IsSliding}");

        // Takes in rows up to 30 units beyond the place. On a track of 1000, a goal at .5 and a
        // row at .52 are 20 apart and count; a row behind the goal gives a negative number and
        // does not.
        bool IsJustBefore(System.Numerics.Vector3 place, SlideObject row) =>
            ((float)row.SlidePositionPercent - way.Nearest(place)) * way.Length is > 0 and < 30;

        void Swipe(float change)
        {
            swipe.Value = change;
            chute.World.Step();
        }
    }

    [Fact]
    public void The_finger_steers_however_evenly_it_moves_and_the_middle_is_fastest()
    {
        using var world = new World();
        // Without a comparer equal values are published too. With the default one the five swipes
        // of .025 below would be heard as one.
        using var swipe = new ReactiveProperty<float>(0, null!);
        using var navigator = new PlayerSliderNavigator(swipe);
        world.Step(70);
        Assert.Equal(35, navigator.TargetSlidingSpeed());
        for (int i = 0; i < 5; i++) swipe.Value = .025f;
        // Five times .025 is .125, which moves the aim by 1, or 8 for a whole swipe. The -.5 below
        // then takes off 4 and leads from 1 to -3, and the speed drops with the distance from the
        // middle, on either side.
        Assert.Equal((1f, 30f), (navigator.GetTargetSlideXOffset(), navigator.TargetSlidingSpeed()));
        swipe.Value = -.5f;
        Assert.Equal((-3f, 25f), (navigator.GetTargetSlideXOffset(), navigator.TargetSlidingSpeed()));
        navigator.ResetFlightRotation(90);
        swipe.Value = .25f;
        // A quarter swipe adds 20 degrees to the 90 it was reset to.
        Assert.Equal(110, navigator.GetTargetFlightRotation());
    }

    [Theory]
    [InlineData(1, 58.25f)]
    [InlineData(7, 28.25f)]
    [InlineData(9, 23.25f)]
    public void The_others_start_faster_the_farther_in_front_they_stand(int rank, float speed)
    {
        using var world = new World();
        using ReactiveProperty<float> gap = new(0);
        using ReactiveProperty<int> own = new(rank), player = new(9);
        using var navigator = new NPCSliderNavigator(gap, own, player);
        world.Step(31);
        // The extra speed over 23.25 may have worn off by 12 percent at most. For rank 1 that is
        // 35 * .12 = 4.2, so anything from 54.04 to 58.25 passes; for rank 9 there is nothing to
        // lose.
        Assert.InRange(navigator.TargetSlidingSpeed(), speed - (speed - 23.25f) * .12f - .01f, speed);
        gap.Value = 3;
        float farthest = 0;
        for (int i = 0; i < 32; i++)
        {
            world.Step();
            // Keeps the largest aim seen, as it may swing back within these steps. It has to reach
            // the gap at 3 exactly and not go beyond.
            farthest = MathF.Max(farthest, navigator.GetTargetSlideXOffset());
        }

        Assert.Equal(3, farthest);
        // Long enough for the head start to be used up, after which the ranks all want the same
        // speed.
        world.Step(600);
        Assert.Equal(23.25f, navigator.TargetSlidingSpeed());
    }
}
