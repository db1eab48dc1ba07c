namespace Quandrel.Application.Utils;

using Quandrel.Utils;

/// <summary>Differences between dates.</summary>
public static class DateTimeExtensions
{
    /// <summary>Positive when the date is the later one.</summary>
    public static double DifferenceInTimeInSeconds(this DateTime dateTime, DateTime comparedTo) =>
        CalculationUtilities.DifferenceInTimeInSeconds(dateTime, comparedTo);
}
