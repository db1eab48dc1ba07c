namespace Quandrel.Runtime;

/// <summary>Other threads, for work that touches no game state: making meshes and sounds, writing files.</summary>
public static class Worker
{
    [ThreadStatic] private static bool runsAtOnce;

    /// <summary>The world of this thread waits for the others, so that a play-through goes the same way every time.</summary>
    public static bool RunsAtOnce
    {
        get => runsAtOnce;
        set => runsAtOnce = value;
    }

    /// <summary>Runs on another thread; who awaits it goes on in the frame.</summary>
    public static Task Run(Action work, CancellationToken ct = default) => Finish(Task.Run(work, ct));

    public static Task<T> Run<T>(Func<T> work, CancellationToken ct = default) => Finish(Task.Run(work, ct));

    public static Task Run(Func<Task> work, CancellationToken ct = default) => Finish(Task.Run(work, ct));

    private static TTask Finish<TTask>(TTask task) where TTask : Task
    {
        if (RunsAtOnce) ((IAsyncResult)task).AsyncWaitHandle.WaitOne();
        return task;
    }
}
