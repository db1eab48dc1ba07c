namespace Quandrel.Benchmarks;

using System.Diagnostics;
using Quandrel.Desktop;
using Quandrel.Playtest;
using Quandrel.Runtime;
using Quandrel.Runtime.Window;
using Quandrel.Shared.Legacy;

/// <summary>
/// What one picture of each game takes, in the window as players have it. On a computer without a graphics card its processor draws: there
/// the slowest game must still show 30 pictures a second.
/// </summary>
internal static class GamePictures
{
    private const int Pictures = 40;
    private const string Tree = "Arcade";
    private const double Longest = 1000 / 30.0, Arriving = 6;

    private const string Save = """
        {
            "SessionCount": 3, "ExperienceSaveState": { "Level": 12 }, "BoostTokens": { "HasReceivedFreeTutorialTokens": true },
            "FirstTimeUserExperienceSaveState": {
                "FirstGame": "piledelve", "HasSeenGameHubFirstPhase": true, "HasSeenGameHubSecondPhase": true, "HasSeenChestSlotTutorial": true,
                "HasSeenSecondChest": true, "HasSeenItemTutorial": true, "HasBuiltAnyGridSectionAtHome": true, "HasSpentSoftCurrencyOnAnyGridSection": true,
                "HasBuiltEnoughGridSectionAtHomeToAccessGames": true, "HasBuiltEnoughGridSectionAtHomeToAccessTheHouse": true
            }
        }
        """;

    public static void Measure(Table table)
    {
        var all = MeasureAll([]).OrderByDescending(static game => game.Milliseconds).ToList();
        table.Add($"A picture of the slowest game, {all[0].Name}", all[0].Milliseconds, Longest, "ms");
        table.Add("  ... of the one in the middle", all[all.Count / 2].Milliseconds, Longest, "ms");
    }

    /// <summary>Game by game. On a busy computer the work of all cores together tells more than the time.</summary>
    /// <param name="games">Only these; all where none is named.</param>
    public static int Tell(string[] games)
    {
        foreach (var (name, milliseconds, work) in MeasureAll(games)) Console.WriteLine($"{name,-20}{milliseconds,8:0.0} ms{work,8:0} ms of all cores");
        return 0;
    }

    private static IEnumerable<(string Name, double Milliseconds, double Work)> MeasureAll(string[] games)
    {
        Worker.RunsAtOnce = true;
        using var window = new GameWindow("Benchmark", 960, isHidden: true);
        foreach (string game in GameCards.All)
            if (IsAsked(game)) yield return MeasureOne(window, game, null);
        foreach (string game in FindSmallGames())
            if (IsAsked(game)) yield return MeasureOne(window, Tree, game);
        Worker.RunsAtOnce = false;

        bool IsAsked(string game) => games.Length == 0 || games.Contains(game, StringComparer.OrdinalIgnoreCase);
    }

    private static string[] FindSmallGames()
    {
        using var world = new World();
        AllContent.Register();
        return [.. ArcadeGame.All.Select(static game => game.Name)];
    }

    /// <param name="small">A game of the tree, through which it is entered.</param>
    private static (string Name, double Milliseconds, double Work) MeasureOne(GameWindow window, string game, string? small)
    {
        using var house = new PlayedHouse(Save);
        house.Drive(house.Player.PickGame(game));
        house.Drive(house.Player.Rest(Arriving));
        if (small is not null)
        {
            house.Drive(house.Player.PickFromList(small));
            house.Drive(house.Player.Rest(Arriving));
        }

        var (time, work) = house.MeasurePicture(window, Pictures);
        return (small ?? game, time, work);
    }
}
