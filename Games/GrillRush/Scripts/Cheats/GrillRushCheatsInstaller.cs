namespace Quandrel.GrillRush.Cheats;

using Quandrel.Application.Cheats;
using Quandrel.Runtime;

/// <summary>Binds the console's page for this game.</summary>
public sealed class GrillRushCheatsInstaller : CheatsInstallerBase<GrillRushCheatsInstaller>
{
    protected override void InstallCheatBindings(Bindings bindings) => bindings.BindSingle<GrillRushCheatsController>();
}
