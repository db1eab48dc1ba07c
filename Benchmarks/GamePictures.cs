namespace Quandrel.Benchmarks;

using System.Diagnostics;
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

    private static string[] smallGames = [];

    public static void Measure(Table table)
    {
        var all = MeasureAll().OrderByDescending(static game => game.Milliseconds).ToList();
        table.Add($"A picture of the slowest game, {all[0].Name}", all[0].Milliseconds, Longest, "ms");
        table.Add("  ... of the one in the middle", all[all.Count / 2].Milliseconds, Longest, "ms");
    }

    /// <summary>Game by game. On a busy computer the work of all cores together tells more than the time.</summary>
    public static int Tell()
    {
        foreach (var (name, milliseconds, work) in MeasureAll()) Console.WriteLine($"{name,-20}{milliseconds,8:0.0} ms{work,8:0} ms of all cores");
        return 0;
    }

    private static IEnumerable<(string Name, double Milliseconds, double Work)> MeasureAll()
    {
        Worker.RunsAtOnce = true;
        using var window = new GameWindow("Benchmark", 960, isHidden: true);
        string[] tree = [];
        foreach (string game in GameCards.All)
        {
            yield return MeasureOne(window, game, null);
            if (game == Tree) tree = [.. smallGames];
        }

        foreach (string game in tree) yield return MeasureOne(window, Tree, game);
        Worker.RunsAtOnce = false;
    }

    /// <param name="small">A game of the tree, through which it is entered.</param>
    private static (string Name, double Milliseconds, double Work) MeasureOne(GameWindow window, string game, string? small)
    {
        using var house = new PlayedHouse(Save);
        house.Drive(house.Player.PickGame(game));
        house.Drive(house.Player.Rest(Arriving));
        if (game == Tree) smallGames = [.. ArcadeGame.All.Select(static one => one.Name)];
        if (small is not null)
        {
            house.Drive(house.Player.PickFromList(small));
            house.Drive(house.Player.Rest(Arriving));
        }

        var (time, work) = house.MeasurePicture(window, Pictures);
        return (small ?? game, time, work);
    }
}
