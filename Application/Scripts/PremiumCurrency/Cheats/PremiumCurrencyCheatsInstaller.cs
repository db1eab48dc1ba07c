/*
 * Adds the gem page's controller to the bindings through the base class shared by cheat
 * installers.
 */
namespace Quandrel.Application.PremiumCurrency.Cheats;

using Quandrel.Application.Cheats;
using Quandrel.Runtime;

/// <summary>Binds the console's page for the gems.</summary>
public sealed class PremiumCurrencyCheatsInstaller : CheatsInstallerBase<PremiumCurrencyCheatsInstaller>
{
    protected override void InstallCheatBindings(Bindings bindings) => bindings.BindSingle<PremiumCurrencyCheatsController>();
}
