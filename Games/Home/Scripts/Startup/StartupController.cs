/*
 * Builds the home once its scene has loaded. Initialize only registers this object as a handler,
 * and OnSceneLoaded does the work: first the pets feature, portal and chest slots, then the grid
 * with its saved items, the character, the cameras and the animals, and last the screens and the
 * welcome. The steps run strictly in turn, and the awaited ones hold back what follows.
 */
namespace Quandrel.Home.Startup;

using System.Numerics;
using Quandrel.Application.SaveState;
using Quandrel.Application.UIBlocker;
using Quandrel.Home.Animals;
using Quandrel.Home.ChestSlotItems;
using Quandrel.Home.DraggableCamera;
using Quandrel.Home.Grid;
using Quandrel.Home.Pets;
using Quandrel.Home.PortalItems;
using Quandrel.Home.SaveState;
using Quandrel.Runtime;
using Quandrel.Shared.Camera;
using Quandrel.Shared.PlayerCharacter;

/// <summary>Brings everything in the home up, in the one order in which each finds what it needs.</summary>
public sealed class StartupController(
    IHomeController homeController,
    ISaveStateController saveStateController,
    IUIBlockerController uiBlockerController,
    IPortalItemsController portalItemsController,
    IChestSlotItemsController chestSlotItemsController,
    IGridController gridController,
    IPlayerCharacterController playerCharacterController,
    ICameraController cameraController,
    IDraggableCameraController draggableCameraController,
    IBirdController birdController,
    IPetsController petsController,
    Quandrel.Application.Pets.IPetsController applicationPetsController,
    HomeUI homeUI,
    HomeWelcome welcome) : IStartupController, IHomeSceneLoadedHandler, IInitializable
{
    /// <summary>
    /// With 2 bought sections the character starts at z = 0, with 3 or more at z = 13.
    /// </summary>
    private const int SectionsForLaterStart = 3;
    private static readonly Vector3 FirstStart = Vector3.Zero, LaterStart = new(0, 0, 13);

    public void Initialize() => homeController.RegisterHomeSceneLoadedHandler(this);

    public async Task OnSceneLoaded(CancellationToken ct)
    {
        applicationPetsController.TryUnlockingPetsFeature();
        portalItemsController.TrySetupPortalForFTUE();
        await chestSlotItemsController.AdjustSlotsForFTUE(ct);
        gridController.Setup();
        // Awaited, so that the saved items are in the grid before the chest slots, the character
        // and the pets are set up.
        await gridController.AddItemsFromSaveState(ct);
        chestSlotItemsController.Setup();
        // A home without a record counts as 0 sections and gets the first start.
        bool isLaterStart = saveStateController.GetHomeSaveState().GetPlatformsBuiltCount() >= SectionsForLaterStart;
        playerCharacterController.SetupFromCurrentScene(isLaterStart ? LaterStart : FirstStart);
        cameraController.SetupFromCurrentScene();
        draggableCameraController.Setup();
        birdController.SetupFromCurrentScene();
        petsController.Setup();
        await homeUI.ShowUI(ct);
        // Taken only after the screens have settled, and held until the welcome is over, so the
        // pauses between its steps are covered too. The intro flight adds and releases its own
        // block within this one.
        using var block = uiBlockerController.AddUIBlock(UIBlockType.Blocked);
        await welcome.Welcome(ct);
    }
}
