/*
 * Tests SaveSystem on real files in a temporary folder, including damaged ones, ones held by
 * another program and a disk that refuses. A save is one JSON file; a load that succeeds leaves a
 * copy, ".good.json", beside it, from which a damaged save is mended later. Many tests therefore
 * save, load once for the copy, spoil the text and load again. Errors in the log are part of
 * several tests, so the tests count them and disposing does not.
 */
namespace Quandrel.Tests.Shared.Legacy;

using Quandrel.Application;
using Quandrel.Application.SaveState;
using Quandrel.Runtime;
using Quandrel.Shared.Legacy;
using Xunit;

/// <summary>
/// One test changes the static data folder, so these tests must not run beside others that use it.
/// </summary>
[Collection(nameof(Product.DataFolder))]
public sealed class SaveSystemTests : IDisposable
{
    private readonly World world = new();
    private readonly DirectoryInfo folder = Directory.CreateTempSubdirectory("older-");

    /// <summary>
    /// Has no ending: Save and Load add ".json" themselves, whereas LoadIfThere gets the whole
    /// path.
    /// </summary>
    private string Name => Path.Combine(folder.FullName, "HomeState");

    private IEnumerable<string> Files => folder.GetFiles().Select(static file => file.Name).Order();

    public void Dispose()
    {
        world.Dispose();
        folder.Delete(recursive: true);
    }

    [Fact]
    public void A_home_comes_back_as_it_was_left()
    {
        var home = new Grid
        {
            LastPlayTime = new(2026, 3, 4, 5, 6, 7, DateTimeKind.Local), UnlockedIDs = ["north"],
            ItemInventory = [new() { itemID = "Well", count = 2 }]
        };
        var anchor = new Cell { Coordinates = new(1, 2, 0), UnlockID = "north" };
        var item = new Item { ParentCell = anchor };
        home.Add(anchor, item);
        // This cell shares the item but is not its parent cell. The item is stored once, with the
        // anchor, and here the id is empty; otherwise loading would find two barns.
        home.Add(new Cell { Coordinates = new(2, 2, 0) }, item);
        SaveSystem.SaveHomeState(home, Name);
        var stored = SaveSystem.LoadHomeState(Name)!;
        Assert.Equal(
        [
            new() { coordinates = new(1, 2, 0), cellID = "north", itemID = "Barn", resourceCount = 7, rotationIndex = 3 },
            new() { coordinates = new(2, 2, 0), cellID = "", itemID = "" },
        ], stored.gridData);
        Assert.Equal((home.LastPlayTime, "north", 2), (stored.LastPlayTime, stored.unlockedIDs[0], stored.itemInventory[0].count));
        Assert.Null(SaveSystem.LoadHomeState(Name + "?"));
        Assert.Equal(["HomeState.good.json", "HomeState.json"], Files);
        // Looks at the text itself, since a round trip would also succeed with renamed fields and
        // so not notice that older files had become unreadable.
        Assert.StartsWith("""{"gridData":[{"coordinates":{"x":1,"y":2,"z":0},"cellID":"north",""", File.ReadAllText(Name + ".json"));
        Assert.Equal(0, world.Log.Errors);
    }

    [Theory]
    [InlineData("2026-03-04T05:06:07")]
    [InlineData("03/04/2026 05:06:07")]
    public void Understands_the_dates_of_older_files(string text) =>
        Assert.Equal(new DateTime(2026, 3, 4, 5, 6, 7), new HomeData { lastPlayTimeString = text }.LastPlayTime);

    [Theory]
    [InlineData("""{"gridData":[{"coordinates":{"X":1""", null)]
    [InlineData("", null)]
    [InlineData("""{"unlockedIDs":["north"],"gridData":17}""", "north")]
    public void A_damaged_file_is_kept_and_costs_no_start(string text, string? left)
    {
        File.WriteAllText(Name + ".json", text);
        // Text that is cut short or empty gives no home at all; with one wrong value the rest is
        // still read, hence "north".
        Assert.Equal(left, SaveSystem.LoadHomeState(Name)?.unlockedIDs[0]);
        Assert.Equal(1, world.Log.Errors);
        // The damaged text is put aside under another name, unchanged.
        string kept = Assert.Single(Files, static file => file != "HomeState.json");
        Assert.Equal(text, File.ReadAllText(Path.Combine(folder.FullName, kept)));
        SaveSystem.SaveLevelProgress(new Grid(), Name);
        Assert.NotNull(SaveSystem.LoadLevelProgress(Name));
        // The save, its copy and the text put aside; the new save and load add no further error.
        Assert.Equal((3, 1), (Files.Count(), world.Log.Errors));
    }

    [Fact]
    public void A_default_is_stored_once_and_never_over_what_is_there()
    {
        Assert.Equal(5, SaveSystem.Load<Purse>(Name, new() { Coins = 5 }).Coins);
        // The default 5 was stored by the first call, so this one finds it and 6 is not used.
        Assert.Equal(5, SaveSystem.Load<Purse>(Name, new() { Coins = 6 }).Coins);
        Assert.Equal(2, world.Log.Entries.Count());
        File.WriteAllText(Name + ".json", "?");
        File.Delete(Name + ".good.json");
        // With the text unreadable and no copy left, only the default remains.
        Assert.Equal(7, SaveSystem.Load<Purse>(Name, new() { Coins = 7 }).Coins);
        Assert.Equal(2, Files.Count());
    }

    /// <summary>What is damaged comes from the copy, and nothing else: the coins are those of the latest visit.</summary>
    [Theory]
    [InlineData("""{"Coins":9,"Friends":["Owl","Bunny"]}""", 9, 2)]
    [InlineData("""{"Coins":9,"Friends":17}""", 9, 1)]
    [InlineData("""{"Coins":9,"Friends":null}""", 9, 1)]
    [InlineData("""{"Coins":9,"Frixxds":["Owl","Bunny"]}""", 9, 1)]
    [InlineData("""{"Coins":-9,"Friends":["Owl","Bunny"]}""", 5, 2)]
    [InlineData("""{"Coins":9,"Fri""", 5, 1)]
    [InlineData("{}", 5, 1)]
    [InlineData("", 5, 1)]
    public void A_damaged_value_costs_that_value_at_most(string text, int coins, int friends)
    {
        SaveSystem.Save(Name, new Purse { Coins = 5, Friends = ["Owl"] });
        // Called only for its side effect, the copy with 5 coins and one friend that the repairs
        // below draw on.
        SaveSystem.Load<Purse>(Name);
        File.WriteAllText(Name + ".json", text);
        // The second round reads what the first has mended: it must give the same values and put
        // nothing aside again.
        for (int i = 0; i < 2; i++)
        {
            var purse = SaveSystem.LoadIfThere<Purse>(Name + ".json")!;
            // Each value is judged by itself. With 9 coins and unusable friends, the 9 stays and
            // the one friend comes from the copy; with -9 coins it is the other way round. Text
            // that cannot be parsed, or that lacks both values, takes both from the copy.
            Assert.Equal((coins, friends), (purse.Coins, purse.Friends!.Count));
        }

        bool isWhole = (coins, friends) == (9, 2);
        // A repair adds a third file, the damaged text; a whole save leaves just itself and its
        // copy.
        Assert.Equal(isWhole ? 2 : 3, Files.Count());
        Assert.Equal(isWhole ? SaveRecovery.None : SaveRecovery.Mended, SaveRepairs.Untold);
    }

    [Fact]
    public void What_another_program_holds_is_neither_put_aside_nor_written_over()
    {
        SaveSystem.Save(Name, new Purse { Coins = 500 });
        using (new FileStream(Name + ".json", FileMode.Open, FileAccess.ReadWrite, FileShare.None))
        {
            Assert.Null(SaveSystem.LoadIfThere<Purse>(Name + ".json"));
            // The default is returned but not stored, because the save exists and merely cannot be
            // read now.
            Assert.Equal(30, SaveSystem.Load<Purse>(Name, new() { Coins = 30 }).Coins);
        }

        // The file is free again, yet this save must be ignored: these 30 coins come from a start
        // that never saw the 500. Only after a load has succeeded, as below, is saving allowed
        // again.
        SaveSystem.Save(Name, new Purse { Coins = 30 });
        Assert.Equal(["HomeState.json"], Files);
        Assert.Equal(500, SaveSystem.Load<Purse>(Name).Coins);
        SaveSystem.Save(Name, new Purse { Coins = 501 });
        Assert.Equal(501, SaveSystem.Load<Purse>(Name).Coins);
    }

    [Fact]
    public void While_another_program_holds_the_copy_the_damaged_file_stays()
    {
        SaveSystem.Save(Name, new Purse { Coins = 500 });
        SaveSystem.Load<Purse>(Name);
        File.WriteAllText(Name + ".json", "?");
        // Whether the copy could mend the save is unknown while it is locked, so the answer is
        // null and the damaged text stays in its place.
        using (new FileStream(Name + ".good.json", FileMode.Open, FileAccess.ReadWrite,
            FileShare.None)) Assert.Null(SaveSystem.LoadIfThere<Purse>(Name + ".json"));
        SaveSystem.Save(Name, new Purse { Coins = 30 });
        // The save of 30 was not written, and now that the copy can be read, it mends the file.
        Assert.Equal(500, SaveSystem.LoadIfThere<Purse>(Name + ".json")!.Coins);
    }

    [Fact]
    public void What_the_disk_refuses_is_remembered_until_it_takes_it()
    {
        string place = Path.Combine(folder.FullName, "File");
        // A plain file where a folder is needed makes the write fail on any system.
        File.WriteAllText(place, "");
        string path = Path.Combine(place, "Purse.json");
        Assert.ThrowsAny<IOException>(() => SaveSystem.SaveToPath(path, new Purse { Coins = 8 }));
        // The caller gets the exception, but the value is remembered and loads are answered from
        // memory.
        Assert.Equal(8, SaveSystem.LoadFromPath<Purse>(path).Coins);
        File.Delete(place);
        // Writing is tried again while the world steps, and the missing folder is created on the
        // way.
        world.Step(200);
        Assert.Contains("\"Coins\":8", File.ReadAllText(path));
    }

    [Fact]
    public void All_files_of_a_folder_are_those_in_use()
    {
        string usual = Product.DataFolder;
        Product.DataFolder = folder.FullName;
        try
        {
            for (int i = 1; i <= 2; i++) SaveSystem.Save("Purses/" + i, new Purse { Coins = i });
            File.WriteAllText(Path.Combine(folder.FullName, "Purses", "2.json"), "?");
            // This save was never loaded and so has no copy; the default 3 takes its place.
            SaveSystem.Load<Purse>("Purses/2", new() { Coins = 3 });
            Assert.Equal([1, 3], SaveSystem.LoadAll<Purse>("Purses").Select(static purse => purse.Coins));
            // Asked twice because reading can itself leave further files in the folder, and
            // neither copies nor texts put aside may count as purses.
            Assert.Equal([1, 3], SaveSystem.LoadAll<Purse>("Purses").Select(static purse => purse.Coins));
        }
        finally { Product.DataFolder = usual; }
    }

    private sealed class Purse
    {
        public int Coins;
        /// <summary>
        /// May be null, because a stored null is one of the damages tested.
        /// </summary>
        public List<string>? Friends;
    }

    /// <summary>
    /// Plays both kinds of grid, so that home and level progress can be saved from the same object.
    /// </summary>
    private sealed class Grid : IHomeGrid, ILevelGrid
    {
        private readonly List<Cell> cells = [];

        public IEnumerable<IHomeCell> Cells => cells;
        public IEnumerable<Vector3Int> Coordinates => cells.Select(static cell => cell.Coordinates);
        public List<string> UnlockedIDs { get; init; } = [];
        public List<HomeData.ItemInventory> ItemInventory { get; init; } = [];
        public DateTime LastPlayTime { get; init; }

        public void Add(Cell cell, Item item)
        {
            // Sets only the cell's side of the link; the item keeps the parent it was made with,
            // so several cells can share it.
            cell.Item = item;
            cells.Add(cell);
        }
    }

    private sealed class Cell : IHomeCell
    {
        public Vector3Int Coordinates { get; init; }
        public string? UnlockID { get; init; }
        public IHomeItem? Item { get; set; }
    }

    private sealed class Item : IHomeItem
    {
        public string Name => "Barn";
        public required IHomeCell ParentCell { get; init; }
        public int ResourceCount => 7;
        public int RotationIndex => 3;
    }
}
