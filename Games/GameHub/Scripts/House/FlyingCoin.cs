namespace Quandrel.GameHub.House;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>How coins tumble through the hub.</summary>
internal static class FlyingCoin
{
    public static Quaternion RandomRotation() => Angles3.ToRotation(Dice.Range(-30, 39), Dice.Range(0, 360), Dice.Range(-30, 39));

    /// <summary>A point in a ball round the origin, each as likely as any other.</summary>
    public static Vector3 RandomOffset(float radius)
    {
        float height = Dice.Range(-1f, 1f), angle = Dice.Range(0f, MathF.Tau), flat = MathF.Sqrt(1 - height * height);
        return new Vector3(flat * MathF.Cos(angle), height, flat * MathF.Sin(angle)) * radius * MathF.Cbrt(Dice.Value);
    }
}
