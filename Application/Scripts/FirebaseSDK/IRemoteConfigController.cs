namespace Quandrel.Application.FirebaseSDK;

using Quandrel.Utils;

/// <summary>Values that the maker can change from afar. Who reads one has a fallback for its absence.</summary>
public interface IRemoteConfigController
{
    Task SetupDefaults(IReadOnlyDictionary<string, object> defaults, CancellationToken ct);

    Task<RemoteConfigSetupStatus> SetupRemoteConfigs(IReadOnlyDictionary<string, object> remoteConfigDefaults, CancellationToken ct);

    IEnumerable<string> GetAllKeys();

    Option<string> GetStringValue(string key, bool suppressExceptions);

    Option<double> GetDoubleValue(string key, bool suppressExceptions);

    Option<bool> GetBooleanValue(string key, bool suppressExceptions);
}
