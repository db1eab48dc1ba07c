namespace Quandrel.Benchmarks;

using System.Diagnostics;

/// <summary>Times a piece of work: the middle of many runs, after a warm-up.</summary>
internal static class Stopped
{
    /// <returns>Milliseconds.</returns>
    public static double Median(Action work, int runs = 300, int warmUp = 200)
    {
        for (int i = 0; i < warmUp; i++) work();
        Thread.Sleep(150);      // the compiler brings its better code
        for (int i = 0; i < warmUp; i++) work();
        var times = new double[runs];
        for (int i = 0; i < runs; i++)
        {
            long start = Stopwatch.GetTimestamp();
            work();
            times[i] = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
        }

        Array.Sort(times);
        return times[runs / 2];
    }
}
