/*
 * Registers the level controller together with the provider of the config that it loads levels
 * from.
 */
namespace Quandrel.FuseSprint.Levels;

using Quandrel.Runtime;

/// <summary>Binds the choice of levels.</summary>
public sealed class LevelInstaller : Installer
{
    public override void InstallBindings(Bindings bindings)
    {
        bindings.BindSingle<LevelController>();
        bindings.BindSingle<LevelConfigProvider>();
    }
}
