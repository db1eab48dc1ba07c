namespace Quandrel.Runtime;

using System.Numerics;
using Jitter2.Collision;
using Jitter2.Collision.Shapes;
using Jitter2.Dynamics;
using Jitter2.LinearMath;

/// <summary>
/// Corrects how surfaces push, before the solver sees it: round shapes glide over the seams between boxes, and who walks upright
/// keeps the speed in the plane that it was given, on slopes and low steps as on level ground.
/// </summary>
internal sealed class SurfaceFilter(Jitter2.World world, ContactPass contacts) : INarrowPhaseFilter
{
    /// <summary>Cosine of the tilt up to which a push off a box's edge counts as one off the face beside it.</summary>
    private const float FlatEdge = 0.94f;

    /// <summary>Upward part of the push from the steepest ground that can be walked on: 45 degrees.</summary>
    private const float Steepest = 0.7f;

    private const float Level = 0.9999f;

    /// <summary>A part of a normal below this is an error of rounding.</summary>
    private const float Hair = 1e-5f;

    private readonly TriangleEdgeCollisionFilter triangleEdges = new();

    /// <summary>Length of the solver's present step.</summary>
    public float Seconds { get; set; }

    /// <summary>The normal leads from a to b; a's point lies deeper along it than b's, by the penetration.</summary>
    public bool Filter(RigidBodyShape a, RigidBodyShape b, ref JVector pointA, ref JVector pointB, ref JVector normal, ref float penetration)
    {
        if (MathF.Abs(normal.Y) < 0.5f && StaysLevel(a) && StaysLevel(b)) normal = Vector3.Normalize(new(Trim(normal.X), 0, Trim(normal.Z)));
        if (a is ColliderTriangle || b is ColliderTriangle)
        {
            if (!triangleEdges.Filter(a, b, ref pointA, ref pointB, ref normal, ref penetration)) return false;
        }
        else if (SolidFilter.Of(a).IsRound && TryFace(b, normal, out var face))
        {
            normal = face;
            pointB = pointA - face * penetration;
        }
        else if (SolidFilter.Of(b).IsRound && TryFace(a, normal, out face))
        {
            normal = face;
            pointA = pointB + face * penetration;
        }

        if (Walks(a) && -normal.Y is > Steepest and < Level)
        {
            contacts.Brush(a, b, pointA, normal);
            if (!Tread(a.RigidBody!, b.RigidBody!, -normal, penetration, out float lift)) return false;
            normal = -JVector.UnitY;
            pointB = pointA + JVector.UnitY * lift;
        }
        else if (Walks(b) && normal.Y is > Steepest and < Level)
        {
            contacts.Brush(a, b, pointA, normal);
            if (!Tread(b.RigidBody!, a.RigidBody!, normal, penetration, out float lift)) return false;
            normal = JVector.UnitY;
            pointA = pointB + JVector.UnitY * lift;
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
        var axis = largest == size.X ? Vector3.UnitX * local.X : largest == size.Y ? Vector3.UnitY * local.Y : Vector3.UnitZ * local.Z;
        face = Vector3.Transform(Vector3.Normalize(axis), rotation);
        return true;
    }

    /// <summary>
    /// Between two that cannot rise, a push that leans by a hair makes the solver divide by next to nothing, and from then on all of physics
    /// stands still.
    /// </summary>
    private static bool StaysLevel(RigidBodyShape shape) =>
        shape.RigidBody!.MotionType != MotionType.Dynamic || (shape.RigidBody.Tag is Body body && (body.Locked & Axes.MoveY) != 0);

    private static float Trim(float part) => MathF.Abs(part) < Hair ? 0 : part;

    private static bool Walks(RigidBodyShape shape) =>
        SolidFilter.Of(shape).IsRound && shape.RigidBody!.Tag is Body { IsKinematic: false } body && (body.Locked & Axes.Turn) == Axes.Turn;

    /// <summary>
    /// Slanted ground would turn part of the fall and of the hold-down into a push against the walker. So it carries him straight up,
    /// by as much as the ground rises under him during the step. Downhill his fall is slowed to the ground's, and nothing pushes.
    /// </summary>
    private bool Tread(RigidBody walker, RigidBody ground, Vector3 push, float penetration, out float lift)
    {
        var velocity = (Vector3)walker.Velocity - (Vector3)ground.Velocity;
        float rise = -(velocity.X * push.X + velocity.Z * push.Z) / push.Y;
        lift = penetration / push.Y + rise * Seconds / ContactData.Contact.BiasFactor;
        if (rise > -0.01f) return true;
        float sunk = MathF.Max(penetration / push.Y - ContactData.Contact.AllowedPenetration, 0);
        float tooFast = rise + sunk * ContactData.Contact.BiasFactor / Seconds - velocity.Y;
        if (tooFast > 0) walker.Data.Velocity.Y += tooFast - (walker.AffectedByGravity ? world.Gravity.Y * Seconds : 0);
        return false;
    }
}
