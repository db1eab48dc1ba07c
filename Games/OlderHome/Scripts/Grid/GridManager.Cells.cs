/*
 * Holds the home as a flat list of cells and finds them by coordinates, whose x and y lie along
 * the x and z of the world. CreateCell adds to that list and ClearCell and ClearGrid take from it,
 * so a lookup sees just what is listed. Items are tied to cells in both directions: Occupy tells
 * the item its cells and each cell its item, and Vacate loosens both. CreateItem clears, makes,
 * turns and places an item in that order, since a turn changes which cells it covers.
 */
namespace Home;

using System.Numerics;
using Quandrel.Legacy;
using Quandrel.Runtime;

/// <content>Finding cells, and making them and what stands on them.</content>
public sealed partial class GridManager
{
    /// <summary>Stands for the id that is set on the grid, for those who lay out a home.</summary>
    private const string EditorID = "editor";
    /// <summary>
    /// 360 / 4 makes 90 degrees a step, so a rotation index of 3 stands for 270.
    /// </summary>
    private const int QuarterTurns = 4;

    public required Template<Cell> cellTemplate;

    /// <summary>None: cells are bare.</summary>
    public Template<Ground>? groundTemplate;
    public Vector3 gridOffset = new(0, -1, 0);

    /// <summary>How far a tile may lie beside its cell.</summary>
    public Vector3 randomOffset;
    /// <summary>
    /// CreateGrid lays out 7 by 9, which is 63 cells from (0, 0) to (6, 8).
    /// </summary>
    public Vector2Int gridSize = new(7, 9);
    /// <summary>
    /// Only ever locks: with false, a cell that exists and is locked stays so.
    /// </summary>
    public bool createLockedCell;
    public string cellUnlockID = "";

    // ---- finding ---------------------------------------------------------------------------------------------------

    public Cell? GetCell(Vector3Int coordinates) => FindCell(coordinates with { Z = 0 });

    /// <summary>Those that exist among the cells that an item of a size would cover.</summary>
    public List<Cell> GetItemCells(Vector3Int coordinates, Vector2Int size)
    {
        var found = new List<Cell>(size.X * size.Y);
        // The coordinates are the corner with the lowest x and y. A size of 2 by 1 at (3, 4) asks
        // for (3, 4) and (4, 4). At the edge the list is shorter, so whoever needs room for the
        // whole item has to compare the count with the size.
        for (int i = 0; i < size.X; i++)
            for (int j = 0; j < size.Y; j++)
                if (GetCell(new(coordinates.X + i, coordinates.Y + j, 0)) is { } cell) found.Add(cell);
        return found;
    }

    /// <summary>Those that exist among the eight around a cell, in any order.</summary>
    public List<Cell> GetNeighboursAllDirections(Cell cell)
    {
        var found = new List<Cell>(8);
        for (int x = -1; x <= 1; x++)
            for (int y = -1; y <= 1; y++)
                if ((x, y) != (0, 0) && GetCell(new(cell.coordinates.X + x, cell.coordinates.Y + y, 0)) is { } neighbour) found.Add(neighbour);
        // Shuffled in place, so whoever takes the first gets a random neighbour.
        Utilities.Shuffle(found);
        return found;
    }

    /// <summary>
    /// One step in each CellDirection, in the order of the enum; where no cell lies, none is
    /// listed.
    /// </summary>
    public List<Cell> GetNeighbours(Cell cell)
    {
        var found = new List<Cell>();
        foreach (var direction in Enum.GetValues<CellDirection>())
            if (GetCellByDirection(cell, direction) is { } neighbour) found.Add(neighbour);
        return found;
    }

    public Cell? GetCellByDirection(Cell cell, CellDirection direction) => GetCell(GetCoodinatesByDirection(cell, direction));

    public Vector3Int GetCoodinatesByDirection(Cell cell, CellDirection direction) => cell.coordinates + direction.ToVector3Int();

    /// <summary>
    /// Goes through the list cell by cell and compares all three coordinates. GetCell sets Z to 0
    /// first, so a cell made with another Z would not be found by it.
    /// </summary>
    private Cell? FindCell(Vector3Int coordinates)
    {
        foreach (var cell in cells)
            if (cell.coordinates == coordinates) return cell;
        return null;
    }

    private Vector3Int CoordinatesAt(Vector3 point)
    {
        var cell = grid.CellAt(point);
        // The grid counts depth as Z, the cells as y; CreateCell swaps them back when it asks for
        // the centre.
        return new(cell.X, cell.Z, 0);
    }

    // ---- making ----------------------------------------------------------------------------------------------------

    public Cell CreateCell(Vector3Int coordinates, string ID, bool createGround)
    {
        if (ID == EditorID) ID = cellUnlockID;
        var cell = FindCell(coordinates);
        // A cell that exists is kept with its place and its item, but still gets the id, and
        // ground if it has none.
        if (cell != null) Log.Info("Cell already exists: " + cell.Object.Name);
        else
        {
            cell = cellTemplate.Create(Object);
            cell.Object.Name = $"{ID} {coordinates.X}, {coordinates.Y}";
            cell.Transform.LocalPosition = grid.LocalCentreOf(new(coordinates.X, coordinates.Z, coordinates.Y)) + gridOffset;
            cell.coordinates = coordinates;
            cells.Add(cell);
        }

        if (createLockedCell) cell.locked = true;
        cell.unlockID = ID;
        if (cell.ground == null && createGround) CreateGround(cell);
        return cell;
    }

    public void CreateGround(Cell cell)
    {
        if (groundTemplate is null) return;
        var ground = groundTemplate.Create(cell.Object);
        ground.Object.Name = $"Ground {cell.coordinates.X}, {cell.coordinates.Y}";
        ground.Transform.LocalPosition = Transform.LocalPosition + RandomizedVector3(default, randomOffset.X, randomOffset.Y, randomOffset.Z);
        cell.ground = ground;
    }

    /// <summary>Whatever stands there makes room.</summary>
    public Item CreateItem(Template<Item> template, Cell parentCell, int rotationIndex)
    {
        ClearItem(parentCell);
        var item = template.Create(parentCell.Object);
        item.rotationIndex = rotationIndex;
        // An odd number of quarter turns swaps the sides: 1 by 2 becomes 2 by 1, while a half turn
        // leaves it. It must come before Occupy, which picks the cells by this size.
        if (rotationIndex % 2 != 0) item.itemSize = new(item.itemSize.Y, item.itemSize.X);
        item.Transform.Rotation = Angles3.ToRotation(0, rotationIndex * (360 / QuarterTurns), 0);
        item.Transform.LocalPosition = ItemOffset(item);
        Occupy(item, parentCell);
        return item;
    }

    public void InitializeAllItems()
    {
        // A large item is met once for each cell that refers to it, so Initialize runs twice on
        // one of 2 by 1.
        foreach (var cell in cells)
            if (cell.item != null) cell.item.Initialize();
    }

    public void ClearGrid()
    {
        cells = [];
        // Takes every child of the grid, not only cells. It runs from the last to the first, so a
        // child that leaves the list does not shift those still to come.
        for (int i = Object.Children.Count - 1; i >= 0; i--) Object.Children[i].DestroyNow();
    }

    public void ClearCell(Cell? cell)
    {
        if (cell == null) return;
        // Off the list before it is destroyed, so no lookup returns a cell that is gone.
        cells.Remove(cell);
        cell.Object.DestroyNow();
    }

    public void ClearItem(Cell cell)
    {
        // An empty cell is allowed, which lets CreateItem call this without asking first.
        if (cell.item != null) cell.item.Object.DestroyNow();
        cell.item = null;
    }

    private void Occupy(Item item, Cell anchor)
    {
        (item.parentCell, item.parentCells) = (anchor, GetItemCells(anchor.coordinates, item.itemSize));
        foreach (var cell in item.parentCells) cell.item = item;
    }

    /// <summary>Who walks by himself looks again where he can.</summary>
    private static void RefreshWays()
    {
        if (Scenes.Find<WalkGround>() is { } ground) ground.Refresh();
    }

    /// <summary>
    /// The reverse of Occupy; the item itself lives on and can be placed again. A cell that refers
    /// to another item by now keeps it.
    /// </summary>
    private static void Vacate(Item item)
    {
        foreach (var cell in item.parentCells)
            if (cell != null && ReferenceEquals(cell.item, item)) cell.item = null;
        (item.parentCell, item.parentCells) = (null, []);
    }

    // ---- for those who lay out a home ------------------------------------------------------------------------------

    public void CreateGrid()
    {
        // Whatever was laid out before is lost, with all that stands on it.
        ClearGrid();
        for (int x = 0; x < gridSize.X; x++)
            for (int y = 0; y < gridSize.Y; y++) CreateCell(new(x, y, 0), EditorID, createGround: true);
    }

    /// <summary>In a seventh of a second.</summary>
    public Task TweenItemPosition(SceneObject item, Vector3 start, Vector3 end, Cell endCell) => TweenPosition(item, start, end, 7);

    /// <param name="tweenSpeed">Shares of the way a second.</param>
    public async Task TweenPosition(SceneObject item, Vector3 start, Vector3 end, float tweenSpeed)
    {
        // At speed 7 and 60 frames a second, t grows by about .117 a frame, so nine positions are
        // set before it passes 1. The speed has to be above zero, or the loop would not get on.
        for (float t = 0; t < 1; t += tweenSpeed * Clock.Delta)
        {
            item.Transform.Position = Vector3.Lerp(start, end, t);
            // Bound to the item's own token, so the movement does not outlive the item.
            await Wait.NextFrame(item.DestroyToken);
        }

        // The last share falls short of 1, here at about .93, so the end is set exactly.
        item.Transform.Position = end;
    }

    /// <summary>
    /// Each axis is drawn on its own, up to the given amount to either side; 0 leaves that axis as
    /// it is.
    /// </summary>
    public static Vector3 RandomizedVector3(Vector3 vector, float x, float y, float z) =>
        vector + new Vector3(Dice.Range(-x, x), Dice.Range(-y, y), Dice.Range(-z, z));
}
