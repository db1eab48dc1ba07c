namespace Quandrel.Application.Notifications;

/// <summary>A message to the player at a later time, game running or not. Its source tells later which feature brought them back.</summary>
public sealed class Notification(NotificationType type, string title, string body, DateTime scheduleDateTime, string source)
{
    public NotificationType Type { get; } = type;

    public string Title { get; } = title;

    public string Body { get; } = body;

    public string Source { get; } = source;

    /// <summary>In universal time, whichever way it was given.</summary>
    public DateTime ScheduleDateTime { get; } = scheduleDateTime.ToUniversalTime();
}
