/*
 * Completes defaults, fetch and activation at once and reports success, but keeps nothing: even
 * after SetDefaults, the getters give the same empty text, zero or false for each key.
 */
namespace Quandrel.Desktop;

using Quandrel.Application.Platform;

/// <summary>Holds no values.</summary>
public sealed class SilentRemoteConfigService : IRemoteConfigService
{
    public IEnumerable<string> Keys => [];

    public RemoteFetch LastFetch => new(RemoteFetchStatus.Success);

    public Task SetDefaults(IReadOnlyDictionary<string, object> defaults) => Task.CompletedTask;

    public Task Fetch(TimeSpan cacheExpiry) => Task.CompletedTask;

    public Task Activate() => Task.CompletedTask;

    public string GetString(string key) => "";

    public double GetDouble(string key) => 0;

    public bool GetBoolean(string key) => false;
}
