/*
 * Installs the bindings for rounds, camera, ads and cheats, then binds the analytics, both config
 * providers and the game controller as singles.
 */
namespace Quandrel.TitanDash;

using Quandrel.Runtime;
using Quandrel.Shared.Camera;
using Quandrel.Shared.Rounds;
using Quandrel.TitanDash.Ads;
using Quandrel.TitanDash.Analytics;
using Quandrel.TitanDash.Cheats;

/// <summary>Binds the game's services.</summary>
public sealed class TitanDashInstaller : Installer
{
    public override void InstallBindings(Bindings bindings)
    {
        bindings.Install<RoundInstaller>();
        bindings.Install<CameraInstaller>();
        bindings.Install<TitanDashAdsInstaller>();
        bindings.Install<TitanDashCheatsInstaller>();
        bindings.BindSingle<TitanDashAnalyticsController>();
        bindings.BindSingle<TitanDashConfig.Provider>();
        bindings.BindSingle<SoundsConfig.Provider>();
        // The controller's constructor asks for round, camera, ads, analytics and config services,
        // so dropping a line above can leave it unresolvable.
        bindings.BindSingle<TitanDashController>();
    }
}
