/*
 * Measures what saving a large state costs the game, in two ways: put off to the next frame, where
 * the step is timed, and written at once, where the call itself is timed. LongPlayed first makes a
 * state of at least 200 KB, which is written to a temporary file that the controller then works
 * on. The controller is disposed before the file is deleted.
 */
namespace Quandrel.Benchmarks;

using System.Diagnostics;
using Quandrel.Application.SaveState;
using Quandrel.Runtime;

/// <summary>What a change costs somebody who has played for years.</summary>
internal static class Saving
{
    private const int Kilobytes = 200, Runs = 100;

    public static void Measure(Table table)
    {
        using var world = new World();
        string path = Path.Combine(Path.GetTempPath(), Path.GetRandomFileName());
        var file = new SaveStateFileAccess(path);
        file.WriteJson(LongPlayed());
        using (var save = new SaveStateController(file, default))
        {
            save.GetCurrentState();
            var frames = new double[Runs];
            // The hundred rounds below zero only warm up; their times are dropped.
            for (int i = -Runs; i < Runs; i++)
            {
                save.ModifyState(new IncreaseSessionCountCommand(), SerializationTime.NextFrame);
                long start = Stopwatch.GetTimestamp();
                world.Step();
                if (i >= 0) frames[i] = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
                Thread.Sleep(5);        // the worker writes meanwhile
            }

            Array.Sort(frames);
            // After sorting, index 100 * 19 / 20 = 95 has just four times above it, so this is
            // about the slowest frame of twenty. It may take half a frame, 8.33 ms.
            table.Add($"A slow frame (of 20) while {new FileInfo(path).Length / 1024} KB are saved behind the game",
                frames[Runs * 19 / 20], 1000.0 / 60 / 2, "ms");
            double atOnce = Stopped.Median(() => save.ModifyState(new IncreaseSessionCountCommand(), SerializationTime.Instant), 50, 20);
            table.Add("  ... through to the disk at once", atOnce, "ms");
        }

        File.Delete(path);
    }

    private static byte[] LongPlayed()
    {
        var document = new ApplicationSaveState { InventoryItems = [], VisitedGames = [] };
        for (int i = 0; i < 40; i++) document.VisitedGames.Add($"game{i}");
        var text = new System.Buffers.ArrayBufferWriter<byte>();
        // The size is known only once written, so each pass adds 500 items and writes the whole
        // document again from the start of the buffer. The last pass is the one returned.
        while (text.WrittenCount < Kilobytes * 1024)
        {
            for (int i = 0; i < 500; i++) document.InventoryItems.Add(new());
            text.ResetWrittenCount();
            SaveStateJson.Write(text, document);
        }

        return text.WrittenSpan.ToArray();
    }
}
