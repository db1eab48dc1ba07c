namespace Quandrel.Home.Grid;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>Lays cells over the world, from the place of its object.</summary>
public sealed class GridCells : Component
{
    /// <summary>Units of the world along each side of a cell.</summary>
    public Vector3 CellSize { get; init; } = Vector3.One;

    /// <summary>The lowest corner of a cell.</summary>
    public Vector3 CellToWorld(GridPosition cell) => Transform.ToWorld(new Vector3(cell.X, cell.Y, cell.Z) * CellSize);

    /// <summary>The cell that holds a point.</summary>
    public GridPosition WorldToCell(Vector3 point)
    {
        var cells = Transform.ToLocal(point) / CellSize;
        return new((int)MathF.Floor(cells.X), (int)MathF.Floor(cells.Y), (int)MathF.Floor(cells.Z));
    }
}
