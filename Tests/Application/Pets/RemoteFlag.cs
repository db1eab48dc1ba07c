/*
 * Takes the place of the remote config controller with one optional boolean fixed at construction:
 * boolean lookups return it whatever the key, while string and double lookups come back empty.
 */
namespace Quandrel.Tests.Application.Pets;

using Quandrel.Application.FirebaseSDK;
using Quandrel.Utils;

/// <summary>Answers every remote switch in the same way.</summary>
public sealed class RemoteFlag(bool? value) : IRemoteConfigController
{
    public Task SetupDefaults(IReadOnlyDictionary<string, object> defaults, CancellationToken ct) => Task.CompletedTask;

    /// <summary>
    /// Throws at the call itself, not through the task, so a test that strays into this setup fails
    /// even if nobody awaits it.
    /// </summary>
    public Task<RemoteConfigSetupStatus> SetupRemoteConfigs(IReadOnlyDictionary<string, object> remoteConfigDefaults, CancellationToken ct) =>
        throw new NotSupportedException();

    public IEnumerable<string> GetAllKeys() => [];

    public Option<string> GetStringValue(string key, bool suppressExceptions) => default;

    public Option<double> GetDoubleValue(string key, bool suppressExceptions) => default;

    /// <summary>
    /// Null becomes an empty option, which lets a caller tell a switch that was never set from one
    /// set to false.
    /// </summary>
    public Option<bool> GetBooleanValue(string key, bool suppressExceptions) => value.ToOption();
}
