namespace Quandrel.Application.Ads.Cheats;

using Quandrel.Application.Cheats;
using Quandrel.Runtime;

/// <summary>Binds the console's page for the rewarded videos.</summary>
public sealed class AdsCheatsInstaller : CheatsInstallerBase<AdsCheatsInstaller>
{
    protected override void InstallCheatBindings(Bindings bindings) => bindings.BindSingle<AdsCheatsController>();
}
