/*
 * Checks how saves in older forms are turned into the present one. Each test hands JSON to
 * Migrate, which loads it through a SaveStateController over a MemoryFile, closes the controller
 * and parses what was written. The tests then compare parts of that tree, with Describe shortening
 * grid items to text. No change is made in between, so differences between input and output come
 * from loading and writing alone.
 */
namespace Quandrel.Tests.Application.SaveState;

using System.Text.Json.Nodes;
using System.Text.RegularExpressions;
using Quandrel.Application.SaveState;
using Quandrel.Runtime;
using Xunit;

public sealed partial class MigrationTests : IDisposable
{
    /// <summary>
    /// In the form that Describe returns: position as X,Y,Z, then the rotation index after the "r".
    /// </summary>
    private const string Slot7 = "Slot -1,0,7 r2";
    private const string Slots3 = "Slot 4,0,29 r2|Slot -3,0,23 r2|Slot 1,0,23 r2";

    private readonly World world = new();

    public void Dispose() => world.Dispose();

    /// <summary>
    /// The pedestal disappears in each row and the plant stays. Slots depend on the unlocked
    /// sections: none gives no slot, one or two give a single slot, and four give three. The steps
    /// are in the order in which the test joins them; the first is true only where an amount was
    /// spent.
    /// </summary>
    [Theory]
    [InlineData("[]", "{}", "Plant", "False False False False")]
    [InlineData("[1]", "{}", $"Plant|{Slot7}", "False True False False")]
    [InlineData("[1,2]", """{"1":20}""", $"Plant|{Slot7}", "True True True False")]
    [InlineData("[1,2,3,4]", """{"1":20}""", $"Plant|{Slots3}", "True True True True")]
    public void The_oldest_homes_are_moved_with_their_steps_and_chest_slots(string sections, string spent, string items, string steps)
    {
        var tree = Migrate($$"""
            {"SessionCount":3,"FuseSprintSaveState":{},"TimberFellSaveState":{"Score":1},"HomeSaveState":{"GridSaveState":{"PriceOfCheapestGrid":70,
            "SpentSoftCurrencyPerSection":{{spent}},"UnlockedSectionIds":{{sections}},"GridItems":[{"ItemId":"Chest Pedestal"},{"ItemId":"Plant"}]} } }
            """);
        var grid = tree["GameSaveStates"]!["home"]!["GridSaveState"]!;
        Assert.Equal(items, string.Join('|', grid["GridItems"]!.AsArray().Select(Describe)));
        // The price leaves the grid and turns up at the root under a longer name.
        Assert.Equal((false, 70), (grid.AsObject().ContainsKey("PriceOfCheapestGrid"), (int)tree["PriceOfCheapestHomeGridSection"]!));
        var first = tree["FirstTimeUserExperienceSaveState"]!;
        Assert.Equal(steps, $"{first["HasSpentSoftCurrencyOnAnyGridSection"]} {first["HasBuiltAnyGridSectionAtHome"]} "
            + $"{first["HasBuiltEnoughGridSectionAtHomeToAccessGames"]} {first["HasBuiltEnoughGridSectionAtHomeToAccessTheHouse"]}",
            ignoreCase: true);
        Assert.Equal("""{"Score":1}""", tree["GameSaveStates"]!["timberfell"]!.ToJsonString());
        // An empty record stays under its old name, while the one with content has moved.
        Assert.True(tree.ContainsKey("FuseSprintSaveState") && !tree.ContainsKey("TimberFellSaveState"));
    }

    /// <summary>
    /// The texts are compared whole, so order counts: renamed records go to the end, and an empty
    /// one keeps its name and place. In the last row "home" exists already, so both entries stay as
    /// they are.
    /// </summary>
    [Theory]
    [InlineData("""{"Home":{"a":1},"TimberFell":{"b":1},"SplashChute":{}}""", """{"SplashChute":{},"home":{"a":1},"timberfell":{"b":1}}""")]
    [InlineData("""{"TimberFell":{"b":1}}""", """{"TimberFell":{"b":1}}""")]
    [InlineData("""{"Home":{"a":1},"home":{"new":1}}""", """{"Home":{"a":1},"home":{"new":1}}""")]
    public void Records_of_games_get_plain_names_and_never_replace_a_newer_one(string games, string expected) =>
        Assert.Equal(expected, Migrate($$"""{"SessionCount":1,"ChestUnlocks":{},"GameSaveStates":{{games}}}""")["GameSaveStates"]!.ToJsonString());

    /// <summary>
    /// Of five chests the first three remain, and their type becomes "tutorial" whether it was
    /// missing or "default".
    /// </summary>
    [Fact]
    public void The_first_three_waiting_chests_stay_as_tutorial_chests()
    {
        var chests = Migrate(
            """{"SessionCount":1,"RewardChests":[{"Guid":"1"},{"Guid":"2","ConfigType":"default"},{"Guid":"3"},{"Guid":"4"},{"Guid":"5"}]}""")["RewardChests"]!;
        Assert.Equal("1tutorial 2tutorial 3tutorial", string.Join(' ', chests.AsArray().Select(chest => $"{chest!["Guid"]}{chest["ConfigType"]}")));
    }

    /// <summary>
    /// Wrong types and nulls where the migration looks for objects and lists must neither stop the
    /// load nor log an error.
    /// </summary>
    [Theory]
    [InlineData("""{"SessionCount":1,"HomeSaveState":{"GridSaveState":5,"b":1},"FirstTimeUserExperienceSaveState":null}""")]
    [InlineData("""{"SessionCount":1,"HomeSaveState":{"GridSaveState":{"GridItems":[null,7,{"ItemId":3}],"UnlockedSectionIds":4}},"RewardChests":[null]}""")]
    [InlineData("""{"SessionCount":1,"PriceOfCheapestHomeGridSection":1,"HomeSaveState":{"GridSaveState":{"PriceOfCheapestGrid":2}}}""")]
    [InlineData("""{"SessionCount":1,"GameSaveStates":null}""")]
    public void Odd_old_files_are_migrated_as_far_as_they_go(string json)
    {
        Assert.Equal(1, (int)Migrate(json)["SessionCount"]!);
        Assert.DoesNotContain(world.Log.Entries, entry => entry.Level == LogLevel.Error);
    }

    [Fact]
    public void A_migrated_file_stays_as_it_is()
    {
        var migrated = Migrate(
            """{"SessionCount":3,"HomeSaveState":{"GridSaveState":{"UnlockedSectionIds":[1,2,3],"GridItems":[{"ItemId":"Plant"}]}}}""");
        // The second pass gets the output of the first, so equal text shows that migrating twice
        // changes nothing more.
        Assert.Equal(migrated.ToJsonString(), Migrate(migrated.ToJsonString()).ToJsonString());
        Assert.False(Migrate("{}")["GameSaveStates"] is JsonObject);
    }

    /// <summary>
    /// Reading loads and migrates the file, and closing writes it. Without a write, the index below
    /// would throw.
    /// </summary>
    private static JsonObject Migrate(string json)
    {
        var file = new MemoryFile(json);
        var save = new SaveStateController(file, default);
        save.GetCurrentState();
        save.Dispose();
        return JsonNode.Parse(file.Writes[0])!.AsObject();
    }

    private static string Describe(JsonNode? item)
    {
        // Only slots are described in full; other items are told by their id.
        if ((string)item!["ItemId"]! != "Chest Slot") return (string)item["ItemId"]!;
        Assert.Matches(ShortGuidText(), (string)item["Guid"]!);
        return $"Slot {item["Position"]!["X"]},{item["Position"]!["Y"]},{item["Position"]!["Z"]} r{item["RotationIndex"]}";
    }

    /// <summary>
    /// Checks the length alone: 24 characters, which is what 16 bytes take in Base64 with padding.
    /// </summary>
    [GeneratedRegex("^.{24}$")]
    private static partial Regex ShortGuidText();
}
