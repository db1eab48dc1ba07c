/*
 * Builds and keeps the cells of a grid as children of its object. CreateGrid empties the grid and
 * then calls CreateCell for each place, which reuses or builds the cell and gives it ground if
 * asked. The cells list is what GetCell searches, and dragging, placing and neighbour lookups all
 * depend on it, so it must change together with the scene objects.
 */
namespace Quandrel.FuseSprint;

using System.Globalization;
using System.Numerics;
using Quandrel.Runtime;

/// <summary>
/// A grid on which things are placed, stacked and dragged. Its other files: what stands on it, dragging, neighbours and movements,
/// levels.
/// </summary>
public sealed partial class GridManager : Component
{
    public required CellLayout grid;

    /// <summary>Columns and rows.</summary>
    public Vector2Int gridSize = new(7, 9);

    public required Template<Cell> cellTemplate;
    public Template<Ground>? groundTemplate;
    public Vector3 gridOffset = new(0, -1, 0);
    public required Template placementIndicatorTemplate, placementIndicatorNegativeTemplate, placeItemEffectTemplate;
    public bool createLockedCell;
    public string cellUnlockID = "";
    public required GridPallette pallette;

    /// <summary>How far pieces of ground may lie from their place.</summary>
    public Vector3 randomOffset;

    public List<Cell> cells = [];

    /// <summary>The grid that woke last.</summary>
    public static GridManager? instance
    {
        // Kept in the current World rather than in a static field, so each world has its own last
        // grid.
        get => World.Current.Get<Memory>().Last;
        private set => World.Current.Get<Memory>().Last = value;
    }

    public void CreateGrid()
    {
        ClearGrid();
        for (int x = 0; x < gridSize.X; x++)
            for (int y = 0; y < gridSize.Y; y++) CreateCell(new(x, y, 0), createGround: true);
    }

    public void ClearGrid()
    {
        cells = [];
        // Destroys every child of this object, not just cells. It runs backwards so that a child
        // leaving the list does not shift those still to come.
        for (int i = Object.Children.Count - 1; i >= 0; i--) Object.Children[i].DestroyNow();
    }

    /// <summary>The cell of that place; a new one where there was none.</summary>
    public Cell CreateCell(Vector3Int coordinates, bool createGround)
    {
        Cell? cell = null;
        foreach (var known in cells)
        {
            if (known.coordinates != coordinates) continue;
            Log.Info("Cell already exists: " + known.Object.Name);
            cell = known;
        }

        if (cell == null) cells.Add(cell = BuildCell(coordinates));
        // An existing cell can become locked here but is never unlocked, whereas its unlockID is
        // overwritten on each call.
        cell.locked |= createLockedCell;
        cell.unlockID = cellUnlockID;
        if (createGround && cell.ground == null && groundTemplate is not null) CreateGround(cell);
        return cell;
    }

    public void CreateGround(Cell cell)
    {
        if (groundTemplate is null) return;
        var ground = groundTemplate.Create(cell.Object);
        ground.Object.Name = string.Format(CultureInfo.InvariantCulture, "Ground {0}, {1}", cell.coordinates.X, cell.coordinates.Y);
        cell.ground = ground;
        ground.Transform.LocalPosition = RandomizedVector3(Transform.LocalPosition, randomOffset);
    }

    public void ClearCell(Cell cell)
    {
        cells.Remove(cell);
        cell.Object.DestroyNow();
    }

    /// <summary>
    /// Compares all three coordinates and returns null where there is no cell, which callers use as
    /// the edge of the grid. It searches the whole list, so the cost grows with the number of
    /// cells.
    /// </summary>
    public Cell? GetCell(Vector3Int coordinates) => cells.Find(cell => cell.coordinates == coordinates);

    /// <summary>
    /// A grid created later takes the place of an earlier one.
    /// </summary>
    protected override void OnCreated() => instance = this;

    private Cell BuildCell(Vector3Int coordinates)
    {
        var cell = cellTemplate.Create(Object);
        cell.Object.Name = string.Format(CultureInfo.InvariantCulture, "Cell {0} {1}, {2}", cellUnlockID, coordinates.X, coordinates.Y);
        cell.Transform.LocalPosition = grid.GetCellCenterWorld(coordinates) + gridOffset;
        cell.coordinates = coordinates;
        return cell;
    }

    private sealed class Memory
    {
        public GridManager? Last;
    }
}
