namespace Quandrel.Benchmarks;

using System.Diagnostics;
using Quandrel.Application;
using Quandrel.Application.SaveState;
using Quandrel.Art;
using Quandrel.Desktop;
using Quandrel.Playtest;
using Quandrel.Runtime;
using Quandrel.Runtime.Window;

/// <summary>The whole house without a window, in a data folder of its own, and somebody who plays in it.</summary>
internal sealed class PlayedHouse : IDisposable
{
    /// <summary>So many rounds are measured, and the quickest counts: the compiler or other business may have held up the others.</summary>
    private const int Rounds = 4;

    private readonly DirectoryInfo data = Directory.CreateTempSubdirectory("house-");
    private readonly World world = new() { Random = new Random(1) };

    public PlayedHouse(string save)
    {
        Product.DataFolder = data.FullName;
        Playthrough.Store(save);
        GameStart.Begin().Forget();
        Drive(Player.Press("Accept all"));
    }

    public Player Player { get; } = new(default, []);

    /// <returns>Milliseconds until then, waiting for shapes that workers still make included, and those of the longest frame.</returns>
    public (double All, double Longest) Drive(Task until)
    {
        long start = Stopwatch.GetTimestamp();
        double longest = 0;
        while (!until.IsCompleted)
        {
            long began = Stopwatch.GetTimestamp();
            world.Step();
            longest = Math.Max(longest, Stopwatch.GetElapsedTime(began).TotalMilliseconds);
            if (MeshCatalogue.IsBusy) Thread.Sleep(1);      // or a quiet computer plays half a minute before they are made
        }

        until.GetAwaiter().GetResult();
        return (Stopwatch.GetElapsedTime(start).TotalMilliseconds, longest);
    }

    /// <summary>What a frame takes without drawing, if nothing has gone wrong.</summary>
    public double MeasureFrame()
    {
        double frame = double.MaxValue;
        for (int round = 0; round < Rounds; round++) frame = Math.Min(frame, Stopped.Median(world.Step, 300));
        if (world.Log.Errors > 0) throw new InvalidOperationException(world.Log.Entries.First(static entry => entry.Level == LogLevel.Error).Text);
        return frame;
    }

    /// <summary>From one picture to the next, without the frame that is played in between.</summary>
    /// <returns>Milliseconds: the middle of all pictures, and of what all cores together did for one.</returns>
    public (double Time, double Work) MeasurePicture(GameWindow window, int pictures)
    {
        double[] times = new double[pictures], works = new double[pictures];
        for (int i = -2; i < pictures; i++)     // the first two make what is kept
        {
            world.Step();
            var before = Environment.CpuUsage.TotalTime;
            long began = Stopwatch.GetTimestamp();
            window.Show(world);
            if (i < 0) continue;
            times[i] = Stopwatch.GetElapsedTime(began).TotalMilliseconds;
            works[i] = (Environment.CpuUsage.TotalTime - before).TotalMilliseconds;
        }

        return (times.Order().ElementAt(pictures / 2), works.Order().ElementAt(pictures / 2));
    }

    public int CountDrawCalls(GameWindow window)
    {
        window.Show(world);
        window.Show(world);     // the first one also makes what is drawn once and kept
        return window.Cost.Calls;
    }

    public void Dispose()
    {
        world.Dispose();
        data.Delete(recursive: true);
    }
}
