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

    private readonly IUIController _uiController = uiController;
    private readonly ISaveStateController _saveStateController = saveStateController;
    private readonly IChestUnlockSlotsController _chestUnlockSlotsController = chestUnlockSlotsController;
    private readonly ILoadingScreenController _loadingScreenController = loadingScreenController;

    public async Task HandleShowingAllPendingChests(CancellationToken ct)
    {
        var chests = _saveStateController.GetCurrentState().RewardChests.ToList();
        if (chests.Count == 0) return;
        using var pregame = CancellationTokenSource.CreateLinkedTokenSource(ct);
        try
        {
            var backdrop = new PregameUIHandle();
            _uiController.ShowUI(backdrop, pregame.Token).Forget();
            await backdrop.WaitUntilShown(pregame.Token);
            await _loadingScreenController.HideLoadingScreen(ct);
            foreach (var chest in chests) await _chestUnlockSlotsController.OpenUIForChoice(chest.Id, chest.ConfigType, SOURCE, pregame.Token);
            await _loadingScreenController.ShowLoadingScreen(LoadingScreenType.Primary, ct);
        }
        finally { pregame.Cancel(); }       // takes the backdrop away, however this ended
    }
}
