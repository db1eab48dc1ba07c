/*
 * Picks a unit by size, divides and rounds down to one decimal, so 1999 gives "1.9K" and 2000
 * gives "2K".
 */
namespace Quandrel.Application.Utils;

using System.Globalization;
using Quandrel.Utils;

/// <summary>Short texts of large amounts, such as "1.5K".</summary>
public static class CompactNumberHelper
{
    private const int K = 1000;
    private const int M = 1_000_000;
    private const int B = 1_000_000_000;

    /// <summary>
    /// Negative numbers fall under the first case and are written in full, -5000 as "-5000".
    /// </summary>
    public static string ToCompactNumber(this int number) => number switch
    {
        < K => number.ToInvariantString(),
        < M => Shorten(number, K, "K"),
        >= B => Shorten(number, B, "B"),
        _ => Shorten(number, M, "M"),
    };

    private static string Shorten(float number, int unit, string suffix) =>
        (number / unit).FloorToPrecision(1).ToString("0.#", CultureInfo.InvariantCulture) + suffix;
}
