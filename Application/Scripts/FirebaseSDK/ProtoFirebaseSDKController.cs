/*
 * Stands in front of a private FirebaseSDKController and passes on its setup and the forced
 * events. User properties are dropped, and the remote config side does no work: setup reports
 * success at once, no keys are listed and the getters answer empty.
 * OverriddenRemoteConfigController falls back on these empty answers when it has no value of its
 * own.
 */
namespace Quandrel.Application.FirebaseSDK;

using Quandrel.Application.Analytics;
using Quandrel.Application.Platform;
using Quandrel.Application.UserConsent;
using Quandrel.Utils;

/// <summary>
/// Lets only forced events through and has no remote values, so that every reader takes its fallback.
/// </summary>
public sealed class ProtoFirebaseSDKController(
    IUserConsentController userConsentController,
    IAnalyticsService analyticsService,
    IRemoteConfigService remoteConfigService) : IFirebaseSDKController, IRemoteConfigController
{
    private readonly FirebaseSDKController _firebaseSDKController = new(userConsentController, analyticsService, remoteConfigService);

    public Task Setup(CancellationToken ct) => _firebaseSDKController.Setup(ct);

    public void SendEvent(AnalyticsEvent analyticsEvent, bool forced)
    {
        // Forced opens this gate alone; the inner controller still asks for consent, an available
        // service and a name.
        if (forced) _firebaseSDKController.SendEvent(analyticsEvent, forced);
    }

    public void SetUserProperty(AnalyticsUserProperty analyticsUserProperty) { }

    public Task SetupDefaults(IReadOnlyDictionary<string, object> defaults, CancellationToken ct) => Task.CompletedTask;

    /// <summary>
    /// The defaults are ignored although Success is reported, so a reader cannot count on finding
    /// them through the getters.
    /// </summary>
    public Task<RemoteConfigSetupStatus> SetupRemoteConfigs(IReadOnlyDictionary<string, object> remoteConfigDefaults, CancellationToken ct) =>
        Task.FromResult(new RemoteConfigSetupStatus { Success = true });

    public IEnumerable<string> GetAllKeys() => [];

    public Option<string> GetStringValue(string key, bool suppressExceptions) => default;

    public Option<double> GetDoubleValue(string key, bool suppressExceptions) => default;

    public Option<bool> GetBooleanValue(string key, bool suppressExceptions) => default;
}
