/*
 * Maps a notification's type to the channel and the icons with which
 * AndroidNotificationsController sends it; a type without a case of its own gets the reminder
 * channel and generic icons.
 */
namespace Quandrel.Application.Notifications;

/// <summary>Where each kind of notification belongs and what it looks like.</summary>
public static class AndroidNotificationExtensions
{
    public static AndroidNotificationChannelType ToChannelType(this NotificationType type) => type switch
    {
        NotificationType.ChestTimerReady => AndroidNotificationChannelType.Alarm,
        NotificationType.DailyReward => AndroidNotificationChannelType.Reward,
        _ => AndroidNotificationChannelType.Reminder,
    };

    /// <summary>
    /// Must give the names under which AndroidNotificationsController registers its channels:
    /// DailyReward maps to the channel type Reward, whose text is "Reward".
    /// </summary>
    public static string ToChannelId(this NotificationType type) => type.ToChannelType().ToString();

    public static string ToLargeIconId(this NotificationType type) => type switch
    {
        NotificationType.ChestTimerReady => "icon_l_chest",
        NotificationType.DailyReward => "icon_l_daily_reward",
        NotificationType.GrillRush => "icon_l_grillrush",
        _ => "icon_l_generic",
    };

    public static string ToSmallIconId(this NotificationType type) => type == NotificationType.GrillRush ? "icon_s_grillrush" : "icon_s_generic";
}
