namespace Quandrel.Arcade.Cheats;

using Quandrel.Application.Cheats;
using Quandrel.Runtime;

/// <summary>Binds the arcade's page of the console.</summary>
public sealed class ArcadeCheatsInstaller : CheatsInstallerBase<ArcadeCheatsInstaller>
{
    protected override void InstallCheatBindings(Bindings bindings) => bindings.BindSingle<OlderGamesCheatsController>();
}
