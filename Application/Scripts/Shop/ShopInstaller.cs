/*
 * Registers the shop's controllers and config provider, and pulls in the bindings of its cheats.
 */
namespace Quandrel.Application.Shop;

using Quandrel.Application.Shop.Analytics;
using Quandrel.Application.Shop.Cheats;
using Quandrel.Runtime;

/// <summary>Binds the shop.</summary>
public sealed class ShopInstaller : Installer
{
    public override void InstallBindings(Bindings bindings)
    {
        bindings.BindSingle<NonConsumeableProductController>();
        bindings.BindSingle<ShopConfigProvider>();
        // Has to be one shared instance: handlers and extensions registered with one controller
        // would be unknown to another.
        bindings.BindSingle<ShopController>();
        bindings.BindSingle<ShopAnalyticsController>();
        bindings.Install<ShopCheatsInstaller>();
    }
}
