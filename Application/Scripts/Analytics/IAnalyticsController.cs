namespace Quandrel.Application.Analytics;

/// <summary>Takes note of what the player does, as far as the player consented. Never fails towards its callers.</summary>
public interface IAnalyticsController
{
    /// <summary>A forced event passes even where only the most essential ones do.</summary>
    void SendEvent(AnalyticsEvent analyticsEvent, bool forced);

    void SetUserProperty(AnalyticsUserProperty analyticsUserProperty);
}
