/*
 * Wraps the source of the notification that opened the game in a notification_startup event and
 * passes it on, unforced, to the general analytics controller.
 */
namespace Quandrel.Application.Notifications.Analytics;

using Quandrel.Application.Analytics;

/// <inheritdoc/>
public sealed class NotificationsAnalyticsController(IAnalyticsController analyticsController) : INotificationsAnalyticsController
{
    public void SendNotificationStartup(string source) =>
        analyticsController.SendEvent(new("notification_startup", [AnalyticsParameters.Dimensions.Source(source)]), forced: false);
}
