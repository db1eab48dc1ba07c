/*
 * Tries out dragging and level loading on a GridManager that is put together by hand. xUnit makes
 * a new instance for each case, so the constructor gives each one a fresh world, six cells and a
 * boat in the corner. A drag goes through Input.Hands and Frame, which steps the world and then
 * calls EditGrid. Dispose fails a case that has logged errors.
 */
namespace Quandrel.Tests.Games.FuseSprint;

using System.Numerics;
using Quandrel.FuseSprint;
using Quandrel.Runtime;
using Xunit;

/// <summary>Three columns and two rows, seen from above. An item of 2 x 1 cells stands in the first corner.</summary>
public sealed class GridTests : IDisposable
{
    private readonly World world = new();
    private readonly GridManager grid;
    private readonly Item item;

    public GridTests()
    {
        var layout = new CellLayout();
        grid = new()
        {
            grid = layout, gridSize = new(3, 2), cellTemplate = new(static () => new("Cell") { new Cell() }), gridOffset = default,
            groundTemplate =
                new(static () => new("Ground") { new Ground { anim = new ClipPlayer(new Clip("Grid Appear", 1), new Clip("Grid Disappear", 1)) } }),
            placementIndicatorTemplate = new(static () => new("Fits")), placementIndicatorNegativeTemplate = new(static () => new("Does not fit")),
            placeItemEffectTemplate = new(static () => new("Dust")), pallette = new() { Items = [] },
        };
        Scenes.Active.Add(new SceneObject("Grid") { layout, grid });
        // Looks straight down on the middle of the 3 x 2 cells, so that At can turn places on the
        // ground into places on the screen.
        Scenes.Active.Add(new SceneObject("Camera", new Vector3(1.5f, 9, 1), new(90, 0, 0)) { new OutputCamera() });
        grid.CreateGrid();
        item = grid.CreateItem(new(static () => new("Boat") { new Item { itemSize = new(2, 1) } }), grid.GetCell(default)!);
        world.Step(2);
    }

    public void Dispose()
    {
        Assert.Equal(0, world.Log.Errors);
        world.Dispose();
    }

    /// <summary>He takes the boat at its middle.</summary>
    [Theory]
    [InlineData(0, 1, 0, 1, "Fits Fits")]
    [InlineData(1, 0, 1, 0, "Fits Fits")]       // over itself
    [InlineData(2, 1, 0, 0, "Does not fit")]        // half of it would lie outside
    [InlineData(1, 1, 0, 0, "Does not fit Does not fit", 2)]        // one of the cells is locked
    public void An_item_is_dragged_to_where_all_of_it_fits(int x, int y, int atX, int atY, string signs, int lockedX = -1)
    {
        // The default of -1 leaves all cells open; otherwise the cell in the second row is locked
        // before the drag starts.
        if (lockedX >= 0) grid.GetCell(new(lockedX, 1, 0))!.locked = true;
        Vector3 half = new(.5f, 0, 0), from = new(.5f, 0, .5f);
        Input.Hands.Press(At(from));
        Frame();
        // The hand goes to where the middle of the boat would be if its first cell were x, y. For
        // 0, 1 that is (1, 0, 1.5), which is also where the boat is expected to lie at the end.
        Input.Hands.Move(At(new Vector3(x + .5f, 0, y + .5f) + half));
        Frame();
        // One sign for each cell of the grid below the boat. At 2, 1 its second half has no cell,
        // so there is a single sign.
        Assert.Equal(signs, string.Join(' ', grid.placementIndicators.Select(static sign => sign.Name)));
        Input.Hands.Release();
        Frame();
        world.Step(30);
        // A refused boat is back in its first cell, and no drag or sign is left over.
        Assert.Equal((new(atX, atY, 0), null, 0), (item.parentCell!.coordinates, grid.draggedItem, grid.placementIndicators.Count));
        Assert.Equal(new Vector3(atX + 1, 0, atY + .5f), item.Transform.Position, (a, b) => Vector3.Distance(a, b) < .01f);
    }

    [Fact]
    public void A_missing_level_leaves_the_grid_as_it_is()
    {
        // Set beforehand, so that the false below shows that the failed load has cleared it.
        grid.loadedLevel = true;
        grid.CreateLevelFromData("no such level", progress: false);
        Assert.Equal((6, false), (grid.cells.Count, grid.loadedLevel));
        Assert.Same(grid.cells[0], grid.CreateCell(default, createGround: true));
        // Sorted by name, so the order in which neighbours are found does not matter. A corner has
        // two, and none across the diagonal.
        Assert.Equal(["Cell  1, 0", "Cell  0, 1"], grid.GetNeighbours(grid.cells[0]).Select(static cell => cell.Object.Name).Order().Reverse());
    }

    private void Frame()
    {
        world.Step();
        grid.EditGrid();
    }

    private static Vector2 At(Vector3 place)
    {
        var seen = Stage.Current.ScreenPoint(place);
        return new(seen.X, seen.Y);
    }
}
