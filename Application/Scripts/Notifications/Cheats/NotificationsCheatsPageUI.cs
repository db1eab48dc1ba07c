/*
 * Turns clicks on the test button into an event for NotificationCheatsController, which in return
 * hands over the scheduled notifications to be listed as text.
 */
namespace Quandrel.Application.Notifications.Cheats;

using System.Globalization;
using Quandrel.Application.Cheats;
using Quandrel.Runtime;

/// <summary>Asks for a notification in a few seconds, and lists what is scheduled.</summary>
public sealed class NotificationsCheatsPageUI : CheatsPageUI
{
    public required Button _scheduleTestNotificationButton;
    public required Label _scheduleLog;

    public event Action? ScheduleTestNotification;

    /// <summary>
    /// Replaces the whole text, one line per notification; an empty list leaves the log blank.
    /// Times are stored as universal and shown as local.
    /// </summary>
    public void SetupScheduleLog(IEnumerable<Notification> notifications) =>
        _scheduleLog.Text = string.Join(Environment.NewLine, notifications.Select(static notification => string.Create(
            CultureInfo.InvariantCulture, $"{notification.Type} {notification.ScheduleDateTime.ToLocalTime():yy-MM-dd hh:mm:ss}")));

    protected override void OnCreated() => _scheduleTestNotificationButton.Clicked += () => ScheduleTestNotification?.Invoke();
}
