namespace Quandrel.Application.Notifications;

/// <summary>Schedules what the features have to tell a player who is away.</summary>
public interface INotificationsController
{
    /// <summary>Replaces the whole schedule by what the sources say now.</summary>
    void UpdateNotifications();

    /// <summary>What lies ahead, as it was scheduled last.</summary>
    IReadOnlyList<Notification> Scheduled { get; }

    void RegisterNotificationSource(INotificationSource source);

    void UnRegisterNotificationSource(INotificationSource source);

    /// <summary>Reports the notification that opened the game, if one did.</summary>
    void TrySendStartupSourceAnalytics();

    /// <summary>Asks the player for permission, until they have answered for good.</summary>
    Task TryAskForPermission(CancellationToken ct);
}
