namespace Quandrel.Application.Platform;

using Quandrel.Utils;

/// <summary>The part of a device that shows notifications while the game does not run.</summary>
public interface INotificationDevice
{
    /// <summary>The data of the notification with which the player opened the game.</summary>
    Option<string> OpenedWith { get; }

    bool HasPermission { get; }

    Task<PermissionAnswer> RequestPermission();

    void Register(NotificationChannel channel);

    void Send(DeviceNotification notification, string channelId);

    /// <summary>Takes back all that this application has sent or scheduled.</summary>
    void CancelAll();
}
