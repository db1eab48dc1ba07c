/*
 * Binds the gem controller, the variant that can offer the shop, and the analytics they report to,
 * each as a single instance, then brings in the bindings of the cheat page.
 */
namespace Quandrel.Application.PremiumCurrency;

using Quandrel.Application.PremiumCurrency.Analytics;
using Quandrel.Application.PremiumCurrency.Cheats;
using Quandrel.Runtime;

/// <summary>Binds the gems.</summary>
public sealed class PremiumCurrencyInstaller : Installer
{
    public override void InstallBindings(Bindings bindings)
    {
        bindings.BindSingle<PremiumCurrencyController>();
        bindings.BindSingle<ShopConnectedPremiumCurrencyController>();
        bindings.BindSingle<PremiumCurrencyAnalyticsController>();
        bindings.Install<PremiumCurrencyCheatsInstaller>();
    }
}
