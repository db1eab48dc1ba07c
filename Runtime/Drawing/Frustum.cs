namespace Quandrel.Runtime;

using System.Numerics;

/// <summary>The space that a camera sees, for leaving out what can't be in the picture.</summary>
public readonly struct Frustum
{
    private readonly Vector4 left, right, bottom, top, near, far;
    private readonly CurvedWorld curve;

    public Frustum(in CameraPose camera, float aspect, in CurvedWorld curve)
    {
        this.curve = curve;
        var m = camera.View * camera.Projection(aspect);
        Vector4 x = new(m.M11, m.M21, m.M31, m.M41), y = new(m.M12, m.M22, m.M32, m.M42), z = new(m.M13, m.M23, m.M33, m.M43),
            w = new(m.M14, m.M24, m.M34, m.M44);
        (left, right, bottom, top, near, far) = (Plane(w + x), Plane(w - x), Plane(w + y), Plane(w - y), Plane(w + z), Plane(w - z));
    }

    /// <summary>Whether any of a sphere can be seen where the bent world shows it.</summary>
    public bool Sees(Vector3 centre, float radius) => SeesSweep(centre, Vector3.Zero, radius);

    /// <summary>Whether a sphere, or what it passes on its way along a line, can be seen: a thing together with its shadow.</summary>
    public bool SeesSweep(Vector3 centre, Vector3 way, float radius)
    {
        radius += curve.Spread(centre, radius + way.Length());
        var from = new Vector4(curve.Bend(centre), 1);
        var to = from + new Vector4(way, 0);
        return Touches(left, from, to, radius) && Touches(right, from, to, radius) && Touches(bottom, from, to, radius)
            && Touches(top, from, to, radius) && Touches(near, from, to, radius) && Touches(far, from, to, radius);
    }

    private static bool Touches(Vector4 plane, Vector4 from, Vector4 to, float radius) =>
        MathF.Max(Vector4.Dot(plane, from), Vector4.Dot(plane, to)) > -radius;

    private static Vector4 Plane(Vector4 p) => p / new Vector3(p.X, p.Y, p.Z).Length();
}
