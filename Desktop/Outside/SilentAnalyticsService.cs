namespace Quandrel.Desktop;

using Quandrel.Application.Platform;

/// <summary>Is always there and forgets everything at once: nothing leaves the machine.</summary>
public sealed class SilentAnalyticsService : IAnalyticsService
{
    public void SetCollectionEnabled(bool isEnabled) { }

    public Task<ServiceAvailability> CheckDependencies() => Task.FromResult(ServiceAvailability.Available);

    public void ReportUncaughtExceptionsAsFatal() { }

    public void LogEvent(string name, IReadOnlyList<(string Name, object Value)> parameters) { }

    public void SetUserProperty(string name, string value) { }
}
