/*
 * Bundles the arithmetic a tween needs but cannot do on a bare T: ValueTween calls Mix between two
 * values, Add for goals counted from the start, and Distance to turn a speed into a duration.
 */
namespace Quandrel.Runtime;

using System.Numerics;

/// <summary>What a tween must know about the values it changes.</summary>
public sealed record ValueKind<T>(Func<T, T, float, T> Mix, Func<T, T, T> Add, Func<T, T, float> Distance);

/// <summary>The kinds of values that can be tweened.</summary>
public static class ValueKind
{
    public static readonly ValueKind<float> Number = new(
        static (a, b, t) => a + (b - a) * t, static (a, b) => a + b, static (a, b) => MathF.Abs(b - a));

    /// <summary>
    /// Mixes in double, so that b - a cannot overflow an int, and rounds halves to even: 0 to 5 at
    /// 0.5 is 2.5 and gives 2.
    /// </summary>
    public static readonly ValueKind<int> Count =
        new(static (a, b, t) => (int)Math.Round(a + ((double)b - a) * t), static (a, b) => a + b, static (a, b) => MathF.Abs((float)b - a));

    public static readonly ValueKind<Vector2> Vector2 =
        new(static (a, b, t) => a + (b - a) * t, static (a, b) => a + b, System.Numerics.Vector2.Distance);

    public static readonly ValueKind<Vector3> Vector3 =
        new(static (a, b, t) => a + (b - a) * t, static (a, b) => a + b, System.Numerics.Vector3.Distance);

    /// <summary>Turns the short way; its distance is in degrees.</summary>
    public static readonly ValueKind<Quaternion> Rotation = new(Quaternion.Slerp, static (a, b) => a * b,
        static (a, b) => 2 * MathF.Acos(MathF.Min(MathF.Abs(Quaternion.Dot(a, b)), 1)) * (180 / MathF.PI));

    /// <summary>
    /// Add returns the second colour as it is, so an added goal acts like a plain one; alpha is
    /// left out of the distance.
    /// </summary>
    public static readonly ValueKind<Rgba> Colour = new(Rgba.Lerp, static (_, b) => b,
        static (a, b) => System.Numerics.Vector3.Distance(new(a.R, a.G, a.B), new(b.R, b.G, b.B)) / 255);
}
