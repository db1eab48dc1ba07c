/*
 * Runs the drawer: it opens the UI, answers the UI's callbacks and moves items between the
 * inventory and the grid. OnDragItem and OnDropItem handle an item pulled out of the drawer,
 * HandleDropArea one that is dragged from the grid onto it. Both adjust _displayedItems at once as
 * a preview, and the subscriptions made in Initialize bring in the true amounts when the inventory
 * changes. The UI is given the same reactive collections, so it can follow without being shown
 * again.
 */
namespace Quandrel.Home.ItemInventoryUI;

using System.Numerics;
using Quandrel.Application.Highlight;
using Quandrel.Application.ItemInventory;
using Quandrel.Application.Items;
using Quandrel.Application.SaveState;
using Quandrel.Application.UI;
using Quandrel.Application.UIBlocker;
using Quandrel.Home.Analytics;
using Quandrel.Home.DraggableCamera;
using Quandrel.Home.Grid;
using Quandrel.Home.ItemInventoryUI.UI;
using Quandrel.Runtime;
using Quandrel.Shared.Camera;
using Quandrel.Shared.Joystick;
using Quandrel.Shared.PlayerCharacter;
using Quandrel.Utils;
using R3;

/// <summary>
/// Moves things between the drawer and the grid. While something is dragged, the drawer shows the amounts that letting go would bring;
/// the inventory itself changes only then.
/// </summary>
public sealed partial class ItemInventoryUIController(
    IUIController uiController,
    IJoystickController joystickController,
    IDraggableCameraController draggableCameraController,
    IGridController gridController,
    IPlayerCharacterController playerCharacterController,
    IItemsController itemsController,
    ISaveStateController saveStateController,
    IGridItemConfigLoader gridItemConfigLoader,
    IItemInventoryController itemInventoryController,
    IHomeAnalyticsController homeAnalyticsController,
    ITransitionController transitionController,
    CancellationToken cancellationToken,
    IUIBlockerController uiBlockerController,
    IHighlightController highlightController) : IItemInventoryUIController, ItemInventoryUIHandle.ICallbacks, IInitializable, IDisposable
{
    private readonly ReactiveProperty<bool> _isUIHoverEffectRequired = new(false);
    /// <summary>
    /// Handed to the UI in ShowUI together with _displayedItems. Both are refilled in place and
    /// never replaced, or the UI would go on watching an old collection.
    /// </summary>
    private readonly ReactiveCollection<ItemId> _newItems = [];
    private readonly ReactiveCollection<(ItemId Id, int Amount)> _displayedItems = [];
    private readonly CompositeDisposable _disposables = [];
    private Option<IGridItemDropScreenArea> _gridItemDropScreenArea;
    private Option<IDisposable> _gridItemDropScreenAreaSubscriptions;
    private Option<IPushedCameraHandle> _draggableCameraHandle;
    /// <summary>
    /// True from the moment an item leaves the drawer until it comes back or is let go; it decides
    /// whether a drag creates the item on the grid or only moves it.
    /// </summary>
    private bool _hasCreatedTemporaryGridItem;

    public void Initialize()
    {
        foreach (var (id, amount) in itemInventoryController.InventoryItems) _displayedItems.Add((id, amount));
        itemInventoryController.InventoryItems.ObserveReplace().Subscribe(entry => SetDisplayed(entry.Key, entry.NewValue)).AddTo(_disposables);
        itemInventoryController.InventoryItems.ObserveAdd().Subscribe(entry =>
        {
            // A drag from the grid may already have added the entry as a preview with amount 1;
            // adding it again would show the item twice.
            if (FindDisplayed(entry.Key) < 0) _displayedItems.Add((entry.Key, entry.Value));
            UpdateNewItems();
        }).AddTo(_disposables);
        itemInventoryController.InventoryItems.ObserveRemove().Subscribe(entry =>
        {
            if (FindDisplayed(entry.Key) is >= 0 and var place) _displayedItems.RemoveAt(place);
        }).AddTo(_disposables);
    }

    public Observable<UIState> ShowUI()
    {
        _displayedItems.Clear();
        foreach (var entry in saveStateController.GetCurrentState().InventoryItems) _displayedItems.Add((entry.ItemId, entry.Amount));
        UpdateNewItems();
        var handle = new ItemInventoryUIHandle(
            gridController.CurrentlyDraggedItem, _isUIHoverEffectRequired, _displayedItems, _newItems,
            transitionController.IsPlayingIntroTransition,
            transitionController.IsMapOpen, itemsController, gridItemConfigLoader, this);
        uiController.ShowUI(handle, cancellationToken).Forget();
        return handle.State;
    }

    public void Dispose()
    {
        _disposables.Dispose();
        PopCamera();
    }

    // ---- the drawer ------------------------------------------------------------------------------------------------

    void ItemInventoryUIHandle.ICallbacks.OnIsOpenChanged(bool isOpen, bool hasNotificationIcon, RectInt screenArea)
    {
        joystickController.SetJoystickEnabled(!isOpen);
        // Has to be read before ForgetDropArea empties it. An area that was there already means
        // that the open drawer has reported itself again, so the view is fitted and no second
        // opening is counted.
        bool wasOpen = _gridItemDropScreenArea.HasValue;
        ForgetDropArea();
        if (!isOpen)
        {
            Close();
            return;
        }

        var area = gridController.AddGridItemDropScreenArea(screenArea);
        _gridItemDropScreenArea = new(area);
        _gridItemDropScreenAreaSubscriptions = new(area.State.Subscribe(HandleDropArea));
        if (wasOpen) draggableCameraController.FitView();
        else homeAnalyticsController.SendOpenItemInventory(hasNotificationIcon);
    }

    void ItemInventoryUIHandle.ICallbacks.OnIsInBuilderModeChanged(bool isInBuilderMode)
    {
        gridController.SetBuilderMode(isInBuilderMode);
        // Done in both directions, so at most one pushed camera is held and leaving builder mode
        // gives it back.
        PopCamera();
        if (isInBuilderMode)
            _draggableCameraHandle = draggableCameraController.PushDraggableCamera(
                playerCharacterController.GetCharacterPosition().GetOrElse(Vector3.Zero));
    }

    void ItemInventoryUIHandle.ICallbacks.OnButtonVisible(bool isVisible) => _isInventoryButtonVisible = isVisible;

    private void ForgetDropArea()
    {
        // An Option yields its value once or not at all, so without an area nothing happens here.
        foreach (var area in _gridItemDropScreenArea) gridController.RemoveGridItemDropScreenArea(area);
        foreach (var subscription in _gridItemDropScreenAreaSubscriptions) subscription.Dispose();
        (_gridItemDropScreenArea, _gridItemDropScreenAreaSubscriptions) = (default, default);
    }

    private void Close()
    {
        // ItemsSeen comes first, as UpdateNewItems reads the new items afresh from the save state.
        itemInventoryController.ItemsSeen();
        UpdateNewItems();
        homeAnalyticsController.SendCloseItemInventory();
    }

    private void PopCamera()
    {
        foreach (var camera in _draggableCameraHandle) camera.Dispose();
        _draggableCameraHandle = default;
    }

    // ---- out of the drawer -----------------------------------------------------------------------------------------

    void ItemInventoryUIHandle.ICallbacks.OnDragItem(
        bool isWithinScrollRect, IItemConfig itemConfig, IGridItemConfig gridItemConfig, Vector2Int screenPosition)
    {
        // Back over the drawer, the item on the grid is given up and its amount counted in again.
        // Without such an item the drag has not left the drawer yet and there is nothing to undo.
        if (isWithinScrollRect)
        {
            if (!_hasCreatedTemporaryGridItem) return;
            gridController.DiscardTemporaryGridItem();
            _hasCreatedTemporaryGridItem = false;
            PreviewEnter(itemConfig.Id);
            return;
        }

        _isUIHoverEffectRequired.Value = false;
        if (_hasCreatedTemporaryGridItem)
        {
            gridController.MoveTemporaryGridItem(screenPosition);
            return;
        }

        // The entry stays even at 0, so that the place the drag began on is not taken out of the
        // list. With 2 stored it shows 1 from here on; placing the item brings the inventory to 1
        // as well, and a failed drop brings the display back to 2.
        PreviewExit(itemConfig.Id, removesEmpty: false);
        _hasCreatedTemporaryGridItem = true;
        gridController.CreateTemporaryGridItem(itemConfig, gridItemConfig, screenPosition);
    }

    void ItemInventoryUIHandle.ICallbacks.OnDropItem(IItemConfig itemConfig)
    {
        if (_hasCreatedTemporaryGridItem)
        {
            if (gridController.PlaceOrDiscardTemporaryGridItem())
            {
                homeAnalyticsController.SendPlaceItemFromInventory(itemConfig.Id);
                // The display was lowered when the item left the drawer, and the inventory catches
                // up here. Its event then sets the same amount, or removes the entry that stands
                // at 0.
                itemInventoryController.RemoveItem(itemConfig.Id);
            }
            else
            {
                PreviewEnter(itemConfig.Id);
            }
        }

        _hasCreatedTemporaryGridItem = false;
        // Cleared last, because PreviewEnter has just switched the effect on after a failed drop.
        _isUIHoverEffectRequired.Value = false;
    }

    // ---- into the drawer -------------------------------------------------------------------------------------------

    private void HandleDropArea(GridItemDropScreenAreaState state)
    {
        _isUIHoverEffectRequired.Value = state.LastAction == GridItemDropScreenAreaAction.Enter;
        // Both the item and its guid must be there; a state that lacks either only sets the hover
        // effect.
        foreach (var (itemId, guid) in (state.ItemId, state.Guid).Join())
        {
            switch (state.LastAction)
            {
                case GridItemDropScreenAreaAction.Drop:
                    _isUIHoverEffectRequired.Value = false;
                    gridController.DestroyGridItem(guid);
                    // Enter has already raised the displayed amount. The inventory reports its new
                    // total and not a difference, so nothing is counted twice: 2 previewed as 3
                    // stays 3.
                    itemInventoryController.AddItem(itemId, isNewItem: false, 1);
                    homeAnalyticsController.SendStoreItemInInventory(itemId);
                    break;
                case GridItemDropScreenAreaAction.Exit:
                    // This drag began on the grid and not on a place of the drawer, so an entry
                    // that falls to 0 can go at once.
                    PreviewExit(itemId, removesEmpty: true);
                    break;
                case GridItemDropScreenAreaAction.Enter:
                    PreviewEnter(itemId);
                    break;
                default:
                    Log.Warning($"Unexpected last grid area action encountered: {state.LastAction}");
                    break;
            }
        }
    }

    // ---- what it shows ---------------------------------------------------------------------------------------------

    private void PreviewEnter(ItemId itemId)
    {
        _isUIHoverEffectRequired.Value = true;
        int place = FindDisplayed(itemId);
        // An item that is not displayed yet gets an entry with 1; one kept at 0 by a drag out of
        // the drawer goes back to 1 in its old place.
        if (place < 0) _displayedItems.Add((itemId, 1));
        else _displayedItems[place] = (itemId, _displayedItems[place].Amount + 1);
    }

    private void PreviewExit(ItemId itemId, bool removesEmpty)
    {
        _isUIHoverEffectRequired.Value = false;
        int place = FindDisplayed(itemId);
        if (place < 0) return;
        int amount = _displayedItems[place].Amount - 1;
        _displayedItems[place] = (itemId, amount);
        if (removesEmpty && amount < 1) _displayedItems.RemoveAt(place);
    }

    private void SetDisplayed(ItemId itemId, int amount)
    {
        if (FindDisplayed(itemId) is >= 0 and var place) _displayedItems[place] = (itemId, amount);
    }

    /// <summary>
    /// Gives the index of the first entry with this id, or -1, which callers must rule out before
    /// they use it as an index.
    /// </summary>
    private int FindDisplayed(ItemId itemId)
    {
        for (int i = 0; i < _displayedItems.Count; i++)
            if (_displayedItems[i].Id == itemId) return i;
        return -1;
    }

    private void UpdateNewItems()
    {
        _newItems.Clear();
        foreach (var item in saveStateController.GetCurrentState().NewInventoryItems) _newItems.Add(item);
    }
}
