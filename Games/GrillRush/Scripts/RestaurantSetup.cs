/*
 * Brings a loaded restaurant scene into play in fixed stages. The camera comes first, then five
 * controllers load together, and then tutorial, tables, customers and workers follow one after
 * another. The player is set up only once the joystick UI is idle, and the overlay and milestone
 * bar come last. Cancelling the token given to SetUp stops the awaited stages, so later ones may
 * not run.
 */
namespace Quandrel.GrillRush;

using Quandrel.Application.GameFlow;
using Quandrel.Application.UI;
using Quandrel.GrillRush.Customers;
using Quandrel.GrillRush.Economy;
using Quandrel.GrillRush.Level;
using Quandrel.GrillRush.PlayerCharacter;
using Quandrel.GrillRush.Tutorial;
using Quandrel.GrillRush.UI;
using Quandrel.GrillRush.Upgrade;
using Quandrel.GrillRush.Workers;
using Quandrel.Runtime;
using Quandrel.Shared.Camera;
using Quandrel.Shared.Joystick;
using Quandrel.Shared.MilestoneBar;
using Quandrel.Utils;
using R3;

/// <summary>Fills the restaurant once its scene is loaded.</summary>
public sealed class RestaurantSetup(
    ICameraController cameraController,
    IJoystickController joystickController,
    IPlayerController playerController,
    IEconomyAndGameplayMegaController economyController,
    ICustomersController customersController,
    IMilestoneController milestoneController,
    IUpgradeShopController upgradeShopController,
    ITutorialController tutorialController,
    ITableController tableController,
    IWorkerController workerController,
    IGrillRushOverlayController overlayController,
    IMilestoneBarController milestoneBarController,
    IGameFlowController gameFlowController)
{
    /// <summary>The order matters: piles before guests, guests before staff, everybody before the player.</summary>
    public async Task SetUp(CancellationToken ct)
    {
        cameraController.SetupFromCurrentScene();
        // These five are started without waiting for one another, so none may rely on another
        // having finished. All must be done before the tutorial starts.
        await Wait.All(
            playerController.InitializeController(ct), economyController.SetupAfterSceneLoad(ct), customersController.SetupAfterSceneLoad(ct),
            milestoneController.SetupAfterSceneLoad(ct), upgradeShopController.Setup(ct));
        await tutorialController.SetupAfterLevelLoad(ct);
        tableController.SetupAfterLevelLoad();
        economyController.SetupCustomers();
        // Either reason is enough to enable the way home.
        milestoneBarController.SetReturnHomeInteractable(gameFlowController.IsPlayerAllowedHome || gameFlowController.ShouldReturnHome);
        await workerController.SetupAfterLevelLoad(ct);
        // Holds back the player's setup until the joystick UI reports Idle.
        await joystickController.ShowUI(shouldShowTutorial: true).FirstAsync(static state => state == UIState.Idle, ct);
        economyController.SetupPlayerInLevel(cameraController);
        overlayController.OpenOverlayUI();
        // Read this late so that the bar starts with the balance as it stands after the economy's
        // setup.
        var money = new GameCurrency(economyController.GameCurrency, economyController.GameCurrencySprite);
        // The bar is given one more than the stars unlocked: 0 stars gives 1.
        milestoneBarController.ShowMilestoneBar(new(milestoneController.UnlockStars.CurrentValue + 1), money.ToOption(), default);
        milestoneBarController.ShowPremiumCurrency();
    }
}
