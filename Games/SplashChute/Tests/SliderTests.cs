/*
 * Tests what happens to racers in the chute: collisions, boosts, flights, crashes and the dive at
 * the end. xUnit makes a new instance for each test, so each has its own ChuteFixture and its own
 * pair of Steering navigators. Begin clears the track and starts the player and one rival; after
 * that a test changes the navigators' fields while the race runs, moves racers with
 * TeleportToRaceProgress and steps the world by hand.
 */
namespace Quandrel.Tests.Games.SplashChute;

using System.Numerics;
using Quandrel.Runtime;
using Quandrel.SplashChute;
using R3;
using Xunit;

public sealed class SliderTests : IDisposable
{
    private readonly ChuteFixture chute = new();
    /// <summary>
    /// They differ in one thing: the player is allowed to fly. The tests on who leaves the chute
    /// rest on it.
    /// </summary>
    private readonly Steering player = new() { Flies = true }, other = new();

    public void Dispose() => chute.Dispose();

    /// <summary>A navigator that does as it is told.</summary>
    private sealed class Steering : Slider.INavigator
    {
        /// <summary>
        /// Read by the racer as he slides, so a test can change them in the middle of a race.
        /// </summary>
        public float Aside, Speed = 20;
        public bool Flies;

        /// <summary>
        /// Left empty, so that Aside stays what the test has set, whatever the racer asks for.
        /// </summary>
        public void ResetSlideXOffset(float initialValue) { }

        public float GetTargetSlideXOffset() => Aside;

        public void ResetFlightRotation(float initialValue) { }

        public float GetTargetFlightRotation() => 0;

        public bool IsAllowedToFly() => Flies;

        public float TargetSlidingSpeed() => Speed;
    }

    /// <summary>
    /// The distance is a share of the track, and being beside someone ends near .0004 of it, which
    /// is .64 units on a track of 1600. Knocking out leaves both at 20 and counts one kill; beyond
    /// that distance the one in front is raised to 40 and nobody is out.
    /// </summary>
    [Theory]
    [InlineData(0, true, 20, 20)]           // side by side: out of the race
    [InlineData(.00039, true, 20, 20)]
    [InlineData(.00045, false, 20, 40)]     // from behind: pushed on
    [InlineData(-.00041, false, 40, 20)]    // from the front: the player is pushed on
    public void The_player_knocks_out_who_is_beside_him_and_pushes_who_is_not(double ahead, bool isOut, float own, float others)
    {
        var rival = Begin();
        chute.Player.TeleportToRaceProgress(.3);
        rival.TeleportToRaceProgress(.3 + ahead);
        chute.Player.CollideWith(rival);
        Assert.Equal((isOut, isOut ? 1 : 0), (rival.IsKnockedOut, chute.Player.KillCount.CurrentValue));
        Assert.Equal((own, others), (chute.Player.Speed, rival.Speed));
    }

    [Fact]
    public void Nobody_is_knocked_out_in_the_pool()
    {
        var rival = Begin();
        chute.Player.TeleportToRaceProgress(1);
        chute.World.Step(30);
        rival.TeleportToRaceProgress(1);
        chute.World.Step(2);
        // Makes sure that both have reached the end; otherwise the collision would not test the
        // pool at all.
        Assert.True(chute.Player.IsFinishing && rival.IsFinishing);
        chute.Player.CollideWith(rival);
        Assert.Equal((false, 0), (rival.IsKnockedOut, chute.Player.KillCount.CurrentValue));
    }

    /// <summary>He sat on the water all the while.</summary>
    [Fact]
    public void Who_dives_is_seen_under_water_in_its_colour_and_then_in_his_ring()
    {
        Begin();
        var look = chute.Player._cv;
        chute.Player.TeleportToRaceProgress(1);
        float deepest = 0;
        int blue = 0;
        for (int i = 0; i < 300; i++)
        {
            chute.World.Step();
            // The dive passes within these 300 steps, so its lowest point and its strongest colour
            // are caught on the way. What is checked after them, place and ring, is how he ends
            // up.
            deepest = MathF.Min(deepest, look.characterSlot.Position.Y);
            blue = Math.Max(blue, look.Get<Coat>()!.Cover.A);
        }

        Assert.InRange(deepest, -7, -5);
        Assert.InRange(blue, 150, 255);
        Assert.InRange(look.characterSlot.Position.Y, 0, 1);
        Assert.True(chute.Player.Object.FindDeep("Ring")!.Transform.LocalScale.X > 1);
    }

    [Fact]
    public void Two_others_only_push_the_one_in_front()
    {
        var rival = Begin();
        var second = chute.Others[1];
        // Begin starts just one rival, so the second is sent off here. He shares the navigator and
        // therefore the speed of 20.
        second.RaceUntilEnd(other, chute.End).Forget();
        rival.TeleportToRaceProgress(.3);
        second.TeleportToRaceProgress(.3002);
        // Both sides report the blow, in either order, and it must come out as one. At .0002 apart
        // they are side by side, which between rivals does nothing; at .001 the one in front is
        // pushed to 40.
        rival.CollideWith(second);
        second.CollideWith(rival);
        Assert.Equal((20f, 20f, false), (rival.Speed, second.Speed, second.IsKnockedOut));
        second.TeleportToRaceProgress(.301);
        rival.CollideWith(second);
        second.CollideWith(rival);
        Assert.Equal((20f, 40f), (rival.Speed, second.Speed));
    }

    [Fact]
    public void A_blow_ends_a_boost_and_wears_off_in_three_seconds()
    {
        Begin();
        chute.Player.SpeedUp();
        Assert.Equal(40, chute.Player.Speed);
        chute.World.Step(60);
        // The boost fades rather than stops: after 60 steps it is neither whole nor gone.
        Assert.InRange(chute.Player.Speed, 21, 39);
        chute.Player.SlowDown();
        // The blow sets the speed to 6 outright and takes nothing over from the boost that was
        // left.
        Assert.Equal(6, chute.Player.Speed);
        chute.World.Step(185);
        Assert.Equal(20, chute.Player.Speed);
    }

    [Fact]
    public void A_pad_makes_only_the_player_fly_and_he_lands_in_the_chute_again()
    {
        var rival = Begin();
        rival.JumpPad();
        chute.Player.JumpPad();
        chute.World.Step(25);
        chute.Player.JumpPad();     // in the air already
        chute.World.Step(25);
        Assert.Equal((true, false), (chute.Player.IsFlying, rival.IsFlying));
        double before = chute.Player.CurrentRaceProgress;
        for (int i = 0; i < 300 && chute.Player.IsFlying; i++)
        {
            // Progress stands still in the air and moves on with the landing, which is why it must
            // be greater only after the loop.
            Assert.Equal(before, chute.Player.CurrentRaceProgress);
            chute.World.Step();
        }

        Assert.True(chute.Player.IsSliding && !chute.Player.HasCrashed);
        Assert.True(chute.Player.CurrentRaceProgress > before);
    }

    [Fact]
    public void Only_the_player_gets_over_the_rim_and_over_the_deep_that_ends_his_race()
    {
        var rival = Begin();
        var race = chute.Player.RaceProgress;
        // Both are told to go 6 to the side, past the rim. The rival stays in because his
        // navigator does not allow flying.
        player.Aside = other.Aside = 6;
        chute.World.Step(10);
        Assert.Equal((true, false), (chute.Player.IsFlying, rival.IsFlying));
        // Nobody steers him back, so he comes down outside the chute.
        chute.World.Step(1200);
        Assert.True(chute.Player.HasCrashed);
        Assert.InRange(race.CurrentValue, 0, .9);
    }

    [Fact]
    public void Who_comes_down_on_a_hill_lies_on_it_and_not_within()
    {
        Begin();
        player.Aside = 6;
        chute.World.Step(10);
        var hill = Scenes.FindAll<SphereCollider>().Find(static land => land.Object.Get<ColliderEvents>() is { IsFailArea: true })!;
        // The top is worked out in the hill's own space and then taken to the world, so that its
        // scale and place count.
        var top = hill.Transform.ToWorld(hill.Centre + new Vector3(0, hill.Radius, 0));
        // Set down straight above the hill, as steering a flight to this point would make the test
        // depend on much else.
        chute.Player._character.Position = top + new Vector3(0, 4, 0);
        chute.World.Step(300);
        Assert.True(chute.Player.HasCrashed);
        // He may slip down the slope, but not below a third of its height, and he must not hang
        // higher than where he was dropped.
        Assert.InRange(chute.Player.CharacterWorldPosition.Y, top.Y / 3, top.Y + 4);
    }

    /// <summary>The picture once turned to the chute and away from where he flew: arrow and finger meant nothing then.</summary>
    [Theory]
    [InlineData(6)]
    [InlineData(-6)]
    public void The_picture_keeps_who_flies_off_in_it_and_looks_where_he_flies(float aside)
    {
        Begin();
        // The sliding camera gets 60 steps to settle behind the player before he is led to the
        // rim. Later the flying camera takes over with the higher priority, 9 against 5.
        chute.Engine._slidingCamera.Priority = 5;
        chute.World.Step(60);
        for (int i = 0; i < 90 && !chute.Player.IsFlying; i++)
        {
            // Leads him out gradually: 6 / 45 is .133 a step, so the full 6 is reached after 45
            // steps. The sign of aside picks the rim.
            player.Aside = Math.Clamp(player.Aside + aside / 45, -6, 6);
            chute.World.Step();
        }

        player.Aside = 0;       // once he has come down he stays there
        chute.Engine._flyingCamera.Priority = 9;
        int frames = 0;
        for (; frames < 240; frames++)
        {
            chute.World.Step();
            if (!chute.Player.IsFlying) break;
            var eye = OutputCamera.Main!;
            var seen = eye.WorldToViewport(chute.Player.CharacterWorldPosition);
            Assert.True(seen is { X: > .05f and < .95f, Y: > .05f and < .95f, Z: > 0 }, $"{seen} in frame {frames}");
            // The camera has 40 frames to turn. Until then he only has to be in the picture.
            if (frames < 40) continue;
            var looks = Vector3.Normalize(eye.Transform.Forward with { Y = 0 });
            // With the height taken out and the length made 1, a Z above .85 means less than about
            // 32 degrees off the Z axis.
            Assert.True(looks.Z > .85f, $"He flies straight on, and it looks to {looks} in frame {frames}");
        }

        // A flight that ends before frame 60 would have had its view checked in fewer than 20
        // frames. 240 means that he was still in the air.
        Assert.InRange(frames, 60, 240);
    }

    /// <summary>It was still shaken by a boost, and came back around his face under the wing.</summary>
    [Fact]
    public void Whoever_flies_leaves_his_ring_behind()
    {
        Begin();
        for (int i = 0; i < 150 && !chute.Player.IsFlying; i++)
        {
            player.Aside = MathF.Min(player.Aside + .13f, 6);
            // Renewed at each step, so that a boost is still at work at the moment he takes off.
            chute.Player.SpeedUp();
            chute.World.Step();
        }

        chute.World.Step(35);
        // He must still be in the air, for the missing ring says something only then.
        Assert.True(chute.Player.IsFlying);
        Assert.Equal(0, chute.Player.Object.FindDeep("Ring")!.Transform.LocalScale.X, .01f);
    }

    /// <summary>The player and one other slide at 20 units a second, with nothing in their way.</summary>
    private Slider Begin()
    {
        // Without the rows nothing changes a racer's speed or path except what the test does.
        foreach (var row in Scenes.FindAll<SlideObject>()) row.Object.Destroy();
        // Not awaited, as the races run on with the world's steps until the fixture cancels End.
        chute.Player.RaceUntilEnd(player, chute.End).Forget();
        chute.Others[0].RaceUntilEnd(other, chute.End).Forget();
        chute.World.Step(2);
        return chute.Others[0];
    }
}
