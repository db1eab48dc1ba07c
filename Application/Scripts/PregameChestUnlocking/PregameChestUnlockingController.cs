namespace Quandrel.Application.PregameChestUnlocking;

using Quandrel.Application.ChestUnlockSlots;
using Quandrel.Application.SaveState;

/// <summary>Offers the chests that the last run left undecided, one after the other.</summary>
public sealed class PregameChestUnlockingController(
    ISaveStateController saveStateController, IChestUnlockSlotsController chestUnlockSlotsController, PregameStage stage)
    : IPregameChestUnlockingController
{
    private const string SOURCE = "startup";

    public async Task HandleShowingAllPendingChests(CancellationToken ct)
    {
        var chests = saveStateController.GetCurrentState().RewardChests.ToList();
        if (chests.Count == 0) return;
        await stage.Play(async shown =>
        {
            foreach (var chest in chests) await chestUnlockSlotsController.OpenUIForChoice(chest.Id, chest.ConfigType, SOURCE, shown);
        }, ct);
    }
}
