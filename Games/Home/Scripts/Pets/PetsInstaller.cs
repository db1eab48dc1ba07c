/*
 * Registers the pets controller and the pet selection controller, each through BindSingle.
 */
namespace Quandrel.Home.Pets;

using Quandrel.Runtime;

public sealed class PetsInstaller : Installer
{
    public override void InstallBindings(Bindings bindings)
    {
        bindings.BindSingle<PetsController>();
        bindings.BindSingle<PetSelectionController>();
    }
}
