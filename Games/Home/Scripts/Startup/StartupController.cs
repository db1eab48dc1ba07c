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
    IChestItemsController chestItemsController,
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

    private readonly IJoystickController _joystickController = joystickController;
    private readonly IGridController _gridController = gridController;
    private readonly IItemInventoryUIController _itemInventoryUIController = itemInventoryUIController;
    private readonly IPlayerCharacterController _playerCharacterController = playerCharacterController;
    private readonly IMainButtonsController _mainButtonsController = mainButtonsController;
    private readonly ICameraController _cameraController = cameraController;
    private readonly IDraggableCameraController _draggableCameraController = draggableCameraController;
    private readonly IBirdController _birdController = birdController;
    private readonly ILoadingScreenController _loadingScreenController = loadingScreenController;
    private readonly IChestItemsController _chestItemsController = chestItemsController;
    private readonly IUIBlockerController _uiBlockerController = uiBlockerController;
    private readonly IPetsController _petsController = petsController;
    private readonly IHomeController _homeController = homeController;
    private readonly ISaveStateController _saveStateController = saveStateController;
    private readonly IPortalItemsController _portalItemsController = portalItemsController;
    private readonly IWaypointFlowController _waypointFlowController = waypointFlowController;
    private readonly ITransitionController _transitionController = transitionController;
    private readonly IExperienceDispenserController _experienceDispenserController = experienceDispenserController;
    private readonly IShopController _shopController = shopController;
    private readonly Quandrel.Application.Pets.IPetsController _applicationPetsController = applicationPetsController;
    private readonly IChestSlotItemsController _chestSlotItemsController = chestSlotItemsController;
    private readonly IDailyLoginRewardsController _dailyLoginRewardsController = dailyLoginRewardsController;

    public void Initialize() => _homeController.RegisterHomeSceneLoadedHandler(this);

    public async Task OnSceneLoaded(CancellationToken ct)
    {
        _applicationPetsController.TryUnlockingPetsFeature();
        _portalItemsController.TrySetupPortalForFTUE();
        _chestSlotItemsController.AdjustSlotsForFTUE();
        _gridController.Setup();
        await _gridController.AddItemsFromSaveState(ct);
        _chestSlotItemsController.Setup();
        bool isLaterStart = _saveStateController.GetHomeSaveState().GetPlatformsBuiltCount() >= SectionsForLaterStart;
        _playerCharacterController.SetupFromCurrentScene(isLaterStart ? LaterStart : FirstStart);
        _cameraController.SetupFromCurrentScene();
        _draggableCameraController.Setup();
        _birdController.SetupFromCurrentScene();
        _petsController.Setup();
        await ShowUI(ct);
        using var block = _uiBlockerController.AddUIBlock(UIBlockType.Blocked);
        await Welcome(ct);
    }

    private async Task Welcome(CancellationToken ct)
    {
        _waypointFlowController.Setup();
        await Wait.All(_transitionController.PlayIntroTransition(ct), _loadingScreenController.HideLoadingScreen(ct));
        _playerCharacterController.ActivateCharacterCamera();
        await _chestSlotItemsController.SpawnNewChests(ct);
        _experienceDispenserController.RegisterEvents();
        await _experienceDispenserController.HandleLevelUps(ct);
        await _shopController.ProcessUnhandledPurchases(ct);
        await _dailyLoginRewardsController.TryShowDailyRewardFlow(ct);
        await _itemInventoryUIController.TryShowTutorial(ct);
    }

    /// <summary>Ends when all screens are idle. One that cannot be shown keeps nobody waiting.</summary>
    private Task ShowUI(CancellationToken ct)
    {
        bool hasAnySection = _saveStateController.GetHomeSaveState().GetPlatformsBuiltCount() > 0;
        var screens = new List<Observable<UIState>>();
        foreach (var gridScreen in _gridController.ShowUI()) screens.Add(gridScreen);
        screens.Add(_joystickController.ShowUI(shouldShowTutorial: !hasAnySection));
        screens.Add(_itemInventoryUIController.ShowUI());
        screens.Add(_chestSlotItemsController.ShowUI());
        screens.Add(_mainButtonsController.ShowUI());
        return Wait.All(screens.ConvertAll(screen => (Task)screen.FirstAsync(static state => state is UIState.Idle or UIState.Done, ct)));
    }
}
