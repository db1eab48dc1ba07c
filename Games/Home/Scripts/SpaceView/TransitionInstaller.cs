/*
 * Binds the controller of the camera flights as a single instance for injection.
 */
namespace Quandrel.Home;

using Quandrel.Runtime;

/// <summary>Binds the flights.</summary>
public sealed class TransitionInstaller : Installer
{
    public override void InstallBindings(Bindings bindings) => bindings.BindSingle<TransitionController>();
}
