/*
 * Fixes the text that analytics events, parameters and user properties give in the log, including
 * the placeholders for absent names and values. Each row pairs a record with its expected ToString
 * result.
 */
namespace Quandrel.Tests.Application.Analytics;

using Quandrel.Application.Analytics;
using Quandrel.Application.GameInitialization;
using Xunit;
using static Quandrel.Application.Analytics.AnalyticsParameters;

public sealed class AnalyticsRecordTests
{
    /// <summary>
    /// The multiplier 1.1f is widened to a double, which shows the float's rounding as
    /// 1.100000023841858. A default game id gives an empty text, whereas a null source gives
    /// &lt;no-value&gt;.
    /// </summary>
    public static TheoryData<object, string> Texts => new()
    {
        { new AnalyticsEvent("app_start"), "AnalyticsEvent: app_start ()" },
        { default(AnalyticsEvent), "AnalyticsEvent: <no-name> ()" },
        {
            new AnalyticsEvent("x", [Metrics.Count(3), Dimensions.Type("a")]),
            "AnalyticsEvent: x (AnalyticsParameter: count=3,AnalyticsParameter: type=a)"
        },
        { Dimensions.Source(null), "AnalyticsParameter: source=<no-value>" },
        { Metrics.Ratio(0.5), "AnalyticsParameter: ratio=0.5" },
        { Metrics.Duration(TimeSpan.FromSeconds(90)), "AnalyticsParameter: duration=90" },
        { Metrics.Multiplier(1.1f), "AnalyticsParameter: multiplier=1.100000023841858" },
        { Dimensions.GameId(new GameId("Pile Delve")), "AnalyticsParameter: game_id=piledelve" },
        { Dimensions.GameId(default(GameId)), "AnalyticsParameter: game_id=" },
        { new AnalyticsUserProperty("haptics", null), "AnalyticsUserProperty: haptics = <no-value>" },
    };

    /// <summary>
    /// The rows are read when the test runs and not at discovery, since such records need not be
    /// serializable for the test runner.
    /// </summary>
    [Theory]
    [MemberData(nameof(Texts), DisableDiscoveryEnumeration = true)]
    public void Records_read_well_in_the_log(object record, string text) => Assert.Equal(text, record.ToString());
}
