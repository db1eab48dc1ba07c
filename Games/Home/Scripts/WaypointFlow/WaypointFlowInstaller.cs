namespace Quandrel.Home.WaypointFlow;

using Quandrel.Runtime;

/// <summary>Binds the guide through the first purchases.</summary>
public sealed class WaypointFlowInstaller : Installer
{
    public override void InstallBindings(Bindings bindings) => bindings.BindSingle<WaypointFlowController>();
}
