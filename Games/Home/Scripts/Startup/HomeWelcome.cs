/*
 * Greets the player once the home is built, as a chain of awaited steps that StartupController
 * starts last. Each step waits for the one before it, so the flows do not lie over one another. An
 * exception or a cancellation in one step ends the chain, and the later steps do not run.
 */
namespace Quandrel.Home.Startup;

using Quandrel.Application.DailyLoginRewards;
using Quandrel.Application.LoadingScreen;
using Quandrel.Application.Shop;
using Quandrel.Home.ChestSlotItems;
using Quandrel.Home.ExperienceFaucets;
using Quandrel.Home.ItemInventoryUI;
using Quandrel.Home.WaypointFlow;
using Quandrel.Runtime;
using Quandrel.Shared.PlayerCharacter;

/// <summary>Lets the player in, and shows him one after another what has come while he was away.</summary>
public sealed class HomeWelcome(
    IWaypointFlowController waypointFlowController,
    ITransitionController transitionController,
    ILoadingScreenController loadingScreenController,
    IPlayerCharacterController playerCharacterController,
    IChestSlotItemsController chestSlotItemsController,
    IExperienceDispenserController experienceDispenserController,
    IShopController shopController,
    IDailyLoginRewardsController dailyLoginRewardsController,
    IItemInventoryUIController itemInventoryUIController)
{
    public async Task Welcome(CancellationToken ct)
    {
        waypointFlowController.Setup();
        // The flight and the hiding of the loading screen run side by side, and the rest waits for
        // both.
        await Wait.All(transitionController.PlayIntroTransition(ct), loadingScreenController.HideLoadingScreen(ct));
        // The intro clip can do this by its own callback; here it also happens in a scene without
        // a transition engine.
        playerCharacterController.ActivateCharacterCamera();
        await chestSlotItemsController.SpawnNewChests(ct);
        experienceDispenserController.RegisterEvents();
        await experienceDispenserController.HandleLevelUps(ct);
        await shopController.ProcessUnhandledPurchases(ct);
        await dailyLoginRewardsController.TryShowDailyRewardFlow(ct);
        await itemInventoryUIController.TryShowTutorial(ct);
    }
}
