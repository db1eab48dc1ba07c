/*
 * Exercises a SaveStateController against an in-memory file and a World whose frames the tests
 * step by hand. A test changes the state with ModifyState, whose SerializationTime says when to
 * write, and then reads file.Writes, the documents in the order they were written. Changes for the
 * next frame are written by a worker thread, so tests poll with StepUntilWritten instead of
 * counting frames. The hook file.BeforeWrite lets a test stall a write or make it fail. Other
 * tests look at listeners: their order, their re-entry and their exceptions.
 */
namespace Quandrel.Tests.Application.SaveState;

using Quandrel.Application.SaveState;
using Quandrel.Runtime;
using Xunit;

public sealed class SaveStateControllerTests : IDisposable
{
    /// <summary>Other tests may keep all workers busy for a while.</summary>
    private const int Patience = 60_000;

    private readonly World world = new();
    private readonly MemoryFile file = new();
    private readonly CancellationTokenSource closing = new();
    private readonly SaveStateController save;

    public SaveStateControllerTests() => save = new(file, closing.Token);

    public void Dispose() => world.Dispose();

    [Fact]
    public void Changes_of_one_frame_share_the_next_frames_write()
    {
        for (int i = 1; i <= 10; i++) save.ModifyState(new IncreaseSessionCountCommand(), SerializationTime.NextFrame);
        // No frame has passed yet, so ten requests must not have caused a write.
        Assert.Empty(file.Writes);
        StepUntilWritten(1);
        // StepUntilWritten is content with one write or more; five further frames give a surplus
        // write the chance to show up and fail Assert.Single.
        world.Step(5);
        Assert.Contains("\"SessionCount\":10,", Assert.Single(file.Writes));
    }

    [Fact]
    public void An_instant_change_is_written_before_the_call_returns_and_a_silent_one_with_the_next()
    {
        save.ModifyState(new IncreaseSessionCountCommand(), SerializationTime.Never);
        world.Step(3);
        Assert.Empty(file.Writes);
        save.ModifyState(Change.Coins(7), SerializationTime.NextFrame);
        // The instant write holds the whole state: the silent session count of 1 and coins at 8,
        // not the 7 that was still waiting.
        save.ModifyState(Change.Coins(8), SerializationTime.Instant);
        string written = Assert.Single(file.Writes);
        Assert.Contains("\"SessionCount\":1,", written);
        Assert.Contains("\"SoftCurrency\":8,", written);
        // The request made with Coins(7) still stands after the instant write, so a second
        // document follows once frames are stepped.
        StepUntilWritten(2);
    }

    [Fact]
    public void A_worker_that_comes_late_never_brings_back_an_older_document()
    {
        using ManualResetEventSlim isWriting = new(), mayWrite = new();
        // Stalls the first worker inside its write. The wait for isWriting below proves that it
        // has got there.
        file.BeforeWrite = () =>
        {
            isWriting.Set();
            mayWrite.Wait();
        };
        save.ModifyState(Change.Coins(1), SerializationTime.NextFrame);
        world.Step();
        isWriting.Wait();
        // Cleared only once the worker is inside the hook: that worker stays stalled, while later
        // writes pass without waiting.
        file.BeforeWrite = null;
        for (int i = 2; i < 30; i++)
        {
            save.ModifyState(Change.Coins(i), SerializationTime.NextFrame);
            world.Step();
        }

        // Released before the instant change, because that call returns only after its own write;
        // if it had to queue behind the stalled one, the test would hang.
        mayWrite.Set();
        save.ModifyState(Change.Coins(100), SerializationTime.Instant);
        Assert.Contains("\"SoftCurrency\":100,", file.Writes[^1]);
        StepUntilWritten(3);
        Assert.Contains("\"SoftCurrency\":1,", file.Writes[0]);
        // The stalled write lands first with 1 coin, and all documents after it hold 100. The
        // values 2 to 29 must not appear, since a late worker has to write the newest state and
        // not the one it was started for.
        Assert.All(file.Writes.Skip(1), text => Assert.Contains("\"SoftCurrency\":100,", text));
    }

    [Theory]
    [InlineData(SerializationTime.Instant)]
    [InlineData(SerializationTime.NextFrame)]
    public void A_failed_write_is_logged_and_any_next_change_tries_again(SerializationTime time)
    {
        file.BeforeWrite = () => throw new IOException("The disk is full.");
        save.ModifyState(Change.Coins(5), time);
        // Stepping inside the wait serves both cases, as the next-frame write fails on a worker at
        // some later moment. The condition wants exactly one error, so a failure logged twice can
        // let the wait run out.
        Assert.True(SpinWait.SpinUntil(() =>
        {
            world.Step();
            return world.Log.Errors == 1;
        }, Patience));
        file.BeforeWrite = null;
        // A silent change asks for no write of its own. That a document with 5 coins still appears
        // shows that the failed write is remembered and tried again.
        save.ModifyState(new IncreaseSessionCountCommand(), SerializationTime.Never);
        StepUntilWritten(1);
        Assert.Contains("\"SoftCurrency\":5,", file.Writes[0]);
    }

    [Fact]
    public void Closing_writes_what_is_pending_and_what_comes_later_still()
    {
        save.ModifyState(Change.Coins(5), SerializationTime.NextFrame);
        closing.Cancel();
        // Neither the cancellation nor this change may write by itself: after Dispose there is a
        // single document, and it holds 6, not 5.
        save.ModifyState(Change.Coins(6), SerializationTime.NextFrame);
        save.Dispose();
        Assert.Contains("\"SoftCurrency\":6,", Assert.Single(file.Writes));
        save.ModifyState(Change.Coins(7), SerializationTime.NextFrame);
        // Read without stepping a frame: after Dispose even a next-frame change is written before
        // ModifyState returns.
        Assert.Contains("\"SoftCurrency\":7,", file.Writes[1]);
    }

    [Fact]
    public void Follow_ups_are_applied_and_announced_before_their_command_is_announced()
    {
        var order = new List<string>();
        // The follow-ups b and c are declared first because a takes them as arguments.
        Change b = new(_ => order.Add("apply B")), c = new(_ => order.Add("apply C")), a = new(_ => order.Add("apply A"), b, c);
        using var listening = save.SubscribeToChanges((Change change) => order.Add(change == a ? "A" : change == b ? "B" : "C"));
        // Listens for a command type that is not issued here; a call would add "never" and break
        // the comparison below.
        using var deaf = save.SubscribeToChanges<IncreaseSessionCountCommand>(() => order.Add("never"));
        save.ModifyState(a, SerializationTime.Never);
        Assert.Equal(["apply A", "apply B", "B", "apply C", "C", "A"], order);
    }

    [Fact]
    public void A_listener_is_not_called_for_what_it_changes_itself()
    {
        int own = 0, others = 0;
        using var looping = save.SubscribeToChanges<ApplicationSaveStateCommand>(() =>
        {
            own++;
            save.ModifyState(new IncreaseSessionCountCommand(), SerializationTime.Never);
        });
        var other = save.SubscribeToChanges<ApplicationSaveStateCommand>(() => others++);
        save.ModifyState(Change.Coins(1), SerializationTime.Never);
        // The listener's own change raises others to 2 and the session count to 1, but own stays
        // at 1 because the nested call skips the listener that caused it.
        Assert.Equal((1, 2, 1), (own, others, save.GetCurrentState().SessionCount));
        Assert.Single(world.Log.Entries, entry => entry.Level == LogLevel.Warning && entry.Text.Contains("infinite loop"));
        other.Dispose();
        // Disposing a subscription twice must be harmless: the remaining listener still hears the
        // next change, so own becomes 2 while others stays at 2.
        other.Dispose();
        save.ModifyState(Change.Coins(2), SerializationTime.Never);
        Assert.Equal((2, 2), (own, others));
    }

    [Fact]
    public void A_change_is_written_though_a_listener_throws()
    {
        using var broken = save.SubscribeToChanges<Change>(() => throw new InvalidOperationException("broken"));
        // The listener's exception reaches the caller, yet the instant write must have happened
        // all the same.
        Assert.Throws<InvalidOperationException>(() => save.ModifyState(Change.Coins(5), SerializationTime.Instant));
        Assert.Contains("\"SoftCurrency\":5,", Assert.Single(file.Writes));
    }

    /// <summary>
    /// Steps one frame per probe until at least this many writes exist, and fails when Patience
    /// runs out. Tests that need an exact number must check it themselves.
    /// </summary>
    private void StepUntilWritten(int count) =>
        Assert.True(SpinWait.SpinUntil(() =>
        {
            world.Step();
            return file.Writes.Count >= count;
        }, Patience));
}
