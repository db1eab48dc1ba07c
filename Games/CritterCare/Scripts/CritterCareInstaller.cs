/*
 * Binds the controller together with the shared installers for rounds and the player character,
 * both of which its constructor draws on.
 */
namespace Quandrel.CritterCare;

using Quandrel.Runtime;
using Quandrel.Shared.PlayerCharacter;
using Quandrel.Shared.Rounds;

/// <summary>Binds the game's services.</summary>
public sealed class CritterCareInstaller : Installer
{
    public override void InstallBindings(Bindings bindings)
    {
        bindings.Install<RoundInstaller>();
        bindings.Install<PlayerCharacterInstaller>();
        bindings.BindSingle<CritterCareController>();
    }
}
