namespace Quandrel.TimberFell.Cheats;

using Quandrel.Application.Cheats;
using Quandrel.Runtime;

/// <summary>Binds the console's page for this game.</summary>
public sealed class TimberFellCheatsInstaller : CheatsInstallerBase<TimberFellCheatsInstaller>
{
    protected override void InstallCheatBindings(Bindings bindings) => bindings.BindSingle<TimberFellCheatsController>();
}
