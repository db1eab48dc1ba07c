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
}
