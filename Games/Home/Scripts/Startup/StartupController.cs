namespace Quandrel.Home.Startup;

using System.Numerics;
using Quandrel.Application.DailyLoginRewards;
using Quandrel.Application.LoadingScreen;
using Quandrel.Application.SaveState;
using Quandrel.Application.Shop;
using Quandrel.Application.UI;
using Quandrel.Application.UIBlocker;
using Quandrel.Home.Animals;
using Quandrel.Home.ChestItems;
using Quandrel.Home.ChestSlotItems;
using Quandrel.Home.DraggableCamera;
using Quandrel.Home.ExperienceFaucets;
using Quandrel.Home.Grid;
using Quandrel.Home.ItemInventoryUI;
using Quandrel.Home.MainButtons;
using Quandrel.Home.Pets;
using Quandrel.Home.PortalItems;
using Quandrel.Home.SaveState;
using Quandrel.Home.WaypointFlow;
using Quandrel.Runtime;
using Quandrel.Shared.Camera;
using Quandrel.Shared.Joystick;
using Quandrel.Shared.PlayerCharacter;
using Quandrel.Utils;
using R3;

/// <summary>Brings everything in the home up, in the one order in which each finds what it needs.</summary>
public sealed class StartupController(
    IJoystickController joystickController,
    IGridController gridController,
    IItemInventoryUIController itemInventoryUIController,
    IPlayerCharacterController playerCharacterController,
    IMainButtonsController mainButtonsController,
    ICameraController cameraController,
    IDraggableCameraController draggableCameraController,
    IBirdController birdController,
    ILoadingScreenController loadingScreenController,
    IUIBlockerController uiBlockerController,
    IPetsController petsController,
    IHomeController homeController,
    ISaveStateController saveStateController,
    IPortalItemsController portalItemsController,
    IWaypointFlowController waypointFlowController,
    ITransitionController transitionController,
    IExperienceDispenserController experienceDispenserController,
    IShopController shopController,
    Quandrel.Application.Pets.IPetsController applicationPetsController,
    IChestSlotItemsController chestSlotItemsController,
    IDailyLoginRewardsController dailyLoginRewardsController) : IStartupController, IHomeSceneLoadedHandler, IInitializable
{
    private const int SectionsForLaterStart = 3;
    private static readonly Vector3 FirstStart = Vector3.Zero, LaterStart = new(0, 0, 13);

    public void Initialize() => homeController.RegisterHomeSceneLoadedHandler(this);

    public async Task OnSceneLoaded(CancellationToken ct)
    {
        applicationPetsController.TryUnlockingPetsFeature();
        portalItemsController.TrySetupPortalForFTUE();
        await chestSlotItemsController.AdjustSlotsForFTUE(ct);
        gridController.Setup();
        await gridController.AddItemsFromSaveState(ct);
        chestSlotItemsController.Setup();
        bool isLaterStart = saveStateController.GetHomeSaveState().GetPlatformsBuiltCount() >= SectionsForLaterStart;
        playerCharacterController.SetupFromCurrentScene(isLaterStart ? LaterStart : FirstStart);
        cameraController.SetupFromCurrentScene();
        draggableCameraController.Setup();
        birdController.SetupFromCurrentScene();
        petsController.Setup();
        await ShowUI(ct);
        using var block = uiBlockerController.AddUIBlock(UIBlockType.Blocked);
        await Welcome(ct);
    }

    private async Task Welcome(CancellationToken ct)
    {
        waypointFlowController.Setup();
        await Wait.All(transitionController.PlayIntroTransition(ct), loadingScreenController.HideLoadingScreen(ct));
        playerCharacterController.ActivateCharacterCamera();
        await chestSlotItemsController.SpawnNewChests(ct);
        experienceDispenserController.RegisterEvents();
        await experienceDispenserController.HandleLevelUps(ct);
        await shopController.ProcessUnhandledPurchases(ct);
        await dailyLoginRewardsController.TryShowDailyRewardFlow(ct);
        await itemInventoryUIController.TryShowTutorial(ct);
    }

    /// <summary>Ends when all screens are idle. One that cannot be shown keeps nobody waiting.</summary>
    private Task ShowUI(CancellationToken ct)
    {
        bool hasAnySection = saveStateController.GetHomeSaveState().GetPlatformsBuiltCount() > 0;
        var screens = new List<Observable<UIState>>();
        foreach (var gridScreen in gridController.ShowUI()) screens.Add(gridScreen);
        screens.Add(joystickController.ShowUI(shouldShowTutorial: !hasAnySection));
        screens.Add(itemInventoryUIController.ShowUI());
        screens.Add(chestSlotItemsController.ShowUI());
        screens.Add(mainButtonsController.ShowUI());
        return Wait.All(screens.ConvertAll(screen => (Task)screen.FirstAsync(static state => state is UIState.Idle or UIState.Done, ct)));
    }
}
