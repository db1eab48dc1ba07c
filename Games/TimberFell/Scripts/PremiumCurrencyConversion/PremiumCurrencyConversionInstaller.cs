/*
 * Registers the config provider, which the controller takes in its constructor, and the
 * controller, each as a single binding.
 */
namespace Quandrel.TimberFell.PremiumCurrencyConversion;

using Quandrel.Runtime;

/// <summary>Binds the offers of coins for gems.</summary>
public sealed class PremiumCurrencyConversionInstaller : Installer
{
    public override void InstallBindings(Bindings bindings)
    {
        bindings.BindSingle<PremiumCurrencyConversionOfferCollectionConfig.Provider>();
        bindings.BindSingle<PremiumCurrencyConversionController>();
    }
}
