/*
 * Binds the controller of the balance and, through a nested installer, the cheat page that works
 * on it.
 */
namespace Quandrel.Application.SoftCurrency;

using Quandrel.Application.SoftCurrency.Cheats;
using Quandrel.Runtime;

/// <summary>Binds the coins.</summary>
public sealed class SoftCurrencyInstaller : Installer
{
    public override void InstallBindings(Bindings bindings)
    {
        bindings.BindSingle<SoftCurrencyController>();
        bindings.Install<SoftCurrencyCheatsInstaller>();
    }
}
