namespace Quandrel.Application.Notifications.Analytics;

/// <summary>Reports which notifications bring players back.</summary>
public interface INotificationsAnalyticsController
{
    void SendNotificationStartup(string source);
}
