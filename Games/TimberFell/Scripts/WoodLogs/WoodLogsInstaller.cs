/*
 * Binds WoodLogsController to the container with one BindSingle call, its whole work.
 */
namespace Quandrel.TimberFell.WoodLogs;

using Quandrel.Runtime;

/// <summary>Binds the logs.</summary>
public sealed class WoodLogsInstaller : Installer
{
    public override void InstallBindings(Bindings bindings) => bindings.BindSingle<WoodLogsController>();
}
