/*
 * Registers LevelController with a single binding for the classes that follow the levels.
 */
namespace Quandrel.TimberFell.Level;

using Quandrel.Runtime;

/// <summary>Binds the levels.</summary>
public sealed class LevelInstaller : Installer
{
    public override void InstallBindings(Bindings bindings) => bindings.BindSingle<LevelController>();
}
