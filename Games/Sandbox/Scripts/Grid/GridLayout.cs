namespace SandBox;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>Cells of one size, counted from the origin of the world. The third number of a cell is its height.</summary>
/// <param name="cellSize">In the order of a cell's numbers: across, away, up.</param>
public sealed class GridLayout(Vector3 cellSize)
{
    public Vector3 cellSize { get; } = cellSize;

    public Vector3 GetCellCenterWorld(Vector3Int cell) =>
        new((cell.X + .5f) * cellSize.X, (cell.Z + .5f) * cellSize.Z, (cell.Y + .5f) * cellSize.Y);

    public Vector3Int WorldToCell(Vector3 point) =>
        new(Floor(point.X / cellSize.X), Floor(point.Z / cellSize.Y), Floor(point.Y / cellSize.Z));

    private static int Floor(float value) => (int)MathF.Floor(value);
}
