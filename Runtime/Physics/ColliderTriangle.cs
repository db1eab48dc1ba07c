namespace Quandrel.Runtime;

using System.Numerics;
using Jitter2.Collision.Shapes;
using Jitter2.LinearMath;

/// <summary>One triangle of a mesh that stands still. Rays meet it from outside only.</summary>
internal sealed class ColliderTriangle(Collider owner, TriangleMesh mesh, int index) : TriangleShape(mesh, index), IColliderShape
{
    /// <summary>Neighbours overlap by this part of their size: a ray down their common edge must not fall through.</summary>
    private const float Seam = 1e-5f;

    public Collider Owner { get; private set; } = owner;

    public void LetGo() => Owner = null!;

    public override bool LocalRayCast(in JVector origin, in JVector direction, out JVector normal, out float lambda)
    {
        (normal, lambda) = (JVector.Zero, 0);
        ref readonly var corners = ref Mesh.Indices[Index];
        Vector3 a = Mesh.Vertices[corners.IndexA], ab = (Vector3)Mesh.Vertices[corners.IndexB] - a, ac = (Vector3)Mesh.Vertices[corners.IndexC] - a;
        var face = Vector3.Cross(ab, ac);
        float facing = -Vector3.Dot(direction, face);
        if (facing <= 0) return false;
        var from = (Vector3)origin - a;
        var side = Vector3.Cross(from, direction);
        float u = Vector3.Dot(ac, side) / facing, v = -Vector3.Dot(ab, side) / facing;
        lambda = Vector3.Dot(from, face) / facing;
        if (u < -Seam || v < -Seam || u + v > 1 + Seam || lambda < 0) return false;
        normal = Vector3.Normalize(face);
        return true;
    }
}
