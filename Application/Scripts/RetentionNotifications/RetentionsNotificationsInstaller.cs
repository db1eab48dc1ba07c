namespace Quandrel.Application.RetentionNotifications;

using Quandrel.Runtime;

/// <summary>Binds the reminders for players who stay away.</summary>
public sealed class RetentionsNotificationsInstaller : Installer
{
    public override void InstallBindings(Bindings bindings) => bindings.BindSingle<RetentionNotificationsController>();
}
