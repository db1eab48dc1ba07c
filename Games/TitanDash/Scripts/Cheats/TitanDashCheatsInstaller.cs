namespace Quandrel.TitanDash.Cheats;

using Quandrel.Application.Cheats;
using Quandrel.Runtime;

/// <summary>Binds the game's page of the console.</summary>
public sealed class TitanDashCheatsInstaller : CheatsInstallerBase<TitanDashCheatsInstaller>
{
    protected override void InstallCheatBindings(Bindings bindings) => bindings.BindSingle<TitanDashCheatController>();
}
