/*
 * Registers the class that runs the character's logic with a single binding call.
 */
namespace Quandrel.TimberFell.PlayerCharacter;

using Quandrel.Runtime;

/// <summary>Binds the lumberjack.</summary>
public sealed class PlayerCharacterInstaller : Installer
{
    public override void InstallBindings(Bindings bindings) => bindings.BindSingle<PlayerCharacterController>();
}
