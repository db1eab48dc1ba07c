/*
 * Binds one shared instance each of the controller, its analytics and its config provider, the
 * last two being what the controller's constructor asks for.
 */
namespace Quandrel.GrillRush.PremiumCurrencyConversion;

using Quandrel.Runtime;

/// <summary>Binds the offers of money for gems.</summary>
public sealed class PremiumCurrencyConversionInstaller : Installer
{
    public override void InstallBindings(Bindings bindings)
    {
        bindings.BindSingle<PremiumCurrencyConversionController>();
        bindings.BindSingle<PremiumCurrencyConversionAnalyticsController>();
        bindings.BindSingle<PremiumCurrencyConversionConfig.Provider>();
    }
}
