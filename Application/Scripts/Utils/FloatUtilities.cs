/*
 * Decimal places are cut by scaling with a power of ten, making the number whole and scaling back.
 */
namespace Quandrel.Utils;

using Quandrel.Application.Utils;

/// <summary>Rounding and texts of single-precision numbers.</summary>
public static class FloatUtilities
{
    public static int SecondsToMilliseconds(this float inSeconds) => (int)MathF.Round(inSeconds * 1000f);

    /// <summary>Whole percent; 1 is one hundred percent.</summary>
    public static string AsPercentageString(this float percentage) => ((int)MathF.Floor(percentage * 100f)).ToInvariantString() + "%";

    /// <summary>Drops what lies beyond some decimal places.</summary>
    public static float RoundToPrecision(this float value, uint digits) => (int)(value * PowerOfTen(digits)) / (float)PowerOfTen(digits);

    /// <summary>
    /// Goes down for negative numbers too: -1.25 at one digit gives -1.3, where cutting gives -1.2.
    /// </summary>
    public static float FloorToPrecision(this float value, uint digits) => MathF.Floor(value * PowerOfTen(digits)) / PowerOfTen(digits);

    public static float CeilToPrecision(this float value, uint digits) => MathF.Ceiling(value * PowerOfTen(digits)) / PowerOfTen(digits);

    /// <summary>
    /// An int holds ten to the ninth at most, so digits must not go beyond 9; 0 gives 1.
    /// </summary>
    private static int PowerOfTen(uint digits)
    {
        int power = 1;
        for (; digits > 0; digits--) power *= 10;
        return power;
    }
}
