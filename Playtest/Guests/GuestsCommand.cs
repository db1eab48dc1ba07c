namespace Quandrel.Playtest;

using System.Diagnostics;
using Quandrel.Desktop;
using Quandrel.Runtime;
using Quandrel.Shared.Legacy;

/// <summary>
/// Sends a guest to every game of the list and of the tree, from every past, as many at a time as there are cores; or one of them, whom one
/// may watch.
/// </summary>
internal static class GuestsCommand
{
    private const int LinesToldOfEach = 12;
    private const string Usage = "guests [PLACE] [new | coins | hour] [SEED | --seeds COUNT] [--window | --pictures DIR] [--wide]";

    /// <param name="arguments">Any of what names a guest: those who fit come, and one alone plays in this process.</param>
    public static int Run(string[] arguments)
    {
        string? pictures = null;
        bool isForPeople = false, isWide = false;
        IReadOnlyList<string> places = FindPlaces();
        IReadOnlyList<Past> pasts = Past.All;
        IReadOnlyList<int> seeds = [1];
        for (int i = 0; i < arguments.Length; i++)
        {
            string word = arguments[i], next = arguments.ElementAtOrDefault(i + 1) ?? "";
            if (word == "--pictures" && next != "") (pictures, i) = (next, i + 1);
            else if (word == "--seeds" && int.TryParse(next, out int count)) (seeds, i) = ([.. Enumerable.Range(1, count)], i + 1);
            else if (word == "--window") isForPeople = true;
            else if (word == "--wide") isWide = true;
            else if (int.TryParse(word, out int seed)) seeds = [seed];
            else if (pasts.Where(past => past.Name == word).ToList() is [_] past) pasts = past;
            else if (places.Where(place => IsCalled(place, word)).ToList() is [_] place) places = place;
            else
            {
                Console.Error.WriteLine($"\"{word}\" is neither a place nor a past.\n{Usage}\nPlaces: {string.Join(", ", places)}");
                return 2;
            }
        }

        var guests = (from seed in seeds from place in places from past in pasts select new Guest(place, past, seed)).ToList();
        return guests is [var one] ? new PlayRun(one, pictures, isForPeople, isWide).Run() : RunAll(guests);
    }

    private static int RunAll(List<Guest> guests)
    {
        int unhappy = 0;
        var clock = Stopwatch.StartNew();
        Parallel.ForEach(guests, new() { MaxDegreeOfParallelism = Environment.ProcessorCount }, guest =>
        {
            var (code, said) = Send(guest);
            if (code == 0) return;
            Interlocked.Increment(ref unhappy);
            string last = string.Join('\n', said.TrimEnd().Split('\n').TakeLast(LinesToldOfEach));
            Console.WriteLine($"\n./playtest guests {guest}\n{last}");
        });
        Console.WriteLine($"{guests.Count} guests in {clock.Elapsed.TotalSeconds:0} s, {unhappy} of them unhappy");
        return unhappy == 0 ? 0 : 1;
    }

    private static (int Code, string Said) Send(Guest guest)
    {
        using var process = Process.Start(new ProcessStartInfo("dotnet", [typeof(GuestsCommand).Assembly.Location, "guests", .. guest.ToString().Split(' ')])
        {
            RedirectStandardOutput = true, RedirectStandardError = true,
        })!;
        var complaints = process.StandardError.ReadToEndAsync();
        string said = process.StandardOutput.ReadToEnd();
        process.WaitForExit();
        return (process.ExitCode, said + complaints.Result);
    }

    private static bool IsCalled(string place, string word) => Guest.Shorten(place).Equals(Guest.Shorten(word), StringComparison.OrdinalIgnoreCase);

    private static IReadOnlyList<string> FindPlaces()
    {
        using var world = new World();
        AllContent.Register();
        return [.. GameCards.All, .. ArcadeGame.All.Select(static game => game.Name)];
    }
}
