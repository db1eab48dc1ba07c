namespace Quandrel.Utils;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>Leads between where things are and where the bent world shows them.</summary>
public static class CurvedShaderHelper
{
    private const float ShortestDirection = 1e-5f;

    /// <summary>
    /// How much higher a point is drawn than it is: added for what lies over a drawn thing, taken away for what the player points at.
    /// </summary>
    public static float GetYOffsetForPosition(Vector3 position) => CurvedWorld.Current.Lift(position);

    /// <summary>
    /// Follows a pointer ray through the flat world in short rays, since a straight look through a bent picture is a curve. To be
    /// cast one after the other, each as far as a segment is long. The first one has no direction where the camera stands on the pivot.
    /// </summary>
    public static IEnumerable<Ray> GetCurvedSegmentRays(Ray pointerRay, float segmentLength, int maxSegments)
    {
        var previous = pointerRay.Origin;
        for (int i = 0; i < maxSegments; i++)
        {
            var point = pointerRay.At(segmentLength * i);
            point.Y -= GetYOffsetForPosition(point);
            var way = point - previous;
            yield return new(previous, way.Length() <= ShortestDirection ? Vector3.Zero : Vector3.Normalize(way));
            previous = point;
        }
    }
}
