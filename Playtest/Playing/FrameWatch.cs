namespace Quandrel.Playtest;

using System.Diagnostics;

/// <summary>
/// Ends the process when a frame does not end: a loop that never lets go of the thread can't be stopped otherwise. What counts is how
/// long the process has worked, since on a busy computer it may get no turn for a while; one that waits for itself works no more.
/// </summary>
internal sealed class FrameWatch : IDisposable
{
    private const int Interval = 500;

    private static readonly TimeSpan MostWork = TimeSpan.FromSeconds(10), LongestWait = TimeSpan.FromMinutes(3);

    private readonly string name;
    private readonly Timer timer;
    private long begun, seen;           // even numbers: between two frames
    private TimeSpan workBefore;
    private long since;

    public FrameWatch(string name) => (this.name, timer) = (name, new(_ => Look(), null, Interval, Interval));

    public void Begin() => Interlocked.Increment(ref begun);

    public void End() => Interlocked.Increment(ref begun);

    public void Dispose() => timer.Dispose();

    private void Look()
    {
        long now = Volatile.Read(ref begun);
        if (now != seen || now % 2 == 0)
        {
            (seen, workBefore, since) = (now, Environment.CpuUsage.TotalTime, Stopwatch.GetTimestamp());
            return;
        }

        var work = Environment.CpuUsage.TotalTime - workBefore;
        if (work < MostWork && Stopwatch.GetElapsedTime(since) < LongestWait) return;
        Console.Error.WriteLine($"{name}: FAILED, frame {now / 2} does not end; it has worked for {work.TotalSeconds:0} s");
        Environment.Exit(3);
    }
}
