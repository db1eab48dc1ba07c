namespace Quandrel.Application.DailyLoginRewards.Cheats;

using Quandrel.Application.Cheats;
using Quandrel.Runtime;

/// <summary>Binds the console's page for the daily rewards.</summary>
public sealed class DailyLoginRewardsCheatsInstaller : CheatsInstallerBase<DailyLoginRewardsCheatsInstaller>
{
    protected override void InstallCheatBindings(Bindings bindings) => bindings.BindSingle<DailyLoginRewardsCheatsController>();
}
