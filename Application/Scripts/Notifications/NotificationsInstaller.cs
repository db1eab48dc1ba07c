namespace Quandrel.Application.Notifications;

using Quandrel.Application.Notifications.Analytics;
using Quandrel.Application.Platform;
using Quandrel.Runtime;

/// <summary>Binds the notifications, on a device that shows none.</summary>
public sealed class NotificationsInstaller : Installer
{
    public override void InstallBindings(Bindings bindings)
    {
        bindings.BindSingle<SilentNotificationDevice>();
        bindings.BindSingle<NotificationsController>();
        bindings.BindSingle<NotificationsAnalyticsController>();
        bindings.BindSingle<AndroidNotificationsController>();
    }
}
