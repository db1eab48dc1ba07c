namespace Quandrel.CritterCare;

/// <summary>Smooth chance: near points have near values, 0 to 1.</summary>
public static class Noise
{
    public static float At(float x, float y)
    {
        float left = MathF.Floor(x), below = MathF.Floor(y);
        float right = x - left, up = y - below, across = Ease(right);
        float low = float.Lerp(Slope(left, below, right, up), Slope(left + 1, below, right - 1, up), across);
        float high = float.Lerp(Slope(left, below + 1, right, up - 1), Slope(left + 1, below + 1, right - 1, up - 1), across);
        return Math.Clamp(.5f + float.Lerp(low, high, Ease(up)) * .7071f, 0, 1);
    }

    /// <summary>How high a plane rises that leans its own way at each corner.</summary>
    private static float Slope(float cornerX, float cornerY, float x, float y)
    {
        uint mixed = (uint)(int)cornerX * 0x9E3779B1 ^ (uint)(int)cornerY * 0x85EBCA77;
        mixed = (mixed ^ mixed >> 15) * 0x2C1B3C6D;
        var (sin, cos) = MathF.SinCos((mixed ^ mixed >> 13) / (float)uint.MaxValue * MathF.Tau);
        return cos * x + sin * y;
    }

    private static float Ease(float t) => t * t * t * (t * (t * 6 - 15) + 10);
}
