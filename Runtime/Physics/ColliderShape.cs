/*
 * Seats a plain shape in its body by offset, turn and stretch. They are kept beside the base's
 * Translation and Transformation because LocalRayCast needs them singly to take a ray back into
 * the plain shape's space.
 */
namespace Quandrel.Runtime;

using System.Numerics;
using Jitter2.Collision.Shapes;
using Jitter2.LinearMath;

/// <summary>A convex shape at its place within the body that carries it.</summary>
internal sealed class ColliderShape(Collider owner, RigidBodyShape inner) : TransformedShape(inner, JVector.Zero, JMatrix.Identity), IColliderShape
{
    private Vector3 offset, stretch = Vector3.One;
    private Quaternion turn = Quaternion.Identity;

    public Collider Owner { get; private set; } = owner;
    public Quaternion Turn => turn;

    public void LetGo() => Owner = null!;

    public void Place(Vector3 position, Quaternion rotation, Vector3 size)
    {
        Move(position);
        if (rotation == turn && size == stretch) return;
        (turn, stretch) = (rotation, size);
        // Stretches along the shape's own axes first, then turns; LocalRayCast undoes this in
        // reverse order.
        Transformation = JMatrix.CreateFromQuaternion(rotation) * JMatrix.CreateScale(size.X, size.Y, size.Z);
    }

    public void Move(Vector3 position)
    {
        if (position != offset) Translation = offset = position;
    }

    /// <summary>The plain shapes answer rays exactly; the general way only searches.</summary>
    public override bool LocalRayCast(in JVector origin, in JVector direction, out JVector normal, out float lambda)
    {
        var back = Quaternion.Conjugate(turn);
        var from = Vector3.Transform((Vector3)origin - offset, back) / stretch;
        // Not normalized, so lambda means the same in both spaces.
        var way = Vector3.Transform(direction, back) / stretch;
        bool hit = OriginalShape.LocalRayCast(from, way, out normal, out lambda);
        // Normals divide by the stretch to stay upright on the surface: with (2, 1, 1), (1, 1, 0)
        // becomes (0.5, 1, 0) before normalizing. A zero normal would turn into NaN.
        if (hit && normal != JVector.Zero) normal = Vector3.Transform(Vector3.Normalize((Vector3)normal / stretch), turn);
        return hit;
    }
}
