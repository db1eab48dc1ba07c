/*
 * Moves, turns, bends and re-faces a shape in place, each call returning the same shape for the
 * next. The placing methods all end in Apply, and Taper in Deform; both carry the normals along
 * and call TurnFaces when the result is mirrored, so that winding and normals keep agreeing.
 * Smooth and Facet rely on that winding, as they compute new normals from it. Each step works on
 * the corners as the last one left them, so the order of calls matters.
 */
namespace Quandrel.Art;

using System.Numerics;
using Quandrel.Runtime;

public sealed partial class Shape
{
    private const float Radians = MathF.PI / 180;

    /// <summary>
    /// Moves add up with later turns around the origin: At(1, 0, 0).TurnY(90) ends at (0, 0, -1),
    /// while the other order ends at (1, 0, 0).
    /// </summary>
    public Shape At(float x, float y, float z) => Apply(Matrix4x4.CreateTranslation(x, y, z));
    public Shape At(Vector3 place) => Apply(Matrix4x4.CreateTranslation(place));
    public Shape Scale(float x, float y, float z) => Apply(Matrix4x4.CreateScale(x, y, z));
    public Shape Scale(float size) => Scale(size, size, size);
    public Shape TurnX(float degrees) => Apply(Matrix4x4.CreateRotationX(degrees * Radians));
    public Shape TurnY(float degrees) => Apply(Matrix4x4.CreateRotationY(degrees * Radians));
    public Shape TurnZ(float degrees) => Apply(Matrix4x4.CreateRotationZ(degrees * Radians));

    /// <summary>The same shape on the other side of x = 0.</summary>
    public Shape Mirror() => Scale(-1, 1, 1);

    /// <summary>Puts the shape's own x, y, z along three given directions.</summary>
    public Shape Onto(Vector3 at, Vector3 x, Vector3 y, Vector3 z) =>
        Apply(new Matrix4x4(x.X, x.Y, x.Z, 0, y.X, y.Y, y.Z, 0, z.X, z.Y, z.Z, 0, at.X, at.Y, at.Z, 1));

    /// <summary>
    /// The matrix must have an inverse, so no scale may be 0. Normals need its transpose to stay
    /// upright on the surface: under Scale(2, 1, 1) a normal along (1, 1, 0) goes to (.5, 1, 0)
    /// before it is normalized.
    /// </summary>
    public Shape Apply(Matrix4x4 matrix)
    {
        Matrix4x4.Invert(matrix, out var inverse);
        var forNormals = Matrix4x4.Transpose(inverse);
        foreach (ref var corner in Corners)
        {
            corner.Position = Vector3.Transform(corner.Position, matrix);
            corner.Normal = Vector3.Normalize(Vector3.TransformNormal(corner.Normal, forNormals));
        }

        if (matrix.GetDeterminant() < 0) TurnFaces();
        return this;
    }

    /// <summary>Any smooth bending. Normals follow through the measured slope of the function.</summary>
    public Shape Deform(Func<Vector3, Vector3> bend)
    {
        // Slopes are taken between two points .004 apart. That makes seven calls of bend per
        // corner, some slightly outside the shape, so it must give the same answer each time and
        // be defined there.
        const float step = .002f;
        int mirrored = 0;       // by most corners: one that lies on a crease may be wrong
        foreach (ref var corner in Corners)
        {
            var p = corner.Position;
            var x = bend(p + new Vector3(step, 0, 0)) - bend(p - new Vector3(step, 0, 0));
            var y = bend(p + new Vector3(0, step, 0)) - bend(p - new Vector3(0, step, 0));
            var z = bend(p + new Vector3(0, 0, step)) - bend(p - new Vector3(0, 0, step));
            // Cross products of the slopes act as the inverse transpose does in Apply, but without
            // a division, so a flattened spot does no harm here. Their sign turns over where the
            // bend mirrors, which flips undoes.
            var normal = Vector3.Cross(y, z) * corner.Normal.X + Vector3.Cross(z, x) * corner.Normal.Y + Vector3.Cross(x, y) * corner.Normal.Z;
            bool flips = Vector3.Dot(x, Vector3.Cross(y, z)) < 0;
            if (flips) normal = -normal;
            mirrored += flips ? 1 : -1;

            // Where the bend squeezes the surface to a point there is no direction left, and the
            // old normal stays.
            if (normal.LengthSquared() > 1e-20f) corner.Normal = Vector3.Normalize(normal);
            corner.Position = bend(p);
        }

        if (mirrored > 0) TurnFaces();
        return this;
    }

    /// <summary>Narrows the shape towards its top: roofs, buckets, trunks.</summary>
    public Shape Taper(float topX, float topZ)
    {
        // Read before the bending starts, since the corners change during it. The scale is 1 at y
        // = 0 and topX, topZ at the top: with .5 and a height of 2, a corner at y = 1 is scaled by
        // .75. The top must not be at 0.
        float top = Heights().High;
        return Deform(p => new(p.X * float.Lerp(1, topX, p.Y / top), p.Y, p.Z * float.Lerp(1, topZ, p.Y / top)));
    }

    /// <summary>Cuts off what would stick in the floor at y = 0.</summary>
    public Shape Ground()
    {
        // Corners below the floor are pressed up onto it, not cut at it. Faces that then lie
        // wholly on the floor go, even a flat bottom that was there before; their corners stay in
        // the list.
        foreach (ref var corner in Corners) corner.Position.Y = MathF.Max(corner.Position.Y, 0);
        int kept = 0;
        for (int i = 0; i < faces.Count; i += 3)
        {
            int a = faces[i], b = faces[i + 1], c = faces[i + 2];
            if (corners[a].Position.Y <= 0 && corners[b].Position.Y <= 0 && corners[c].Position.Y <= 0) continue;
            (faces[kept], faces[kept + 1], faces[kept + 2]) = (a, b, c);
            // Never runs ahead of i, so no face is overwritten before it is read.
            kept += 3;
        }

        faces.RemoveRange(kept, faces.Count - kept);
        return this;
    }

    /// <summary>Fresh soft normals from the faces; corners that share a place share a normal.</summary>
    public Shape Smooth()
    {
        var sums = new Dictionary<(int, int, int), Vector3>();
        for (int i = 0; i < faces.Count; i += 3)
        {
            // Not normalized, so a large face weighs more in the sum than a small one.
            var normal = Cross(faces[i], faces[i + 1], faces[i + 2]);
            for (int k = 0; k < 3; k++)
            {
                var place = Place(corners[faces[i + k]].Position);
                sums[place] = sums.GetValueOrDefault(place) + normal;
            }
        }

        foreach (ref var corner in Corners)
            if (sums.TryGetValue(Place(corner.Position), out var normal) && normal.LengthSquared() > 0) corner.Normal = Vector3.Normalize(normal);
        return this;

        // Places are rounded to steps of .00025, so .1 and .10001 both become 400 and meet.
        static (int, int, int) Place(Vector3 p) => ((int)MathF.Round(p.X * 4000), (int)MathF.Round(p.Y * 4000), (int)MathF.Round(p.Z * 4000));
    }

    /// <summary>Gives every face its own flat normal: cut jewels, crystals, paper.</summary>
    public Shape Facet()
    {
        // Faces that share a corner cannot each have their own normal on it, so everything is
        // rebuilt with three corners a face. Corners that no face uses disappear; paint and
        // surface are carried over.
        Vertex[] old = [.. corners];
        int[] order = [.. faces];
        corners.Clear();
        faces.Clear();
        for (int i = 0; i < order.Length; i += 3)
        {
            Vertex a = old[order[i]], b = old[order[i + 1]], c = old[order[i + 2]];
            a.Normal = b.Normal = c.Normal = Vector3.Normalize(Vector3.Cross(b.Position - a.Position, c.Position - a.Position));
            corners.AddRange([a, b, c]);
            faces.AddRange([i, i + 1, i + 2]);
        }

        return this;
    }

    /// <summary>
    /// Turns a, b, c into a, c, b, which swaps the visible side; the normals are left to the
    /// caller.
    /// </summary>
    private void TurnFaces()
    {
        for (int i = 0; i < faces.Count; i += 3) (faces[i + 1], faces[i + 2]) = (faces[i + 2], faces[i + 1]);
    }
}
