/*
 * Checks how the ball falls, lands, is caught and burns through hard segments. Each test builds
 * its own DelveGround, moves the finger with Hold and LetGo, and steps the world by hand, so times
 * are counted in frames, 60 to a second. Some tests change the ball's settings before the first
 * press to bring about a case that would otherwise be rare or slow.
 */
namespace Quandrel.Tests.Games.PileDelve;

using Quandrel.Runtime;
using Xunit;

public sealed class BallTests
{
    [Fact]
    public void A_short_press_breaks_one_ring_and_lands_on_the_next()
    {
        using var ground = new DelveGround(0);
        for (int ring = 1; ring <= 3; ring++)
        {
            // Pressing over a hard segment would get the ball caught, so the press waits for a
            // soft one. One frame of holding is enough to begin the fall, and the 40 frames after
            // it leave time to land.
            ground.PlayUntil(() => ground.Below.Breakable);
            ground.Hold();
            ground.World.Step();
            ground.LetGo();
            ground.World.Step(40);
            Assert.Equal(ring, ground.Progress);
            Assert.False(ground.Ball.IsFalling);
        }
    }

    [Fact]
    public void The_friend_comes_after_the_ball_to_his_place_beside_it()
    {
        using var ground = new DelveGround(0);
        var friend = ground.Ball._characterAnimator.Transform;
        var place = friend.Position;
        ground.Hold();
        ground.PlayUntil(() => ground.Progress > 10);
        ground.LetGo();
        ground.World.Step(60);
        // Height is the one thing that may change: X and Z must be those from before the fall.
        Assert.Equal(place with { Y = ground.Below.Ring.Transform.Position.Y }, friend.Position);
        // The rig could wander off while its parent stands in the right place, so its own offset
        // is checked too.
        Assert.InRange(friend.Object.FindDeep("Rig")!.Transform.LocalPosition.Length(), 0, 1);
    }

    /// <summary>
    /// The extra response time of 0.5 s is 30 frames; 28 frames of holding stay within it, 32 do
    /// not.
    /// </summary>
    [Theory]
    [InlineData(28, true)]
    [InlineData(32, false)]
    public void Letting_go_in_time_saves_a_caught_ball(int framesHeld, bool isSaved)
    {
        using var ground = new DelveGround(4);
        (ground.Ball._boostRequirement, ground.Ball._extraResponseTime) = (60, .5f);
        ground.Hold();
        ground.PlayUntil(() => ground.Ball.IsCaught);
        // Kept now, because Below looks the segment up anew at each call.
        var holder = ground.Below;
        ground.World.Step(framesHeld);
        ground.LetGo();
        ground.World.Step(3);
        Assert.Equal(!isSaved, ground.Result.IsCompleted);
        if (!isSaved)
        {
            Assert.False(ground.Result.Result);
            return;
        }

        Assert.False(ground.Ball.IsFalling);
        Assert.False(holder.Ring.Dead);
        Assert.Equal(holder.Ring.Transform.Position.Y, ground.Ball._ball.Position.Y, 3);
    }

    /// <summary>Quick taps must not leave several bounces running side by side, nor land the ball twice.</summary>
    [Fact]
    public void However_quick_the_taps_the_ball_keeps_its_one_bounce()
    {
        // The twelve taps take 48 frames, and 60 more let the ball settle. Counting begins only
        // then, so landings from the taps do not matter: 10 thumps in 360 frames are one every 36,
        // and a second bounce alongside would add to them.
        using var ground = new DelveGround(0);
        int bounces = 0;
        for (int i = 0; i < 12; i++)
        {
            ground.Hold();
            ground.World.Step(2);
            ground.LetGo();
            ground.World.Step(2);
        }

        ground.World.Step(60);
        ground.Engine.PlaySoundEvent += clip => bounces += clip == ground.Engine._ballThumpSound ? 1 : 0;
        ground.World.Step(360);
        Assert.Equal(10, bounces);
    }

    public static TheoryData<int> Levels => [.. Enumerable.Range(0, 31)];

    [Theory, MemberData(nameof(Levels))]
    public void Every_tower_can_be_won_by_falling_only_over_soft_segments(int levelIndex)
    {
        using var ground = new DelveGround(levelIndex);
        ground.PlayToTheEnd();
        Assert.True(ground.Result.Result);
        // The tower grows by two rings a level up to 50: level 0 has 30, level 9 has 48, and from
        // level 10 on it stays at 50.
        Assert.Equal(Math.Min(50, 30 + 2 * levelIndex), ground.Engine.GetStackHeight());
    }

    [Fact]
    public void A_boost_breaks_what_is_hard_and_leaves_the_shared_material_as_it_was()
    {
        using var ground = new DelveGround(6);
        var hard = ground.Engine._hardMaterial;
        // The boost comes after a short fall and then lasts longer than the tower, so the rest can
        // be played without letting go.
        ground.Ball._boostRequirement = 0.3f;
        ground.Ball._boostTime = 60;
        ground.PlayUntil(() =>
        {
            // The condition also moves the finger: it holds over soft segments and lets go over
            // hard ones until the boost starts. Holding again while already holding changes
            // nothing, as the property does not report an equal value.
            if (ground.Below.Breakable) ground.Hold();
            else if (!ground.Engine.IsBoostActive.CurrentValue) ground.LetGo();
            return ground.Engine.IsBoostActive.CurrentValue;
        });
        Assert.NotEqual(ground.Engine._hardSegmentColor, Step(ground, 12, () => hard.Colour));
        ground.Hold();
        ground.PlayUntil(() => ground.Result.IsCompleted);
        Assert.True(ground.Result.Result);
        // The scene is unloaded before the ground is disposed of, so that the colour can be
        // compared after the clean-up.
        Scenes.Unload(Scenes.Active).Forget();
        Assert.Equal(ground.Engine._hardSegmentColor, hard.Colour);
    }

    /// <summary>
    /// The value is read through a delegate, since an argument passed directly would be evaluated
    /// before the frames have run.
    /// </summary>
    private static T Step<T>(DelveGround ground, int frames, Func<T> read)
    {
        ground.World.Step(frames);
        return read();
    }
}
