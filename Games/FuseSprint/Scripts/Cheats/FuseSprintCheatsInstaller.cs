namespace Quandrel.FuseSprint.Cheats;

using Quandrel.Application.Cheats;
using Quandrel.Runtime;

/// <summary>Binds the game's page of the console.</summary>
public sealed class FuseSprintCheatsInstaller : CheatsInstallerBase<FuseSprintCheatsInstaller>
{
    protected override void InstallCheatBindings(Bindings bindings) => bindings.BindSingle<FuseSprintCheatsController>();
}
