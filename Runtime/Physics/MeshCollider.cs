namespace Quandrel.Runtime;

using System.Numerics;
using Jitter2.Collision.Shapes;

/// <summary>
/// The shape of a mesh: the hull around it, or its very triangles where it stands still (<see cref="Convex"/> off).
/// </summary>
public sealed class MeshCollider : Collider
{
    private Mesh? mesh;
    private bool convex = true;

    public Mesh? Mesh
    {
        get => mesh;
        set
        {
            mesh = value;
            Reshape();
        }
    }

    /// <summary>Off for ground and buildings with hollows. What a body moves is always a hull.</summary>
    public bool Convex
    {
        get => convex;
        set
        {
            convex = value;
            Reshape();
        }
    }

    private protected override RigidBodyShape CreateShape() => new HullShape(Required);

    private protected override Vector3 Fit(RigidBodyShape shape, Vector3 scale) => scale;

    private protected override RigidBodyShape[]? CreateParts(Vector3 scale)
    {
        if (convex || IsTrigger) return null;
        var corners = new Jitter2.LinearMath.JVector[Required.Vertices.Length];
        for (int i = 0; i < corners.Length; i++) corners[i] = Required.Vertices[i].Position * scale + Centre * scale;
        var triangles = new TriangleMesh(corners, Outward(Required), ignoreDegenerated: true);
        var parts = new RigidBodyShape[triangles.Indices.Length];
        for (int i = 0; i < parts.Length; i++) parts[i] = new ColliderTriangle(this, triangles, i);
        return parts;
    }

    /// <summary>The solver knows the outer side of a triangle by the order of its corners, meshes know it by their normals.</summary>
    private static int[] Outward(Mesh mesh)
    {
        var corners = (int[])mesh.Indices.Clone();
        for (int i = 0; i < corners.Length; i += 3)
        {
            ref readonly var first = ref mesh.Vertices[corners[i]];
            var face = Vector3.Cross(
                mesh.Vertices[corners[i + 1]].Position - first.Position, mesh.Vertices[corners[i + 2]].Position - first.Position);
            if (Vector3.Dot(face, first.Normal) < 0) (corners[i + 1], corners[i + 2]) = (corners[i + 2], corners[i + 1]);
        }

        return corners;
    }

    private Mesh Required => mesh ?? throw new InvalidOperationException($"The mesh collider on \"{Object.Path}\" has no mesh.");
}
