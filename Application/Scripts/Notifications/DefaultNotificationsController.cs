/*
 * Logs the notifications it is given instead of showing them, and keeps no schedule, startup
 * source or permission of its own.
 */
namespace Quandrel.Application.Notifications;

using System.Globalization;
using Quandrel.Runtime;
using Quandrel.Utils;

/// <summary>Only writes down what a device would show: for development.</summary>
public sealed class DefaultNotificationsController : IPlatformNotificationsController
{
    public void Clear() { }

    public void Schedule(IEnumerable<Notification> notifications)
    {
        foreach (var notification in notifications)
        {
            string time = notification.ScheduleDateTime.ToLocalTime().ToString("f", CultureInfo.CurrentCulture);
            Log.Info($"Notification - {notification.Type} ({time})\n\t{notification.Title}\n\t{notification.Body}");
        }
    }

    public Option<string> TryGetStartupSource() => default;

    /// <summary>
    /// An absent answer means that NotificationsController does not mark the player as asked.
    /// </summary>
    public Task<Option<bool>> AskForPermission(CancellationToken ct) => Task.FromResult<Option<bool>>(default);
}
