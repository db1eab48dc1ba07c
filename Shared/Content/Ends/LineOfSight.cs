namespace Quandrel.Shared.Content;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>Tells whether a drawn thing lies between two points, with or without a collider. Looks at each of its triangles: for rare
/// questions.</summary>
internal static class LineOfSight
{
    public static bool IsCut(MeshRenderer thing, Vector3 from, Vector3 to)
    {
        if (!Crosses(thing.Bounds, from, to - from) || !Matrix4x4.Invert(thing.Transform.WorldMatrix, out var toOwn)) return false;
        Vector3 start = Vector3.Transform(from, toOwn), way = Vector3.Transform(to, toOwn) - start;
        var mesh = thing.Mesh!;
        for (int i = 0; i < mesh.Indices.Length; i += 3)
            if (Meets(start, way, mesh.Vertices[mesh.Indices[i]].Position, mesh.Vertices[mesh.Indices[i + 1]].Position,
                mesh.Vertices[mesh.Indices[i + 2]].Position))
                return true;
        return false;
    }

    private static bool Crosses(in Bounds box, Vector3 from, Vector3 way)
    {
        Vector3 a = (box.Min - from) / way, b = (box.Max - from) / way, near = Vector3.Min(a, b), far = Vector3.Max(a, b);
        return MathF.Max(0, MathF.Max(near.X, MathF.Max(near.Y, near.Z))) < MathF.Min(1, MathF.Min(far.X, MathF.Min(far.Y, far.Z)));
    }

    /// <summary>The shares of the triangle's sides at which the way goes through it are both positive, and not more than one together.</summary>
    private static bool Meets(Vector3 from, Vector3 way, Vector3 corner, Vector3 second, Vector3 third)
    {
        Vector3 right = second - corner, up = third - corner, across = Vector3.Cross(way, up);
        float area = Vector3.Dot(right, across);
        if (MathF.Abs(area) < 1e-9f) return false;
        var offset = from - corner;
        float u = Vector3.Dot(offset, across) / area;
        if (u is < 0 or > 1) return false;
        var turned = Vector3.Cross(offset, right);
        float v = Vector3.Dot(way, turned) / area, along = Vector3.Dot(up, turned) / area;
        return v >= 0 && u + v <= 1 && along is > 0 and < 1;
    }
}
