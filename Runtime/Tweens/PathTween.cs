/*
 * Begin lays out a track from the start through the given points and sums its lengths; At then
 * turns eased progress into a distance along it, so long legs take longer than short ones.
 */
namespace Quandrel.Runtime;

using System.Numerics;

/// <summary>A movement through several points at an even pace.</summary>
internal sealed class PathTween : ValueTween<Transform, Vector3>
{
    private const int StepsPerLeg = 12;

    private readonly Vector3[] points;      // the first is where it starts
    private readonly bool smooth;
    private readonly Vector3[] track;
    private readonly float[] lengths;       // of the way up to each point of the track

    public PathTween(Transform transform, Func<Transform, Vector3> read, Action<Transform, Vector3> write, ReadOnlySpan<Vector3> through,
        float seconds, bool smooth)
        : base(transform, ValueKind.Vector3, read, write, through[^1], seconds)
    {
        this.smooth = smooth;
        // The first place is only held here, because the start is not known until Begin. The span
        // must not be empty, as the last point is the goal.
        points = [default, .. through];
        track = new Vector3[through.Length * (smooth ? StepsPerLeg : 1) + 1];
        lengths = new float[track.Length];
    }

    private protected override void Begin()
    {
        base.Begin();
        points[0] = Start;
        int steps = smooth ? StepsPerLeg : 1;
        for (int i = 0; i < track.Length; i++)
        {
            track[i] = smooth ? CurvePath.At(points, i / (float)steps) : points[i];
            if (i > 0) lengths[i] = lengths[i - 1] + Vector3.Distance(track[i - 1], track[i]);
        }
    }

    private protected override Vector3 At(float share)
    {
        float way = Eased(share);
        if (way == 1) return Goal;
        // An ease that overshoots stops at the ends of the track. With legs of 3 and 1, way 0.875
        // is distance 3.5, half along the second.
        float distance = Math.Clamp(way, 0, 1) * lengths[^1];
        int i = 1;
        while (i < track.Length - 1 && lengths[i] < distance) i++;
        float leg = lengths[i] - lengths[i - 1];
        // Points that coincide make a leg of no length, which must not be divided by.
        return leg <= 0 ? track[i] : Vector3.Lerp(track[i - 1], track[i], (distance - lengths[i - 1]) / leg);
    }
}
