/*
 * Lays a grid of quarter-unit cells over the battlefield and runs Dijkstra's search across it from
 * one point. Explore fills the cost of each cell it can reach and the cell it was reached from;
 * DistanceTo and TurnTo only read these arrays, so their answers hold for the latest Explore.
 * Before the first one nothing counts as reached: distances are infinite and TurnTo hands back the
 * place itself.
 */
namespace Quandrel.RampartRaise.Content;

using System.Numerics;

/// <summary>How far it is over land from where somebody stands, and which way to go, around places that are better avoided.</summary>
public sealed class Routes(Battlefield field)
{
    private const float Cell = .25f, Slant = 1.41421f;
    private const int Beside = 4;

    private readonly int _columns = (int)(field.Half.X * 2 / Cell), _rows = (int)(field.Half.Y * 2 / Cell);
    private readonly PriorityQueue<int, float> _open = new();
    private float[] _costs = [];
    private int[] _origins = [];
    private Vector2 _from;

    /// <summary>All other questions are about the ways from here.</summary>
    public void Explore(Vector2 from, List<Ring> avoided)
    {
        if (_costs.Length == 0) (_costs, _origins) = (new float[_columns * _rows], new int[_columns * _rows]);
        // Origins aren't cleared: they are followed only from cells with a finite cost, which this
        // run has written.
        Array.Fill(_costs, float.PositiveInfinity);
        _from = from;
        int start = Nearest(from, cell => IsOpen(cell, avoided));
        if (start < 0) return;
        (_costs[start], _origins[start]) = (0, -1);
        _open.Enqueue(start, 0);
        while (_open.TryDequeue(out int cell, out float reached))
        {
            // A cell is queued again whenever a cheaper way to it turns up, so dearer entries left
            // behind are skipped here.
            if (reached > _costs[cell]) continue;
            for (int rows = -1; rows <= 1; rows++)
                for (int columns = -1; columns <= 1; columns++)
                {
                    int column = cell % _columns + columns, row = cell / _columns + rows, next = row * _columns + column;
                    // Without the column check, a step off the right edge would land at the start
                    // of the next row.
                    if (column < 0 || column >= _columns || row < 0 || row >= _rows) continue;
                    float cost = reached + (columns == 0 || rows == 0 ? Cell : Cell * Slant);
                    if (cost >= _costs[next] || !IsOpen(next, avoided)) continue;
                    (_costs[next], _origins[next]) = (cost, cell);
                    _open.Enqueue(next, cost);
                }
        }
    }

    /// <summary>Infinite if no way leads there.</summary>
    public float DistanceTo(Vector2 place) => Nearest(place, IsReached) is >= 0 and var cell ? _costs[cell] : float.PositiveInfinity;

    /// <summary>The farthest point of the way that can be walked to straight.</summary>
    public Vector2 TurnTo(Vector2 place)
    {
        // Walks back from the goal, so the first cell in a straight line is the farthest one; the
        // start's origin of -1 ends the loop. If that cell costs less than 1 unit (4 × .25), the
        // exact place is returned instead of a cell's middle.
        for (int cell = Nearest(place, IsReached); cell >= 0; cell = _origins[cell])
            if (IsStraight(PointOf(cell))) return _costs[cell] < Cell * Beside ? place : PointOf(cell);
        return place;
    }

    private bool IsStraight(Vector2 to)
    {
        // Two samples per cell. The first four are skipped, as the walker himself may stand on
        // closed ground: over 2 units there are 16 steps, tested from half a unit onwards.
        int steps = (int)(Vector2.Distance(_from, to) / Cell * 2);
        for (int i = Beside; i < steps; i++)
            if (!IsReached(CellAt(Vector2.Lerp(_from, to, i / (float)steps)))) return false;
        return true;
    }

    private bool IsOpen(int cell, List<Ring> avoided)
    {
        var point = PointOf(cell);
        if (!field.IsReached(point)) return false;
        foreach (var ring in avoided)
            if (ring.Covers(point)) return false;
        return true;
    }

    private bool IsReached(int cell) => cell >= 0 && cell < _costs.Length && float.IsFinite(_costs[cell]);

    /// <summary>Things also lie at the foot of a wall, where nobody walks.</summary>
    private int Nearest(Vector2 place, Func<int, bool> counts)
    {
        var (nearest, least) = (-1, float.MaxValue);
        int middle = CellAt(place);
        for (int i = 0; i < (Beside * 2 + 1) * (Beside * 2 + 1); i++)
        {
            // Runs through a square of 9 by 9 cells around the middle: i = 0 is four rows and four
            // columns back, i = 40 the middle itself. If none counts, -1 is returned.
            int cell = middle + (i / (Beside * 2 + 1) - Beside) * _columns + i % (Beside * 2 + 1) - Beside;
            if (cell < 0 || cell >= _costs.Length) continue;
            float distance = Vector2.DistanceSquared(PointOf(cell), place);
            if (distance < least && counts(cell)) (nearest, least) = (cell, distance);
        }

        return nearest;
    }

    private int CellAt(Vector2 point) => (int)((point.Y + field.Half.Y) / Cell) * _columns + (int)((point.X + field.Half.X) / Cell);

    private Vector2 PointOf(int cell) => new Vector2(cell % _columns + .5f, cell / _columns + .5f) * Cell - field.Half;
}

/// <summary>Where the archers of a fort hit whoever comes.</summary>
public readonly record struct Ring(Vector2 Middle, float Radius)
{
    public bool Covers(Vector2 point) => Vector2.DistanceSquared(Middle, point) <= Radius * Radius;
}
