/*
 * Serves analytics, remote config, social, notification and link interfaces from one object, so a
 * test can set the answers and afterwards read what the application sent. Settable properties
 * decide the outcomes, and the lists collect the calls. The methods finish at once with completed
 * or failed tasks, except where a test supplies its own `DeferredLink`.
 */
namespace Quandrel.Tests.Application.Platform;

using Quandrel.Application.Platform;
using Quandrel.Utils;

/// <summary>All outside services in one, which write down whatever reaches them.</summary>
public sealed class OutsideServices : IAnalyticsService, IRemoteConfigService, ISocialService, INotificationDevice, ILinkOpener
{
    /// <summary>Every event, user property and activation, in the order of arrival.</summary>
    public List<string> Reports { get; } = [];
    public List<string> Links { get; } = [];
    public List<DeviceNotification> Schedule { get; } = [];
    public List<string> Channels { get; } = [];

    public ServiceAvailability Availability { get; set; }
    public RemoteFetch LastFetch { get; set; }
    /// <summary>
    /// While this is set, `Fetch` returns a failed task; it does not throw at the call.
    /// </summary>
    public Exception? FetchError { get; set; }
    public Dictionary<string, object> Values { get; } = [];
    /// <summary>
    /// A function and not a value, so a test can return a task that fails or finishes later.
    /// </summary>
    public Func<Task<SocialLink>> DeferredLink { get; set; } = static () => Task.FromResult<SocialLink>(default);
    public PermissionAnswer? Permission { get; set; }

    public bool IsInitialized { get; private set; }
    public IEnumerable<string> Keys => Values.Keys;
    public Option<string> OpenedWith { get; set; }
    /// <summary>
    /// True as long as no answer is set. `RequestPermission` reads the answer's value and throws on
    /// null, so a test that expects the question must set `Permission` first.
    /// </summary>
    public bool HasPermission => Permission is null;

    public void SetCollectionEnabled(bool isEnabled) { }

    public Task<ServiceAvailability> CheckDependencies() => Task.FromResult(Availability);

    public void ReportUncaughtExceptionsAsFatal() { }

    /// <summary>
    /// Name and parameters are joined by spaces in the order given: "open" with page 3 becomes
    /// "open page=3".
    /// </summary>
    public void LogEvent(string name, IReadOnlyList<(string Name, object Value)> parameters) =>
        Reports.Add(string.Join(' ', [name, .. parameters.Select(static parameter => $"{parameter.Name}={parameter.Value}")]));

    /// <summary>
    /// The ":=" tells a user property from an event parameter, as both land in the same list.
    /// </summary>
    public void SetUserProperty(string name, string value) => Reports.Add($"{name}:={value}");

    public Task SetDefaults(IReadOnlyDictionary<string, object> defaults) => Task.CompletedTask;

    public Task Fetch(TimeSpan cacheExpiry) => FetchError is { } error ? Task.FromException(error) : Task.CompletedTask;

    public Task Activate() => Task.CompletedTask;

    public string GetString(string key) => (string)Values[key];

    /// <summary>
    /// The cast unboxes and does not convert: an int stored in `Values` throws here, as does a
    /// missing key, so numbers must be put in as double.
    /// </summary>
    public double GetDouble(string key) => (double)Values[key];

    public bool GetBoolean(string key) => (bool)Values[key];

    public Task Initialize()
    {
        IsInitialized = true;
        return Task.CompletedTask;
    }

    public void ActivateApp() => Reports.Add("social: active");

    public Task<SocialLink> FetchDeferredLink() => DeferredLink();

    public void LogAppEvent(string name, IReadOnlyDictionary<string, object>? parameters) => Reports.Add($"social: {name}");

    public Task<PermissionAnswer> RequestPermission() => Task.FromResult(Permission!.Value);

    public void Register(NotificationChannel channel) => Channels.Add(channel.Id);

    /// <summary>
    /// The channel id is not kept; only the notification can be checked afterwards.
    /// </summary>
    public void Send(DeviceNotification notification, string channelId) => Schedule.Add(notification);

    /// <summary>
    /// Clearing the list leaves in `Schedule` what is still pending, not everything that was ever
    /// sent.
    /// </summary>
    public void CancelAll() => Schedule.Clear();

    public bool HasBrowser { get; set; } = true;

    /// <summary>
    /// The link is noted even when `HasBrowser` is false, so a test can see the attempt as well as
    /// its failure.
    /// </summary>
    public Task<bool> Open(string link)
    {
        Links.Add(link);
        return Task.FromResult(HasBrowser);
    }
}
