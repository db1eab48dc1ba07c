/*
 * Searches a grid with A* over eight neighbours, but only when no straight line is free. Find lets
 * Explore fill the shared corners with the points between both ends, adds the exact goal, and then
 * drops each corner that can be passed by. The arrays and lists are reused, so one search must end
 * before the next begins.
 */
namespace Quandrel.Runtime;

using System.Numerics;

/// <summary>Finds the shortest way over a grid and pulls it straight. It keeps its memory from one search to the next.</summary>
internal sealed class WalkSearch
{
    private const float Slant = 1.41421f;

    private readonly PriorityQueue<int, float> open = new();
    private readonly List<Vector3> corners = [];
    private float[] costs = [];
    /// <summary>
    /// A cell's cost and origin count only if seen holds the number of the current search, which
    /// saves clearing the arrays. New arrays hold 0, and the first search is 1.
    /// </summary>
    private int[] origins = [], seen = [];
    private int search;

    /// <summary>Fills in the corners of the way, the last one the goal. Both ends lie in one area.</summary>
    public void Find(WalkGrid grid, Vector3 from, Vector3 to, List<Vector3> way)
    {
        way.Clear();
        int start = grid.CellAt(from), goal = grid.CellAt(to);
        if (start != goal && !grid.IsFree(from, to)) Explore(grid, start, goal);
        else corners.Clear();

        corners.Add(to);
        var anchor = from;
        // With corners A, B, C and a start that sees B but not C, A is dropped and B kept as the
        // new anchor. The last corner, the goal, is always kept.
        for (int i = 0; i < corners.Count; i++)
        {
            if (i + 1 < corners.Count && grid.IsFree(anchor, corners[i + 1])) continue;
            way.Add(anchor = corners[i]);
        }
    }

    private void Explore(WalkGrid grid, int start, int goal)
    {
        int cells = grid.Columns * grid.Rows;
        if (costs.Length < cells) (costs, origins, seen, search) = (new float[cells], new int[cells], new int[cells], 0);
        search++;
        open.Clear();
        (costs[start], origins[start], seen[start]) = (0, -1, search);
        open.Enqueue(start, 0);
        while (open.TryDequeue(out int cell, out _) && cell != goal)
            for (int rows = -1; rows <= 1; rows++)
                for (int columns = -1; columns <= 1; columns++)
                {
                    // The index of the next cell is not checked here, so CanStep has to refuse
                    // steps over the rim.
                    if ((columns == 0 && rows == 0) || !grid.CanStep(cell, columns, rows)) continue;
                    int next = cell + rows * grid.Columns + columns;
                    float cost = costs[cell] + (columns == 0 || rows == 0 ? 1 : Slant);
                    if (seen[next] == search && costs[next] <= cost) continue;
                    (costs[next], origins[next], seen[next]) = (cost, cell, search);
                    open.Enqueue(next, cost + Estimate(grid, next, goal));
                }

        corners.Clear();
        // The goal must have been reached, or its origin would be left from another search;
        // WalkSystem therefore moves the target into the start's area first.
        for (int cell = origins[goal]; cell >= 0 && cell != start; cell = origins[cell]) corners.Add(grid.PointOf(cell));
        corners.Reverse();
    }

    /// <summary>
    /// Never more than the real cost, so the goal's first turn is the cheapest: 5 across and 2
    /// along give 5.83, three straight steps and two slanting.
    /// </summary>
    private static float Estimate(WalkGrid grid, int from, int to)
    {
        int across = Math.Abs(from % grid.Columns - to % grid.Columns), along = Math.Abs(from / grid.Columns - to / grid.Columns);
        return Math.Max(across, along) + (Slant - 1) * Math.Min(across, along);
    }
}
