namespace Quandrel.Application.Shop.Cheats;

using Quandrel.Application.Cheats;
using Quandrel.Runtime;

/// <summary>Binds the console's page for the shop's offers.</summary>
public sealed class ShopCheatsInstaller : CheatsInstallerBase<ShopCheatsInstaller>
{
    protected override void InstallCheatBindings(Bindings bindings) => bindings.BindSingle<ShopCheatsController>();
}
