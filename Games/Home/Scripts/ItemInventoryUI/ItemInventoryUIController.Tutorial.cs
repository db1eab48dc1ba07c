namespace Quandrel.Home.ItemInventoryUI;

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

    private readonly ReactiveProperty<bool> _isShowingDragTutorial = new(false);
    private bool _isInventoryButtonVisible;

    private int TotalItemAmount => _saveStateController.GetCurrentState().InventoryItems.Sum(static entry => entry.Amount);

    public async Task TryShowTutorial(CancellationToken ct)
    {
        using var block = _uiBlockerController.AddUIBlock(UIBlockType.Blocked);
        if (_saveStateController.GetCurrentState().FirstTimeUserExperienceSaveState.Exists(static record => record.HasSeenItemTutorial)) return;
        if (!_saveStateController.GetCurrentState().InventoryItems.Any(static entry => entry.ItemId.Value.HasValue)) return;

        _homeAnalyticsController.ItemTutorialStarted();
        await Wait.Until(() => _isInventoryButtonVisible, ct);
        await Wait.NextFrame(ct);

        Point(OPEN_INVENTORY_ID, ct);
        _homeAnalyticsController.ItemTutorialWaitingForFirstHighlightClick();
        await Wait.Until(() => _gridController.IsInBuilderMode.CurrentValue, ct);
        _highlightController.RemoveHighlight();

        await ShowHowToDrag(ct);

        Point(CLOSE_INVENTORY_ID, ct);
        _homeAnalyticsController.ItemTutorialWaitingForSecondHighlight();
        await Wait.Until(() => !_gridController.IsInBuilderMode.CurrentValue, ct);
        _highlightController.RemoveHighlight();
        _saveStateController.ModifyState(new MarkItemTutorialSeenCommand(), SerializationTime.NextFrame);
    }

    private async Task ShowHowToDrag(CancellationToken ct)
    {
        _isShowingDragTutorial.Value = true;
        int before = TotalItemAmount;
        _uiController.ShowUI(new ItemInventoryDragTutorialUIHandle(_isShowingDragTutorial), ct).Forget();
        _homeAnalyticsController.ItemTutorialWaitingForMovingOfItem();
        await Wait.Until(() => TotalItemAmount < before, ct);
        _isShowingDragTutorial.Value = false;
    }

    private void Point(string id, CancellationToken ct) => _highlightController.HighlightFromIds(useFingerForAllHighlights: true, ct, id).Forget();
}
