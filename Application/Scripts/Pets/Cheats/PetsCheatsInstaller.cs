namespace Quandrel.Application.Pets.Cheats;

using Quandrel.Application.Cheats;
using Quandrel.Runtime;

/// <summary>Binds the console's page for the pets.</summary>
public sealed class PetsCheatsInstaller : CheatsInstallerBase<PetsCheatsInstaller>
{
    protected override void InstallCheatBindings(Bindings bindings) => bindings.BindSingle<PetsCheatsController>();
}
