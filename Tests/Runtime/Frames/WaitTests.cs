/*
 * Runs small async methods against Wait and steps the world by hand to see when they resume, how
 * they are cancelled and where their failures go. Sixty steps make one second at normal speed.
 * Continuations run inside Step or inside Cancel, so the lists and counters that the local
 * functions change can be checked right after those calls. Methods that nobody awaits are started
 * with Forget, which sends their exceptions to the world's log.
 */
namespace Quandrel.Tests.Runtime.Frames;

using Quandrel.Runtime;
using Xunit;

public sealed class WaitTests : IDisposable
{
    private readonly World world = new();
    private readonly List<string> log = [];

    public void Dispose() => world.Dispose();

    [Fact]
    public void Waits_resume_in_the_order_in_which_they_began_and_never_in_the_same_frame()
    {
        async Task Go(string name, double seconds)
        {
            log.Add(name);
            await Wait.Seconds(seconds);
            log.Add(name + " later");
            await Wait.Until(() => true);
            log.Add(name + " last");
        }

        Go("a", 2 / 60.0).Forget();
        Go("b", 1 / 60.0).Forget();
        Go("c", 0).Forget();
        // A wait of zero seconds goes on at once, so "c later" is there before any step. Until
        // still takes a frame, although its condition is true from the start.
        Assert.Equal(["a", "b", "c", "c later"], log);
        world.Step();
        // The wait of "b" began before the second one of "c" and therefore resumes first, though
        // both end in this frame.
        Assert.Equal(["b later", "c last"], log[4..]);
        world.Step();
        Assert.Equal(["a later", "b last"], log[6..]);
        world.Step();
        Assert.Equal("a last", log[8]);
    }

    [Fact]
    public void Cancelling_ends_waits_during_the_call()
    {
        using var cancel = new CancellationTokenSource();
        bool cleaned = false;
        async Task Go()
        {
            try { await Wait.Until(() => false, cancel.Token); }
            finally { cleaned = true; }
        }

        var going = Go();
        world.Step(3);
        cancel.Cancel();
        // No step lies between Cancel and this check: the finally block must have run within the
        // call.
        Assert.True(cleaned && going.IsCanceled);
        world.Step();
        Assert.Empty(world.Log.Entries);
    }

    [Theory]
    [InlineData(0.05)]      // while it still runs
    [InlineData(0.5)]       // when it is over, and what counted it counts another one
    public void A_second_await_of_one_wait_fails_and_harms_no_other(double other)
    {
        async Task Twice()
        {
            var wait = Wait.Seconds(0.1);
            // First already awaits this wait as a contestant, so the line below is the second
            // await. With 0.05 the other one wins and the wait still runs; with 0.5 the wait
            // itself wins and is over.
            await Wait.First(default, Wait.Seconds(other), wait);
            await wait;
        }

        async Task Go(string name, double seconds)
        {
            await Wait.Seconds(seconds);
            log.Add(name);
        }

        var twice = Twice();
        world.Step(10);
        Go("a", 0.1).Forget();
        Go("b", 0.2).Forget();
        world.Step(20);
        Assert.IsType<InvalidOperationException>(twice.Exception?.InnerException);
        // Both waits began after the failed await and must keep their own lengths, 6 and 12
        // frames, within these 20.
        Assert.Equal(["a", "b"], log);
    }

    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    public void A_wait_that_is_cancelled_already_fails_where_it_is_awaited(double seconds)
    {
        // Zero seconds would otherwise complete at once, so this case shows that the token is
        // looked at first.
        Task Pause() => Wait.Seconds(seconds, new CancellationToken(canceled: true));
        var pause = Pause();
        Assert.True(pause.IsCanceled);
    }

    [Fact]
    public void A_race_ends_the_losers_and_everybody_when_it_is_cancelled()
    {
        int ended = 0;
        async Task Run(CancellationToken ct)
        {
            try { await Wait.Until(static () => false, ct); }
            finally { ended++; }
        }

        var race = Wait.Race(default, Run, static ct => Wait.NextFrame(ct));
        world.Step();
        // The result is the index of the winner, here NextFrame at 1. The finally block of Run has
        // already counted the loser.
        Assert.Equal((1, 1), (race.Result, ended));
        using var cancel = new CancellationTokenSource();
        race = Wait.Race(cancel.Token, Run, Run);
        cancel.Cancel();
        // Cancelling ends both runs of the second race, which adds 2 to the 1 from before.
        Assert.Equal((true, 3), (race.IsCanceled, ended));
    }

    [Fact]
    public void First_leaves_the_losers_running_and_notices_its_own_token()
    {
        int loser = 0;
        async Task Count() { while (true) { await Wait.NextFrame(); loser++; } }
        using var cancel = new CancellationTokenSource();
        var race = Wait.First(default, Count(), Wait.Seconds(0.05));
        var stuck = Wait.First(cancel.Token, Wait.Until(() => false));
        world.Step(10);
        Assert.Equal(1, race.Result);
        // The race is over after 3 of the 10 frames, yet Count goes on to the last, unlike a loser
        // of Race.
        Assert.Equal(10, loser);
        cancel.Cancel();
        Assert.True(stuck.IsCanceled);
    }

    [Fact]
    public void A_failure_that_nobody_awaits_is_logged()
    {
        async Task Fail() { await Wait.NextFrame(); throw new InvalidDataException("lost"); }
        Fail().Forget();
        var all = Wait.All(Fail(), Wait.Until(() => false));
        world.Step();
        // There are two failures but a single entry: the one handed to All is reported through its
        // task. All also fails without waiting for the Until that never ends.
        Assert.Contains("lost", Assert.Single(world.Log.Entries).Text);
        Assert.IsType<InvalidDataException>(all.Exception!.InnerException);
    }

    [Fact]
    public void Sixty_frames_make_a_second_of_fifty_steps_and_the_lowest_scale_counts()
    {
        int steps = 0;
        float stepTime = 0;
        async Task Count() { while (true) { await Wait.PhysicsStep(); steps++; stepTime += Clock.Delta; } }
        Count().Forget();
        using (Clock.Scale(0.5f, "slow"))
        using (Clock.Scale(0.8f, "fast"))
        {
            world.Step(60);
            Assert.Equal(0.5, world.Clock.Time, 4);
        }

        world.Step(60);
        // Slow motion shortens the physics steps instead of dropping some: 50 steps of 0.01 and
        // then 50 of 0.02 make 100 steps and 1.5 seconds.
        Assert.Equal((100, 1.5f), (steps, MathF.Round(stepTime, 3)));
        Assert.Equal(1.5, world.Clock.Time, 4);
    }

    [Fact]
    public void Waiting_makes_no_garbage()
    {
        async Task Spin() { while (true) await Wait.NextFrame(); }
        for (int i = 0; i < 50; i++) Spin().Forget();
        // These frames let first-time allocations happen before the count is taken.
        world.Step(100);
        long before = GC.GetAllocatedBytesForCurrentThread();
        world.Step(500);
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);
    }

    [Fact]
    public void Work_of_other_threads_comes_back_to_the_frame()
    {
        int thread = -1;
        async Task Go()
        {
            await Task.Run(() => Thread.Sleep(1));
            thread = Environment.CurrentManagedThreadId;
        }

        Go().Forget();
        // Each turn steps the world on the test's thread, where the continuation has to arrive.
        // After a minute without it the thread stays -1 and the check below fails.
        SpinWait.SpinUntil(() => { world.Step(); return thread != -1; }, 60_000);
        Assert.Equal(Environment.CurrentManagedThreadId, thread);
    }
}
