/*
 * Registers the bundle controller and PremiumBundlesConfig.Provider as single bindings, the
 * controller being the one that needs a config provider.
 */
namespace Quandrel.Application.PremiumIAPBundle;

using Quandrel.Application.BoostTokens;
using Quandrel.Runtime;

/// <summary>Binds the premium bundles.</summary>
public sealed class PremiumIAPBundleInstaller : Installer
{
    public override void InstallBindings(Bindings bindings)
    {
        bindings.BindSingle<PremiumIAPBundleController>();
        bindings.BindSingle<PremiumBundlesConfig.Provider>();
    }
}
