namespace Quandrel.FuseSprint;

using System.Globalization;
using System.Numerics;
using Quandrel.Runtime;

/// <summary>What stands on the grid.</summary>
public sealed partial class GridManager
{
    /// <summary>Puts a new item onto a cell: in the place of what was there, or on top of it if that bears a stack.</summary>
    public Item CreateItem(Template<Item> template, Cell cell)
    {
        var item = template.Create(cell.Object);
        int height = 0;
        if (cell.item == null) cell.item = item;
        else if (cell.item.stackable)
        {
            item.parentItem = cell.items[^1];
            height = cell.items.Count;
        }
        else
        {
            cell.items = [];
            cell.item.Object.DestroyNow();
            item.parentCells = GetItemCells(cell.coordinates, item.itemSize);
            foreach (var covered in item.parentCells) covered.item = item;
            cell.item = item;
        }

        item.parentCell = cell;
        cell.items.Add(item);
        item.Transform.LocalPosition = ItemOffset(item) + new Vector3(0, height, 0);
        item.Object.Name = template.Inert.Object.Name + cell.items.Count.ToString(CultureInfo.InvariantCulture);
        return item;
    }

    /// <summary>Takes away the lowest item of a stack; those above it stay where they are.</summary>
    public void ClearItem(Cell cell)
    {
        if (cell.items.Count == 0) return;
        cell.items.RemoveAt(0);
        if (cell.item != null) cell.item.Object.Destroy();
        cell.item = cell.items.Count > 0 ? cell.items[0] : null;
    }

    /// <summary>The cells below something of that size. Beyond the edge of the grid there are none.</summary>
    public List<Cell> GetItemCells(Vector3Int coordinates, Vector2Int size)
    {
        var covered = new List<Cell>();
        for (int i = 0; i < size.X; i++)
            for (int j = 0; j < size.Y; j++)
                if (GetCell(coordinates with { X = coordinates.X + i, Y = coordinates.Y + j }) is { } cell) covered.Add(cell);
        return covered;
    }

    /// <summary>Whether all cells that the item would cover are there, open and free.</summary>
    public bool ItemCanBePlaced(Item item, Cell targetCell)
    {
        var covered = GetItemCells(targetCell.coordinates, item.itemSize);
        return covered.Count == item.itemSize.X * item.itemSize.Y
            && covered.TrueForAll(cell => !cell.locked && (cell.item == null || cell.item == draggedItem));
    }

    /// <summary>From the middle of its first cell to the middle of all that it covers.</summary>
    public Vector3 ItemOffset(Item? item)
    {
        if (item == null) return Vector3.Zero;
        var size = grid.cellSize;
        return new(size.X * item.itemSize.X / 2 - size.X / 2, 0, size.Y * item.itemSize.Y / 2 - size.Y / 2);
    }
}
