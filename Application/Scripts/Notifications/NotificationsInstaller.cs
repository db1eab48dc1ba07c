/*
 * Binds the notifications controller together with its analytics and its Android side, and
 * installs the cheats page with them.
 */
namespace Quandrel.Application.Notifications;

using Quandrel.Application.Notifications.Analytics;
using Quandrel.Application.Notifications.Cheats;
using Quandrel.Runtime;

/// <summary>Binds the notifications.</summary>
public sealed class NotificationsInstaller : Installer
{
    public override void InstallBindings(Bindings bindings)
    {
        bindings.Install<NotificationsCheatsInstaller>();
        bindings.BindSingle<NotificationsController>();
        bindings.BindSingle<NotificationsAnalyticsController>();
        // Supplies the IPlatformNotificationsController that NotificationsController takes in its
        // constructor.
        bindings.BindSingle<AndroidNotificationsController>();
    }
}
