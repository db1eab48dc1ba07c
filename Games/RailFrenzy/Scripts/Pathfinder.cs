namespace Quandrel.RailFrenzy;

/// <summary>Finds the way for a new track.</summary>
public sealed class Pathfinder
{
    private const int Straight = 10, Slant = 14;

    /// <summary>
    /// The cells behind the start up to the target. Where no way leads there: none, or the way to the nearest cell that can be reached.
    /// </summary>
    public List<Cell>? FindPath(Cell start, Cell target, bool returnIfNotComplete)
    {
        List<Cell> open = [start];
        var closed = new HashSet<Cell>();
        var closest = start;
        while (open.Count > 0)
        {
            var current = open[0];
            foreach (var cell in open)
                if (cell.fCost <= current.fCost && cell.hCost < current.hCost) current = cell;
            open.Remove(current);
            closed.Add(current);
            if (current == target) return RetracePath(start, target);
            foreach (var neighbour in current.grid.GetNeighboursForPathfinder(current))
            {
                if (closed.Contains(neighbour)) continue;
                int cost = current.gCost + GetDistance(current, neighbour);
                bool isNew = !open.Contains(neighbour);
                if (cost >= neighbour.gCost && !isNew) continue;
                (neighbour.gCost, neighbour.hCost, neighbour.previousCell) = (cost, GetDistance(neighbour, target), current);
                if (isNew) open.Add(neighbour);
                if (closest == start || neighbour.hCost < closest.hCost) closest = neighbour;
            }
        }

        if (returnIfNotComplete) return RetracePath(start, closest);
        Runtime.Log.Info("Can't find a path!");
        return null;
    }

    private static int GetDistance(Cell one, Cell other)
    {
        int x = Math.Abs(one.coordinates.X - other.coordinates.X), y = Math.Abs(one.coordinates.Y - other.coordinates.Y);
        return Slant * Math.Min(x, y) + Straight * Math.Abs(x - y);
    }

    private static List<Cell> RetracePath(Cell start, Cell end)
    {
        var path = new List<Cell>();
        for (var cell = end; cell != start; cell = cell.previousCell!) path.Add(cell);
        path.Reverse();
        return path;
    }
}
