namespace Quandrel.Application.Notifications;

/// <summary>The groups of notifications that players can silence one by one.</summary>
public enum AndroidNotificationChannelType
{
    Reminder = 0,
    Reward = 1,
    Alarm = 2,
}
