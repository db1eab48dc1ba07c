/*
 * Leads the player through opening the drawer, dragging an item into the home and closing the
 * drawer again. TryShowTutorial reads no clicks itself: it highlights a button and waits until the
 * grid's builder mode or the total of stored items shows that the step was taken. The drawer's
 * callback OnButtonVisible tells it when there is a button to point at, and _isShowingDragTutorial
 * tells the hand's UI when to end.
 */
namespace Quandrel.Home.ItemInventoryUI;

using Quandrel.Application.Highlight;
using Quandrel.Application.SaveState;
using Quandrel.Application.SaveState.FirstTimeUserExperience;
using Quandrel.Application.UIBlocker;
using Quandrel.Home.ItemInventoryUI.UI;
using Quandrel.Runtime;
using Quandrel.Utils;
using R3;

/// <summary>Shows, once in a player's life, how something comes out of the drawer.</summary>
public sealed partial class ItemInventoryUIController
{
    public const string OPEN_INVENTORY_ID = "Open Inventory", CLOSE_INVENTORY_ID = "Close Inventory";

    /// <summary>Whoever closes the drawer that often has other plans.</summary>
    private const int MostTries = 2;

    private readonly ReactiveProperty<bool> _isShowingDragTutorial = new(false);
    private bool _isInventoryButtonVisible;

    /// <summary>
    /// Summed from the save state and not from the displayed amounts, so the preview during a drag
    /// does not lower it.
    /// </summary>
    private int TotalItemAmount => saveStateController.GetCurrentState().InventoryItems.Sum(static entry => entry.Amount);

    public async Task TryShowTutorial(CancellationToken ct)
    {
        using var block = uiBlockerController.AddUIBlock(UIBlockType.Blocked);
        if (saveStateController.GetCurrentState().FirstTimeUserExperienceSaveState.Exists(static record => record.HasSeenItemTutorial)) return;
        if (!await HasSomethingToDrag(ct)) return;

        homeAnalyticsController.ItemTutorialStarted();
        await Wait.Until(() => _isInventoryButtonVisible, ct);
        await Wait.NextFrame(ct);

        int before = TotalItemAmount;
        // With 3 items stored, placing one brings the total to 2 and ends the loop; closing the
        // drawer without placing any leaves it at 3 and brings one more try, after which the loop
        // ends anyway.
        for (int tries = 0; TotalItemAmount >= before && tries < MostTries; tries++)
        {
            Point(OPEN_INVENTORY_ID, ct);
            homeAnalyticsController.ItemTutorialWaitingForFirstHighlightClick();
            await Wait.Until(() => IsBuilding, ct);
            highlightController.RemoveHighlight();
            await ShowHowToDrag(before, ct);
        }

        // That was the lesson: whoever leaves now is not taught again.
        saveStateController.ModifyState(new MarkItemTutorialSeenCommand(), SerializationTime.NextFrame);
        if (!IsBuilding) return;
        Point(CLOSE_INVENTORY_ID, ct);
        homeAnalyticsController.ItemTutorialWaitingForSecondHighlight();
        await Wait.Until(() => !IsBuilding, ct);
        highlightController.RemoveHighlight();
    }

    /// <summary>What nobody knows any more does not show in the drawer, and a lesson about it would never end.</summary>
    private async Task<bool> HasSomethingToDrag(CancellationToken ct)
    {
        // ToList takes the ids before the first await, so a change of the inventory during loading
        // cannot disturb the loop.
        foreach (var id in saveStateController.GetCurrentState().InventoryItems.Where(static entry => entry.Amount > 0)
            .Select(static entry => entry.ItemId).ToList())
            if ((await itemsController.GetItemConfigById(id, ct)).HasValue
                && (await gridItemConfigLoader.LoadGridItemConfig(id, ct)).HasValue) return true;
        return false;
    }

    private bool IsBuilding => gridController.IsInBuilderMode.CurrentValue;

    private async Task ShowHowToDrag(int before, CancellationToken ct)
    {
        // Has to be true before the UI is shown, because ItemInventoryDragTutorialUIRoot ends as
        // soon as it reads false.
        _isShowingDragTutorial.Value = true;
        uiController.ShowUI(new ItemInventoryDragTutorialUIHandle(_isShowingDragTutorial), ct).Forget();
        homeAnalyticsController.ItemTutorialWaitingForMovingOfItem();
        // Closing the drawer ends the wait too, or a player who gives up would be stuck here.
        await Wait.Until(() => TotalItemAmount < before || !IsBuilding, ct);
        _isShowingDragTutorial.Value = false;
    }

    private void Point(string id, CancellationToken ct) => highlightController.HighlightFromIds(useFingerForAllHighlights: true, ct, id).Forget();
}
