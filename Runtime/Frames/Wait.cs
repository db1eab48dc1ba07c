namespace Quandrel.Runtime;

/// <summary>
/// Everything that an async method can wait for. Methods run at once up to their first wait; the frame resumes them.
/// Cancelling a token ends the waits that carry it before the call to cancel returns.
/// </summary>
public static class Wait
{
    public static Waiting NextFrame(CancellationToken ct = default) => World.Current.Begin(WaitStage.Normal, 0, null, ct);

    /// <summary>Resumes before the physics steps and updates of the next frame.</summary>
    public static Waiting NextFrameEarly(CancellationToken ct = default) => World.Current.Begin(WaitStage.Early, 0, null, ct);

    /// <summary>Resumes right after the next physics step; the delta read then is the step's.</summary>
    public static Waiting PhysicsStep(CancellationToken ct = default) => World.Current.Begin(WaitStage.Physics, 0, null, ct);

    /// <summary>Resumes after the cameras have moved, before the canvas is laid out and the picture drawn.</summary>
    public static Waiting EndOfFrame(CancellationToken ct = default) => World.Current.Begin(WaitStage.End, 0, null, ct);

    /// <summary>Counts scaled game time. Nothing to wait for is over at once.</summary>
    public static Waiting Seconds(double seconds, CancellationToken ct = default)
    {
        if (seconds > 0 || ct.IsCancellationRequested) return World.Current.Begin(WaitStage.Normal, World.Current.Clock.Time + seconds, null, ct);
        return default;
    }

    public static Waiting Time(TimeSpan time, CancellationToken ct = default) => Seconds(time.TotalSeconds, ct);

    /// <summary>Tests a condition once a frame, from the next frame on.</summary>
    public static Waiting Until(Func<bool> condition, CancellationToken ct = default) => World.Current.Begin(WaitStage.Normal, 0, condition, ct);

    /// <summary>Never ends but by cancellation.</summary>
    public static Task Cancelled(CancellationToken ct)
    {
        var end = new TaskCompletionSource();
        ct.UnsafeRegister(static (end, ct) => ((TaskCompletionSource)end!).TrySetCanceled(ct), end);
        return end.Task;
    }

    /// <summary>Ends when all have ended, or at once with the first failure; the others run on.</summary>
    public static Task All(params IReadOnlyList<Task> tasks)
    {
        if (tasks.Count == 0) return Task.CompletedTask;
        var end = new TaskCompletionSource();
        int left = tasks.Count;
        foreach (var task in tasks) Watch(task);
        return end.Task;

        async void Watch(Task task)
        {
            try
            {
                await task;
                if (--left == 0) end.TrySetResult();
            }
            catch (OperationCanceledException cancelled) { end.TrySetCanceled(cancelled.CancellationToken); }
            catch (Exception error)
            {
                if (!end.TrySetException(error)) Log.Error(error, "A task whose group had already failed");
            }
        }
    }

    /// <summary>
    /// Ends with the place of the first task that ends, with its failure if it failed. The losers run on: cancel them by a token
    /// of their own, or let them <see cref="Race"/>. Cancelling <paramref name="ct"/> ends this wait, not the tasks.
    /// </summary>
    public static async Task<int> First(CancellationToken ct, params IReadOnlyList<Task> tasks)
    {
        ct.ThrowIfCancellationRequested();
        var end = new TaskCompletionSource<int>();
        using var registration = ct.UnsafeRegister(static (end, ct) => ((TaskCompletionSource<int>)end!).TrySetCanceled(ct), end);
        for (int i = 0; i < tasks.Count; i++) Watch(i);
        int first = await end.Task;
        await tasks[first];
        return first;

        async void Watch(int place)
        {
            try
            {
                await tasks[place];
                end.TrySetResult(place);
            }
            catch (OperationCanceledException) { end.TrySetResult(place); }
            catch (Exception error)
            {
                if (!end.TrySetResult(place)) Log.Error(error, "A task that had lost a race");
            }
        }
    }

    /// <summary>
    /// Starts them all and ends with the place of the first that ends. The others are cancelled then, and all of them when this wait is.
    /// </summary>
    public static async Task<int> Race(CancellationToken ct, params Func<CancellationToken, Task>[] runners)
    {
        using var end = CancellationTokenSource.CreateLinkedTokenSource(ct);
        try { return await First(ct, Array.ConvertAll(runners, run => run(end.Token))); }
        finally { end.Cancel(); }       // the link does not always do it: whoever is cancelled resumes at once, and has undone it here
    }

    /// <summary>Lets a task run that nobody awaits: a failure is logged, a cancellation is silent.</summary>
    public static async void Forget(this Task task)
    {
        try { await task; }
        catch (OperationCanceledException) { }
        catch (Exception error) { Log.Error(error, "A task that nobody awaits"); }
    }
}
