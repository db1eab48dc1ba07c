namespace Quandrel.Application.Notifications;

using Quandrel.Application.Notifications.Analytics;
using Quandrel.Runtime;

/// <summary>Binds the notifications.</summary>
public sealed class NotificationsInstaller : Installer
{
    public override void InstallBindings(Bindings bindings)
    {
        bindings.BindSingle<NotificationsController>();
        bindings.BindSingle<NotificationsAnalyticsController>();
        bindings.BindSingle<AndroidNotificationsController>();
    }
}
