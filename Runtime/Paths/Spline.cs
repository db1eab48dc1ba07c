namespace Quandrel.Runtime;

using System.Numerics;

/// <summary>
/// A smooth way through points, measured by its length: the share 0.5 is half-way, however the points lie. Its up direction is carried
/// along, so that it never flips on steep bends.
/// </summary>
public sealed class Spline
{
    private const float Spacing = .5f;
    private const int Fine = 16, Around = 24;

    private readonly SplineSample[] samples;

    public Spline(params ReadOnlySpan<SplinePoint> points)
    {
        var places = new Vector3[points.Length];
        for (int i = 0; i < points.Length; i++) places[i] = points[i].Position;
        int steps = (points.Length - 1) * Fine;
        var lengths = new float[steps + 1];
        var last = places[0];
        for (int i = 1; i <= steps; i++)
        {
            var place = CurvePath.At(places, i / (float)Fine);
            lengths[i] = lengths[i - 1] + Vector3.Distance(last, place);
            last = place;
        }

        Length = lengths[^1];
        samples = new SplineSample[Math.Max(2, (int)MathF.Ceiling(Length / Spacing) + 1)];
        var up = Vector3.UnitY;
        for (int i = 0, at = 1; i < samples.Length; i++)
        {
            float share = i / (samples.Length - 1f), way = share * Length;
            while (at < steps && lengths[at] < way) at++;
            float legs = (at - 1 + (way - lengths[at - 1]) / MathF.Max(lengths[at] - lengths[at - 1], 1e-6f)) / Fine;
            var place = CurvePath.At(places, legs);
            var along = CurvePath.At(places, legs + .02f) - CurvePath.At(places, legs - .02f);
            along = Vector3.Normalize(along.LengthSquared() > 0 ? along : Vector3.UnitZ);
            // What the bend leaves of the last up; slowly back to the world's, or the whole track would end up leaning.
            up = Vector3.Normalize(up - along * Vector3.Dot(up, along));
            var level = Vector3.UnitY - along * along.Y;
            if (level.LengthSquared() > .04f) up = Vector3.Normalize(Vector3.Lerp(up, Vector3.Normalize(level), .2f));
            int leg = Math.Clamp((int)legs, 0, points.Length - 2);
            float between = Math.Clamp(legs - leg, 0, 1);
            between = between * between * (3 - 2 * between);
            float roll = float.Lerp(points[leg].Roll, points[leg + 1].Roll, between);
            var rotation = Quaternion.CreateFromAxisAngle(along, roll * MathF.PI / 180) * Angles3.Look(along, up);
            samples[i] = new(share, place, rotation, float.Lerp(points[leg].Size, points[leg + 1].Size, between));
        }
    }

    public float Length { get; }

    public SplineSample At(float share)
    {
        float at = Math.Clamp(share, 0, 1) * (samples.Length - 1);
        int i = Math.Min((int)at, samples.Length - 2);
        ref readonly SplineSample a = ref samples[i], b = ref samples[i + 1];
        float t = at - i;
        return new(share, Vector3.Lerp(a.Position, b.Position, t), Quaternion.Slerp(a.Rotation, b.Rotation, t), float.Lerp(a.Size, b.Size, t));
    }

    /// <summary>The share of the way that lies nearest to a place.</summary>
    /// <param name="near">The last answer: only its surroundings are searched, so that a bend above or below is not taken for it.</param>
    public float Nearest(Vector3 place, float? near = null)
    {
        int from = 0, to = samples.Length - 2;
        if (near is { } share)
        {
            int middle = (int)(Math.Clamp(share, 0, 1) * (samples.Length - 1));
            (from, to) = (Math.Max(middle - Around, 0), Math.Min(middle + Around, to));
        }

        float least = float.MaxValue, best = 0;
        for (int i = from; i <= to; i++)
        {
            Vector3 a = samples[i].Position, way = samples[i + 1].Position - a;
            float t = Math.Clamp(Vector3.Dot(place - a, way) / way.LengthSquared(), 0, 1), distance = Vector3.DistanceSquared(place, a + way * t);
            if (distance >= least) continue;
            (least, best) = (distance, (i + t) / (samples.Length - 1));
        }

        return best;
    }
}
