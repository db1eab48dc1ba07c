/*
 * Binds the startup as single instances, with HomeUI and HomeWelcome because the constructor of
 * StartupController takes them.
 */
namespace Quandrel.Home.Startup;

using Quandrel.Runtime;

/// <summary>Binds the start of the home.</summary>
public sealed class StartupInstaller : Installer
{
    public override void InstallBindings(Bindings bindings)
    {
        bindings.BindSingle<StartupController>();
        bindings.BindSingle<HomeUI>();
        bindings.BindSingle<HomeWelcome>();
    }
}
