/*
 * Puts together the bindings that HomeContext asks for. Three classes are bound here directly,
 * each as a single instance; the features bring theirs through installers of their own, which run
 * at the place where they are listed. The calls go from top to bottom, starting with
 * HomeController and ending with HomeSounds, so moving a line also moves the moment at which its
 * classes are initialised.
 */
namespace Quandrel.Home;

using Quandrel.Home.Analytics;
using Quandrel.Home.Animals;
using Quandrel.Home.Cheats;
using Quandrel.Home.ChestItems;
using Quandrel.Home.ChestSlotItems;
using Quandrel.Home.DraggableCamera;
using Quandrel.Home.ExperienceFaucets;
using Quandrel.Home.Grid;
using Quandrel.Home.ItemInventoryUI;
using Quandrel.Home.MainButtons;
using Quandrel.Home.Pets;
using Quandrel.Home.PortalItems;
using Quandrel.Home.Sounds;
using Quandrel.Home.Startup;
using Quandrel.Home.WaypointFlow;
using Quandrel.Runtime;
using Quandrel.Shared.Camera;
using Quandrel.Shared.Joystick;
using Quandrel.Shared.PlayerCharacter;
using Quandrel.Shared.SceneEngines;
using Quandrel.Shared.WaypointGuide;

/// <summary>Binds everything that the home is made of. Their order is that of their initialisation.</summary>
public sealed class HomeInstaller : Installer
{
    public override void InstallBindings(Bindings bindings)
    {
        bindings.BindSingle<HomeController>();
        bindings.Install<CameraInstaller>();
        bindings.Install<JoystickInstaller>();
        bindings.Install<SceneEnginesInstaller>();
        bindings.BindSingle<ExperienceDispenserController>();
        bindings.Install<WaypointGuideInstaller>();
        bindings.Install<WaypointFlowInstaller>();
        bindings.Install<BirdInstaller>();
        bindings.Install<ChestItemsInstaller>();
        bindings.Install<ChestSlotItemsInstaller>();
        bindings.Install<DraggableCameraInstaller>();
        bindings.Install<GridInstaller>();
        bindings.Install<HomeAnalyticsInstaller>();
        bindings.Install<HomeCheatsInstaller>();
        // Brings in ItemInventoryUIController, whose Initialize copies the inventory and begins to
        // listen to it.
        bindings.Install<ItemInventoryInstaller>();
        bindings.Install<MainButtonsInstaller>();
        bindings.Install<PlayerCharacterInstaller>();
        bindings.Install<PetsInstaller>();
        bindings.Install<PortalItemsInstaller>();
        bindings.Install<StartupInstaller>();
        bindings.Install<TransitionInstaller>();
        bindings.BindSingle<HomeSounds>();
    }
}
