/*
 * Checks the reactive collections, properties and time streams as they behave inside a running
 * World. Subscribers write short marks into the list seen, and each test compares that list with
 * the expected sequence, so order matters as much as content. Stepping the world is what drives
 * the timed streams. Dispose leaves the log unchecked, because one test provokes errors on
 * purpose.
 */
namespace Quandrel.Tests.Runtime.Reactive;

using Quandrel.Runtime;
using R3;
using Xunit;

public sealed class ReactiveTests : IDisposable
{
    private readonly World world = new();
    private readonly List<string> seen = [];

    public void Dispose() => world.Dispose();

    [Fact]
    public void A_collection_tells_its_changes()
    {
        var letters = new ReactiveCollection<string>(["a"]);
        letters.ObserveAdd().Subscribe(e => seen.Add($"+{e.Value}{e.Index}"));
        letters.ObserveRemove().Subscribe(e => seen.Add($"-{e.Value}{e.Index}"));
        letters.ObserveReplace().Subscribe(e => seen.Add($"{e.OldValue}>{e.NewValue}"));
        letters.ObserveReset().Subscribe(_ => seen.Add("reset"));
        // Asking for the current count gives the leading "1" at once. This subscription comes
        // after the others, and in the expected text the count follows the change that caused it.
        letters.ObserveCountChanged(notifyCurrentCount: true).Subscribe(n => seen.Add($"{n}"));
        letters.Insert(0, "b");
        letters[1] = "c";
        letters.Remove("b");
        letters.Clear();
        // Clearing an empty collection still tells a reset but no count, since that stays 0.
        letters.Clear();
        letters.Dispose();
        letters.Add("unheard");
        Assert.Equal("1 +b0 2 a>c -b0 1 reset 0 reset", string.Join(' ', seen));
    }

    [Fact]
    public void A_dictionary_tells_its_changes_and_keeps_its_order()
    {
        var amounts = new ReactiveDictionary<string, int> { { "x", 1 }, { "y", 2 } };
        amounts.ObserveAdd().Subscribe(e => seen.Add($"+{e.Key}{e.Value}"));
        amounts.ObserveRemove().Subscribe(e => seen.Add($"-{e.Key}{e.Value}"));
        amounts.ObserveReplace().Subscribe(e => seen.Add($"{e.Key}{e.OldValue}>{e.NewValue}"));
        amounts.ObserveCountChanged().Subscribe(n => seen.Add($"{n}"));
        amounts["x"] = 5;
        // A new key tells an add and the new count, whereas setting the existing "x" above tells
        // only a replace.
        amounts["z"] = 3;
        Assert.True(amounts.Remove("x"));
        Assert.False(amounts.Remove("x"));
        amounts["x"] = 7;
        Assert.Equal("x1>5 +z3 3 -x5 2 +x7 3", string.Join(' ', seen));
        // "x" was removed and added again, so it has moved behind "z".
        Assert.Equal(["y", "z", "x"], amounts.Keys);
    }

    [Fact]
    public void A_failing_subscriber_is_logged_and_the_others_still_hear()
    {
        using var coins = new ReactiveProperty<int>();
        // Skip(1) passes over the current value, which a ReactiveProperty sends on subscribing.
        // The failing subscriber comes first, so its exception could cut off the second one.
        coins.Skip(1).Subscribe(_ => throw new InvalidDataException("broken counter"));
        coins.Skip(1).Subscribe(n => seen.Add($"{n}"));
        coins.Value = 3;
        coins.Value = 4;
        Assert.Equal(["3", "4"], seen);
        Assert.All(world.Log.Entries, entry => Assert.Contains("broken counter", entry.Text));
        // Two errors for two values: the failing subscriber stays subscribed after its first
        // exception.
        Assert.Equal(2, world.Log.Errors);
    }

    [Fact]
    public void Streams_count_the_time_and_frames_of_their_world()
    {
        // At half speed, 0.5 seconds of the clock take 60 frames, so the ticks fall on 60 and 120.
        // The frame stream ignores the scale and fires at 50 and 100.
        using var half = Clock.Scale(0.5f, "test");
        using var timer = Observable.Interval(TimeSpan.FromSeconds(0.5)).Subscribe(_ => seen.Add($"tick {Clock.FrameCount}"));
        using var frames = Observable.IntervalFrame(50).Subscribe(_ => seen.Add($"frame {Clock.FrameCount}"));
        world.Step(59);
        Assert.Equal(["frame 50"], seen);
        world.Step(61);
        Assert.Equal(["frame 50", "tick 60", "frame 100", "tick 120"], seen);
        timer.Dispose();
        frames.Dispose();
        world.Step(200);
        Assert.Equal(4, seen.Count);
    }

    [Fact]
    public void A_quiet_time_starts_anew_with_each_value()
    {
        using var typed = new Subject<string>();
        using var _ = typed.Debounce(TimeSpan.FromSeconds(0.5)).Subscribe(seen.Add);
        foreach (string text in new[] { "a", "ab", "abc" })
        {
            typed.OnNext(text);
            // Twenty frames are a third of a second, too short for the quiet time, so each text
            // replaces the one before.
            world.Step(20);
        }

        Assert.Empty(seen);
        // These ten frames complete the thirty, or half a second, since "abc".
        world.Step(10);
        Assert.Equal(["abc"], seen);
    }
}
