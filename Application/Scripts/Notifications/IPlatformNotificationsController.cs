namespace Quandrel.Application.Notifications;

using Quandrel.Utils;

/// <summary>The notifications of one kind of device.</summary>
public interface IPlatformNotificationsController
{
    void Clear();

    void Schedule(IEnumerable<Notification> notifications);

    /// <summary>The source of the notification that opened the game.</summary>
    Option<string> TryGetStartupSource();

    /// <summary>The player's final answer; absent when there was nothing to ask, or they may be asked again.</summary>
    Task<Option<bool>> AskForPermission(CancellationToken ct);
}
