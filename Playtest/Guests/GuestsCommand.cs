/*
 * Turns the arguments into lists of places, pasts and seeds, and makes a guest for each
 * combination. A single guest plays in this process through PlayRun. More of them go to RunAll,
 * which starts this same command once per guest in a process of its own and gathers the exit
 * codes. The result is 0 if all were content, 1 if RunAll met an unhappy one, and 2 for a word it
 * can't place.
 */
namespace Quandrel.Playtest;

using System.Diagnostics;
using Quandrel.Desktop;
using Quandrel.Runtime;
using Quandrel.Shared.Legacy;

/// <summary>
/// Sends guests to every game of the list and of the tree, from every past, as many at a time as there are cores; or one, who plays in this
/// process and can be watched.
/// </summary>
internal static class GuestsCommand
{
    private const int LinesToldOfEach = 12;
    private const string Usage = "guests [PLACE] [new | coins | hour | evening] [SEED | --seeds COUNT] [--window | --pictures DIR] [--wide]";

    /// <param name="arguments">In any order; who is not ruled out by them comes.</param>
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
            // Moving i on skips the value, which would otherwise be read as a word of its own.
            if (word == "--pictures" && next != "") (pictures, i) = (next, i + 1);
            else if (word == "--seeds" && int.TryParse(next, out int count)) (seeds, i) = ([.. Enumerable.Range(1, count)], i + 1);
            else if (word == "--window") isForPeople = true;
            else if (word == "--wide") isWide = true;
            else if (int.TryParse(word, out int seed)) seeds = [seed];
            else if (pasts.Where(past => past.Name == word).ToList() is [_] past) pasts = past;
            else if (places.Where(place => Guest.Shorten(place).Equals(word, StringComparison.OrdinalIgnoreCase))
                .ToList() is [_] place) places = place;
            else
            {
                Console.Error.WriteLine(
                    $"\"{word}\" is neither a place nor a past.\n{Usage}\nPlaces: {string.Join(", ", places.Select(Guest.Shorten))}");
                return 2;
            }
        }

        // Two seeds, one place and four pasts make eight guests.
        var guests = (from seed in seeds from place in places from past in pasts select new Guest(place, past, seed)).ToList();
        return guests is [var one] ? new PlayRun(one, pictures, isForPeople, isWide).Run() : RunAll(guests).GetAwaiter().GetResult();
    }

    private static async Task<int> RunAll(List<Guest> guests)
    {
        int unhappy = 0;
        var clock = Stopwatch.StartNew();
        await Parallel.ForEachAsync(guests, async (guest, end) =>
        {
            // The guest's text is split into place, past and seed, which works because Shorten
            // takes the spaces out of the place. These three leave the child just one guest, so it
            // plays him itself and starts no further processes.
            var (code, said) = await PlayProcess.Run(["guests", .. guest.ToString().Split(' ')], end);
            if (code == 0) return;
            // Guests end on several threads at once, so a plain increment could lose some.
            Interlocked.Increment(ref unhappy);
            Console.WriteLine($"\n./playtest guests {guest}\n{string.Join('\n', said.TrimEnd().Split('\n').TakeLast(LinesToldOfEach))}");
        });
        Console.WriteLine($"{guests.Count} guests in {clock.Elapsed.TotalSeconds:0} s, {unhappy} of them unhappy");
        return unhappy == 0 ? 0 : 1;
    }

    private static IReadOnlyList<string> FindPlaces()
    {
        using var world = new World();
        AllContent.Register();
        // The list is filled before the world is disposed of.
        return [.. GameCards.All, .. ArcadeGame.All.Select(static game => game.Name)];
    }
}
