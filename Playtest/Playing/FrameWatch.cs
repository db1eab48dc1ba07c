namespace Quandrel.Playtest;

/// <summary>Ends the process when a frame does not end: a loop that never lets go of the thread can't be stopped otherwise.</summary>
internal sealed class FrameWatch : IDisposable
{
    private static readonly TimeSpan Longest = TimeSpan.FromSeconds(10);

    private readonly Timer timer;
    private long frame;

    public FrameWatch(string name) => timer = new(_ =>
    {
        Console.Error.WriteLine($"{name}: FAILED, frame {frame} has taken more than {Longest.TotalSeconds} s");
        Environment.Exit(3);
    });

    public void Begin(long number)
    {
        frame = number;
        timer.Change(Longest, Timeout.InfiniteTimeSpan);
    }

    public void Dispose() => timer.Dispose();
}
