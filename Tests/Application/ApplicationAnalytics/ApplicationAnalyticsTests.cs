/*
 * Checks the exact name, parameters and parameter order of application reports. Each row calls one
 * method on a real controller, whose event lands in a fresh EventBook as one line of text.
 */
namespace Quandrel.Tests.Application.ApplicationAnalytics;

using Quandrel.Application.ApplicationAnalytics;
using Quandrel.Application.GameInitialization;
using Quandrel.Tests.Application.Analytics;
using Quandrel.Utils;
using Xunit;

public sealed class ApplicationAnalyticsTests
{
    /// <summary>
    /// An absent error drops its parameter altogether. Game ids arrive in lower case with their
    /// space kept, and a default one reads &lt;invalid_id&gt;. The deep link row passes the source
    /// first, but the error is written first.
    /// </summary>
    public static TheoryData<Action<IApplicationAnalyticsController>, string> Reports => new()
    {
        { static reports => reports.SendRemoteConfigFailed("timeout", default), "remote_config_setup_failed id=timeout" },
        {
            static reports => reports.SendRemoteConfigFailed("failure", "Throttled".ToOption()),
            "remote_config_setup_failed id=failure error=Throttled"
        },
        { static reports => reports.SendRemoteConfigNoInternetConnection(), "remote_config_setup_failed id=no-connection" },
        { static reports => reports.SendStartApplication(3, 150, 0), "app_start session=3 sc=150 chests_opened=0" },
        { static reports => reports.SendStartGame(new("Timber-Fell 2"), 4), "start_game game_id=timber-fell 2 count=4" },
        { static reports => reports.SendStartGame(default, 1), "start_game game_id=<invalid_id> count=1" },
        { static reports => reports.SendDeepLinkEvaluationFail("none", "no connection"), "deeplink_evaluation_fail error=no connection source=none" },
    };

    [Theory]
    [MemberData(nameof(Reports), DisableDiscoveryEnumeration = true)]
    public void Reports_carry_their_parameters_in_order(Action<IApplicationAnalyticsController> report, string text)
    {
        var events = new EventBook();
        report(new ApplicationAnalyticsController(events));
        // Comparing the whole list also proves that a call sends exactly one event.
        Assert.Equal([text], events.Events);
    }
}
