namespace Quandrel.Runtime;

using System.Numerics;

/// <summary>
/// How far the land lies from any point, for land of square cells: <c>water.Shore = new ShoreMap(...).DistanceAt</c>. Made anew when
/// cells rise or sink.
/// </summary>
public sealed class ShoreMap
{
    private const int Parts = 4;        // of a cell's side
    private const float Slant = 1.41421f, Far = 1e6f;

    private readonly Vector2 corner;
    private readonly float part;
    private readonly int columns, rows;
    private readonly float[] distances;

    /// <param name="corner">The lowest x and z of the first cell.</param>
    public ShoreMap(Vector2 corner, float cellSize, int columns, int rows, Func<int, int, bool> isLand)
    {
        (this.corner, part, this.columns, this.rows) = (corner, cellSize / Parts, columns * Parts, rows * Parts);
        var (toLand, toSea) = (new float[this.columns * this.rows], new float[this.columns * this.rows]);
        for (int i = 0; i < toLand.Length; i++)
            (toLand[i], toSea[i]) = isLand(i % this.columns / Parts, i / this.columns / Parts) ? (0f, Far) : (Far, 0f);
        Spread(toLand);
        Spread(toSea);
        distances = toLand;
        for (int i = 0; i < distances.Length; i++) distances[i] = (toLand[i] > 0 ? toLand[i] - .5f : .5f - toSea[i]) * part;
    }

    /// <summary>Negative on land.</summary>
    public float DistanceAt(Vector2 point)
    {
        var at = (point - corner) / part - new Vector2(.5f);
        var inside = Vector2.Clamp(at, Vector2.Zero, new(columns - 1.001f, rows - 1.001f));
        int x = (int)inside.X, z = (int)inside.Y, i = z * columns + x;
        float near = float.Lerp(distances[i], distances[i + 1], inside.X - x);
        float far = float.Lerp(distances[i + columns], distances[i + columns + 1], inside.X - x);
        return float.Lerp(near, far, inside.Y - z) + Vector2.Distance(at, inside) * part;
    }

    /// <summary>Once down and once up again.</summary>
    private void Spread(float[] map)
    {
        for (int i = 0; i < map.Length; i++) Take(i, -1);
        for (int i = map.Length - 1; i >= 0; i--) Take(i, 1);

        void Take(int i, int way)
        {
            int x = i % columns, row = i / columns + way;
            if (x + way >= 0 && x + way < columns) map[i] = MathF.Min(map[i], map[i + way] + 1);
            if (row < 0 || row >= rows) return;
            int beside = row * columns + x;
            map[i] = MathF.Min(map[i], map[beside] + 1);
            if (x > 0) map[i] = MathF.Min(map[i], map[beside - 1] + Slant);
            if (x < columns - 1) map[i] = MathF.Min(map[i], map[beside + 1] + Slant);
        }
    }
}
