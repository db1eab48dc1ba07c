/*
 * Lists what the restaurant's constructors can ask for, partly by binding classes one by one and
 * partly by running other installers, such as those for camera, rounds and joystick. A class that
 * takes a new service in its constructor needs that service bound here or in an installer that is
 * run along with this one.
 */
namespace Quandrel.GrillRush;

using Quandrel.GrillRush.Analytics;
using Quandrel.GrillRush.Boosters;
using Quandrel.GrillRush.Cheats;
using Quandrel.GrillRush.Customers;
using Quandrel.GrillRush.Economy;
using Quandrel.GrillRush.Level;
using Quandrel.GrillRush.PlayerCharacter;
using Quandrel.GrillRush.PremiumCurrencyConversion;
using Quandrel.GrillRush.Request;
using Quandrel.GrillRush.Sounds;
using Quandrel.GrillRush.Tutorial;
using Quandrel.GrillRush.UI;
using Quandrel.GrillRush.Upgrade;
using Quandrel.GrillRush.Workers;
using Quandrel.Runtime;
using Quandrel.Shared.Camera;
using Quandrel.Shared.Joystick;
using Quandrel.Shared.Rounds;
using Quandrel.Shared.WaypointGuide;

/// <summary>Binds the game's services.</summary>
public sealed class GrillRushInstaller : Installer
{
    public override void InstallBindings(Bindings bindings)
    {
        bindings.Install<GrillRushCheatsInstaller>();
        bindings.Install<PremiumCurrencyConversionInstaller>();
        bindings.BindSingle<GrillRushController>();
        bindings.BindSingle<RestaurantSetup>();
        // Asks for IMilestoneController in its constructor, while MilestoneController gets to know
        // it only through RegisterListener. Asking for each other in both constructors would make
        // a circle that cannot be built.
        bindings.BindSingle<MilestoneRewards>();
        bindings.BindSingle<GrillRushAnalyticsController>();
        bindings.BindSingle<PlayerController>();
        bindings.BindSingle<WorkerController>();
        bindings.BindSingle<CustomersController>();
        bindings.BindSingle<EconomyAndGameplayMegaController>();
        bindings.BindSingle<TableController>();
        bindings.BindSingle<UnlockOrderChartProvider>();
        bindings.BindSingle<PlayerUpgradeConfigProvider>();
        bindings.BindSingle<WorkerUpgradeConfigProvider>();
        // Configuration comes through providers: LevelConfigProvider, for one, is what
        // MilestoneController awaits as IAddressableResourcesProvider<ILevelConfig> before it can
        // tell how many stars are needed.
        bindings.BindSingle<CostConfigProvider>();
        bindings.BindSingle<LevelConfigProvider>();
        bindings.BindSingle<UpgradeShopController>();
        bindings.BindSingle<RequestController>();
        bindings.BindSingle<MilestoneController>();
        bindings.BindSingle<NoAdsController>();
        bindings.BindSingle<UpgradeController>();
        bindings.BindSingle<TimeScaleController>();
        bindings.BindSingle<TutorialController>();
        bindings.BindSingle<GrillRushOverlayController>();
        bindings.BindSingle<BoosterUIController>();
        bindings.BindSingle<SoundsConfig.Provider>();
        bindings.Install<CameraInstaller>();
        bindings.Install<RoundInstaller>();
        bindings.Install<JoystickInstaller>();
        bindings.Install<WaypointGuideInstaller>();
    }
}
