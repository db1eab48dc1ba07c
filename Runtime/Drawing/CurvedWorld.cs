namespace Quandrel.Runtime;

using System.Numerics;

/// <summary>
/// The bend of the drawn world around a pivot. Only what is drawn bends; bodies, light and game logic stay flat. Whoever places
/// something over a drawn point, or looks through a pixel, adds the same lift here that the shaders add.
/// </summary>
public readonly record struct CurvedWorld(float CurvedX, float CurvedZ, Vector3 CurvedPivot)
{
    /// <summary>The bend of the world that is played; nothing else keeps a copy.</summary>
    public static CurvedWorld Current
    {
        get => Stage.Current.Curve;
        set => Stage.Current.Curve = value;
    }

    /// <summary>How much higher a point is drawn than it is. <see cref="CurvedX"/> weighs the distance along z, and the other way round.</summary>
    public float Lift(Vector3 point)
    {
        float x = point.X - CurvedPivot.X, z = point.Z - CurvedPivot.Z;
        return .001f * (CurvedX * z * z + CurvedZ * x * x);
    }

    public Vector3 Bend(Vector3 point) => point with { Y = point.Y + Lift(point) };

    /// <summary>How far the lift can differ between the middle of a sphere and its edge.</summary>
    internal float Spread(Vector3 centre, float radius)
    {
        float x = MathF.Abs(centre.X - CurvedPivot.X), z = MathF.Abs(centre.Z - CurvedPivot.Z);
        return .001f * radius * (MathF.Abs(CurvedX) * (2 * z + radius) + MathF.Abs(CurvedZ) * (2 * x + radius));
    }
}
