/*
 * Builds the parameters that events share, so that a key and its kind of value are fixed in one
 * place. Dimensions wraps texts and Metrics wraps numbers; the declared type of each method's
 * argument selects the AnalyticsParameter constructor and with it the slot that is filled. Callers
 * such as ApplicationAnalyticsController put the results straight into an event.
 */
namespace Quandrel.Application.Analytics;

using Quandrel.Application.GameInitialization;

/// <summary>Parameters that several features send, each always under one name and with one kind of value.</summary>
public static class AnalyticsParameters
{
    /// <summary>Texts.</summary>
    public static class Dimensions
    {
        public static AnalyticsParameter GameId(string? value) => new("game_id", value);

        /// <summary>
        /// Sends what the id's own ToString gives; a caller that needs another spelling passes a
        /// text to the overload above, as SendStartGame does.
        /// </summary>
        public static AnalyticsParameter GameId(GameId value) => new("game_id", value.ToString());

        public static AnalyticsParameter Rank(string? value) => new("rank", value);

        public static AnalyticsParameter Type(string? value) => new("type", value);

        public static AnalyticsParameter Source(string? value) => new("source", value);

        public static AnalyticsParameter Result(string? value) => new("result", value);

        public static AnalyticsParameter Url(string? value) => new("url", value);

        public static AnalyticsParameter Error(string? value) => new("error", value);

        public static AnalyticsParameter Id(string? value) => new("id", value);
    }

    /// <summary>Numbers.</summary>
    public static class Metrics
    {
        /// <summary>
        /// Stays a double even for whole values, so a ratio of 1 fills DoubleValue and not
        /// LongValue.
        /// </summary>
        public static AnalyticsParameter Ratio(double value) => new("ratio", value);

        public static AnalyticsParameter Progress(double value) => new("progress", value);

        public static AnalyticsParameter Count(long value) => new("count", value);

        public static AnalyticsParameter CurrencyCost(long value) => new("currency_cost", value);

        /// <summary>
        /// The short key is what gets sent, here and for sc, gc, lvl and pc, so renaming a method
        /// leaves the reports as they are.
        /// </summary>
        public static AnalyticsParameter BoostTokens(long value) => new("bt", value);

        public static AnalyticsParameter Session(long value) => new("session", value);

        public static AnalyticsParameter SoftCurrency(long value) => new("sc", value);

        public static AnalyticsParameter ChestsOpened(long value) => new("chests_opened", value);

        /// <summary>
        /// Widening keeps the float's exact binary value, so 0.1f is sent as about 0.100000001 and
        /// not as 0.1.
        /// </summary>
        public static AnalyticsParameter Multiplier(float value) => new("multiplier", (double)value);

        public static AnalyticsParameter Attempt(long value) => new("attempt", value);

        /// <summary>
        /// Sent in seconds with their fraction: 1500 milliseconds become 1.5.
        /// </summary>
        public static AnalyticsParameter Duration(TimeSpan duration) => new("duration", duration.TotalSeconds);

        public static AnalyticsParameter GameCurrency(long value) => new("gc", value);

        public static AnalyticsParameter Level(long value) => new("lvl", value);

        public static AnalyticsParameter PaidAdValue(long value) => new("paid_ad_value", value);

        public static AnalyticsParameter PremiumCurrency(long value) => new("pc", value);
    }
}
