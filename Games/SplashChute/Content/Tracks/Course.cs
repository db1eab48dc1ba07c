namespace Quandrel.SplashChute.Content;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>
/// Draws the way of a track, leg by leg. It begins and ends looking along +z, and ends over the pool, wherever it began.
/// </summary>
public sealed class Course
{
    /// <summary>Where all tracks end: the pool lies before it.</summary>
    public static readonly Vector3 Goal = new(0, 11, -21);

    /// <summary>Units down for each unit on, where nothing else is said.</summary>
    public const float Slope = .075f;

    private const float Leg = 11, LeanAtRadius = 26, MostLean = 14;

    private readonly List<SplinePoint> points = [new(Vector3.Zero)];
    private readonly List<float> pads = [];
    private Vector3 place;
    private float heading, length;

    /// <summary>Where there is a good reason to take off, in units from the start.</summary>
    public IReadOnlyList<float> Pads => pads;

    public Course Pad()
    {
        pads.Add(length);
        return this;
    }

    /// <param name="drop">Units down for each unit on.</param>
    public Course Straight(float length, float drop = Slope) => Go(length, 0, drop, 0);

    /// <param name="degrees">To the right; negative to the left.</param>
    public Course Turn(float degrees, float radius, float drop = Slope) =>
        Go(MathF.Abs(degrees) * MathF.PI / 180 * radius, degrees, drop, -MathF.Sign(degrees) * MathF.Min(MostLean, MostLean * LeanAtRadius / radius));

    /// <summary>To and fro: so many hairpins with straight legs between them, beginning and ending along the present heading.</summary>
    public Course Hairpins(int count, float length, float radius, int side = 1, float drop = Slope)
    {
        Turn(side * 90, radius, drop).Straight(length / 2, drop);
        for (int i = 0; i < count; i++)
        {
            side = -side;
            Turn(side * 180, radius, drop).Straight(i == count - 1 ? length / 2 : length, drop);
        }

        return Turn(-side * 90, radius, drop);
    }

    public Spline Finish()
    {
        var shift = Goal - place;
        return new([.. points.Select(point => point with { Position = point.Position + shift })]);
    }

    private Course Go(float way, float degrees, float drop, float roll)
    {
        int steps = Math.Max(1, (int)MathF.Round(way / Leg));
        for (int i = 0; i < steps; i++)
        {
            float half = degrees / steps / 2;
            heading += half;
            var (x, z) = MathF.SinCos(heading * MathF.PI / 180);
            heading += half;
            float step = way / steps;
            // A leg of a bend is a chord, a little shorter than its arc.
            float chord = degrees == 0 ? step : step * MathF.Sin(MathF.Abs(half) * MathF.PI / 180) / (MathF.Abs(half) * MathF.PI / 180);
            place += new Vector3(x * chord, -drop * step, z * chord);
            length += step;
            points.Add(new(place, 1, i == steps - 1 ? roll / 2 : roll));
        }

        return this;
    }
}
