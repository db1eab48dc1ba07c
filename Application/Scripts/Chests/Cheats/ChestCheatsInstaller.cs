namespace Quandrel.Application.Chests.Cheats;

using Quandrel.Application.Cheats;
using Quandrel.Runtime;

/// <summary>Binds the console's page for the chests.</summary>
public sealed class ChestCheatsInstaller : CheatsInstallerBase<ChestCheatsInstaller>
{
    protected override void InstallCheatBindings(Bindings bindings) => bindings.BindSingle<ChestCheatsController>();
}
