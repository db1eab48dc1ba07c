namespace Quandrel.Application.Notifications;

/// <summary>What a notification is about.</summary>
public enum NotificationType
{
    ChestTimerReady = 0,
    DailyReward = 1,
    Reminder = 2,
    GrillRush = 3,
}
