namespace Quandrel.Application.Platform;

/// <summary>The outside service that takes in events and reports crashes.</summary>
public interface IAnalyticsService
{
    void SetCollectionEnabled(bool isEnabled);

    /// <summary>Makes the service ready, if it can be.</summary>
    Task<ServiceAvailability> CheckDependencies();

    void ReportUncaughtExceptionsAsFatal();

    /// <summary>A value is a text, a 64-bit integer or a double; a name may occur more than once.</summary>
    void LogEvent(string name, IReadOnlyList<(string Name, object Value)> parameters);

    void SetUserProperty(string name, string value);
}
