/*
 * Writes whole numbers the same way under any culture, and leaves the step to a multiple to the
 * shared calculations.
 */
namespace Quandrel.Application.Utils;

using System.Globalization;
using Quandrel.Utils;

/// <summary>Texts and steps of whole numbers.</summary>
public static class IntExtensions
{
    public static string ToInvariantString(this int value) => value.ToString(CultureInfo.InvariantCulture);

    public static int ToNextMultiple(this int value, int multiple) => CalculationUtilities.CeilToNextMultiple(value, multiple);
}
