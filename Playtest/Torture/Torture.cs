namespace Quandrel.Playtest;

using System.Collections.Concurrent;
using System.Diagnostics;
using Quandrel.Application.SaveState;
using Quandrel.Runtime;

/// <summary>
/// Treats saves as badly as life does. The game plays in processes of its own, which are killed at any moment: whatever it was told that
/// the disk has must be there. Then the saves so gained are damaged until they can no longer be read, and the game starts over each.
/// </summary>
internal static class Torture
{
    private const int Kills = 200, DamagedSaves = 2000, MostMicroseconds = 4000;

    /// <summary>What changes much of what a player owns.</summary>
    private static readonly string[] Plays = [nameof(WaitingChests), nameof(Shopping), nameof(NewLevels), nameof(PileDelve), nameof(Home)];

    public static int Run(string[] arguments)
    {
        if (arguments is [nameof(Victim), var play, var path]) return Victim.Run(play, path);
        if (arguments is [nameof(DamagedStarts), var saves, var seed, var count]) return DamagedStarts.Run(saves, int.Parse(seed), int.Parse(count));
        int kills = arguments.Length > 0 ? int.Parse(arguments[0]) : Kills, damages = arguments.Length > 1 ? int.Parse(arguments[1]) : DamagedSaves;
        var folder = Directory.CreateTempSubdirectory("torture-");
        try
        {
            var failures = new ConcurrentQueue<string>();
            var words = Plays.AsParallel().AsOrdered().Select(play => CountWords(play, folder.FullName)).ToArray();
            Parallel.For(0, kills, new() { MaxDegreeOfParallelism = Environment.ProcessorCount },
                i => Kill(i, Plays[i % Plays.Length], words[i % Plays.Length], Path.Combine(folder.FullName, $"{i}"), failures));
            Console.WriteLine($"{kills} kills, {failures.Count} of which cost something");
            int starts = Environment.ProcessorCount, before = failures.Count;
            Parallel.For(0, starts, i => StartOver(folder.FullName, i, (damages + i) / starts, failures));
            Console.WriteLine($"{damages} damaged saves, {failures.Count - before} of which cost something");
            foreach (string failure in failures.Take(20)) Console.Error.WriteLine($"  {failure}");
            return failures.IsEmpty ? 0 : 1;
        }
        finally { folder.Delete(recursive: true); }
    }

    /// <summary>How often a whole play begins or ends a write.</summary>
    private static int CountWords(string play, string folder)
    {
        var ear = new Ear();
        using var life = Start(nameof(Victim), play, Path.Combine(folder, play));
        while (life.StandardOutput.ReadLine() is { } line) ear.Hear(line);
        return ear.Words;
    }

    /// <summary>Waits for a word, and then a moment more, so that the end may come at any step of a write and between them.</summary>
    private static void Kill(int number, string play, int words, string folder, ConcurrentQueue<string> failures)
    {
        var random = new Random(number);
        var ear = new Ear();
        using var victim = Start(nameof(Victim), play, folder);
        for (int last = random.Next(1, words); ear.Words < last && victim.StandardOutput.ReadLine() is { } line;) ear.Hear(line);
        var clock = Stopwatch.StartNew();
        int microseconds = random.Next(MostMicroseconds);
        SpinWait.SpinUntil(() => clock.Elapsed.TotalMicroseconds > microseconds);
        victim.Kill();
        while (victim.StandardOutput.ReadLine() is { } line) ear.Hear(line);
        victim.WaitForExit();

        string path = Path.Combine(folder, SaveStateFileAccess.SAVE_STATE_FILENAME);
        string found = File.Exists(path) ? TellingFile.Mark(File.ReadAllBytes(path)) : "";      // none before a new player's first write
        using var world = new World();
        var save = new SaveStateController(new SaveStateFileAccess(path), default);
        save.GetCurrentState();
        if (ear.Done != "" && found != ear.Done && found != ear.Begun)
            failures.Enqueue($"{play}, killed ({number}): the disk has not what the game was told");
        else if (save.Recovery != SaveRecovery.None || world.Log.Errors > 0)
            failures.Enqueue($"{play}, killed ({number}): {world.Log.Entries[^1].Text}");
    }

    private static void StartOver(string folder, int seed, int count, ConcurrentQueue<string> failures)
    {
        using var starts = Start(nameof(DamagedStarts), folder, $"{seed}", $"{count}");
        while (starts.StandardOutput.ReadLine() is { } line)
            if (line.StartsWith(DamagedStarts.Lost, StringComparison.Ordinal)) failures.Enqueue(line[DamagedStarts.Lost.Length..]);
        starts.WaitForExit();
        if (starts.ExitCode != 0) failures.Enqueue($"The starts over damaged saves ended with code {starts.ExitCode}");
    }

    private static Process Start(params string[] arguments) =>
        Process.Start(new ProcessStartInfo("dotnet", [typeof(Torture).Assembly.Location, "torture", .. arguments])
    {
        RedirectStandardOutput = true,
        Environment = { ["DOTNET_EnableDiagnostics"] = "0" },       // who is killed leaves their sockets behind
    })!;

    /// <summary>Listens to what a <see cref="TellingFile"/> says.</summary>
    private sealed class Ear
    {
        public string Begun { get; private set; } = "";
        public string Done { get; private set; } = "";
        public int Words { get; private set; }

        public void Hear(string line)
        {
            if (line.StartsWith(TellingFile.Begun, StringComparison.Ordinal)) Begun = line[TellingFile.Begun.Length..];
            else if (line.StartsWith(TellingFile.Done, StringComparison.Ordinal)) Done = line[TellingFile.Done.Length..];
            else return;
            Words++;
        }
    }
}
