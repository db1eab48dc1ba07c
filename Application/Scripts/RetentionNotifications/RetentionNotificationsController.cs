/*
 * Supplies three reminders to the notifications controller for as long as it is registered there,
 * from Initialize to Dispose. Times are worked out when the reminders are collected, not when this
 * object is created.
 */
namespace Quandrel.Application.RetentionNotifications;

using Quandrel.Application.Notifications;
using Quandrel.Application.Time;
using Quandrel.Runtime;

/// <summary>Three reminders, counted from the last time the player had the game before them.</summary>
public sealed class RetentionNotificationsController(INotificationsController notificationsController, ITimeController timeController)
    : IRetentionNotificationsController, INotificationSource, IInitializable, IDisposable
{
    public void Initialize() => notificationsController.RegisterNotificationSource(this);

    public void Dispose() => notificationsController.UnRegisterNotificationSource(this);

    public IEnumerable<Notification> CollectNotifications()
    {
        yield return Remind(24, "Let's play!", "We've got some new games for you to try.");
        yield return Remind(48, "Don't miss out!", "There's still time to get your daily dose of gaming fun.");
        yield return Remind(120, "We're waiting for you!", "Come back and play with us soon.");
    }

    /// <summary>
    /// Collected on a Monday at 18:00, the delays of 24, 48 and 120 hours fall on Tuesday,
    /// Wednesday and Saturday at 18:00. The id depends on the delay alone, such as retention_24, so
    /// it stays the same at each collection.
    /// </summary>
    private Notification Remind(int hours, string title, string body) =>
        new(NotificationType.Reminder, title, body, timeController.LocalNow.AddHours(hours), $"retention_{hours}");
}
