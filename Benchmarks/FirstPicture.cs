/*
 * Times child processes started through Branch with "first-picture" and "game" or "bare"; Program
 * passes the second word on to Show, which runs in the child. The two sides talk through standard
 * output: the child writes "drawn" once its picture is up, and Start stops its clock at that line.
 * The bare window also writes its megabytes, which MemoryOfBareWindow reads and Visits takes as
 * its measure.
 */
namespace Quandrel.Benchmarks;

using System.Diagnostics;
using System.Globalization;
using Quandrel.Application;
using Quandrel.Desktop;
using Quandrel.Runtime;
using Quandrel.Runtime.Window;
using Raylib_cs;

/// <summary>How long people wait for the first picture, beside a program that only opens a window and draws a triangle.</summary>
internal static class FirstPicture
{
    private const int Runs = 7;

    public static void Measure(Table table)
    {
        double game = Start("game"), bare = Start("bare");
        table.Add("From the start to the first picture, against a bare window", game / bare, 1.7, "times");
        table.Add("  ... the game", game, "ms");
        table.Add("  ... the bare window", bare, "ms");
    }

    /// <returns>Megabytes: the window library, the driver and the runtime take that much, whoever uses them.</returns>
    public static double MemoryOfBareWindow()
    {
        using var process = Branch.Start("first-picture", "bare");
        double memory = double.Parse(process.StandardOutput.ReadLine()!, CultureInfo.InvariantCulture);
        process.WaitForExit();
        return memory;
    }

    public static int Show(bool isGame)
    {
        if (isGame) ShowGame();
        else ShowTriangle();
        Console.WriteLine("drawn");
        return 0;
    }

    private static void ShowGame()
    {
        using var world = new World();
        var rehearsal = GameStart.Rehearse();
        using var window = new GameWindow(Product.Name, 960);
        // The rehearsal was begun before the window opened, so the two can overlap; it has to be
        // over before the game begins.
        rehearsal.Wait();
        GameStart.Begin().Forget();
        world.Step(2);      // the loading screen is there
        window.Show(world);
        Console.WriteLine("drawn");
        // Ends the process on the spot, so neither the window nor the world is disposed and
        // control does not return to Show.
        Environment.Exit(0);
    }

    private static void ShowTriangle()
    {
        Raylib.SetTraceLogLevel(TraceLogLevel.Error);
        Raylib.SetConfigFlags(ConfigFlags.Msaa4xHint);
        Raylib.InitWindow(540, 960, "Bare");
        Raylib.BeginDrawing();
        Raylib.DrawTriangle(new(270, 100), new(100, 500), new(440, 500), Color.Red);
        Raylib.EndDrawing();
        // This has to come before "drawn": MemoryOfBareWindow parses the first line, while Start
        // skips whatever precedes "drawn".
        Console.WriteLine(Environment.WorkingSet / 1048576);
        Console.WriteLine("drawn");
        Environment.Exit(0);
    }

    /// <returns>Milliseconds of the fastest start.</returns>
    private static double Start(string what)
    {
        double best = double.MaxValue;
        for (int i = 0; i < Runs; i++)
        {
            long began = Stopwatch.GetTimestamp();
            using var process = Branch.Start("first-picture", what);
            while (process.StandardOutput.ReadLine() is { } line)
                if (line == "drawn") break;
            // Taken before WaitForExit, so closing the child does not count, yet the next run
            // begins only after this one has gone.
            best = Math.Min(best, Stopwatch.GetElapsedTime(began).TotalMilliseconds);
            process.WaitForExit();
        }

        return best;
    }
}
