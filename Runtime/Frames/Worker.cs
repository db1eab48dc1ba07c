namespace Quandrel.Runtime;

/// <summary>Other threads, for work that touches no game state: making meshes and sounds, writing files.</summary>
public static class Worker
{
    /// <summary>Runs on another thread; who awaits it goes on in the frame.</summary>
    public static Task Run(Action work, CancellationToken ct = default) => Task.Run(work, ct);

    public static Task<T> Run<T>(Func<T> work, CancellationToken ct = default) => Task.Run(work, ct);

    public static Task Run(Func<Task> work, CancellationToken ct = default) => Task.Run(work, ct);
}
