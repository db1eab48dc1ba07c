/*
 * Hands path questions on to WaySearch; FindPath lends it the engine's neighbour lookup, so the
 * engine decides which cells are linked, while the static methods work from the two cells alone.
 */
namespace Quandrel.CubeClog;

using Quandrel.Runtime;
using Quandrel.Shared.Cells;

/// <summary>Finds the shortest way between those who stand about.</summary>
public sealed class Pathfinder : Component
{
    public required CubeClogEngine engine;

    /// <inheritdoc cref="WaySearch.FindPath"/>
    public List<Cell>? FindPath(Cell start, Cell target, bool returnIfNotComplete) =>
        WaySearch.FindPath(start, target, engine.GetNeighboursForPathfinder, returnIfNotComplete);

    public static int GetDistance(Cell a, Cell b) => WaySearch.GetDistance(a, b);

    public static List<Cell> RetracePath(Cell start, Cell end) => WaySearch.RetracePath(start, end);
}
