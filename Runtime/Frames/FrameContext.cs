namespace Quandrel.Runtime;

using System.Collections.Concurrent;

/// <summary>Brings the results of workers back to the thread that plays the world, at the start of its next frame.</summary>
internal sealed class FrameContext : SynchronizationContext
{
    private readonly ConcurrentQueue<(SendOrPostCallback Call, object? State)> calls = new();
    private readonly Thread home = Thread.CurrentThread;

    public override void Post(SendOrPostCallback call, object? state) => calls.Enqueue((call, state));

    public override void Send(SendOrPostCallback call, object? state)
    {
        if (Thread.CurrentThread != home) throw new InvalidOperationException("A worker must not wait for the frame.");
        call(state);
    }

    public override SynchronizationContext CreateCopy() => this;

    public void Run()
    {
        for (int n = calls.Count; n > 0 && calls.TryDequeue(out var next); n--)
        {
            try { next.Call(next.State); }
            catch (Exception error) { Log.Error(error, "A call brought back to the frame"); }
        }
    }
}
