namespace Quandrel.Tests.Shared.Legacy;

using Quandrel.Runtime;
using Quandrel.Shared.Legacy;
using Xunit;

public sealed class SaveSystemTests : IDisposable
{
    private readonly World world = new();
    private readonly DirectoryInfo folder = Directory.CreateTempSubdirectory("older-");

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
        var home = new Grid { LastPlayTime = new(2026, 3, 4, 5, 6, 7, DateTimeKind.Local), UnlockedIDs = ["north"], ItemInventory = [new() { itemID = "Well", count = 2 }] };
        var anchor = new Cell { Coordinates = new(1, 2, 0), UnlockID = "north" };
        var item = new Item { ParentCell = anchor };
        home.Add(anchor, item);
        home.Add(new Cell { Coordinates = new(2, 2, 0) }, item);
        SaveSystem.SaveHomeState(home, Name);
        var stored = SaveSystem.LoadHomeState(Name)!;
        Assert.Equal(
        [
            new() { coordinates = new(1, 2, 0), cellID = "north", itemID = "Barn", resourceCount = 7, rotationIndex = 3 },
            new() { coordinates = new(2, 2, 0) },
        ], stored.gridData);
        Assert.Equal((home.LastPlayTime, "north", 2), (stored.LastPlayTime, stored.unlockedIDs[0], stored.itemInventory[0].count));
        Assert.Null(SaveSystem.LoadHomeState(Name + "?"));
        Assert.Equal(["HomeState.json"], Files);
        Assert.Equal(0, world.Log.Errors);
    }

    [Theory]
    [InlineData("2026-03-04T05:06:07")]
    [InlineData("03/04/2026 05:06:07")]
    public void Understands_the_dates_of_older_files(string text) => Assert.Equal(new DateTime(2026, 3, 4, 5, 6, 7), new HomeData { lastPlayTimeString = text }.LastPlayTime);

    [Theory]
    [InlineData("""{"gridData":[{"coordinates":{"X":1""", null)]
    [InlineData("", null)]
    [InlineData("""{"unlockedIDs":["north"],"gridData":17}""", "north")]
    public void A_damaged_file_is_kept_and_costs_no_start(string text, string? left)
    {
        File.WriteAllText(Name + ".json", text);
        Assert.Equal(left, SaveSystem.LoadHomeState(Name)?.unlockedIDs[0]);
        Assert.Equal(1, world.Log.Errors);
        string kept = Assert.Single(Files, static file => file != "HomeState.json");
        Assert.Equal(text, File.ReadAllText(Path.Combine(folder.FullName, kept)));
        SaveSystem.SaveLevelProgress(new Grid(), Name);
        Assert.NotNull(SaveSystem.LoadLevelProgress(Name));
        Assert.Equal((2, 1), (Files.Count(), world.Log.Errors));
    }

    [Fact]
    public void A_default_is_stored_once_and_never_over_what_is_there()
    {
        Assert.Equal(5, SaveSystem.Load<Purse>(Name, new() { Coins = 5 }).Coins);
        Assert.Equal(5, SaveSystem.Load<Purse>(Name, new() { Coins = 6 }).Coins);
        Assert.Equal(2, world.Log.Entries.Count());
        File.WriteAllText(Name + ".json", "?");
        Assert.Equal(7, SaveSystem.Load<Purse>(Name, new() { Coins = 7 }).Coins);
        Assert.Equal(2, Files.Count());
    }

    private sealed class Purse
    {
        public int Coins;
    }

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
