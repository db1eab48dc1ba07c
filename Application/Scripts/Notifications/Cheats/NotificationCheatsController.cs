/*
 * Lets a cheats page schedule a test notification through the same path as the game's features. A
 * click sets a flag and asks for permission; UpdateNotifications then calls back into
 * CollectNotifications, which turns the flag into one notification. Initialize must have
 * registered this source for that to work, and Dispose takes it out again.
 */
namespace Quandrel.Application.Notifications.Cheats;

using Quandrel.Application.Cheats;
using Quandrel.Application.Time;
using Quandrel.Runtime;

/// <summary>Has a notification of its own to send when the page asks for it.</summary>
public sealed class NotificationCheatsController(
    ICheatsController cheatsController, INotificationsController notificationsController, ITimeController timeController,
    CancellationToken cancellationToken)
    : CheatsPageController<NotificationsCheatsPageUI>(cheatsController), INotificationSource
{
    /// <summary>
    /// Has to be positive, for UpdateNotifications drops what is not later than now.
    /// </summary>
    private const int SECONDS_UNTIL_TEST = 10;

    private bool _shouldScheduleTestNotification;

    public override void Initialize()
    {
        base.Initialize();
        notificationsController.RegisterNotificationSource(this);
    }

    public override void Dispose()
    {
        base.Dispose();
        notificationsController.UnRegisterNotificationSource(this);
    }

    /// <summary>The wish holds for one collection.</summary>
    public IEnumerable<Notification> CollectNotifications()
    {
        if (!_shouldScheduleTestNotification) return [];
        _shouldScheduleTestNotification = false;
        return [new(NotificationType.Reminder, "Test Notification", "This is a test notification.",
            timeController.LocalNow.AddSeconds(SECONDS_UNTIL_TEST), "cheat")];
    }

    protected override void SetupUI(NotificationsCheatsPageUI page)
    {
        UpdateLog(page);
        page.ScheduleTestNotification += () =>
        {
            _shouldScheduleTestNotification = true;
            AskAndUpdate(page, cancellationToken).Forget();
        };
    }

    private async Task AskAndUpdate(NotificationsCheatsPageUI page, CancellationToken ct)
    {
        // The answer comes first, so that the schedule is built once permission is settled; a
        // cancelled request skips the rest.
        await notificationsController.TryAskForPermission(ct);
        notificationsController.UpdateNotifications();
        // Follows the rebuild because the log shows the new Scheduled list; the page may be gone
        // after the wait.
        if (page != null) UpdateLog(page);
    }

    private void UpdateLog(NotificationsCheatsPageUI page) => page.SetupScheduleLog(notificationsController.Scheduled);
}
