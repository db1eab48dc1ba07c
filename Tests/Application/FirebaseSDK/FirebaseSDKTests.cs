/*
 * Runs the Firebase wrapper against an outside service played by PlayerServices: a test sets the
 * fetch result, error, availability or values on Outside, calls the wrapper, and reads the outcome
 * from the returned status, from Outside.Reports or from the world's log. xUnit builds the class
 * anew for each case, so the constructor gives each its own consent and wrapper. Setup comes
 * before fetching and sending, while the test of remote values reads them without it.
 */
namespace Quandrel.Tests.Application.FirebaseSDK;

using Quandrel.Application.Analytics;
using Quandrel.Application.FirebaseSDK;
using Quandrel.Application.Platform;
using Quandrel.Application.UserConsent;
using Quandrel.Runtime;
using Quandrel.Tests.Application.Platform;
using Quandrel.Utils;
using Xunit;

/// <summary>The wrapper that lets everything through, and the way a real service would be used.</summary>
public sealed class FirebaseSDKTests : IDisposable
{
    private readonly PlayerServices services = new();
    private readonly FirebaseSDKController wrapper;

    public FirebaseSDKTests()
    {
        services.ConsentToAnalytics(true);
        wrapper = new(services.Get<IUserConsentController>(), services.Outside, services.Outside);
    }

    /// <summary>
    /// A row holds the fetch result, the error thrown instead of it, the expected status and the
    /// expected report, where null means that nothing is reported. An OutsideServiceException gets
    /// a fixed text in place of its own "no answer", while another exception passes its message on,
    /// as "odd" does.
    /// </summary>
    public static TheoryData<RemoteFetch, Exception?, RemoteConfigSetupStatus, string?> Fetches => new()
    {
        { new(RemoteFetchStatus.Success), null, new() { Success = true }, null },
        { new(RemoteFetchStatus.Pending), null, new() { Pending = true }, "remote_config_setup_was_pending" },
        {
            new(RemoteFetchStatus.Failure, RemoteFetchFailure.Throttled), null, new() { FailureReason = "Throttled".ToOption() },
            "remote_config_setup_failure error=Throttled"
        },
        { default, new OutsideServiceException("no answer"), new() { Exception = "Connecting to Firebase failed".ToOption() }, null },
        { default, new InvalidDataException("odd"), new() { Exception = "odd".ToOption() }, null },
    };

    public void Dispose() => services.Dispose();

    [Theory]
    [MemberData(nameof(Fetches), DisableDiscoveryEnumeration = true)]
    public void A_fetch_ends_in_one_of_four_ways(RemoteFetch fetch, Exception? error, RemoteConfigSetupStatus expected, string? report)
    {
        wrapper.Setup(default).Forget();
        (services.Outside.LastFetch, services.Outside.FetchError) = (fetch, error);
        var status = wrapper.SetupRemoteConfigs(new Dictionary<string, object>(), default).Result;
        Assert.Equal(
            (expected.Success, expected.Pending, expected.FailureReason, expected.Exception),
            (status.Success, status.Pending, status.FailureReason, status.Exception));
        Assert.Equal(report is null ? [] : [report], services.Outside.Reports);
    }

    [Fact]
    public void Events_arrive_with_all_their_values()
    {
        wrapper.Setup(default).Forget();
        // A parameter without a value is left out, and one that holds several is written once for
        // each: the last "rank" carries "a" and 2 and becomes "rank=a rank=2".
        wrapper.SendEvent(
            new("won", [new("by", null), new("level", 3), new("rank", "b"), new("rank".ToOption(), "a".ToOption(), new(2), default)]), forced: false);
        // Unlike an event parameter, a user property without a value is still reported, as
        // "no-value".
        wrapper.SetUserProperty(new("sounds", null));
        Assert.Equal(["won level=3 rank=b rank=a rank=2", "sounds:=no-value"], services.Outside.Reports);
    }

    [Fact]
    public void Without_the_service_or_a_name_an_event_ends_in_the_log()
    {
        services.Outside.Availability = ServiceAvailability.Outdated;
        wrapper.Setup(default).Forget();
        wrapper.SendEvent(new("won"), forced: true);
        // The service must be there and Setup must run again, or the nameless event would stop at
        // the missing app and not at its missing name.
        services.Outside.Availability = ServiceAvailability.Available;
        wrapper.Setup(default).Forget();
        wrapper.SendEvent(new(null), forced: true);
        Assert.Empty(services.Outside.Reports);
        Assert.Equal(
            [
                "Could not resolve all dependencies: Outdated",
                "FirebaseSDKController Unable to send: AnalyticsEvent: won (): No valid Firebase app.",
                "FirebaseSDKController Unable to send: AnalyticsEvent: <no-name> (): No event name defined.",
            ], services.World.Log.Entries.Select(static entry => entry.Text));
    }

    [Fact]
    public void Remote_values_are_absent_where_missing_or_broken()
    {
        services.Outside.Values["speed"] = 2.5;
        Assert.Equal(2.5, wrapper.GetDoubleValue("speed", suppressExceptions: false).GetOrElse(0));
        // A number read as a boolean gives no value. Here the exception is suppressed, so the log
        // stays empty; a missing key leaves no entry even without suppression.
        Assert.False(wrapper.GetBooleanValue("speed", suppressExceptions: true).HasValue);
        Assert.False(wrapper.GetStringValue("missing", suppressExceptions: false).HasValue);
        Assert.Empty(services.World.Log.Entries);

        Assert.False(services.Get<IRemoteConfigController>().GetDoubleValue("speed", suppressExceptions: false).HasValue);
    }
}
