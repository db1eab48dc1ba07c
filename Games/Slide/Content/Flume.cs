namespace Quandrel.Sliding;

using System.Numerics;
using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>
/// The way of the flume: two flights of hairpins down a wooded slope. Each leg lies as far below the one before as a flyer sinks on the way
/// across, so that whoever dares to leave it over the lower rim is caught by the next one.
/// </summary>
public static class Flume
{
    /// <summary>Degrees that one leans for each unit aside.</summary>
    public const float Lean = 20;

    /// <summary>From the middle to the rim.</summary>
    public const float HalfWidth = 2.9f;

    /// <summary>The straight beside which everybody waits for the start.</summary>
    public const float Start = 26;

    private const float Slope = .115f, Radius = 7, Step = 4;

    /// <summary>Where it ends, before the pool.</summary>
    private static readonly Vector3 End = new(0, 7, -11);

    public static readonly Trough Way = new(Draw(), HalfWidth, Lean);

    /// <summary>The heights of its legs by how far down the slope they lie, every <see cref="RowSize"/>.</summary>
    private static readonly float[] Rows = Measure();

    private const float RowSize = 4, FirstRow = -372;

    /// <summary>About how high the flume is there (z).</summary>
    public static float HeightAt(float z)
    {
        float row = Math.Clamp((z - FirstRow) / RowSize, 0, Rows.Length - 1.001f);
        return float.Lerp(Rows[(int)row], Rows[(int)row + 1], row - (int)row);
    }

    private static Spline Draw()
    {
        var points = new List<Vector3> { Vector3.Zero };
        var place = Vector3.Zero;
        float heading = 0;
        Go(Start + 4);
        Stairs(side: 1, legs: 5, length: 34);
        Go(10);
        Turn(-24, 20);
        Turn(24, 20);
        Stairs(side: 1, legs: 5, length: 38);
        Go(24);
        for (int i = 0; i < points.Count; i++) points[i] += End - place;
        return new([.. points.Select(static point => new SplinePoint(point))]);

        // To and fro across the slope, out of the heading down it and back into it.
        void Stairs(int side, int legs, float length)
        {
            Turn(side * 90, Radius);
            Go(length / 2 - Radius);
            for (int i = 0; i < legs; i++)
            {
                side = -side;
                Turn(side * 180, Radius);
                Go(i == legs - 1 ? length / 2 - Radius : length);
            }

            Turn(-side * 90, Radius);
        }

        void Turn(float degrees, float radius) => Go(MathF.Abs(degrees) * MathF.PI / 180 * radius, degrees);

        void Go(float length, float degrees = 0)
        {
            int steps = Math.Max(1, (int)MathF.Round(length / Step));
            for (int i = 0; i < steps; i++)
            {
                heading += degrees / steps / 2;
                var (x, z) = MathF.SinCos(heading * MathF.PI / 180);
                heading += degrees / steps / 2;
                place += new Vector3(x, -Slope, z) * (length / steps);
                points.Add(place);
            }
        }
    }

    private static float[] Measure()
    {
        var lowest = new float[130];
        Array.Fill(lowest, float.MaxValue);
        for (float s = 0; s <= Way.Length; s += 1)
        {
            var place = Way.At(s).Place;
            int row = (int)MathF.Round((place.Z - FirstRow) / RowSize);
            lowest[row] = MathF.Min(lowest[row], place.Y);
        }

        int first = Array.FindIndex(lowest, static row => row < float.MaxValue),
            last = Array.FindLastIndex(lowest, static row => row < float.MaxValue);
        for (int i = 0; i < lowest.Length; i++) lowest[i] = lowest[Math.Clamp(i, first, last)] + MathF.Max(0, first - i) * 1.4f;
        // Even enough for trees to stand on.
        for (int round = 0; round < 3; round++)
            for (int i = 1; i < lowest.Length - 1; i++) lowest[i] = (lowest[i - 1] + lowest[i] * 2 + lowest[i + 1]) / 4;
        return lowest;
    }
}
