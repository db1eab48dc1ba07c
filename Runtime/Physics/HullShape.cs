namespace Quandrel.Runtime;

using System.Numerics;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Jitter2.Collision.Shapes;
using Jitter2.LinearMath;

/// <summary>The hull around a mesh, by its outermost corners in some eighty directions. Flat meshes are given a little thickness.</summary>
internal sealed class HullShape(Mesh mesh) : RigidBodyShape
{
    private const int Directions = 80;
    private const float Thinnest = 0.05f;

    private static readonly (Vector<float> X, Vector<float> Y, Vector<float> Z)[] Ways = Spread();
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

    /// <summary>Evenly over a sphere, along a spiral; several side by side, because whatever is cut while one plays needs a hull at once.</summary>
    private static (Vector<float> X, Vector<float> Y, Vector<float> Z)[] Spread()
    {
        Span<float> x = stackalloc float[Directions], y = stackalloc float[Directions], z = stackalloc float[Directions];
        for (int i = 0; i < Directions; i++)
        {
            y[i] = 1 - (i + 0.5f) * 2 / Directions;
            float around = MathF.Sqrt(1 - y[i] * y[i]), angle = i * 2.399963f;
            (x[i], z[i]) = (MathF.Cos(angle) * around, MathF.Sin(angle) * around);
        }

        var ways = new (Vector<float>, Vector<float>, Vector<float>)[Directions / Vector<float>.Count];
        for (int i = 0, first = 0; i < ways.Length; i++, first += Vector<float>.Count) ways[i] = (new(x[first..]), new(y[first..]), new(z[first..]));
        return ways;
    }

    private static JVector[] Outermost(Mesh mesh)
    {
        Span<Vector<float>> reach = stackalloc Vector<float>[Ways.Length];
        Span<Vector<int>> corner = stackalloc Vector<int>[Ways.Length];
        reach.Fill(new(float.MinValue));
        corner.Clear();
        for (int i = 0; i < mesh.Vertices.Length; i++)
        {
            var place = mesh.Vertices[i].Position;
            for (int way = 0; way < Ways.Length; way++)
            {
                var far = Ways[way].X * place.X + Ways[way].Y * place.Y + Ways[way].Z * place.Z;
                var isFarther = Vector.GreaterThan(far, reach[way]);
                reach[way] = Vector.Max(far, reach[way]);
                corner[way] = Vector.ConditionalSelect(isFarther, new(i), corner[way]);
            }
        }

        var found = new List<JVector>();
        foreach (int i in MemoryMarshal.Cast<Vector<int>, int>(corner))
        {
            JVector best = mesh.Vertices[i].Position;
            if (!found.Contains(best)) found.Add(best);
        }

        // A sheet without thickness would slip through the ground.
        var thin = new Vector3(mesh.Size.X < Thinnest ? 1 : 0, mesh.Size.Y < Thinnest ? 1 : 0, mesh.Size.Z < Thinnest ? 1 : 0) * (Thinnest / 2);
        return thin == Vector3.Zero ? [.. found] : [.. found.Select(corner => corner + thin), .. found.Select(corner => corner - thin)];
    }

    private sealed record Hull(VertexSupportMap Corners);
}
