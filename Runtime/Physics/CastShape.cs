/*
 * Describes a box or a sphere around its own origin by its farthest points, and bounds its sweep
 * through the world. A radius above zero marks the sphere; otherwise halfSize counts, and a sphere
 * of radius 0 becomes a point.
 */
namespace Quandrel.Runtime;

using System.Numerics;
using Jitter2.Collision;
using Jitter2.LinearMath;

/// <summary>What is swept through the world or laid into it: a box or a sphere.</summary>
internal readonly struct CastShape : ISupportMappable
{
    private readonly Vector3 halfSize;
    private readonly float radius;

    private CastShape(Vector3 halfSize, float radius) => (this.halfSize, this.radius) = (halfSize, radius);

    public static CastShape Box(Vector3 halfSize) => new(halfSize, 0);

    public static CastShape Sphere(float radius) => new(Vector3.Zero, radius);

    public void SupportMap(in JVector direction, out JVector result)
    {
        Vector3 way = direction;
        // For a box this is the corner whose signs match the direction: (1, -2, 3) picks +X, -Y,
        // +Z.
        result = radius > 0
            ? Vector3.Normalize(way) * radius
            : new Vector3(MathF.CopySign(halfSize.X, way.X), MathF.CopySign(halfSize.Y, way.Y), MathF.CopySign(halfSize.Z, way.Z));
    }

    public void GetCenter(out JVector point) => point = JVector.Zero;

    /// <summary>The box around it, swept along a way.</summary>
    public JBoundingBox Reach(Vector3 centre, Quaternion rotation, Vector3 way)
    {
        var half = new Vector3(radius);
        if (radius <= 0)
        {
            // The reaches of the three turned half axes add up: half sizes (2, 1, 1) turned 90°
            // about Z give (1, 2, 1).
            half = Vector3.Abs(Vector3.Transform(Vector3.UnitX * halfSize.X, rotation))
                + Vector3.Abs(Vector3.Transform(Vector3.UnitY * halfSize.Y, rotation))
                + Vector3.Abs(Vector3.Transform(Vector3.UnitZ * halfSize.Z, rotation));
        }

        return new(Vector3.Min(centre, centre + way) - half, Vector3.Max(centre, centre + way) + half);
    }
}
