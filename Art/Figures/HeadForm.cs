namespace Quandrel.Art;

using System.Numerics;

/// <summary>
/// The head is one soft box; faces, hair and hats are all laid onto its surface, so everything fits everybody.
/// Points are measured from the middle of the head; the face looks along +z.
/// </summary>
public static class HeadForm
{
    /// <summary>Hats end here or higher, or they hide the eyes from a camera at 45 degrees.</summary>
    public const float Brim = .215f;

    public const float Round = .30f;
    public static readonly Vector3 Half = new(.41f, .36f, .375f);

    /// <summary>Distance to the head's surface, or to a shell grown around it.</summary>
    public static float Field(Vector3 p, float grow = 0) =>
        Vector3.Max(Vector3.Abs(p) - (Half - new Vector3(Round)), Vector3.Zero).Length() - Round - grow;

    /// <summary>The point of the face in front of (x, y).</summary>
    public static Vector3 Face(float x, float y)
    {
        float z = .6f;
        for (int i = 0; i < 30; i++) z -= Field(new(x, y, z)) * .95f;
        return new(x, y, z);
    }

    /// <summary>Lays a flat button shape (facing +z) onto the face.</summary>
    public static Shape OnFace(this Shape shape, float x, float y, float lift = 0) => shape.OnSurface(Face(x, y), lift);

    /// <summary>The point of the head (or of a shell around it) in a direction from its middle.</summary>
    public static Vector3 Towards(Vector3 way, float grow = 0)
    {
        way = Vector3.Normalize(way);
        float distance = 1;
        for (int i = 0; i < 24; i++) distance -= Field(way * distance, grow) * .95f;
        return way * distance;
    }

    /// <summary>Turns a shape so that its z stands on the head's surface at a point.</summary>
    public static Shape OnSurface(this Shape shape, Vector3 at, float lift = 0)
    {
        var normal = Kit.Slope(p => Field(p), at);
        var right = Vector3.Cross(Vector3.UnitY, normal);
        right = right.LengthSquared() < 1e-4f ? Vector3.UnitX : Vector3.Normalize(right);
        return shape.Onto(at + normal * lift, right, Vector3.Cross(normal, right), normal);
    }

    /// <summary>A height that differs between face, sides and back of the head; angle 0 is the face.</summary>
    public static float Line(float angle, float face, float sides, float back)
    {
        float front = MathF.Cos(angle);
        return float.Lerp(sides, front > 0 ? face : back, front * front);
    }

    /// <summary>
    /// Hair and hats: a shell of even thickness down to a line given as height by direction (0 = face, pi = back),
    /// with a rounded lip. <paramref name="upper"/> makes a band of it, <paramref name="puff"/> lifts the top.
    /// </summary>
    public static Shape Shell(Func<float, float> line, float thick, float puff = 0, Func<float, float>? upper = null, int rows = 6, int sides = 30)
    {
        const int lip = 3;
        var shape = new Shape();
        int columns = 0;
        for (int side = 0; side <= sides; side++)
        {
            float angle = MathF.Tau * side / sides;
            float start = upper is null ? 0 : PolarAt(angle, upper(angle)), end = PolarAt(angle, line(angle));
            int first = shape.Corners.Length;
            if (upper is not null) for (int i = lip; i >= 1; i--) Lip(angle, start, -1, i);
            for (int i = 0; i <= rows; i++) Corner(angle, float.Lerp(start, end, i / (float)rows), thick);
            for (int i = 1; i <= lip; i++) Lip(angle, end, 1, i);
            columns = shape.Corners.Length - first;
        }

        shape.Grid(0, sides + 1, columns);
        return shape.Smooth();

        Vector3 Point(float angle, float polar, float grow)
        {
            var (x, z) = MathF.SinCos(angle);
            var (flat, up) = MathF.SinCos(polar);
            return Towards(new(x * flat, up, z * flat), grow + puff * MathF.Max(up, 0));
        }

        float PolarAt(float angle, float height)
        {
            float low = 0, high = 2.8f;
            for (int i = 0; i < 16; i++)
            {
                float middle = (low + high) / 2;
                if (Point(angle, middle, thick).Y > height) low = middle;
                else high = middle;
            }

            return low;
        }

        void Corner(float angle, float polar, float grow)
        {
            var point = Point(angle, polar, grow);
            shape.Corner(point, point);
        }

        void Lip(float angle, float polar, int way, int i)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.PI / 2 / lip);
            Corner(angle, polar + way * thick * 1.6f * sin, thick * (cos * 1.2f - .2f));
        }
    }
}
