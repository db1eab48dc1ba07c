namespace Quandrel.Runtime;

using System.Numerics;

/// <summary>A smooth curve through points (Catmull-Rom).</summary>
public static class CurvePath
{
    /// <summary>The place after a number of legs: 0 is the first point, 1 the second, 1.5 half-way to the third.</summary>
    public static Vector3 At(ReadOnlySpan<Vector3> points, float legs)
    {
        int i = Math.Clamp((int)legs, 0, Math.Max(points.Length - 2, 0));
        if (points.Length < 2) return points[i];
        Vector3 b = points[i], c = points[i + 1];
        var a = i > 0 ? points[i - 1] : b * 2 - c;
        var d = i + 2 < points.Length ? points[i + 2] : c * 2 - b;
        float t = Math.Clamp(legs - i, 0, 1);
        return 0.5f * (2 * b + (c - a) * t + (2 * a - 5 * b + 4 * c - d) * (t * t) + (3 * b - a - 3 * c + d) * (t * t * t));
    }
}
