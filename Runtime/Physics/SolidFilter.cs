namespace Quandrel.Runtime;

using System.Numerics;
using Jitter2.Collision;
using Jitter2.Collision.Shapes;
using Jitter2.LinearMath;

/// <summary>Decides which colliders push each other, and lets round ones glide over the seams between boxes.</summary>
internal sealed class SolidFilter : IBroadPhaseFilter, INarrowPhaseFilter
{
    /// <summary>Cosine of the tilt up to which a push off a box's edge counts as one off the face beside it.</summary>
    private const float FlatEdge = 0.94f;

    private readonly TriangleEdgeCollisionFilter triangleEdges = new();

    /// <summary>Asked once for each pair of shapes that come near each other.</summary>
    public static bool CanEverTouch(IDynamicTreeProxy a, IDynamicTreeProxy b) =>
        !Of(a).IsTrigger && !Of(b).IsTrigger && Jitter2.World.DefaultDynamicTreeFilter(a, b);

    public static bool WantEachOther(Collider a, Collider b) =>
        Layers.Contains(a.Meets, b.Object.Layer) && Layers.Contains(b.Meets, a.Object.Layer);

    public static Collider Of(IDynamicTreeProxy proxy) => ((IColliderShape)proxy).Owner;

    public bool Filter(IDynamicTreeProxy proxyA, IDynamicTreeProxy proxyB) => WantEachOther(Of(proxyA), Of(proxyB));

    public bool Filter(RigidBodyShape shapeA, RigidBodyShape shapeB, ref JVector pointA, ref JVector pointB, ref JVector normal, ref float penetration)
    {
        if (shapeA is ColliderTriangle || shapeB is ColliderTriangle)
            return triangleEdges.Filter(shapeA, shapeB, ref pointA, ref pointB, ref normal, ref penetration);
        if (Of(shapeA).IsRound && TryFace(shapeB, normal, out var face))
        {
            normal = face;
            pointB = pointA - face * penetration;
        }
        else if (Of(shapeB).IsRound && TryFace(shapeA, normal, out face))
        {
            normal = face;
            pointA = pointB + face * penetration;
        }

        return true;
    }

    /// <summary>
    /// A sphere that crosses from one box to the next touches the next one's edge first, which would push it back and make it trip.
    /// </summary>
    private static bool TryFace(RigidBodyShape shape, Vector3 normal, out Vector3 face)
    {
        face = normal;
        if (shape is not ColliderShape { OriginalShape: BoxShape } box) return false;
        var rotation = (Quaternion)shape.RigidBody!.Orientation * box.Turn;
        var local = Vector3.Transform(normal, Quaternion.Conjugate(rotation));
        var size = Vector3.Abs(local);
        float largest = MathF.Max(size.X, MathF.Max(size.Y, size.Z));
        if (largest is < FlatEdge or > 0.99999f) return false;
        var axis = largest == size.X ? Vector3.UnitX * MathF.Sign(local.X) : largest == size.Y ? Vector3.UnitY * MathF.Sign(local.Y) : Vector3.UnitZ * MathF.Sign(local.Z);
        face = Vector3.Transform(axis, rotation);
        return true;
    }
}
