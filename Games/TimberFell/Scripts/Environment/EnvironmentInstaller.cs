/*
 * Registers EnvironmentController with a single binding for the classes that switch the
 * surroundings.
 */
namespace Quandrel.TimberFell.Environment;

using Quandrel.Runtime;

/// <summary>Binds the surroundings.</summary>
public sealed class EnvironmentInstaller : Installer
{
    public override void InstallBindings(Bindings bindings) => bindings.BindSingle<EnvironmentController>();
}
