namespace Quandrel.Shared.WaypointGuide;

using Quandrel.Runtime;

/// <summary>Binds the guide to places in the world.</summary>
public sealed class WaypointGuideInstaller : Installer
{
    public override void InstallBindings(Bindings bindings) => bindings.BindSingle<WaypointGuideController>();
}
