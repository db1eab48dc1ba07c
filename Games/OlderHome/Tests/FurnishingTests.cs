/*
 * Checks how furniture is placed, turned, carried and stored in the grid of a home. Each test
 * opens its own home, puts items on cells with HomeVisit.Place, acts through GridManager as the
 * buttons would, and steps the world before it looks at what has to settle. Dispose adds a check
 * to each of them: nothing may have been logged as an error.
 */
namespace Quandrel.Tests.Games.OlderHome;

using global::Home;
using Quandrel.Application;
using Quandrel.Runtime;
using Xunit;

[Collection(nameof(Product.DataFolder))]
public sealed class FurnishingTests : IDisposable
{
    private readonly HomeVisit visit = new HomeVisit().Open();

    private static GridManager Grid => HomeVisit.Grid;

    public void Dispose()
    {
        Assert.Equal(0, visit.World.Log.Errors);
        visit.Dispose();
    }

    [Theory]
    [InlineData(0, -7, true)]
    [InlineData(3, -7, false)]      // half beyond the edge
    [InlineData(0, -9, false)]      // half on land that is not bought
    [InlineData(-1, -5, false)]     // half on the bench
    [InlineData(40, 40, false)]
    public void An_item_needs_all_its_cells_free_and_bought(int x, int y, bool fits)
    {
        // The bench is two cells wide and covers (0, -5) and (1, -5), so a tent at (-1, -5) meets
        // it at x = 0.
        HomeVisit.Place("Log Bench", 0, -5);
        Assert.True(Grid.pallette.TryFind("Tent", out var tent));
        // Only asks: the tent is the palette's own inert one and is not put down.
        Assert.Equal(fits, Grid.ItemCanBePlaced(tent.Inert, Grid.GetCell(new(x, y, 0))));
    }

    /// <summary>It would lie unseen over the ground that one wants to drag.</summary>
    [Fact]
    public void From_above_there_is_no_stick_even_for_who_moves_things_as_he_walks()
    {
        Grid.ButtonToggleMoveObjects();
        Grid.ButtonSwitchMode();
        // The view counts as free only after a short delay, so the stick must still be hidden once
        // that has passed.
        visit.World.Step(30);
        Assert.False(Grid.moveJoystick!.Object.ActiveSelf);
    }

    [Fact]
    public void What_a_thing_says_goes_with_the_key_that_lets_it_be_moved()
    {
        Grid.ButtonToggleMoveObjects();
        HomeVisit.Screens.infoBubble.Activate(HomeVisit.Place("Log Bench", 0, -6));
        visit.World.Step(60);
        // Shows that the bubble was open, or the last check would pass without proving anything.
        Assert.True(HomeVisit.Screens.infoBubble.active);
        Grid.ButtonToggleMoveObjects();
        visit.World.Step(60);
        Assert.False(HomeVisit.Screens.infoBubble.active);
    }

    [Fact]
    public void What_leads_to_a_game_leads_to_one_that_exists()
    {
        var machine = HomeVisit.Place("Arcade Machine", 0, -6);
        // Compares scene and name as a pair: the scene of one game with the name of another fails.
        Assert.Contains(Quandrel.Shared.Legacy.ArcadeGame.All, game => (game.Scene, game.Name) == (machine.sceneToLoad, machine.fromGameName));
    }

    /// <summary>What is stored of an item is the name of its object.</summary>
    [Fact]
    public void Every_item_is_called_as_the_palette_calls_it() =>
        Assert.All(Grid.pallette.Items, static entry => Assert.Equal(entry.itemID, entry.item.Inert.Object.Name));

    [Fact]
    public void Four_turns_bring_a_long_item_back_to_where_it_stood()
    {
        var bench = HomeVisit.Place("Log Bench", 0, -6);
        HomeVisit.Screens.infoBubble.targetItem = bench;
        for (int turn = 1; turn <= 4; turn++)
        {
            Grid.RotateItem(counterClockwise: false);
            // The index wraps at 4 and the width swaps with each turn: turn 1 gives (1, 1), turn 2
            // gives (2, 2), turn 4 gives (0, 2).
            Assert.Equal((turn % 4, turn % 2 == 0 ? 2 : 1), (bench.rotationIndex, bench.itemSize.X));
            visit.World.Step(turn * 2);     // nobody waits for it to come to rest
        }

        visit.World.Step(60);
        // The parent cell is at x = 0, but the middle of an item two cells wide lies half a cell
        // further, at .5.
        Assert.Equal((new Vector3Int(0, -6, 0), .5f), (bench.parentCell!.coordinates, bench.Transform.Position.X));
        // Counts over the whole grid, so a cell still held from one of the turned positions would
        // show.
        Assert.Equal(2, Grid.cells.Count(static cell => cell.item != null));
    }

    [Fact]
    public void What_does_not_fit_when_it_is_turned_turns_back()
    {
        var bench = HomeVisit.Place("Log Bench", 0, -6);
        // The armchairs take both cells along one side of the bench, so a turn to that side finds
        // no room at either end.
        HomeVisit.Place("Armchair", 1, -5);
        HomeVisit.Place("Armchair", 0, -5);
        HomeVisit.Screens.infoBubble.targetItem = bench;
        Grid.RotateItem(counterClockwise: true);
        visit.World.Step(60);
        // A refused turn must leave nothing behind: index 0, size 2 by 1 instead of 1 by 2, and
        // lastRotIndex at -1.
        Assert.Equal((0, new Vector2Int(2, 1), -1), (bench.rotationIndex, bench.itemSize, Grid.lastRotIndex));
        // This is the second cell of the bench, which shows that its whole place is restored and
        // not just the parent cell.
        Assert.Same(bench, HomeVisit.ItemAt(1, -6));
    }

    /// <summary>The player leaves for the map, or for good, with the bench in his hand.</summary>
    [Theory, InlineData(false), InlineData(true)]
    public void What_is_carried_when_the_player_leaves_stands_where_it_was(bool forGood)
    {
        var bench = HomeVisit.Place("Log Bench", 0, -6);
        HomeVisit.Place("Armchair", 0, -5);
        visit.World.Step(60);
        Grid.draggedItem = bench;
        // Turned in the hand, so that leaving has to undo the turn as well as the lifting.
        Grid.RotateItem(counterClockwise: false);
        if (forGood) visit.Return(TimeSpan.FromMinutes(1));
        else
        {
            Grid.ShowMap();
            visit.World.Step(60);
            Assert.False(Grid.IsHoldingItem);
        }

        // Looked up by its cell, since after Return the home has been opened again and the old
        // reference may not belong to it.
        bench = HomeVisit.ItemAt(1, -6);
        Assert.Equal(("Log Bench", 0, new Vector2Int(2, 1), .5f),
            (bench.Object.Name, bench.rotationIndex, bench.itemSize, bench.Transform.Position.X));
        Assert.Equal("Armchair", HomeVisit.ItemAt(0, -5).Object.Name);
    }

    [Fact]
    public void An_item_goes_into_the_drawer_and_comes_out_of_it_once()
    {
        int before = Grid.itemInventory.Count;
        Grid.draggedItem = HomeVisit.Place("Telescope", 0, -6);
        Grid.AddDraggedItemToInventory();
        Assert.Null(Grid.GetCell(new(0, -6, 0))!.item);
        var menu = ItemInventoryMenu.Instance!;
        // The list grows by 220 for each entry: with three items it is 660 wide.
        Assert.Equal((before + 1, (before + 1) * 220f), (Grid.itemInventory.Count, menu.listRectTrans.Width));
        var button = menu.itemList.Object.Children[0].Require<InventoryButton>();
        Assert.Equal("Telescope", button.id);

        Assert.NotNull(Grid.CreateItemToDrag("Telescope", button));
        Grid.PutDraggedBackToParentCell();
        // Taking an item out to drag it does not use it up; the count falls only when it is
        // placed, as below.
        Assert.Equal(before + 1, Grid.itemInventory.Count);
        Grid.CreateItemToDrag("Telescope", button);
        Grid.PlaceDraggedItemToEmptyCell(Grid.GetCell(new(0, -6, 0))!);
        visit.World.Step(2);
        Assert.Equal((before, before * 220f), (Grid.itemInventory.Count, menu.listRectTrans.Width));
        Assert.Equal("Telescope", HomeVisit.ItemAt(0, -6).Object.Name);
    }
}
