/*
 * Registers HomeAnalyticsController through BindSingle when the bindings of the home are
 * installed.
 */
namespace Quandrel.Home.Analytics;

using Quandrel.Runtime;

/// <summary>Binds the home's reports.</summary>
public sealed class HomeAnalyticsInstaller : Installer
{
    public override void InstallBindings(Bindings bindings) => bindings.BindSingle<HomeAnalyticsController>();
}
