/*
 * Hands its queries to WaySearch, with each cell's own grid naming the neighbours to try. A failed
 * search is logged as info and comes back as null, so callers must check for it.
 */
namespace Quandrel.RailFrenzy;

using Quandrel.Shared.Cells;

/// <summary>Finds the way for a new track.</summary>
public sealed class Pathfinder
{
    /// <inheritdoc cref="WaySearch.FindPath"/>
    public List<Cell>? FindPath(Cell start, Cell target, bool returnIfNotComplete)
    {
        var path = WaySearch.FindPath(start, target, static cell => cell.grid.GetNeighboursForPathfinder(cell), returnIfNotComplete);
        if (path is null) Runtime.Log.Info("Can't find a path!");
        return path;
    }

    public static int GetDistance(Cell a, Cell b) => WaySearch.GetDistance(a, b);

    public static List<Cell> RetracePath(Cell start, Cell end) => WaySearch.RetracePath(start, end);
}
