/*
 * Lays the values of this computer over those of the remote controller, lookup by lookup. Setup
 * calls go straight through to the remote controller and leave the overrides untouched.
 */
namespace Quandrel.Application.FirebaseSDK.Cheats;

using Quandrel.Utils;

/// <summary>Answers with a value of this computer where there is one, else as usual.</summary>
public sealed class OverriddenRemoteConfigController(ProtoFirebaseSDKController remote, FirebaseSDKCheatsOverrides overrides)
    : IRemoteConfigController
{
    public Task SetupDefaults(IReadOnlyDictionary<string, object> defaults, CancellationToken ct) => remote.SetupDefaults(defaults, ct);

    public Task<RemoteConfigSetupStatus> SetupRemoteConfigs(IReadOnlyDictionary<string, object> remoteConfigDefaults, CancellationToken ct) =>
        remote.SetupRemoteConfigs(remoteConfigDefaults, ct);

    /// <summary>
    /// Keys held on this computer alone are not listed, although the getters below answer for them.
    /// </summary>
    public IEnumerable<string> GetAllKeys() => remote.GetAllKeys();

    public Option<string> GetStringValue(string key, bool suppressExceptions) =>
        overrides.GetStringValue(key) is { HasValue: true } local ? local : remote.GetStringValue(key, suppressExceptions);

    /// <summary>
    /// Overrides count per type: a key overridden as a number is found here, while GetStringValue
    /// still asks the remote side.
    /// </summary>
    public Option<double> GetDoubleValue(string key, bool suppressExceptions) =>
        overrides.GetDoubleValue(key) is { HasValue: true } local ? local : remote.GetDoubleValue(key, suppressExceptions);

    public Option<bool> GetBooleanValue(string key, bool suppressExceptions) =>
        overrides.GetBoolValue(key) is { HasValue: true } local ? local : remote.GetBooleanValue(key, suppressExceptions);
}
