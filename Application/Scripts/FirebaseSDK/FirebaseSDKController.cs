/*
 * Wraps the analytics and remote config services behind one availability check. Setup has to come
 * first: it fills _app when the dependencies are available, and without _app nothing is sent and
 * the config setup methods end early. SetupRemoteConfigs sets the defaults, fetches, and hands the
 * outcome to Conclude, which activates the values or reports the trouble through SendEvent. The
 * getters share Read, which answers a missing key or a failed read with an empty option.
 */
namespace Quandrel.Application.FirebaseSDK;

using Quandrel.Application.Analytics;
using Quandrel.Application.Platform;
using Quandrel.Application.UserConsent;
using Quandrel.Runtime;
using Quandrel.Utils;

/// <summary>Speaks with the outside services themselves.</summary>
public sealed class FirebaseSDKController(
    IUserConsentController userConsentController,
    IAnalyticsService analyticsService,
    IRemoteConfigService remoteConfigService) : IFirebaseSDKController, IRemoteConfigController
{
    private const string UNHANDLED_STATUS = "Unhandled Last Fetch Status";

    private static readonly TimeSpan CacheExpiry = TimeSpan.FromHours(12);

    /// <summary>The service, once it has proved to be available.</summary>
    private Option<IAnalyticsService> _app;

    public async Task Setup(CancellationToken ct)
    {
        // Passes the consent on in both directions, so collection is switched off when there is
        // none, even if the check below fails.
        analyticsService.SetCollectionEnabled(userConsentController.HasConsentForAnalytics);
        var availability = await analyticsService.CheckDependencies();
        // CheckDependencies takes no token, so a cancellation takes effect only after it has
        // ended, and before _app is set.
        ct.ThrowIfCancellationRequested();
        if (availability != ServiceAvailability.Available)
        {
            Log.Error($"Could not resolve all dependencies: {availability}");
            // The caller gets no exception; _app stays empty on a first setup, and later calls
            // recognise that.
            return;
        }

        _app = analyticsService.ToOption();
        analyticsService.ReportUncaughtExceptionsAsFatal();
    }

    /// <summary>The player may have withdrawn their consent since the service was set up, so nothing here relies on its own switch.</summary>
    public void SendEvent(AnalyticsEvent analyticsEvent, bool forced)
    {
        if (!userConsentController.HasConsentForAnalytics) return;
        if (!CanSend(analyticsEvent, analyticsEvent.Name, "event")) return;
        var parameters = new List<(string, object)>();
        foreach (var parameter in analyticsEvent.Parameters)
        {
            // A parameter without a name is left out while the event is still sent. One that held
            // several kinds of value would add an entry for each under the same name.
            foreach (string name in parameter.Name)
            {
                foreach (string text in parameter.StringValue) parameters.Add((name, text));
                foreach (long number in parameter.LongValue) parameters.Add((name, number));
                foreach (double number in parameter.DoubleValue) parameters.Add((name, number));
            }
        }

        // CanSend has made sure of both the service and the name, so the loop runs once and the
        // empty fallback is not used.
        foreach (var app in _app) app.LogEvent(analyticsEvent.Name.GetOrElse(""), parameters);
    }

    public void SetUserProperty(AnalyticsUserProperty analyticsUserProperty)
    {
        if (!userConsentController.HasConsentForAnalytics) return;
        if (!CanSend(analyticsUserProperty, analyticsUserProperty.Name, "property")) return;
        // A missing value is sent as "no-value", whereas a missing name has already ended the
        // call.
        foreach (var app in _app) app.SetUserProperty(analyticsUserProperty.Name.GetOrElse(""), analyticsUserProperty.Value.GetOrElse("no-value"));
    }

    public async Task SetupDefaults(IReadOnlyDictionary<string, object> defaults, CancellationToken ct)
    {
        if (!_app.HasValue) return;
        try
        {
            // Hands over a copy, so that nothing done to it reaches the caller's dictionary.
            await remoteConfigService.SetDefaults(new Dictionary<string, object>(defaults));
            ct.ThrowIfCancellationRequested();
        }
        catch (Exception error) { Log.Error($"Setting up remote config defaults failed: {error.Message}"); }
    }

    public async Task<RemoteConfigSetupStatus> SetupRemoteConfigs(IReadOnlyDictionary<string, object> remoteConfigDefaults, CancellationToken ct)
    {
        if (!_app.HasValue) return new() { FailureReason = "No valid Firebase app.".ToOption() };
        try
        {
            // The defaults come before the fetch, so they are set even when the fetch fails.
            await remoteConfigService.SetDefaults(new Dictionary<string, object>(remoteConfigDefaults));
            await remoteConfigService.Fetch(CacheExpiry);
            // A cancellation during the fetch ends the method before activation. The filter on the
            // last catch lets the exception through to the caller instead of turning it into a
            // status.
            ct.ThrowIfCancellationRequested();
            return await Conclude(remoteConfigService.LastFetch);
        }
        catch (OutsideServiceException error)
        {
            // A failure of the outside service is logged as a warning and answered with a fixed
            // text; other errors are logged as errors and answer with their own message.
            Log.Warning(error.Message);
            return new() { Exception = "Connecting to Firebase failed".ToOption() };
        }
        catch (Exception error) when (error is not OperationCanceledException)
        {
            Log.Error(error, "Setting up remote config");
            return new() { Exception = error.Message.ToOption() };
        }
    }

    public IEnumerable<string> GetAllKeys() => remoteConfigService.Keys;

    /// <summary>
    /// The service's getter is passed on as a delegate, so it runs inside Read's try and its
    /// exceptions are caught there.
    /// </summary>
    public Option<string> GetStringValue(string key, bool suppressExceptions) => Read(key, remoteConfigService.GetString, suppressExceptions);

    public Option<double> GetDoubleValue(string key, bool suppressExceptions) => Read(key, remoteConfigService.GetDouble, suppressExceptions);

    public Option<bool> GetBooleanValue(string key, bool suppressExceptions) => Read(key, remoteConfigService.GetBoolean, suppressExceptions);

    private bool CanSend(object record, Option<string> name, string kind)
    {
        // An empty reason means that sending is allowed. The kind merely completes the text:
        // "event" gives "No event name defined."
        string reason = !_app.HasValue ? "No valid Firebase app." : !name.HasValue ? $"No {kind} name defined." : "";
        if (reason.Length > 0) Log.Warning($"FirebaseSDKController Unable to send: {record}: {reason}");
        return reason.Length == 0;
    }

    private async Task<RemoteConfigSetupStatus> Conclude(RemoteFetch fetch)
    {
        switch (fetch.Status)
        {
            case RemoteFetchStatus.Success:
                // Awaited before the answer, so Success also means that the activation has
                // completed.
                await remoteConfigService.Activate();
                Log.Info("Remote config activation succesful");
                return new() { Success = true };
            case RemoteFetchStatus.Pending:
                // SendEvent asks for consent again; without it, the log and the returned status
                // still tell of the problem.
                SendEvent(new("remote_config_setup_was_pending"), forced: false);
                Log.Error($"Fetch was still pending! FetchFailure: {fetch.Failure}");
                return new() { Pending = true };
            case RemoteFetchStatus.Failure:
                return Fail(fetch.Failure.ToString(), fetch.Failure.ToString());
            default:
                // The reported reason stays the same for every unknown status; which status it was
                // goes into the log alone.
                return Fail(UNHANDLED_STATUS, $"{UNHANDLED_STATUS}: {fetch.Status}");
        }

        RemoteConfigSetupStatus Fail(string reason, string details)
        {
            SendEvent(new("remote_config_setup_failure", [AnalyticsParameters.Dimensions.Error(reason)]), forced: false);
            Log.Error("Remote config activation failed: " + details);
            return new() { FailureReason = reason.ToOption() };
        }
    }

    private Option<T> Read<T>(string key, Func<string, T> read, bool suppressExceptions)
    {
        // An unknown key is an ordinary case and is not logged, whatever suppressExceptions says.
        try { return remoteConfigService.Keys.Contains(key) ? new(read(key)) : default; }
        catch (Exception error)
        {
            // The flag decides about logging alone: an exception is not passed on in either case,
            // and the answer is empty.
            if (!suppressExceptions) Log.Error(error, $"Reading the remote value \"{key}\"");
            return default;
        }
    }
}
