namespace Quandrel.Runtime;

using System.Numerics;

/// <summary>The shared random generator; tests and play-throughs seed it through <see cref="World.Random"/>.</summary>
public static class Dice
{
    /// <summary>0..1, both ends included.</summary>
    public static float Value => World.Current.Random.Next(0x1000001) / (float)0x1000000;

    /// <summary>A float range includes both ends.</summary>
    public static float Range(float from, float to) => from + (to - from) * Value;

    /// <summary>An integer range leaves out its second bound, also when that is the lower one.</summary>
    public static int Range(int from, int to) =>
        from == to ? from : from < to ? World.Current.Random.Next(from, to) : World.Current.Random.Next(to + 1, from + 1);

    /// <summary>Evenly anywhere within a distance of 1.</summary>
    public static Vector2 InCircle()
    {
        var (sin, cos) = MathF.SinCos(Value * MathF.Tau);
        return new Vector2(cos, sin) * MathF.Sqrt(Value);
    }

    /// <summary>Evenly anywhere within a distance of 1.</summary>
    public static Vector3 InSphere()
    {
        float height = Range(-1f, 1f), flat = MathF.Sqrt(1 - height * height);
        var (sin, cos) = MathF.SinCos(Value * MathF.Tau);
        return new Vector3(flat * cos, height, flat * sin) * MathF.Cbrt(Value);
    }

    public static int Next(int count) => World.Current.Random.Next(count);

    /// <summary>Any way round, none more likely than another.</summary>
    public static Quaternion Rotation()
    {
        float share = Value;
        var (a, b) = (MathF.SinCos(MathF.Tau * Value), MathF.SinCos(MathF.Tau * Value));
        float small = MathF.Sqrt(1 - share), large = MathF.Sqrt(share);
        return new(small * a.Sin, small * a.Cos, large * b.Sin, large * b.Cos);
    }
}
