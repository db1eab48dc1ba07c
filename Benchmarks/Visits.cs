namespace Quandrel.Benchmarks;

using System.Diagnostics;
using System.Globalization;
using System.Numerics;
using Quandrel.Application;
using Quandrel.Application.GameInitialization;
using Quandrel.Application.LoadingScreen;
using Quandrel.Desktop;
using Quandrel.Playtest;
using Quandrel.Runtime;
using Quandrel.Runtime.Window;

/// <summary>What the twentieth game costs those who play the first: memory on the selection, the way into a game, and what is left of it.</summary>
internal static class Visits
{
    private const int Rounds = 3;

    private static readonly GameId[] Places = [CommonGameIds.GAME_SELECTION, CommonGameIds.GAME_HUB, CommonGameIds.HOME];

    public static void Measure(Table table)
    {
        double bare = FirstPicture.MemoryOfBareWindow();
        var (measured, slowest) = Run();
        table.Add("Memory on the selection, against a bare window", measured[0] / bare, 2, "times");
        table.Add("  ... the selection", measured[0], "MB");
        // what stays behind of a game is there after each further round; what the driver holds for a moment is not
        table.Add("  ... after visiting every game again, against once", Math.Min(measured[2], measured[3]) / measured[1], 1.03, "times");
        table.Add($"From the click on a game to its first picture, fades not counted: the slowest, {slowest}", measured[^1], 500, "ms");
    }

    /// <summary>Plays in a process of its own, and writes down what it measures.</summary>
    public static int Play()
    {
        var data = Directory.CreateTempSubdirectory("visits-");
        Product.DataFolder = data.FullName;
        using var world = new World();
        world.Log.Written += static entry => { if (entry.Level == LogLevel.Error) Console.Error.WriteLine(entry.Text); };
        using var end = new CancellationTokenSource();
        using var window = new GameWindow(Product.Name, 960) { IsOnlyWatched = true };
        GameStart.Begin(end.Token).Forget();
        GameStart.Prepare(end.Token).Forget();
        Play(new Player(end.Token, []), end).Forget();
        window.Run(world, end.Token);
        data.Delete(recursive: true);
        return world.Log.Errors == 0 ? 0 : 1;
    }

    /// <summary>Closes the window at the end of the tour, however it ends.</summary>
    private static async Task Play(Player player, CancellationTokenSource end)
    {
        try { await Tour(player); }
        finally { end.Cancel(); }
    }

    private static (double[] Measured, string Slowest) Run()
    {
        using var process = Branch.Start("visits");
        var numbers = new List<double>();
        string slowest = "";
        while (process.StandardOutput.ReadLine() is { } line)
            if (double.TryParse(line, CultureInfo.InvariantCulture, out double number)) numbers.Add(number);
            else slowest = line;
        process.WaitForExit();
        return process.ExitCode == 0 ? ([.. numbers], slowest) : throw new InvalidOperationException("The tour through all games did not come to its end.");
    }

    private static async Task Tour(Player player)
    {
        await player.Press("Accept all");
        await Report(player);
        (double Time, string Game) slowest = default;
        for (int round = 0; round < Rounds; round++)
        {
            foreach (var game in GameManifest.Games)
            {
                if (Places.Contains(game.Inert.GameId)) continue;
                double time = await Visit(player, game.Inert.DisplayName);
                if (time > slowest.Time) slowest = (time, game.Inert.DisplayName);
            }

            await Report(player);
        }

        Console.WriteLine(slowest.Time.ToString(CultureInfo.InvariantCulture));
        Console.WriteLine(slowest.Game);
    }

    /// <returns>The milliseconds behind the loading screen.</returns>
    private static async Task<double> Visit(Player player, string game)
    {
        await player.PickGame(game);
        await player.Until(static () => IsCovered, "the loading screen");
        long covered = Stopwatch.GetTimestamp();
        await player.Until(static () => !IsCovered, "the game");
        double time = Stopwatch.GetElapsedTime(covered).TotalMilliseconds;
        await player.Rest(2);
        await GameCards.Leave(player, game);
        return time;
    }

    /// <summary>Between the last moment of its coming, when the name has grown, and the first of its going.</summary>
    private static bool IsCovered =>
        Scenes.Find<LoadingScreenBehaviour>() is { } screen && screen._canvasGroup.Alpha >= 1 && screen._gameIcon.Transform.LocalScale == Vector3.One;

    /// <summary>Megabytes, once the selection has come to rest.</summary>
    private static async Task Report(Player player)
    {
        await player.See("Choose a game");
        await player.Rest(4);
        Console.WriteLine(Environment.WorkingSet / 1048576);
    }
}
