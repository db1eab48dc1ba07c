/*
 * Checks what the home keeps between visits: furniture, inventory, unlocked places, and the pieces
 * that grow during an absence. Most tests open a home, or write its file by hand first, then go
 * through HomeVisit.Return, which stores and reads everything again. Damaged or unknown content
 * must leave a home that can be played and stored, and the error log shows which damage counts as
 * an error.
 */
namespace Quandrel.Tests.Games.OlderHome;

using System.Globalization;
using System.Runtime.CompilerServices;
using System.Text.Json.Nodes;
using global::Home;
using Quandrel.Application;
using Quandrel.Runtime;
using Xunit;

[Collection(nameof(Product.DataFolder))]
public sealed class SavedHomeTests : IDisposable
{
    /// <summary>
    /// Not opened yet, unlike a visit on which Open was called at once: each test first sets its
    /// culture or writes its file.
    /// </summary>
    private readonly HomeVisit visit = new();

    private static GridManager Grid => HomeVisit.Grid;

    public void Dispose() => visit.Dispose();

    /// <summary>Whatever language the computer speaks by then.</summary>
    [Fact]
    public void All_is_as_it_was_and_grows_while_nobody_is_there()
    {
        CultureInfo.CurrentCulture = Speaking("d. M. yy", "H.mm.ss", ",");
        visit.Open();
        HomeVisit.Place("Log Bench", -3, -5);
        // RotateItem takes no item, so the bubble's target has to name the one to turn.
        HomeVisit.Screens.infoBubble.targetItem = HomeVisit.ItemAt(-3, -5);
        Grid.RotateItem(counterClockwise: false);
        var patch = HomeVisit.Place("Pumpkin Patch", 1, -7).resourceStorage!;
        Grid.unlockedIDs.Add("Camp");
        visit.World.Step(60);
        int held = patch.resourceCount;
        visit.Return(TimeSpan.FromSeconds(80), Speaking("yy/dd/MM", "tt h-mm-ss", "'"));
        // The bench covered (-3, -5) and (-2, -5). Turned once it is one cell wide and two deep,
        // and covers (-2, -5) and (-2, -4).
        Assert.Equal((1, new Vector2Int(1, 2)), (HomeVisit.ItemAt(-2, -4).rotationIndex, HomeVisit.ItemAt(-2, -5).itemSize));
        Assert.False(Grid.GetCell(new(0, -10, 0))!.locked);
        Assert.InRange(HomeVisit.ItemAt(2, -6).resourceStorage!.resourceCount, held + 10, held + 12);
        // The stamp is cleared once its absence has been counted.
        Assert.Equal(DateTime.MinValue, Grid.lastPlayTime);
        Assert.Equal(0, visit.World.Log.Errors);
    }

    [Theory]
    [InlineData(3600, 7, 5, 519)]
    [InlineData(6.9, 7, 5, 5)]
    [InlineData(-3600, 7, 5, 5)]
    [InlineData(1e30, 1, 5, int.MaxValue)]
    [InlineData(10, 0, 5, 5)]
    public void Whole_pieces_grow_in_an_absence(float seconds, float each, int held, int expected)
    {
        var store = new ResourceStorage { resourceTemplate = new(static () => new("Piece")), generationTime = each, resourceCount = held };
        // Only whole pieces count: 3600 / 7 is 514.3, so 5 + 514 = 519, while 6.9 / 7 adds none. A
        // negative absence or a generation time of zero adds nothing, and a sum beyond the range
        // of int stops at int.MaxValue.
        store.AddResourcesByTime(seconds);
        Assert.Equal(expected, store.resourceCount);
    }

    /// <summary>Files that were cut off, edited by hand, or come from another version.</summary>
    [Theory]
    [InlineData("", 1)]
    [InlineData("""{"gridData":[{"coordinates":{"X":1""", 1)]
    [InlineData("""{"gridData":17,"unlockedIDs":["Camp"]}""", 1)]
    [InlineData("""{"gridData":null,"itemInventory":null,"unlockedIDs":null,"lastPlayTimeString":null}""", 0)]
    [InlineData("""{"gridData":[{"coordinates":{"X":0,"Y":-5,"Z":0},"itemID":"Armchair","rotationIndex":-7,"resourceCount":-5}],"lastPlayTimeString":"yesterday"}""", 0)]
    [InlineData("""{"gridData":[{"coordinates":{"X":0,"Y":-5,"Z":9},"itemID":"Pumpkin Patch"},{"coordinates":{"X":0,"Y":-5,"Z":0},"itemID":"Pumpkin Patch","resourceCount":2147483647}],"lastPlayTimeString":"0001-01-02"}""", 0)]
    public void No_file_costs_the_home(string text, int errors)
    {
        File.WriteAllText(HomeVisit.Path, text);
        visit.Open();
        // Text that can't be read as a home logs one error. Null lists, an odd rotation, a
        // negative count, a cell outside the grid or a date that is none are put up with silently.
        Assert.Equal(errors, visit.World.Log.Errors);
        Assert.Equal(112, Grid.cells.Count(static cell => cell.coordinates.Z == 0));
        // The file existed, so Open has cleared no furniture, and the cell must be looked for.
        var free = Grid.cells.Find(static cell => cell.item == null && !cell.locked)!.coordinates;
        HomeVisit.Place("Telescope", free.X, free.Y);
        visit.World.Step(60);
        visit.Return(TimeSpan.FromHours(1));
        Assert.Equal("Telescope", HomeVisit.ItemAt(free.X, free.Y).Object.Name);
        Assert.All(Scenes.FindAll<ResourceStorage>(), static store => Assert.InRange(store.resourceCount, 0, store.maxResourceCount));
        // The count has not risen, so what was stored on leaving could be read again.
        Assert.Equal(errors, visit.World.Log.Errors);
    }

    [Fact]
    public void What_nobody_knows_is_never_opened_and_never_lost()
    {
        File.WriteAllText(HomeVisit.Path, """
            {"gridData":[{"coordinates":{"X":0,"Y":-5,"Z":0},"itemID":"../GameData"}],"itemInventory":[{"itemID":"Moon Piano","count":1},{"itemID":null},{"itemID":"Piano","count":1}]}
            """);
        visit.Open();
        Assert.Equal(["Piano"], ItemInventoryMenu.Instance!.buttonList.Select(static button => button.id));
        visit.Return(TimeSpan.FromMinutes(1));
        // The unknown piece from the grid has moved behind the inventory's own entries, and the
        // entry without an ID is gone. Unknown ones get no button but are stored again.
        Assert.Equal(["Moon Piano", "Piano", "../GameData"], Grid.itemInventory.Select(static entry => entry.itemID));
        Assert.Null(Grid.CreateItemToDrag("../GameData", ItemInventoryMenu.Instance!.buttonList[0]));
    }

    [Fact]
    public void What_stands_on_something_else_goes_into_the_drawer()
    {
        File.WriteAllText(HomeVisit.Path, """
            {"gridData":[{"coordinates":{"x":0,"y":-5,"z":0},"itemID":"Log Bench"},{"coordinates":{"x":1,"y":-5,"z":0},"itemID":"Armchair"}]}
            """);
        visit.Open();
        // The bench is two cells wide and comes first in the file, so it keeps (1, -5) and the
        // armchair has to give way.
        Assert.Equal("Log Bench", HomeVisit.ItemAt(1, -5).Object.Name);
        Assert.Equal("Armchair", Assert.Single(Grid.itemInventory).itemID);
    }

    /// <summary>A stamp counts once: who is killed in the middle of a visit grows nothing twice.</summary>
    [Fact]
    public void Nothing_grows_twice_for_one_absence()
    {
        visit.Open();
        visit.Return(TimeSpan.FromHours(2));
        // Setting something down stores the home in the middle of the visit, which is the file
        // that a killed game would leave behind.
        HomeVisit.Place("Telescope", 0, -8);
        string stored = File.ReadAllText(HomeVisit.Path);
        Assert.StartsWith("0001-01-01", (string?)JsonNode.Parse(stored)!["lastPlayTimeString"]);
    }

    [Fact]
    public void A_full_disk_ends_no_visit()
    {
        visit.Open();
        string usual = Product.DataFolder, file = System.IO.Path.Combine(usual, "File");
        File.WriteAllText(file, "");
        // A path that leads through an ordinary file can't become a folder, so storing fails here
        // as it would on a full disk.
        Product.DataFolder = System.IO.Path.Combine(file, "Nowhere");
        HomeVisit.Place("Telescope", 0, -8);
        visit.World.Step(10);
        Assert.Equal(1, visit.World.Log.Errors);
        // Set back before leaving, so that the telescope, which so far exists only in memory, gets
        // stored after all.
        Product.DataFolder = usual;
        visit.Return(TimeSpan.FromMinutes(1));
        Assert.Equal("Telescope", HomeVisit.ItemAt(0, -8).Object.Name);
    }

    /// <summary>One thing that still listens to the home would keep all of it.</summary>
    [Fact]
    public void Nothing_of_a_home_that_was_left_stays_in_memory()
    {
        var home = Visit();
        Quandrel.Shared.Legacy.ArcadeVisit.Current.End();
        visit.World.Step(120);
        GC.Collect();
        Assert.False(home.IsAlive);

        // The grid is touched only in a method of its own that is not inlined; otherwise a
        // leftover reference in the test's frame could keep the home alive.
        [MethodImpl(MethodImplOptions.NoInlining)]
        WeakReference Visit()
        {
            visit.Open();
            HomeVisit.Place("Friend Machine", 2, -4).Object.Require<Gacha>().Summon();
            visit.World.Step(60);
            return new(Grid);
        }
    }

    private static CultureInfo Speaking(string date, string time, string point)
    {
        // The invariant culture is read-only; its clone can be changed.
        var culture = (CultureInfo)CultureInfo.InvariantCulture.Clone();
        (culture.DateTimeFormat.ShortDatePattern, culture.DateTimeFormat.LongTimePattern) = (date, time);
        culture.NumberFormat.NumberDecimalSeparator = point;
        return culture;
    }
}
