namespace Quandrel.Runtime;

using System.Numerics;

/// <summary>
/// From where, which way and how wide the world is seen. The view matrix is the one place where the world's left-handed numbers
/// (z away from the viewer) meet the right-handed ones of the GPU: the inverse pose, then z times -1.
/// </summary>
/// <param name="FieldOfView">Degrees from the lower to the upper edge.</param>
/// <param name="Height">Above 0: no perspective, and so many units fit between the lower and the upper edge.</param>
/// <param name="Layers">One bit for each layer of objects that it shows.</param>
public readonly record struct CameraPose(
    Vector3 Position, Quaternion Rotation, float FieldOfView = 30, float Near = .3f, float Far = 300, float Height = 0, int Layers = ~(1 << 5))
{
    public static readonly CameraPose Default = new(new(0, 8, -14), Angles3.ToRotation(new(28, 0, 0)));

    public Vector3 Right => Vector3.Transform(Vector3.UnitX, Rotation);
    public Vector3 Up => Vector3.Transform(Vector3.UnitY, Rotation);
    public Vector3 Forward => Vector3.Transform(Vector3.UnitZ, Rotation);

    /// <summary>Looks at a point from a heading and a height in degrees, at a distance.</summary>
    public static CameraPose Orbit(Vector3 target, float heading, float height, float distance, float fieldOfView = 30)
    {
        var rotation = Angles3.ToRotation(new(height, heading, 0));
        return new(target - Vector3.Transform(Vector3.UnitZ, rotation) * distance, rotation, fieldOfView);
    }

    /// <summary>World to camera space, which looks along -z. Row vectors: position * matrix.</summary>
    public Matrix4x4 View => Mirrored(Position, Right, Up, Forward);

    /// <summary>Camera to clip space with depth -1..1; aspect = width / height.</summary>
    public Matrix4x4 Projection(float aspect)
    {
        if (Height > 0) return Orthographic(Height * aspect / 2, Height / 2, Near, Far);
        float scale = 1 / MathF.Tan(FieldOfView * MathF.PI / 360);
        return new(
            scale / aspect, 0, 0, 0,
            0, scale, 0, 0,
            0, 0, (Far + Near) / (Near - Far), -1,
            0, 0, 2 * Far * Near / (Near - Far), 0);
    }

    /// <summary>
    /// Where a point appears in a view of so many pixels, from its lower left corner; z = its distance in front of the camera,
    /// negative behind it.
    /// </summary>
    public Vector3 ToScreen(Vector3 point, Vector2 size)
    {
        var seen = Vector3.Transform(point, View);
        var clip = Vector4.Transform(new Vector4(seen, 1), Projection(size.X / size.Y));
        float w = MathF.Abs(clip.W) < 1e-6f ? 1e-6f : clip.W;
        return new((clip.X / w + 1) / 2 * size.X, (clip.Y / w + 1) / 2 * size.Y, -seen.Z);
    }

    /// <summary>The ray that leads into the world through a pixel, counted from the lower left corner.</summary>
    public Ray ToRay(Vector2 pixel, Vector2 size)
    {
        var at = pixel / size * 2 - Vector2.One;
        float up = Height > 0 ? Height / 2 : MathF.Tan(FieldOfView * MathF.PI / 360);
        var aside = Right * (at.X * up * size.X / size.Y) + Up * (at.Y * up);
        return Height > 0 ? new(Position + aside, Forward) : new(Position, Vector3.Normalize(Forward + aside));
    }

    /// <summary>How many world units one pixel covers at a distance, in a view of so many pixels from bottom to top.</summary>
    public float UnitsPerPixel(float distance, float pixels) =>
        (Height > 0 ? Height : 2 * distance * MathF.Tan(FieldOfView * MathF.PI / 360)) / pixels;

    internal static Matrix4x4 Mirrored(Vector3 eye, Vector3 right, Vector3 up, Vector3 forward) => new(
        right.X, up.X, -forward.X, 0,
        right.Y, up.Y, -forward.Y, 0,
        right.Z, up.Z, -forward.Z, 0,
        -Vector3.Dot(right, eye), -Vector3.Dot(up, eye), Vector3.Dot(forward, eye), 1);

    internal static Matrix4x4 Orthographic(float halfWidth, float halfHeight, float near, float far) => new(
        1 / halfWidth, 0, 0, 0,
        0, 1 / halfHeight, 0, 0,
        0, 0, 2 / (near - far), 0,
        0, 0, (far + near) / (near - far), 1);
}
