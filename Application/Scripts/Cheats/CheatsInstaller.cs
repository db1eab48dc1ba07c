namespace Quandrel.Application.Cheats;

using Quandrel.Application.Cheats.Console;
using Quandrel.Application.ItemInventory.Cheats;
using Quandrel.Runtime;

/// <summary>Binds the console, and the pages that belong to no other feature's installer.</summary>
public sealed class CheatsInstaller : CheatsInstallerBase<CheatsInstaller>
{
    protected override void InstallCheatBindings(Bindings bindings)
    {
        bindings.BindSingle<ItemInventoryCheatsController>();
        bindings.BindSingle<ConsoleCheatsController>();
    }
}
