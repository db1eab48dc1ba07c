namespace Quandrel.Runtime;

using System.Numerics;

/// <summary>
/// Where one can walk, as one height a cell. Cells that can be reached from each other share the number of an area, so that nobody
/// searches in vain.
/// </summary>
internal sealed class WalkGrid
{
    private const float Preference = .05f;

    private readonly Vector2 corner;
    private readonly float cellSize, stepHeight;
    private readonly float[] heights;
    private readonly int[] areas;

    /// <param name="heights">Row by row from the corner of the lowest x and z; not a number where nobody walks.</param>
    public WalkGrid(Vector2 corner, int columns, int rows, float cellSize, float stepHeight, float[] heights)
    {
        (this.corner, Columns, Rows, this.cellSize, this.stepHeight, this.heights) = (corner, columns, rows, cellSize, stepHeight, heights);
        areas = new int[heights.Length];
        NumberAreas();
    }

    public int Columns { get; }
    public int Rows { get; }

    /// <summary>0 where nobody walks.</summary>
    public int AreaOf(int cell) => cell < 0 ? 0 : areas[cell];

    /// <summary>-1 outside.</summary>
    public int CellAt(Vector3 point)
    {
        int column = (int)MathF.Floor((point.X - corner.X) / cellSize), row = (int)MathF.Floor((point.Z - corner.Y) / cellSize);
        return column < 0 || row < 0 || column >= Columns || row >= Rows ? -1 : row * Columns + column;
    }

    public Vector3 PointOf(int cell) =>
        new(corner.X + (cell % Columns + .5f) * cellSize, heights[cell], corner.Y + (cell / Columns + .5f) * cellSize);

    /// <summary>The height under a point, even between cells; none where nobody walks.</summary>
    public float? HeightAt(Vector3 point)
    {
        int cell = CellAt(point);
        if (AreaOf(cell) == 0) return null;
        float x = (point.X - corner.X) / cellSize - .5f, z = (point.Z - corner.Y) / cellSize - .5f;
        int column = (int)MathF.Floor(x), row = (int)MathF.Floor(z);
        (x, z) = (x - column, z - row);
        return float.Lerp(
            float.Lerp(Near(column, row), Near(column + 1, row), x), float.Lerp(Near(column, row + 1), Near(column + 1, row + 1), x), z);

        float Near(int column, int row)
        {
            float height = heights[Math.Clamp(row, 0, Rows - 1) * Columns + Math.Clamp(column, 0, Columns - 1)];
            return MathF.Abs(height - heights[cell]) <= stepHeight ? height : heights[cell];
        }
    }

    /// <summary>The nearest cell in which one can walk, in rings around the point; -1 when there is none that near.</summary>
    /// <param name="area">Only cells of this area count; 0 = all.</param>
    /// <param name="seenFrom">Of cells that are about as near, the one on this side is taken.</param>
    public int FindNearest(Vector3 point, float within, int area = 0, Vector3? seenFrom = null)
    {
        int column = (int)MathF.Floor((point.X - corner.X) / cellSize), row = (int)MathF.Floor((point.Z - corner.Y) / cellSize), best = -1;
        float least = within * within;
        int last = (int)MathF.Min(MathF.Ceiling(within / cellSize) + 1, Columns + Rows + Math.Abs(column) + Math.Abs(row));
        for (int ring = 0; ring <= last && (ring - 1) * cellSize * ((ring - 1) * cellSize) <= least; ring++)
            for (int side = -ring; side <= ring; side++)
            {
                Look(column + side, row - ring);
                Look(column + side, row + ring);
                Look(column - ring, row + side);
                Look(column + ring, row + side);
            }

        return best;

        void Look(int column, int row)
        {
            if (column < 0 || row < 0 || column >= Columns || row >= Rows) return;
            int cell = row * Columns + column;
            if (areas[cell] == 0 || (area != 0 && areas[cell] != area)) return;
            var place = PointOf(cell);
            float distance = Square(place, point) + (seenFrom is { } side ? Square(place, side) * Preference : 0);
            if (distance >= least) return;
            (least, best) = (distance, cell);
        }
    }

    private static float Square(Vector3 a, Vector3 b) => (a.X - b.X) * (a.X - b.X) + (a.Z - b.Z) * (a.Z - b.Z);

    /// <summary>From a cell to one of the eight around it. Nobody squeezes through between two corners.</summary>
    public bool CanStep(int from, int columns, int rows)
    {
        int column = from % Columns + columns, row = from / Columns + rows;
        if (column < 0 || row < 0 || column >= Columns || row >= Rows) return false;
        int to = row * Columns + column;
        if (!(MathF.Abs(heights[to] - heights[from]) <= stepHeight)) return false;
        return columns == 0 || rows == 0 || (CanStep(from, columns, 0) && CanStep(from, 0, rows));
    }

    /// <summary>True when nothing lies on the straight way.</summary>
    public bool IsFree(Vector3 from, Vector3 to)
    {
        int cell = CellAt(from), goal = CellAt(to);
        if (AreaOf(cell) == 0 || AreaOf(goal) != areas[cell]) return false;
        float x = (from.X - corner.X) / cellSize, z = (from.Z - corner.Y) / cellSize;
        float wayX = (to.X - from.X) / cellSize, wayZ = (to.Z - from.Z) / cellSize;
        int stepX = Math.Sign(wayX), stepZ = Math.Sign(wayZ);
        float perX = stepX == 0 ? float.PositiveInfinity : 1 / MathF.Abs(wayX), perZ = stepZ == 0 ? float.PositiveInfinity : 1 / MathF.Abs(wayZ);
        float nextX = stepX == 0 ? float.PositiveInfinity : (stepX > 0 ? MathF.Floor(x) + 1 - x : x - MathF.Floor(x)) * perX;
        float nextZ = stepZ == 0 ? float.PositiveInfinity : (stepZ > 0 ? MathF.Floor(z) + 1 - z : z - MathF.Floor(z)) * perZ;
        while (cell != goal)
        {
            if (MathF.Min(nextX, nextZ) > 1.0001f) return true;
            bool isAcross = nextX < nextZ;
            if (!CanStep(cell, isAcross ? stepX : 0, isAcross ? 0 : stepZ)) return false;
            cell += isAcross ? stepX : stepZ * Columns;
            if (isAcross) nextX += perX;
            else nextZ += perZ;
        }

        return true;
    }

    private void NumberAreas()
    {
        var open = new Stack<int>();
        int area = 0;
        for (int start = 0; start < heights.Length; start++)
        {
            if (areas[start] != 0 || float.IsNaN(heights[start])) continue;
            areas[start] = ++area;
            open.Push(start);
            while (open.TryPop(out int cell))
            {
                Enter(cell, 1, 0);
                Enter(cell, -1, 0);
                Enter(cell, 0, 1);
                Enter(cell, 0, -1);
            }
        }

        void Enter(int from, int columns, int rows)
        {
            if (!CanStep(from, columns, rows)) return;
            int to = from + rows * Columns + columns;
            if (areas[to] != 0) return;
            areas[to] = area;
            open.Push(to);
        }
    }
}
