namespace Quandrel.Shared.Cells;

/// <summary>Finds the shortest way over square cells.</summary>
public static class WaySearch
{
    private const int Straight = 10, Slanting = 14;

    /// <summary>The cells behind the start, up to the target. None when no free way leads there.</summary>
    /// <param name="neighbours">Those of a cell that are free.</param>
    /// <param name="returnIfNotComplete">Then the way to the nearest cell that can be reached.</param>
    public static List<TCell>? FindPath<TCell>(
        TCell start, TCell target, Func<TCell, IEnumerable<TCell>> neighbours, bool returnIfNotComplete) where TCell : class, ISearchedCell<TCell>
    {
        List<TCell> open = [start];
        var closed = new HashSet<TCell>();
        var closest = start;
        while (open.Count > 0)
        {
            var current = Best(open);
            open.Remove(current);
            closed.Add(current);
            if (ReferenceEquals(current, target)) return RetracePath(start, target);
            foreach (var neighbour in neighbours(current))
            {
                if (closed.Contains(neighbour)) continue;
                int gone = current.Costs.Gone + GetDistance(current, neighbour);
                bool isOpen = open.Contains(neighbour);
                if (isOpen && gone >= neighbour.Costs.Gone) continue;
                (neighbour.Costs, neighbour.Previous) = ((gone, GetDistance(neighbour, target)), current);
                if (!isOpen) open.Add(neighbour);
                if (ReferenceEquals(closest, start) || neighbour.Costs.Left < closest.Costs.Left) closest = neighbour;
            }
        }

        return returnIfNotComplete ? RetracePath(start, closest) : null;
    }

    /// <summary>Only who is nearer to the goal takes the place of an earlier one: the layouts that the games draw by it rest on that.</summary>
    private static TCell Best<TCell>(List<TCell> open) where TCell : class, ISearchedCell<TCell>
    {
        var best = open[0];
        foreach (var cell in open)
            if (Total(cell) <= Total(best) && cell.Costs.Left < best.Costs.Left) best = cell;
        return best;

        static int Total(TCell cell) => cell.Costs.Gone + cell.Costs.Left;
    }

    /// <summary>What the way between two cells costs at least.</summary>
    public static int GetDistance<TCell>(TCell one, TCell other) where TCell : class, ISearchedCell<TCell>
    {
        int x = Math.Abs(one.Coordinates.X - other.Coordinates.X), y = Math.Abs(one.Coordinates.Y - other.Coordinates.Y);
        return Slanting * Math.Min(x, y) + Straight * Math.Abs(x - y);
    }

    /// <summary>The cells behind the start, up to the end of the way that was found last.</summary>
    public static List<TCell> RetracePath<TCell>(TCell start, TCell end) where TCell : class, ISearchedCell<TCell>
    {
        var path = new List<TCell>();
        for (var cell = end; !ReferenceEquals(cell, start); cell = cell.Previous!) path.Add(cell);
        path.Reverse();
        return path;
    }
}
