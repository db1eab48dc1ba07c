/*
 * Registers the controller that turns the game's reports into events with the bindings it is
 * given.
 */
namespace Quandrel.SplashChute.Analytics;

using Quandrel.Runtime;

/// <summary>Binds the game's reports.</summary>
public sealed class SplashChuteAnalyticsInstaller : Installer
{
    public override void InstallBindings(Bindings bindings) => bindings.BindSingle<SplashChuteAnalyticsController>();
}
