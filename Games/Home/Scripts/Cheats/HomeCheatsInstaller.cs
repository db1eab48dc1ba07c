namespace Quandrel.Home.Cheats;

using Quandrel.Application.Cheats;
using Quandrel.Runtime;

/// <summary>Binds the console's page for the home.</summary>
public sealed class HomeCheatsInstaller : CheatsInstallerBase<HomeCheatsInstaller>
{
    protected override void InstallCheatBindings(Bindings bindings) => bindings.BindSingle<HomeCheatsController>();
}
