/*
 * Has the player decide on every chest still listed in the save, before play begins. A backdrop is
 * shown first, then the loading screen goes, the chests are offered in turn, and the loading
 * screen returns. The backdrop lives as long as a token of its own, which is cancelled at the end.
 */
namespace Quandrel.Application.PregameChestUnlocking;

using Quandrel.Application.ChestUnlockSlots;
using Quandrel.Application.LoadingScreen;
using Quandrel.Application.SaveState;
using Quandrel.Application.UI;
using Quandrel.Runtime;

/// <summary>Offers the chests that the last run left undecided, one after the other, on a plain backdrop.</summary>
public sealed class PregameChestUnlockingController(
    IUIController uiController,
    ISaveStateController saveStateController,
    IChestUnlockSlotsController chestUnlockSlotsController,
    ILoadingScreenController loadingScreenController) : IPregameChestUnlockingController
{
    private const string SOURCE = "startup";

    public async Task HandleShowingAllPendingChests(CancellationToken ct)
    {
        // A copy, so that the loop is not disturbed if a choice changes the saved list.
        var chests = saveStateController.GetCurrentState().RewardChests.ToList();
        if (chests.Count == 0) return;
        // Cancelled together with the caller's token, but can also be cancelled alone to end only
        // what is shown here.
        using var pregame = CancellationTokenSource.CreateLinkedTokenSource(ct);
        try
        {
            var backdrop = new PregameUIHandle();
            uiController.ShowUI(backdrop, pregame.Token).Forget();
            // The loading screen may go only once the backdrop stands behind it.
            await backdrop.WaitUntilShown(pregame.Token);
            await loadingScreenController.HideLoadingScreen(ct);
            foreach (var chest in chests) await chestUnlockSlotsController.OpenUIForChoice(chest.Id, chest.ConfigType, SOURCE, pregame.Token);
            await loadingScreenController.ShowLoadingScreen(LoadingScreenType.Primary, ct);
        }
        finally { pregame.Cancel(); }       // takes the backdrop away, however this ended
    }
}
