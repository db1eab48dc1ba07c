/*
 * Registers LoadingScreenController as a single binding, so that installing this makes the loading
 * screen's controller available.
 */
namespace Quandrel.Application.LoadingScreen;

using Quandrel.Runtime;

/// <summary>Binds the loading screen's service.</summary>
public sealed class LoadingScreenInstaller : Installer
{
    public override void InstallBindings(Bindings bindings) => bindings.BindSingle<LoadingScreenController>();
}
