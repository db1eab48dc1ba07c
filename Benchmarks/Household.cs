/*
 * Opens a home twice, empty and with 400 things, and reports what the things add. Save writes the
 * saved state as JSON, PlayedHouse starts the game from it, and Open plays the way into the home,
 * then rests and measures frames. The time of opening is judged by the difference between the two
 * homes, the frame by itself against an eighth of a sixtieth of a second, about 2.08 ms.
 */
namespace Quandrel.Benchmarks;

using System.Text.Json.Nodes;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>A home whose every section is open and full of things, beside one with nothing in it.</summary>
internal static class Household
{
    private const int Things = 400, PerRow = 26, Apart = 3;
    private const double EighthOfFrame = 1000.0 / 60 / 8;

    private static readonly string[] Sections =
    [
        "start", "garden", "yard", "house", "kitchen", "bedroom", "terrace", "orchard", "playroom", "bathroom", "court", "camp", "beach", "blossom",
    ];

    private static readonly string[] Kinds = ["Sofa", "Plant", "Chair", "Bookshelf", "Tree", "Bed", "Floor Lamp", "Bench", "Campfire", "Toy Chest"];

    public static void Measure(Table table)
    {
        // Both switches are static and outlive this method, so they are set before the first house
        // opens and put back at the end for the benchmarks that follow.
        Worker.RunsAtOnce = true;
        MeshCatalogue.MakesAhead = true;        // as for players
        Open(0);        // compiles
        var empty = Open(0);
        var full = Open(Things);
        table.Add($"A frame at home among {Things} things without drawing", full.Frame, EighthOfFrame, "ms");
        table.Add("  ... among none", empty.Frame, "ms");
        // Subtracting the empty home leaves out what opening costs anyway: 2000 ms against 800 ms
        // count as 1200 ms.
        table.Add("They keep the home from opening for", full.Opening - empty.Opening, 1500, "ms");
        table.Add("  ... the longest frame of it", full.Longest, "ms");
        Worker.RunsAtOnce = MeshCatalogue.MakesAhead = false;
    }

    private static (double Opening, double Longest, double Frame) Open(int things)
    {
        using var house = new PlayedHouse(Save(things));
        house.Drive(house.Player.Press("Home"));
        // Drive steps the world until the button is seen; the rest that follows is not part of the
        // opening time.
        var (opening, longest) = house.Drive(house.Player.See("Open Inventory"));
        house.Drive(house.Player.Rest(3));
        return (opening, longest, house.MeasureFrame());
    }

    private static string Save(int things)
    {
        var items = new JsonArray();
        // Things stand in rows of 26, 3 apart. Thing 30 is fifth in the second row: X = -39 + 4 *
        // 3 = -27 and Z = -7 + 1 * 3 = -4.
        for (int i = 0; i < things; i++)
            items.Add(new JsonObject
            {
                ["Guid"] = Convert.ToBase64String(new Guid(i + 1, 0, 0, new byte[8]).ToByteArray()),
                ["ItemId"] = Kinds[i % Kinds.Length],
                ["Position"] = new JsonObject { ["X"] = -39 + i % PerRow * Apart, ["Y"] = 0, ["Z"] = -7 + i / PerRow * Apart },
                ["RotationIndex"] = i % 4,
            });
        var grid = new JsonObject
        {
            ["UnlockedSectionIds"] = new JsonArray([.. Sections.Select(static id => JsonValue.Create(id))]), ["GridItems"] = items
        };
        return new JsonObject
        {
            ["SessionCount"] = 3,
            ["FirstTimeUserExperienceSaveState"] = new JsonObject { ["HasBuiltEnoughGridSectionAtHomeToAccessTheHouse"] = true },
            ["GameSaveStates"] = new JsonObject { ["home"] = new JsonObject { ["GridSaveState"] = grid } },
        }.ToJsonString();
    }
}
