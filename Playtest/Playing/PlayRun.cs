namespace Quandrel.Playtest;

using System.Diagnostics;
using Quandrel.Application;
using Quandrel.Runtime;
using Quandrel.Runtime.Window;

/// <summary>
/// One play-through from start to end, in a world, a data folder, a time and a chance of its own. It holds if the script came to
/// its end and nothing was logged as an error but what the script announced.
/// </summary>
internal sealed class PlayRun(Playthrough script, string? pictures, bool isForPeople)
{
    private const int Width = 540, Height = 960;

    private readonly List<string> errors = [];
    private readonly CancellationTokenSource end = new();

    public int Run()
    {
        string name = script.GetType().Name;
        var data = Directory.CreateTempSubdirectory("play-");
        Product.DataFolder = data.FullName;
        Worker.RunsAtOnce = true;
        long began = Stopwatch.GetTimestamp(), frames;
        var player = new Player(end.Token);
        LogBook.Process.Written += entry => Note(entry, player);
        using (var watch = new FrameWatch(name))
        {
            using var world = new World { Random = new Random(script.Seed) };
            world.Log.Written += entry => Note(entry, player);
            (world.Clock.StartUtc, world.Clock.Zone) = (script.Begins, TimeZoneInfo.Utc);
            GameView.Resize(Width, Height);
            Play(world, player, watch);
            frames = world.Clock.FrameCount;
            end.Cancel();
        }

        data.Delete(recursive: true);
        foreach (string error in errors) Console.Error.WriteLine($"  {error}");
        double seconds = Stopwatch.GetElapsedTime(began).TotalSeconds;
        Console.WriteLine($"{name}: {(errors.Count == 0 ? "held" : "FAILED")}, {frames} frames in {seconds:0.0} s");
        return errors.Count == 0 ? 0 : 1;
    }

    private void Play(World world, Player player, FrameWatch watch)
    {
        using var window = isForPeople || pictures is not null
            ? new GameWindow(script.GetType().Name, Height, isHidden: !isForPeople) { IsOnlyWatched = true }
            : null;
        var play = PlayScript(player);
        if (isForPeople)
        {
            EndWindow(play).Forget();
            window!.Run(world, end.Token);
            if (!play.IsCompleted) errors.Add("The window was closed before the end.");
            return;
        }

        while (!play.IsCompleted)
        {
            watch.Begin(world.Clock.FrameCount);
            world.Step();
            if (player.DuePicture is not { } picture) continue;
            player.DuePicture = null;
            if (window?.TakePicture(world, Path.Combine(pictures!, picture + ".png")) == false) errors.Add($"The picture \"{picture}\" is empty.");
        }
    }

    private async Task PlayScript(Player player)
    {
        try
        {
            await script.Start(end.Token);
            await script.Play(player);
        }
        catch (PlayException error) { errors.Add(error.Message); }
        catch (Exception error) { errors.Add($"{error.GetType().Name}: {error.Message}{OwnPlaces(error)}"); }
    }

    private async Task EndWindow(Task play)
    {
        await play;
        end.Cancel();
    }

    private void Note(LogEntry entry, Player player)
    {
        if (entry.Level != LogLevel.Error) return;
        lock (errors)
            if (!player.Announced.Exists(entry.Text.Contains)) errors.Add($"Logged: {entry.Text}{OwnPlaces(entry.Exception)}");
    }

    /// <summary>Where in our own code it happened.</summary>
    private static string OwnPlaces(Exception? error) =>
        string.Concat((error?.StackTrace ?? "").Split('\n').Where(static line => line.Contains("Quandrel."))
            .Select(static line => Environment.NewLine + "  " + line.TrimEnd()));
}
