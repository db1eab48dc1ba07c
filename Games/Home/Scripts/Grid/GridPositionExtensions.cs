/*
 * Converts cells to and from engine vectors and finds the box around a set of cells, which wall
 * building and deposit points use to learn a section's extent.
 */
namespace Quandrel.Home.Grid;

using Quandrel.Runtime;
using Quandrel.Utils;

/// <summary>Cells and what surrounds them.</summary>
public static class GridPositionExtensions
{
    public static GridPosition ToGridPosition(this Vector3Int vector) => new(vector.X, vector.Y, vector.Z);

    public static Vector3Int ToEngineVector3Int(this GridPosition position) => new(position.X, position.Y, position.Z);

    /// <summary>The smallest box that holds all cells.</summary>
    public static Option<GridBox> ToBoundingGridBox(this IEnumerable<GridPosition> positions)
    {
        // The extremes start reversed, so the first cell replaces both; the flag tells an empty
        // set apart, which yields no box.
        var (low, high, any) = (
            new GridPosition(int.MaxValue, int.MaxValue, int.MaxValue), new GridPosition(int.MinValue, int.MinValue, int.MinValue), false);
        foreach (var cell in positions)
        {
            low = new(Math.Min(low.X, cell.X), Math.Min(low.Y, cell.Y), Math.Min(low.Z, cell.Z));
            high = new(Math.Max(high.X, cell.X), Math.Max(high.Y, cell.Y), Math.Max(high.Z, cell.Z));
            any = true;
        }

        // Both ends count, hence the one: cells at X 2 and 4 give a size of 3.
        return any ? new(new GridBox(low, new(high.X - low.X + 1, high.Y - low.Y + 1, high.Z - low.Z + 1))) : default;
    }
}
