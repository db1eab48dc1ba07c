/*
 * Checks single tweens: where and when they end, how they are steered, awaited and killed, what
 * their callbacks may do, and the curves and memory use behind them. The tests start tweens on one
 * object at (1, 2, 3), advance the world in frames of 1/60 second and compare transforms, counters
 * and log entries. Exceptions from callbacks are expected in the log of the world and not in the
 * test.
 */
namespace Quandrel.Tests.Runtime.Tweens;

using System.Numerics;
using Quandrel.Runtime;
using Xunit;

public sealed class TweenTests : IDisposable
{
    private readonly World world = new();
    private readonly SceneObject thing = new("Thing", position: new(1, 2, 3));

    public TweenTests() => world.Scenes.Active.Add(thing);

    public void Dispose() => world.Dispose();

    private Transform Thing => thing.Transform;

    private void Play(double seconds) => world.Step((int)Math.Round(seconds * 60));

    [Fact]
    public void Every_movement_ends_exactly_on_its_goal_and_not_a_frame_early()
    {
        // Awkward floats on purpose: 1 + (0.1f - 1) is not 0.1f, so a tween must set its goal at
        // the end rather than reach it by adding. The comparisons are exact.
        Vector3 goal = new(0.1f, -7.3f, 1e5f);
        var cases = new (string Name, Func<Transform, Tween> Start, Func<Transform, bool> Arrived)[]
        {
            ("move", t => t.TweenMove(goal, 0.7f), t => t.Position == goal),
            ("eased", t => t.TweenMove(goal, 0.7f).Ease(Ease.OutElastic), t => t.Position == goal),
            ("move by", t => t.TweenMoveBy(new(1, 1, 1), 0.7f), t => t.Position == new Vector3(2, 3, 4)),
            ("one axis", t => t.TweenLocalMoveY(0.3f, 0.7f), t => t.Position == new Vector3(1, 0.3f, 3)),
            ("jump", t => t.TweenJump(goal, 2, 0.7f, 3), t => t.Position == goal),
            ("path", t => t.TweenPath([Vector3.Zero, Vector3.One, goal], 0.7f), t => t.Position == goal),
            ("scale", t => t.TweenScale(0.3f, 0.7f).From(Vector3.Zero), t => t.LocalScale == new Vector3(0.3f)),
            ("punch", t => t.TweenPunchScale(new(0.2f, -0.2f, 0.2f), 0.7f, 1, 0.15f), t => t.LocalScale == Vector3.One),
            ("still punch", t => t.TweenPunchPosition(Vector3.One, 0.7f, 0, 0), t => t.Position == new Vector3(1, 2, 3)),
            ("shake", t => t.TweenShakeRotation(new(0, 0, 20), 0.7f), t => t.LocalAngles == Vector3.Zero),
            ("there and back", t => t.TweenMove(goal, 0.35f).Loops(2, yoyo: true), t => t.Position == new Vector3(1, 2, 3)),
            ("at speed", t => t.TweenMoveBy(new(0, 7, 0), 10).AtSpeed(), t => t.Position == new Vector3(1, 9, 3)),
        };
        foreach (var (name, start, arrived) in cases)
        {
            (Thing.Position, Thing.LocalScale, Thing.LocalAngles) = (new(1, 2, 3), Vector3.One, Vector3.Zero);
            var tween = start(Thing);
            // 41 of the 42 frames; the tween must still be active here and be over after the next.
            Play(0.7 - 1 / 60.0);
            Assert.True(tween.IsActive, name + " ended early");
            Play(1 / 60.0);
            Assert.False(tween.IsActive, name + " did not end");
            Assert.True(arrived(Thing), $"{name} ended at {Thing.Position}, {Thing.LocalScale}, {Thing.LocalAngles}");
        }
    }

    [Fact]
    public void What_takes_no_time_happens_after_any_delay()
    {
        int happened = 0;
        for (int i = 1; i <= 50; i++)
        {
            // Delays of both kinds run up to 1 second and often meet the edge of a frame, where
            // rounding could lose a tween of no length.
            Thing.TweenMoveX(i, 0).Delay(i * 0.02f).OnPhysicsSteps().OnComplete(() => happened++);
            Thing.TweenMoveX(i, 0).Delay(i / 60f).OnComplete(() => happened++);
        }

        Play(1.5);
        Assert.Equal(100, happened);
    }

    [Fact]
    public void Turns_go_the_short_way_or_as_far_as_they_are_told()
    {
        Thing.Angles = new(0, 350, 0);
        Thing.TweenRotate(new Vector3(0, 20, 0), 1).Ease(Ease.Linear);
        Play(0.5);
        // From 350 to 20 the short way is 30 degrees forward; half of it is 365, which reads as 5.
        Assert.Equal(5, Thing.Angles.Y, 2);
        Play(0.5);
        Thing.TweenTurn(new(0, 720, 0), 1).Ease(Ease.Linear);
        Play(0.4);
        // TweenTurn does not shorten: 0.4 of 720 is 288, and 20 + 288 is 308.
        Assert.Equal(308, Thing.Angles.Y, 1);
        Play(0.6);
        Assert.Equal(20, Thing.Angles.Y, 2);
        Thing.TweenTurn(new(0, 40, 0), 0.2f).From(new(0, -10, 0));
        // From counts from the present angle and takes effect at once, without a step: 20 - 10 is
        // 10. The goal remains 20 + 40.
        Assert.Equal(10, Thing.Angles.Y, 2);
        Play(0.2);
        Assert.Equal(60, Thing.Angles.Y, 2);
        Thing.TweenLookAt(Thing.Position - Vector3.UnitX, 0.2f);
        Play(0.2);
        Assert.Equal(270, Thing.Angles.Y, 2);
    }

    [Fact]
    public void A_hop_in_the_space_of_a_parent_lands_on_it_wherever_it_went()
    {
        var cart = new SceneObject("Cart");
        world.Scenes.Active.Add(cart);
        thing.SetParent(cart);
        Thing.TweenLocalJump(new(0, 1, 0), -6, 0.5f);
        for (int i = 0; i < 30; i++)
        {
            cart.Transform.Position += new Vector3(1, 0, 0);
            world.Step();
            // After 15 of 30 frames the hop is halfway between the local heights 2 and 1, and its
            // height of -6 is added to 1.5.
            if (i == 14) Assert.Equal(1.5f - 6, Thing.Position.Y, 1);
        }

        // The cart moved one unit in each of 30 frames, so the local goal (0, 1, 0) is at X 30 in
        // the world.
        Assert.Equal(new Vector3(30, 1, 0), Thing.Position);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Punched_again_and_again_it_comes_to_rest_where_it_was(bool inSequences)
    {
        // Each punch begins while the one before is still shaking, so it must not take the present
        // scale for the one to return to.
        for (int i = 0; i < 5; i++)
        {
            var punch = Thing.TweenPunchScale(new(0.5f), 0.3f, 1, 0.2f);
            // The wait keeps the sequences alive well after their punches are over; they must not
            // hold on to the old resting scale when it is changed below.
            if (inSequences) Tweens.Sequence().Append(punch).Wait(1);
            Play(0.1);
            Assert.InRange(Thing.LocalScale.X, 1.1f, 1.5f);
        }

        Play(0.5);
        Assert.Equal(Vector3.One, Thing.LocalScale);
        Thing.LocalScale = new(2);              // moved on purpose, that is where it rests from now on
        Thing.TweenPunchScale(new(0.5f), 0.3f);
        Play(1);
        Assert.Equal(new(2), Thing.LocalScale);
    }

    [Fact]
    public void A_counter_tells_every_number_once_and_starts_from_what_it_is_given()
    {
        List<int> seen = [];
        Tweens.Count(0, 5, 1, seen.Add).Ease(Ease.Linear);
        Play(2);
        // The second has 60 frames but only six numbers, so a frame that does not change the
        // number must not call back.
        Assert.Equal([0, 1, 2, 3, 4, 5], seen);

        float alpha = -1;
        Tweens.Number(1, 0, 0, value => alpha = value);
        Assert.Equal(-1, alpha);                // nothing happens before its turn in the frame, however short it is
        world.Step();
        Assert.Equal(0, alpha);
    }

    [Fact]
    public void All_tweens_of_a_target_can_be_steered_together()
    {
        var bob = Thing.TweenMoveY(9, 1).Endless(yoyo: true);
        Thing.TweenMoveX(5, 1);
        Play(0.5);
        Assert.Equal(2, Tweens.Pause(Thing));
        var held = Thing.Position;
        // Pausing holds both tweens for the full half second.
        Play(0.5);
        Assert.Equal(held, Thing.Position);
        Tweens.Rewind(Thing);
        // Rewinding a paused tween puts the start values back at once, without a step.
        Assert.Equal(new(1, 2, 3), Thing.Position);
        Tweens.Play(Thing);
        Play(0.1);
        Thing.CompleteTweens();
        Assert.Equal(5, Thing.Position.X);
        Assert.True(bob.IsActive);              // what never ends cannot be completed
        // The move along X was completed, so only the endless one is left to be killed and
        // counted.
        Assert.Equal(1, Thing.KillTweens());
        Assert.False(Tweens.IsTweening(Thing));
    }

    [Fact]
    public void Awaiting_ends_with_the_tween_however_it_ends()
    {
        using var cancel = new CancellationTokenSource();
        var done = Thing.TweenMoveX(5, 0.1f).Finished();
        var killed = Thing.TweenMoveY(5, 9).Finished();
        var tween = Thing.TweenMoveZ(5, 9);
        var cancelled = tween.Finished(cancel.Token);
        Play(0.1);
        Assert.True(done.IsCompletedSuccessfully && !killed.IsCompleted);
        cancel.Cancel();
        // Cancelling the token does more than end the waiting: it also stops the tween.
        Assert.True(cancelled.IsCanceled && !tween.IsActive);
        // For a tween that is over, the result is success at once, even with a cancelled token.
        Assert.True(tween.Finished(cancel.Token).IsCompletedSuccessfully);
        thing.Destroy();
        world.Step(2);
        // The destroyed object takes its tween along, and whoever waits is released without an
        // exception.
        Assert.True(killed.IsCompletedSuccessfully);
        Assert.Empty(world.Log.Entries);
    }

    [Fact]
    public void Nothing_plays_on_for_what_is_gone()
    {
        var (purse, glow) = (new SceneObject("Purse"), new CanvasGroup());
        world.Scenes.Active.Add(purse);
        purse.Add(glow);
        List<string> arrived = [];
        // For names the purse as owner, yet the tween still depends on the object it moves, which
        // is destroyed below.
        Thing.TweenMoveX(5, 0.1f).For(purse).OnComplete(() => arrived.Add("the coin destroyed on its way to the purse"));
        glow.TweenFade(0, 0.1f).OnComplete(() => arrived.Add("the removed component"));
        glow.Remove();
        thing.DestroyNow();
        // A tween on a destroyed object can still be set up without an exception, but it is over
        // from the start.
        var late = Thing.TweenMoveX(5, 0.1f).OnComplete(() => arrived.Add("the coin that was gone before"));
        Assert.True(late.Finished().IsCompletedSuccessfully);
        Play(0.2);
        Assert.Empty(arrived);
    }

    [Fact]
    public void A_hunter_at_a_steady_speed_follows_its_moving_prey()
    {
        Thing.Position = Vector3.Zero;
        var prey = new Vector3(3, 0, 0);
        // Declared before the tween is made, because the callback refers to it.
        Tween<Vector3>? hunt = null;
        hunt = Thing.TweenMove(prey, 10).AtSpeed().Ease(Ease.Linear).OnUpdate(() =>
        {
            if (Vector3.Distance(Thing.Position, prey) < 0.4f) hunt!.Kill();
            else hunt!.Redirect(prey += new Vector3(0, 5 / 60f, 0));
        });
        Play(0.25);
        Assert.True(hunt.IsActive);
        Play(0.1);
        Assert.False(hunt.IsActive);
        // In the 21 frames played the prey rises by at most 21 * 5/60 = 1.75, and the hunter
        // cannot be above it.
        Assert.InRange(Thing.Position.Y, 0.5f, 1.75f);
    }

    [Fact]
    public void A_failing_callback_ends_its_tween_only()
    {
        // The first exception ends the tween, which calls OnKill, and that throws too. Both must
        // be logged in this order, while the waiting task and the other tween go on.
        var failing = Thing.TweenMoveY(5, 1).OnUpdate(() => throw new InvalidDataException("broken"))
            .OnKill(() => throw new InvalidDataException("beyond repair"));
        var awaited = failing.Finished();
        Thing.TweenMoveX(5, 0.5f);
        Play(0.5);
        Assert.Equal(5, Thing.Position.X);
        Assert.True(awaited.IsCompleted);
        Assert.Collection(world.Log.Entries, entry => Assert.Contains("broken", entry.Text), entry => Assert.Contains("beyond repair", entry.Text));
    }

    [Fact]
    public void A_tween_can_be_completed_from_its_own_callbacks()
    {
        int completed = 0;
        // Completing from OnUpdate and killing with completion from OnComplete both lead back into
        // the running tween. It must still complete exactly once and end on 5.
        Thing.TweenMoveX(5, 1).OnUpdate(() =>
        {
            if (Thing.Position.X > 2) Thing.CompleteTweens();
        }).OnComplete(() =>
        {
            completed++;
            Thing.KillTweens(complete: true);
        });
        Play(0.5);
        Assert.Equal((5, 1), (Thing.Position.X, completed));
        Assert.False(Tweens.IsTweening(Thing));
    }

    [Fact]
    public void Completing_many_goes_on_after_a_failing_callback()
    {
        Thing.TweenMoveX(5, 1).OnComplete(() => throw new InvalidDataException("broken"));
        Thing.TweenMoveY(5, 1);
        Thing.CompleteTweens();
        // X had reached its goal before its callback threw, and Y must get there as well.
        Assert.Equal(new(5, 5, 3), Thing.Position);
        Assert.Contains("broken", Assert.Single(world.Log.Entries).Text);
    }

    [Fact]
    public void Eases_begin_at_0_end_at_1_and_follow_their_names()
    {
        foreach (var ease in Enum.GetValues<Ease>())
        {
            Assert.Equal((0, 1), (ease.At(0), ease.At(1)));
            // The tolerance leaves room for steep curves: OutCirc at 0.0001 is already about
            // 0.014.
            Assert.Equal(0, ease.At(0.0001f), 2e-2f);
            Assert.Equal(1, ease.At(0.9999f), 2e-2f);
        }

        (Ease Ease, float At, float Way)[] known =
        [
            (Ease.InQuad, 0.5f, 0.25f), (Ease.OutQuad, 0.5f, 0.75f), (Ease.InOutQuad, 0.25f, 0.125f), (Ease.OutCirc, 0.4f, 0.8f),
            (Ease.OutSine, 1 / 3f, 0.5f), (Ease.OutBounce, 1 / 2.75f, 1), (Ease.OutBounce, 1.5f / 2.75f, 0.75f), (Ease.OutBack, 0.5f, 1.0877f),
        ];
        foreach (var (ease, at, way) in known) Assert.Equal(way, ease.At(at), 1e-3f);
    }

    [Fact]
    public void Hundreds_of_tweens_make_no_garbage()
    {
        for (int i = 0; i < 50; i++)
        {
            Thing.TweenMove(new(5, 5, 5), 60);
            Thing.TweenPunchScale(Vector3.One, 60);
            Thing.TweenTurn(new(0, 3600, 0), 60).Endless();
            Tweens.Sequence().Append(Thing.TweenJump(Vector3.Zero, 1, 0.5f)).Join(Thing.TweenScale(2, 0.3f)).Endless(yoyo: true);
        }

        // Two seconds go by unmeasured, so that starting up and the first full trips there and
        // back of the sequences are not counted. The tweens of 60 seconds outlast the measurement,
        // so none of them ends in it.
        Play(2);
        long before = GC.GetAllocatedBytesForCurrentThread();
        Play(5);
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);
    }
}
