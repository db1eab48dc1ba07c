/*
 * Binds the controller that fills the coins' cheat page and listens for its key;
 * SoftCurrencyInstaller installs it.
 */
namespace Quandrel.Application.SoftCurrency.Cheats;

using Quandrel.Application.Cheats;
using Quandrel.Runtime;

/// <summary>Binds the console's page for the coins.</summary>
public sealed class SoftCurrencyCheatsInstaller : CheatsInstallerBase<SoftCurrencyCheatsInstaller>
{
    protected override void InstallCheatBindings(Bindings bindings) => bindings.BindSingle<SoftCurrencyCheatsController>();
}
