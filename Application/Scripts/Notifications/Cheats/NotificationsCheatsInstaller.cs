/*
 * Binds NotificationCheatsController through the cheats installers' common base;
 * NotificationsInstaller installs it along with the notifications themselves.
 */
namespace Quandrel.Application.Notifications.Cheats;

using Quandrel.Application.Cheats;
using Quandrel.Runtime;

/// <summary>Binds the console's page for the notifications.</summary>
public sealed class NotificationsCheatsInstaller : CheatsInstallerBase<NotificationsCheatsInstaller>
{
    protected override void InstallCheatBindings(Bindings bindings) => bindings.BindSingle<NotificationCheatsController>();
}
