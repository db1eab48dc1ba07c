namespace Quandrel.Runtime;

using System.Numerics;

/// <summary>Euler angles in degrees, applied z, then x, then y, as everywhere in the game.</summary>
public static class Angles3
{
    private const float ToRadians = MathF.PI / 180, ToDegrees = 180 / MathF.PI;

    public static Quaternion ToRotation(Vector3 degrees) =>
        Quaternion.CreateFromYawPitchRoll(degrees.Y * ToRadians, degrees.X * ToRadians, degrees.Z * ToRadians);

    public static Quaternion ToRotation(float x, float y, float z) => ToRotation(new Vector3(x, y, z));

    /// <summary>Each angle within 0..360.</summary>
    public static Vector3 From(Quaternion q)
    {
        float sine = 2 * (q.W * q.X - q.Y * q.Z);
        if (MathF.Abs(sine) > 0.99999f)     // straight up or down: all of the turn goes to y
            return new(Wrap(MathF.CopySign(90, sine)), Wrap(2 * MathF.Atan2(q.Y, q.W) * ToDegrees), 0);
        return new(
            Wrap(MathF.Asin(sine) * ToDegrees),
            Wrap(MathF.Atan2(2 * (q.W * q.Y + q.X * q.Z), 1 - 2 * (q.X * q.X + q.Y * q.Y)) * ToDegrees),
            Wrap(MathF.Atan2(2 * (q.W * q.Z + q.X * q.Y), 1 - 2 * (q.X * q.X + q.Z * q.Z)) * ToDegrees));
    }

    /// <summary>The turn that points z along a direction.</summary>
    public static Quaternion Look(Vector3 direction) => Look(direction, Vector3.UnitY);

    public static Quaternion Look(Vector3 direction, Vector3 up)
    {
        if (direction.LengthSquared() < 1e-12f) return Quaternion.Identity;
        var z = Vector3.Normalize(direction);
        var x = Vector3.Cross(up, z);
        if (x.LengthSquared() < 1e-9f) x = Vector3.Cross(MathF.Abs(z.Y) > 0.9f ? Vector3.UnitZ * -MathF.Sign(z.Y) : Vector3.UnitY, z);
        x = Vector3.Normalize(x);
        var y = Vector3.Cross(z, x);
        return Quaternion.CreateFromRotationMatrix(new(x.X, x.Y, x.Z, 0, y.X, y.Y, y.Z, 0, z.X, z.Y, z.Z, 0, 0, 0, 0, 1));
    }

    /// <summary>The shortest signed way from one angle to another, within -180..180.</summary>
    public static float Difference(float from, float to)
    {
        float way = (to - from) % 360;
        return way > 180 ? way - 360 : way < -180 ? way + 360 : way;
    }

    private static float Wrap(float degrees)
    {
        degrees %= 360;
        return degrees < -1e-4f ? degrees + 360 : MathF.Max(degrees, 0);
    }
}
