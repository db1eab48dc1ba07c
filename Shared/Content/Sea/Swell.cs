namespace Quandrel.Shared.Content;

using System.Numerics;

/// <summary>The long low waves that all floating things of a scene ride on together.</summary>
public static class Swell
{
    private const float Height = .05f, Length = 7.5f, Period = 3.6f;

    /// <summary>From where to where the waves run (x, z).</summary>
    private static readonly Vector2 Way = Vector2.Normalize(new(.55f, -1));

    /// <summary>How much higher than at rest the water lies at a place, and its slope there along x and z.</summary>
    public static (float Height, Vector2 Slope) At(Vector3 place, float time)
    {
        const float perUnit = MathF.Tau / Length;
        var (sin, cos) = MathF.SinCos((place.X * Way.X + place.Z * Way.Y) * perUnit - time * (MathF.Tau / Period));
        return (Height * sin, Way * (Height * perUnit * cos));
    }
}
