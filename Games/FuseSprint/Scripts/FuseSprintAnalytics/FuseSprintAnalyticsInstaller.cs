/*
 * Registers FuseSprintAnalyticsController through BindSingle, naming the class and not its
 * interface.
 */
namespace Quandrel.FuseSprint.FuseSprintAnalytics;

using Quandrel.Runtime;

/// <summary>Binds the game's reports.</summary>
public sealed class FuseSprintAnalyticsInstaller : Installer
{
    public override void InstallBindings(Bindings bindings) => bindings.BindSingle<FuseSprintAnalyticsController>();
}
