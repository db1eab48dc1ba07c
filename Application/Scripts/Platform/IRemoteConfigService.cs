namespace Quandrel.Application.Platform;

/// <summary>The outside service that holds values which the maker can change from afar.</summary>
public interface IRemoteConfigService
{
    IEnumerable<string> Keys { get; }

    RemoteFetch LastFetch { get; }

    Task SetDefaults(IReadOnlyDictionary<string, object> defaults);

    /// <summary>Answers from what was fetched before while that is younger than the expiry.</summary>
    Task Fetch(TimeSpan cacheExpiry);

    /// <summary>Lets the fetched values count.</summary>
    Task Activate();

    string GetString(string key);

    double GetDouble(string key);

    bool GetBoolean(string key);
}
