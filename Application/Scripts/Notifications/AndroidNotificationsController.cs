/*
 * Passes notifications to an INotificationDevice, adding the channel and icons that
 * AndroidNotificationExtensions derives from their type. Initialize has to run first, since it
 * registers the channels that Schedule names and keeps the startup source that TryGetStartupSource
 * returns. NotificationsController then calls Clear before Schedule at a rebuild, and asks for
 * permission through here.
 */
namespace Quandrel.Application.Notifications;

using Quandrel.Application.Platform;
using Quandrel.Runtime;
using Quandrel.Utils;

/// <summary>Sorts the notifications into the device's channels.</summary>
public sealed class AndroidNotificationsController(INotificationDevice device) : IPlatformNotificationsController, IInitializable
{
    /// <summary>
    /// The ids come from nameof on the enum, so they match the text that ToChannelId makes at
    /// sending; a new channel type needs an entry here too.
    /// </summary>
    private static readonly NotificationChannel[] Channels =
    [
        new(
            nameof(AndroidNotificationChannelType.Reminder), "Reminder",
            "General notifications that will help you to not miss updates and new features.", IsImportant: false),
        new(nameof(AndroidNotificationChannelType.Reward), "Rewards", "Receive a notifications when you can claim a free reward.", IsImportant: true),
        new(
            nameof(AndroidNotificationChannelType.Alarm), "Alarms", "Get a notification when waiting times are over and you can receive new rewards.",
            IsImportant: true),
    ];

    private Option<string> _lastNotificationIntentData;

    public void Initialize()
    {
        _lastNotificationIntentData = device.OpenedWith;
        foreach (var channel in Channels) device.Register(channel);
    }

    public void Clear() => device.CancelAll();

    public void Schedule(IEnumerable<Notification> notifications)
    {
        foreach (var notification in notifications)
        {
            var type = notification.Type;
            device.Send(
                new(notification.Title, notification.Body, notification.ScheduleDateTime, type.ToSmallIconId(), type.ToLargeIconId(),
                    notification.Source),
                type.ToChannelId());
        }
    }

    public Option<string> TryGetStartupSource() => _lastNotificationIntentData;

    /// <summary>
    /// With permission already held there is nothing to ask, so the result is absent and
    /// NotificationsController records no answer.
    /// </summary>
    public Task<Option<bool>> AskForPermission(CancellationToken ct) =>
        device.HasPermission ? Task.FromResult<Option<bool>>(default) : Request(ct);

    /// <summary>
    /// Granted and DeniedForGood are final; another answer gives an absent result, which lets the
    /// player be asked again.
    /// </summary>
    private async Task<Option<bool>> Request(CancellationToken ct) => await device.RequestPermission().WaitAsync(ct) switch
    {
        PermissionAnswer.Granted => new(true),
        PermissionAnswer.DeniedForGood => new(false),
        _ => default,
    };
}
