/*
 * Numbers of seconds or minutes pass through the double overloads into one rounding step, which
 * gives spans of whole milliseconds. With a cancellation token, Seconds returns a task that waits
 * for the span instead. The timer texts pick their format by the length of the time and write
 * numbers without regard to culture.
 */
namespace Quandrel.Application.Scripts.Utils;

using System.Globalization;
using Quandrel.Runtime;

/// <summary>Time spans from numbers, as delays, and as the texts of timers.</summary>
public static class TimeSpanExtensions
{
    private const string TWO_DIGITS = "00";

    /// <summary>The two largest units that count: "45s", "5m 07s", "49h 05m".</summary>
    public static string ToShortenedTimerString(this TimeSpan time) =>
        time.TotalMinutes < 1 ? To_Xs(time) : time.TotalHours < 1 ? To_Xm_XXs(time) : To_Xh_XXm(time);

    /// <summary>Waits in game time. Nothing to wait for is over at once.</summary>
    public static async Task ToTaskDelay(this TimeSpan time, CancellationToken ct) => await Wait.Time(time, ct);

    public static TimeSpan Seconds(this double seconds) => FromMilliseconds(seconds * 1000);

    /// <summary>
    /// The cast picks the double overload; without it the method would call itself for ever.
    /// </summary>
    public static TimeSpan Seconds(this float seconds) => Seconds((double)seconds);

    public static TimeSpan Seconds(this int seconds) => Seconds((double)seconds);

    public static Task Seconds(this double seconds, CancellationToken ct) => seconds.Seconds().ToTaskDelay(ct);

    public static Task Seconds(this float seconds, CancellationToken ct) => seconds.Seconds().ToTaskDelay(ct);

    public static Task Seconds(this int seconds, CancellationToken ct) => seconds.Seconds().ToTaskDelay(ct);

    public static TimeSpan Minutes(this double minutes) => FromMilliseconds(minutes * 60_000);

    public static TimeSpan Minutes(this float minutes) => Minutes((double)minutes);

    public static TimeSpan Minutes(this int minutes) => Minutes((double)minutes);

    /// <summary>
    /// Rounding removes what widening a float adds: 0.1f becomes about 100.0000015 milliseconds and
    /// ends as 100.
    /// </summary>
    private static TimeSpan FromMilliseconds(double milliseconds) =>
        TimeSpan.FromMilliseconds(Math.Round(milliseconds, MidpointRounding.AwayFromZero));

    /// <summary>
    /// Cuts the fraction, so 59.9 seconds read "59s".
    /// </summary>
    private static string To_Xs(TimeSpan time) => Invariant((long)time.TotalSeconds) + "s";

    private static string To_Xm_XXs(TimeSpan time) => $"{Invariant((long)time.TotalMinutes)}m {Invariant(time.Seconds, TWO_DIGITS)}s";

    /// <summary>
    /// Hours come from the total, so days are counted into them, while the minutes are what is left
    /// beyond the full hours.
    /// </summary>
    private static string To_Xh_XXm(TimeSpan time) => $"{Invariant((long)time.TotalHours)}h {Invariant(time.Minutes, TWO_DIGITS)}m";

    private static string Invariant(long number, string? format = null) => number.ToString(format, CultureInfo.InvariantCulture);
}
