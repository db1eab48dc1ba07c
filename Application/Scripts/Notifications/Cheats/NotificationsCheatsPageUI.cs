namespace Quandrel.Application.Notifications.Cheats;

using Quandrel.Application.Cheats;
using Quandrel.Runtime;

/// <summary>Asks for a notification in a few seconds.</summary>
public sealed class NotificationsCheatsPageUI : CheatsPageUI
{
    public required Button _scheduleTestNotificationButton;

    public event Action? ScheduleTestNotification;

    protected override void OnCreated() => _scheduleTestNotificationButton.Clicked += () => ScheduleTestNotification?.Invoke();
}
