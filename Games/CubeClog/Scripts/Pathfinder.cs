namespace Quandrel.CubeClog;

using Quandrel.Runtime;

/// <summary>Finds the shortest way between those who stand about.</summary>
public sealed class Pathfinder : Component
{
    private const int Straight = 10, Slanting = 14;

    public required CubeClogEngine engine;

    private readonly List<Cell> _open = [];
    private readonly HashSet<Cell> _closed = [];

    /// <summary>None when no free way leads there.</summary>
    /// <param name="returnIfNotComplete">Then the way to the nearest place that can be reached.</param>
    public List<Cell>? FindPath(Cell start, Cell target, bool returnIfNotComplete)
    {
        _open.Clear();
        _closed.Clear();
        _open.Add(start);
        var closest = start;
        while (_open.Count > 0)
        {
            var current = TakeBest();
            if (current == target) return RetracePath(start, target);
            foreach (var neighbour in engine.GetNeighboursForPathfinder(current))
            {
                if (_closed.Contains(neighbour)) continue;
                int cost = current.GCost + GetDistance(current, neighbour);
                bool isOpen = _open.Contains(neighbour);
                if (cost >= neighbour.GCost && isOpen) continue;
                neighbour.GCost = cost;
                neighbour.HCost = GetDistance(neighbour, target);
                neighbour.FCost = neighbour.GCost + neighbour.HCost;
                neighbour.PreviousCell = current;
                if (!isOpen) _open.Add(neighbour);
                if (neighbour.HCost < closest.HCost || closest == start) closest = neighbour;
            }
        }

        return returnIfNotComplete ? RetracePath(start, closest) : null;
    }

    public static int GetDistance(Cell a, Cell b)
    {
        int x = Math.Abs(a.Coordinates.X - b.Coordinates.X), y = Math.Abs(a.Coordinates.Y - b.Coordinates.Y);
        return Slanting * Math.Min(x, y) + Straight * Math.Abs(x - y);
    }

    /// <summary>Without the start.</summary>
    private static List<Cell> RetracePath(Cell start, Cell end)
    {
        var path = new List<Cell>();
        for (var cell = end; cell != start; cell = cell.PreviousCell!) path.Add(cell);
        path.Reverse();
        return path;
    }

    private Cell TakeBest()
    {
        var best = _open[0];
        foreach (var cell in _open)
            if (cell.FCost <= best.FCost && cell.HCost < best.HCost) best = cell;
        _open.Remove(best);
        _closed.Add(best);
        return best;
    }
}
