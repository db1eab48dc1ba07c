namespace Quandrel.Application.Notifications;

/// <summary>A feature that has something to tell a player who is away.</summary>
public interface INotificationSource
{
    /// <summary>Everything that holds at this moment; it replaces all that was collected before.</summary>
    IEnumerable<Notification> CollectNotifications();
}
