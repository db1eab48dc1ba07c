namespace Quandrel.Playtest;

using System.Diagnostics;
using Quandrel.Application;
using Quandrel.Application.LoadingScreen;
using Quandrel.Desktop;
using Quandrel.Runtime;
using Quandrel.Runtime.Window;
using Quandrel.Shared;

/// <summary>
/// One play-through from start to end, in a world, a data folder, a time and a chance of its own. It holds if the script came to
/// its end and nothing was logged as an error but what the script announced.
/// </summary>
internal sealed class PlayRun(Playthrough script, string? pictures, bool isForPeople, bool isWide)
{
    private const int MostPictures = 90;

    private const int Width = 540, GreatestWidth = 720, Height = 960;

    /// <summary>Also without a window the screens are painted now and then: an icon that is missing, or a face that fails, is noticed then
    /// only.</summary>
    private const int FramesPerGlance = 30;

    private readonly string name = script.GetType().Name;
    /// <summary>Pictures that nobody has chosen may show the moment between two scenes.</summary>
    private const string ByTheClock = "every";

    private readonly List<string> errors = [];
    private readonly List<string> announced = [];
    private readonly TextCheck texts = new();
    private DateTime now = script.Begins;
    private GameWindow? window;
    private Tape? tape;
    private long frames;
    private int taken;
    private bool isDue;

    /// <summary>So many frames lie between pictures that are taken whatever happens, but for those of the loading screen; 0 for none.</summary>
    public int Every { get; init; }

    /// <summary>Whether it tells which texts could not be read. With pictures it always does.</summary>
    public bool ChecksTexts { get; init; }

    /// <summary>Where to keep what it sounds like; with it comes a table of all sounds.</summary>
    public string? Sound { get; init; }

    /// <summary>Where the game keeps its files until the play is over. None: somewhere.</summary>
    public DirectoryInfo? Data { get; init; }

    public int Run()
    {
        var data = Data ?? Directory.CreateTempSubdirectory("play-");
        Product.DataFolder = data.FullName;
        Worker.RunsAtOnce = true;
        long began = Stopwatch.GetTimestamp();
        LogBook.Process.Written += Note;
        using var sound = Sound is null ? null : new WaveFile(Sound);
        if (sound is not null) tape = new(sound);
        using (var watch = new FrameWatch(name))
        {
            Visit(script.Start, script.Play, watch);
            if (script is IReturning returning)
                for (int i = 0; i < returning.Returns && errors.Count == 0; i++) Visit(GameStart.Begin, returning.PlayAgain, watch);
        }

        window?.Dispose();
        data.Delete(recursive: true);
        foreach (string error in errors) Console.Error.WriteLine($"  {error}");
        foreach (string fault in texts.Faults) Console.WriteLine($"  Text: {fault}");
        if (tape is not null)
        {
            foreach (string line in HearingTest.Table(tape)) Console.WriteLine($"  {line}");
            foreach (string fault in HearingTest.Faults(tape)) Console.WriteLine($"  Sound: {fault}");
        }

        double seconds = Stopwatch.GetElapsedTime(began).TotalSeconds;
        Console.WriteLine($"{name}: {(errors.Count == 0 ? "held" : "FAILED")}, {frames} frames in {seconds:0.0} s");
        return errors.Count == 0 ? 0 : 1;
    }

    /// <summary>From the start of the game until its window closes.</summary>
    private void Visit(Func<CancellationToken, Task> start, Func<Player, Task> play, FrameWatch watch)
    {
        using var world = new World { Random = new Random(script.Seed) };
        using var end = new CancellationTokenSource();
        world.Log.Written += Note;
        (world.Clock.StartUtc, world.Clock.Zone) = (now, TimeZoneInfo.Utc);
        DeveloperKeys.AreToolsShown &= pictures is null;
        if (isForPeople || pictures is not null) window ??= new(name, Height, isHidden: !isForPeople) { IsOnlyWatched = true };
        world.Get<SoundSystem>().Output = tape;
        GameView.Resize(isWide ? GreatestWidth : Width, Height);
        var player = new Player(end.Token, announced);
        var played = PlayScript(start, play, player);
        if (isForPeople) Show(world, played, end);
        else Step(world, played, player, watch);
        frames += world.Clock.FrameCount;
        now = world.Clock.UtcNow;
        end.Cancel();
    }

    private void Show(World world, Task played, CancellationTokenSource end)
    {
        EndWindow(played, end).Forget();
        window!.Run(world, end.Token);
        if (!played.IsCompleted) errors.Add("The window was closed before the end.");
    }

    private void Step(World world, Task played, Player player, FrameWatch watch)
    {
        while (!played.IsCompleted)
        {
            watch.Begin();
            world.Step();
            watch.End();
            tape?.Advance();
            if (world.Clock.FrameCount % FramesPerGlance == 0) world.Get<CanvasSystem>().Draw();
            long frame = world.Clock.FrameCount;
            if ((ChecksTexts || pictures is not null) && texts.Look(frame)) player.DuePicture ??= NextPicture("texts", frame);
            isDue |= Every > 0 && frame % Every == 0;
            if (isDue && !world.Get<Cover>().IsThere)
            {
                isDue = false;
                player.DuePicture ??= NextPicture(ByTheClock, frame);
            }

            if (player.DuePicture is not { } picture) continue;
            player.DuePicture = null;
            bool isFull = window?.TakePicture(world, Path.Combine(pictures!, picture + ".png")) != false;
            if (!isFull && !picture.StartsWith(ByTheClock, StringComparison.Ordinal)) errors.Add($"The picture \"{picture}\" is empty.");
        }
    }

    private string? NextPicture(string why, long frame) => taken < MostPictures ? $"{why}-{++taken:00}-{frame}" : null;

    private async Task PlayScript(Func<CancellationToken, Task> start, Func<Player, Task> play, Player player)
    {
        try
        {
            await start(player.End);
            await play(player);
        }
        catch (PlayException error) { errors.Add(error.Message); }
        catch (Exception error) { errors.Add($"{error.GetType().Name}: {error.Message}{OwnPlaces(error)}"); }
    }

    private static async Task EndWindow(Task played, CancellationTokenSource end)
    {
        await played;
        end.Cancel();
    }

    private void Note(LogEntry entry)
    {
        if (entry.Level != LogLevel.Error) return;
        lock (errors)
            if (!announced.Exists(entry.Text.Contains)) errors.Add($"Logged: {entry.Text}{OwnPlaces(entry.Exception)}");
    }

    /// <summary>Where in our own code it happened.</summary>
    private static string OwnPlaces(Exception? error) =>
        string.Concat((error?.StackTrace ?? "").Split('\n').Where(static line => line.Contains("Quandrel."))
            .Select(static line => Environment.NewLine + "  " + line.TrimEnd()));
}
