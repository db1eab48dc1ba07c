/*
 * Answers at once that permission is granted, in HasPermission and RequestPermission alike, so
 * that no caller is kept waiting, and drops the channels and notifications it is given.
 */
namespace Quandrel.Desktop;

using Quandrel.Application.Platform;
using Quandrel.Utils;

/// <summary>Shows nothing and has nothing to ask.</summary>
public sealed class SilentNotificationDevice : INotificationDevice
{
    public Option<string> OpenedWith => default;

    public bool HasPermission => true;

    public Task<PermissionAnswer> RequestPermission() => Task.FromResult(PermissionAnswer.Granted);

    public void Register(NotificationChannel channel) { }

    public void Send(DeviceNotification notification, string channelId) { }

    public void CancelAll() { }
}
