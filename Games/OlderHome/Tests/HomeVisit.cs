/*
 * Runs the home in a simulated world with a fixed random seed and clock, so that tests repeat
 * exactly. The constructor only registers the content; Open starts the home and walks from the map
 * into the garden, and a test may write a save file or change the culture in between. Return
 * closes and opens again in the same world and folder.
 */
namespace Quandrel.Tests.Games.OlderHome;

using System.Globalization;
using global::Home;
using Quandrel.Application;
using Quandrel.Runtime;
using Quandrel.Shared.Legacy;

/// <summary>The real home over a data folder of its own: opened, left and opened again.</summary>
public sealed class HomeVisit : IDisposable
{
    private readonly OwnFolder folder = new();
    private readonly CultureInfo culture = CultureInfo.CurrentCulture;

    public HomeVisit()
    {
        World = new() { Random = new Random(5) };
        (World.Clock.StartUtc, World.Clock.Zone) = (new(2026, 3, 4, 5, 6, 7, DateTimeKind.Utc), TimeZoneInfo.Utc);
        new Quandrel.OlderHome.OlderHomeContent().Register();
        new ArcadeGame("Alley", "Alley", new(static () => new("Toy"))).Register();
    }

    public World World { get; }

    public static GridManager Grid => GridManager.instance!;

    public static Manager Purse => Manager.Instance!;

    public static UIManager Screens => UIManager.Instance!;

    public static string Path => SaveSystem.PersistentPath("HomeState");

    /// <summary>A new home without its furniture, or the stored one.</summary>
    public HomeVisit Open()
    {
        // Has to be asked before the home begins: a file that it stores itself would pass for an
        // earlier visit, and the first furniture would stay.
        bool isNew = !File.Exists(Path);
        ArcadeVisit.Current.Begin(ArcadeVisit.HOME, default).Forget();
        World.Step(3);
        Grid.ReturnToHomeFromMap();
        World.Step(30);
        if (isNew) foreach (var cell in Grid.cells) Grid.ClearItem(cell);
        World.Step();
        return this;
    }

    /// <summary>Closes the home, and comes back after a while.</summary>
    public void Return(TimeSpan after, CultureInfo? culture = null)
    {
        ArcadeVisit.Current.End();
        // The clock and the culture change between closing and opening, so the home is stored
        // under the old ones and read under the new.
        World.Clock.StartUtc += after;
        if (culture is not null) CultureInfo.CurrentCulture = culture;
        Open();
    }

    public static Item ItemAt(int x, int y) => Grid.GetCell(new(x, y, 0))!.item!;

    /// <summary>Sets a new one down, as the player would.</summary>
    public static Item Place(string name, int x, int y)
    {
        Xunit.Assert.True(Grid.pallette.TryFind(name, out var template));
        var item = Grid.draggedItem = template.Create();
        item.Object.Name = name;
        // This call is given only the cell; the piece comes from draggedItem, which must be set
        // first.
        Grid.PlaceDraggedItemToEmptyCell(Grid.GetCell(new(x, y, 0))!);
        return item;
    }

    public void Dispose()
    {
        World.Dispose();
        folder.Dispose();
        CultureInfo.CurrentCulture = culture;
    }
}
