/*
 * Converts points between a local space and the world by turn and shift alone, without scale, and
 * blends two poses.
 */
namespace Quandrel.Runtime;

using System.Numerics;

/// <summary>A place and a turn in the world.</summary>
internal readonly record struct Pose(Vector3 Position, Quaternion Rotation)
{
    public static Pose Of(Transform transform) => new(transform.Position, transform.Rotation);

    public static Pose Between(in Pose a, in Pose b, float t) =>
        new(Vector3.Lerp(a.Position, b.Position, t), Quaternion.Slerp(a.Rotation, b.Rotation, t));

    public Vector3 ToWorld(Vector3 local) => Position + Vector3.Transform(local, Rotation);

    /// <summary>
    /// Undoes ToWorld; the conjugate is the inverse only while the rotation has unit length.
    /// </summary>
    public Vector3 ToLocal(Vector3 point) => Vector3.Transform(point - Position, Quaternion.Conjugate(Rotation));
}
