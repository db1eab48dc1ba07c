/*
 * Registers PortalItemsController through BindSingle when the home's bindings are installed.
 */
namespace Quandrel.Home.PortalItems;

using Quandrel.Runtime;

/// <summary>Binds the portal.</summary>
public sealed class PortalItemsInstaller : Installer
{
    public override void InstallBindings(Bindings bindings) => bindings.BindSingle<PortalItemsController>();
}
