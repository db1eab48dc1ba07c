namespace Quandrel.Runtime;

using System.Numerics;
using System.Runtime.CompilerServices;
using Jitter2.Collision.Shapes;
using Jitter2.LinearMath;

/// <summary>The hull around a mesh, by its outermost corners in some eighty directions. Flat meshes are given a little thickness.</summary>
internal sealed class HullShape(Mesh mesh) : RigidBodyShape
{
    private const int Directions = 80;
    private const float Thinnest = 0.05f;

    private static readonly ConditionalWeakTable<Mesh, Hull> Known = [];

    private readonly VertexSupportMap corners = Known.GetValue(mesh, static mesh => new(new(Outermost(mesh)))).Corners;

    public override void SupportMap(in JVector direction, out JVector result) => corners.SupportMap(direction, out result);

    public override void GetCenter(out JVector point) => point = (mesh.Min + mesh.Max) / 2;

    /// <summary>As heavy as the box around it.</summary>
    public override void CalculateMassInertia(out JSymmetricMatrix inertia, out JVector com, out float mass) =>
        new TransformedShape(new BoxShape(Vector3.Max(mesh.Size, new(Thinnest))), (mesh.Min + mesh.Max) / 2)
            .CalculateMassInertia(out inertia, out com, out mass);

    /// <summary>The search for the point where a ray enters may run away along a ray that just misses.</summary>
    public override bool LocalRayCast(in JVector origin, in JVector direction, out JVector normal, out float lambda)
    {
        if (!base.LocalRayCast(origin, direction, out normal, out lambda)) return false;
        var aside = Vector3.Abs((Vector3)(origin + direction * lambda) - (mesh.Min + mesh.Max) / 2) - mesh.Size / 2;
        return MathF.Max(aside.X, MathF.Max(aside.Y, aside.Z)) < Thinnest + mesh.Size.Length() * 0.01f;
    }

    private static JVector[] Outermost(Mesh mesh)
    {
        var found = new List<JVector>();
        for (int i = 0; i < Directions; i++)
        {
            // Directions spread evenly over a sphere, along a spiral.
            float y = 1 - (i + 0.5f) * 2 / Directions, around = MathF.Sqrt(1 - y * y), angle = i * 2.399963f;
            var direction = new Vector3(MathF.Cos(angle) * around, y, MathF.Sin(angle) * around);
            var (best, reach) = (Vector3.Zero, float.MinValue);
            foreach (ref readonly var vertex in mesh.Vertices.AsSpan())
            {
                float far = Vector3.Dot(vertex.Position, direction);
                if (far > reach) (best, reach) = (vertex.Position, far);
            }

            if (!found.Contains(best)) found.Add(best);
        }

        // A sheet without thickness would slip through the ground.
        var thin = new Vector3(mesh.Size.X < Thinnest ? 1 : 0, mesh.Size.Y < Thinnest ? 1 : 0, mesh.Size.Z < Thinnest ? 1 : 0) * (Thinnest / 2);
        return thin == Vector3.Zero ? [.. found] : [.. found.Select(corner => corner + thin), .. found.Select(corner => corner - thin)];
    }

    private sealed record Hull(VertexSupportMap Corners);
}
