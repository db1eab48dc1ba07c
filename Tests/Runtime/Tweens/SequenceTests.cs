/*
 * Checks how a Sequence places its parts in time and what becomes of them when it is completed,
 * killed, rewound, looped, eased, nested or restarted from within. The tests compose tweens on one
 * object, advance the world with Play and compare the position with the calls collected in the
 * log. Nothing moves until the world steps, so a test can finish setting up after a tween is made.
 */
namespace Quandrel.Tests.Runtime.Tweens;

using System.Numerics;
using Quandrel.Runtime;
using Xunit;

public sealed class SequenceTests : IDisposable
{
    private readonly World world = new();
    private readonly SceneObject thing = new("Thing");
    private readonly List<string> log = [];

    public SequenceTests() => world.Scenes.Active.Add(thing);

    public void Dispose() => world.Dispose();

    private Transform Thing => thing.Transform;

    /// <summary>
    /// Turns seconds into frames of 1/60: 0.35 is 21. Rounding matters, as a product just below a
    /// whole number would lose a frame in the cast.
    /// </summary>
    private void Play(double seconds) => world.Step((int)Math.Round(seconds * 60));

    /// <summary>
    /// The timeline: begin at 0, early at 0.05, scaling done at 0.1, there at 0.2, rested at 0.3.
    /// The last move waits until 0.4 and ends at 0.6, followed by end and over. Join starts with
    /// the part appended before it, and CallAt leaves the running end alone.
    /// </summary>
    private Sequence Story() => Tweens.Sequence()
        .Call(() => log.Add("begin"))
        .Append(Thing.TweenMoveX(1, 0.2f).OnComplete(() => log.Add("there")))
        .Join(Thing.TweenScale(2, 0.1f))
        .Wait(0.1f)
        .Call(() => log.Add("rested"))
        .Append(Thing.TweenMoveX(3, 0.2f).Delay(0.1f))
        .CallAt(0.05, () => log.Add("early"))
        .OnComplete(() => log.Add("end"))
        .OnKill(() => log.Add("over"));

    [Theory]
    [InlineData(0.1, 0.75f, 2, "begin early")]
    [InlineData(0.25, 1, 2, "begin early there")]
    [InlineData(0.35, 1, 2, "begin early there rested")]
    [InlineData(0.6, 3, 2, "begin early there rested end over")]
    public void Parts_play_at_their_times(double seconds, float x, float scale, string heard)
    {
        Story();
        Play(seconds);
        Assert.Equal(x, Thing.Position.X, 4);
        Assert.Equal(scale, Thing.LocalScale.X, 4);
        Assert.Equal(heard, string.Join(' ', log));
    }

    [Fact]
    public void Completing_plays_the_rest_at_once_and_killing_plays_nothing()
    {
        var story = Story();
        Play(0.1);
        story.Complete();
        Assert.Equal((3, "begin early there rested end over"), (Thing.Position.X, string.Join(' ', log)));
        Play(1);
        Assert.Equal(6, log.Count);

        log.Clear();
        story = Story();
        Play(0.1);
        story.Kill();
        // After Kill this must do nothing: OnKill has been heard, and the remaining calls and
        // moves are lost.
        story.Complete();
        // Read rather than written as a number, because the second story began at 3, where the
        // first one left the object.
        float x = Thing.Position.X;
        Play(1);
        Assert.Equal((x, "begin early over"), (Thing.Position.X, string.Join(' ', log)));
    }

    [Fact]
    public void Played_anew_it_starts_from_where_it_started()
    {
        var story = Story();
        Play(0.4);
        story.Rewind();
        Assert.Equal((Vector3.Zero, Vector3.One), (Thing.Position, Thing.LocalScale));
        log.Clear();
        // A rewound sequence stays paused, so a whole second brings no call until Play.
        Play(1);
        Assert.Empty(log);
        story.Play();
        Play(0.6);
        Assert.Equal((3, "begin early there rested end over"), (Thing.Position.X, string.Join(' ', log)));
    }

    [Theory]
    [InlineData(false, 0.5, 0.5f)]
    [InlineData(false, 1.5, 0.5f)]
    [InlineData(false, 2.25, 0.25f)]
    [InlineData(true, 1.25, 0.75f)]
    [InlineData(true, 1.75, 0.25f)]
    [InlineData(true, 2.5, 0.5f)]
    public void Loops_begin_again_or_go_back(bool yoyo, double seconds, float x)
    {
        var first = Thing.TweenMoveX(0.5f, 0.5f).Ease(Ease.Linear);
        var second = Thing.TweenMoveX(1, 0.5f).Ease(Ease.Linear);
        Tweens.Sequence().Append(first).Append(second).Call(() => log.Add("far")).Endless(yoyo);
        Play(seconds);
        Assert.Equal(x, Thing.Position.X, 3);
        // The call sits at the far end. Starting over passes it at 1, 2 and so on; going back and
        // forth passes it at 1, 3, 5, so 2.5 seconds give (int)1.75 = 1.
        Assert.Equal((int)(yoyo ? (seconds + 1) / 2 : seconds), log.Count);
    }

    [Theory]
    [InlineData(false, 2.25, 0.25f)]
    [InlineData(true, 3.75, 0.25f)]
    public void In_later_loops_too_a_part_keeps_off_until_its_turn(bool yoyo, double seconds, float x)
    {
        int changes = 0;
        // With nothing appended, both parts are joined at 0 and a loop lasts 2 seconds. Both move
        // X, so the delayed one would spoil the position if it wrote before its turn. At 2.25 the
        // first is a quarter on its way; at 3.75 with yoyo it is a quarter from its start.
        Tweens.Sequence()
            .Join(Thing.TweenMoveX(1, 1).Ease(Ease.Linear))
            .Join(Thing.TweenMoveX(2, 0.5f).Delay(1.5f).OnUpdate(() => changes++))
            .Loops(2, yoyo);
        Play(2);
        int once = changes;
        Play(seconds - 2);
        Assert.Equal(x, Thing.Position.X, 3);
        Assert.InRange(changes, once, 2 * once);
    }

    [Fact]
    public void An_ease_of_its_own_bends_the_time_of_all_parts()
    {
        Tweens.Sequence().Append(Thing.TweenMoveX(1, 0.5f).Ease(Ease.Linear)).Append(Thing.TweenMoveX(2, 0.5f).Ease(Ease.Linear)).Ease(Ease.InQuad);
        Play(0.5);
        // InQuad turns half the time into a quarter, 0.25 of 1 second, which is the middle of the
        // first part.
        Assert.Equal(0.5f, Thing.Position.X, 3);
        Play(0.5);
        Assert.Equal(2, Thing.Position.X);
    }

    [Fact]
    public void Stopped_by_one_of_its_own_calls_it_stays_where_it_is()
    {
        // Assigned only after start() returns, which works because the callbacks wait for the next
        // frame.
        Tween? stopped = null;
        void Stop() => stopped!.Kill();
        (string Name, float Stays, Func<Tween> Start)[] cases =
        [
            ("by a part at the end of a loop", 1, () => Tweens.Sequence().Append(Thing.TweenMoveX(1, 0.1f).OnComplete(Stop)).Endless()),
            ("in the last change", 1, () => Thing.TweenMoveX(1, 0.1f).OnUpdate(() => { if (Thing.Position.X == 1) Stop(); })
                .OnComplete(() => log.Add("end"))),
            ("at the start", 0, () => Thing.TweenMoveX(1, 0).OnStart(Stop).OnComplete(() => log.Add("end"))),
        ];
        foreach (var (name, stays, start) in cases)
        {
            Thing.Position = Vector3.Zero;
            stopped = start();
            Play(0.25);
            Assert.True(Thing.Position.X == stays, $"{name}: {Thing.Position.X}");
        }

        // Neither of the two tweens killed in OnUpdate or OnStart may still report its completion.
        Assert.Empty(log);
    }

    [Fact]
    public void Restarted_by_one_of_its_own_calls_it_plays_as_the_first_time()
    {
        int times = 0;
        Sequence story = null!;
        story = Tweens.Sequence()
            .Append(Thing.TweenMoveX(1, 0.1f))
            .Call(() =>
            {
                // It restarts on the first two passes only. The passes end at 0.1, 0.2 and 0.3,
                // which leaves 0.1 of the 0.2 seconds from 1 to 2 and so 1.5 at 0.4.
                if (++times < 3) story.Restart();
            })
            .Append(Thing.TweenMoveX(2, 0.2f).Ease(Ease.Linear));
        Play(0.1);
        Assert.Equal(0, Thing.Position.X);
        Play(0.3);
        Assert.Equal((3, 1.5f), (times, Thing.Position.X));
    }

    [Fact]
    public void Who_waits_for_a_part_is_told_when_the_whole_is_over()
    {
        var part = Thing.TweenMoveX(1, 0.1f).OnKill(() => log.Add("over"));
        Tweens.Sequence().Append(part).Wait(0.1f);
        // Awaiting a part is allowed after it was handed to a sequence; its OnKill must still be
        // heard only once.
        var waiting = part.Finished();
        Play(0.3);
        Assert.True(waiting.IsCompletedSuccessfully);
        Assert.Equal(["over"], log);
    }

    [Fact]
    public void A_sequence_outlives_its_object_only_while_something_is_left_to_do()
    {
        var coin = new SceneObject("Coin");
        world.Scenes.Active.Add(coin);
        // The coin destroys itself midway, yet the wait and the last call belong to no object and
        // still happen.
        Tweens.Sequence().Append(coin.Transform.TweenMoveY(1, 0.1f)).Call(coin.Destroy).Wait(0.1f).Call(() => log.Add("paid"));
        var bobbing = Tweens.Sequence().Append(coin.Transform.TweenScale(2, 0.1f)).Endless(yoyo: true);
        // For ties the sequence to the coin, so it ends with the coin at about 0.1 and its call at
        // 1 never comes.
        var tied = Tweens.Sequence().Wait(1).Call(() => log.Add("never")).For(coin);
        Play(1.5);
        Assert.Equal(["paid"], log);
        Assert.False(bobbing.IsActive || tied.IsActive);
        Assert.Empty(world.Log.Entries);
    }

    [Fact]
    public void Sequences_can_be_nested_and_repeated()
    {
        var hop = Tweens.Sequence().Append(Thing.TweenMoveY(1, 0.1f)).Append(Thing.TweenMoveY(0, 0.1f)).Call(() => log.Add("hop")).Loops(3);
        Tweens.Sequence().Wait(0.1f).Append(hop).Append(Thing.TweenMoveX(5, 0.1f)).Loops(2);
        Play(0.75);
        // One round is 0.1 of waiting, three hops of 0.2 and a move of 0.1. At 0.75 the move is
        // halfway in time, so X is 0.75 * 5.
        Assert.Equal(3.75f, Thing.Position.X, 3);
        Assert.Equal((0, 3), (Thing.Position.Y, log.Count));
        Play(0.85);
        Assert.Equal((5, 0, 6), (Thing.Position.X, Thing.Position.Y, log.Count));
        // An endless part would leave no moment for what follows it, so Append refuses it.
        Assert.Throws<ArgumentException>(() => Tweens.Sequence().Append(Thing.TweenMoveX(1, 1).Endless()));
    }
}
