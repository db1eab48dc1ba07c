/*
 * Registers CharacterController through BindSingle when the scene's or game's bindings are
 * installed.
 */
namespace Quandrel.FuseSprint.Character;

using Quandrel.Runtime;

/// <summary>Binds the row of runners.</summary>
public sealed class CharacterInstaller : Installer
{
    public override void InstallBindings(Bindings bindings) => bindings.BindSingle<CharacterController>();
}
