namespace Quandrel.Sliding;

using System.Numerics;
using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>
/// The way of the flume: down a wooded slope, again and again a straight, and then two hairpins that lead to and fro across it. The long leg between
/// them lies as far below the straight as a flyer sinks on the way there: whoever dares to leave it over the rim just flies on and is caught.
/// </summary>
public static class Flume
{
    /// <summary>Where one may leave it, in units down the flume, over which rim (1 is the right one), and where one comes down.</summary>
    public readonly record struct Exit(float From, float To, int Side, float Leg);

    /// <summary>Degrees that one leans for each unit aside.</summary>
    public const float Lean = 20;

    /// <summary>From the middle to the rim.</summary>
    public const float HalfWidth = 2.9f;

    /// <summary>The straight beside which everybody waits for the start.</summary>
    public const float Start = 26;

    private const float Slope = .115f, Radius = 7, Step = 4;

    /// <summary>The leg across the slope, the straights between the hairpins, and the last one.</summary>
    private const float Across = 50, Down = 24, Last = 24;

    private const int Flights = 4;

    /// <summary>Who leaves it before the first of these distances from the end of a straight sinks below the leg that is to catch him.</summary>
    private const float FirstExit = 14, LastExit = 1;

    /// <summary>From the end of a straight to the middle of the leg that lies before it.</summary>
    private const float ToLeg = MathF.PI / 2 * Radius * 3 + Across - Radius;

    /// <summary>Where it ends, before the pool.</summary>
    private static readonly Vector3 End = new(0, 7, -11);

    private static readonly (Spline Line, List<Vector3> Ends) Plan = Draw();

    public static readonly Trough Way = new(Plan.Line, HalfWidth, Lean);

    public static readonly Exit[] Exits = [.. Plan.Ends.Select(static (end, i) =>
    {
        float at = Way.Way.Nearest(end) * Way.Length;
        return new Exit(at - FirstExit, at - LastExit, -SideOf(i), at + ToLeg);
    })];

    /// <summary>The heights of its legs by how far down the slope they lie, every <see cref="RowSize"/>.</summary>
    private static readonly float[] Rows = Measure();

    private const float RowSize = 4, FirstRow = -372;

    /// <summary>About how high the flume is there (z).</summary>
    public static float HeightAt(float z)
    {
        float row = Math.Clamp((z - FirstRow) / RowSize, 0, Rows.Length - 1.001f);
        return float.Lerp(Rows[(int)row], Rows[(int)row + 1], row - (int)row);
    }

    /// <summary>Whoever leaves it there over that rim is caught again.</summary>
    public static bool IsOpen(float at, int side)
    {
        foreach (var exit in Exits)
            if (exit.Side == side && at >= exit.From && at <= exit.To) return true;
        return false;
    }

    /// <summary>To which side the flume turns at the end of a straight.</summary>
    private static int SideOf(int straight) => straight % 2 == 0 ? 1 : -1;

    private static (Spline Line, List<Vector3> Ends) Draw()
    {
        List<Vector3> ends = [];
        var points = new List<Vector3> { Vector3.Zero };
        var place = Vector3.Zero;
        float heading = 0;
        Go(Start + 4);
        Turn(-18, 20);
        Turn(18, 20);
        for (int i = 0; i < Flights; i++)
        {
            Go(Down);
            ends.Add(place);
            Hairpins(SideOf(i));
        }

        Go(Last);
        var shift = End - place;
        return (new([.. points.Select(point => new SplinePoint(point + shift))]), ends.ConvertAll(end => end + shift));

        // To and fro across the slope, out of the heading down it and back into it.
        void Hairpins(int side)
        {
            Turn(side * 90, Radius);
            Go(Across / 2 - Radius);
            Turn(-side * 180, Radius);
            Go(Across);
            Turn(side * 180, Radius);
            Go(Across / 2 - Radius);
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
