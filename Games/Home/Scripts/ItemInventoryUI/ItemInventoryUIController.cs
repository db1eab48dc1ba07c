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
    private readonly IUIController _uiController = uiController;
    private readonly IJoystickController _joystickController = joystickController;
    private readonly IDraggableCameraController _draggableCameraController = draggableCameraController;
    private readonly IGridController _gridController = gridController;
    private readonly IPlayerCharacterController _playerCharacterController = playerCharacterController;
    private readonly IItemsController _itemsController = itemsController;
    private readonly ISaveStateController _saveStateController = saveStateController;
    private readonly IGridItemConfigLoader _gridItemConfigLoader = gridItemConfigLoader;
    private readonly IItemInventoryController _itemInventoryController = itemInventoryController;
    private readonly IHomeAnalyticsController _homeAnalyticsController = homeAnalyticsController;
    private readonly ITransitionController _transitionController = transitionController;
    private readonly CancellationToken _cancellationToken = cancellationToken;
    private readonly IUIBlockerController _uiBlockerController = uiBlockerController;
    private readonly IHighlightController _highlightController = highlightController;

    private readonly ReactiveProperty<bool> _isUIHoverEffectRequired = new(false);
    private readonly ReactiveCollection<ItemId> _newItems = [];
    private readonly ReactiveCollection<(ItemId Id, int Amount)> _displayedItems = [];
    private readonly CompositeDisposable _disposables = [];
    private Option<IGridItemDropScreenArea> _gridItemDropScreenArea;
    private Option<IDisposable> _gridItemDropScreenAreaSubscriptions;
    private Option<IPushedCameraHandle> _draggableCameraHandle;
    private bool _hasCreatedTemporaryGridItem;

    public void Initialize()
    {
        foreach (var (id, amount) in _itemInventoryController.InventoryItems) _displayedItems.Add((id, amount));
        _itemInventoryController.InventoryItems.ObserveReplace().Subscribe(entry => SetDisplayed(entry.Key, entry.NewValue)).AddTo(_disposables);
        _itemInventoryController.InventoryItems.ObserveAdd().Subscribe(entry =>
        {
            if (FindDisplayed(entry.Key) < 0) _displayedItems.Add((entry.Key, entry.Value));
            UpdateNewItems();
        }).AddTo(_disposables);
        _itemInventoryController.InventoryItems.ObserveRemove().Subscribe(entry =>
        {
            if (FindDisplayed(entry.Key) is >= 0 and var place) _displayedItems.RemoveAt(place);
        }).AddTo(_disposables);
    }

    public Observable<UIState> ShowUI()
    {
        _displayedItems.Clear();
        foreach (var entry in _saveStateController.GetCurrentState().InventoryItems) _displayedItems.Add((entry.ItemId, entry.Amount));
        UpdateNewItems();
        var handle = new ItemInventoryUIHandle(
            _gridController.CurrentlyDraggedItem, _isUIHoverEffectRequired, _displayedItems, _newItems,
            _transitionController.IsPlayingIntroTransition,
            _transitionController.IsMapOpen, _itemsController, _gridItemConfigLoader, this);
        _uiController.ShowUI(handle, _cancellationToken).Forget();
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
        _joystickController.SetJoystickEnabled(!isOpen);
        bool wasOpen = _gridItemDropScreenArea.HasValue;
        ForgetDropArea();
        if (!isOpen)
        {
            Close();
            return;
        }

        var area = _gridController.AddGridItemDropScreenArea(screenArea);
        _gridItemDropScreenArea = new(area);
        _gridItemDropScreenAreaSubscriptions = new(area.State.Subscribe(HandleDropArea));
        if (wasOpen) _draggableCameraController.FitView();
        else _homeAnalyticsController.SendOpenItemInventory(hasNotificationIcon);
    }

    void ItemInventoryUIHandle.ICallbacks.OnIsInBuilderModeChanged(bool isInBuilderMode)
    {
        _gridController.SetBuilderMode(isInBuilderMode);
        PopCamera();
        if (isInBuilderMode)
            _draggableCameraHandle = _draggableCameraController.PushDraggableCamera(
                _playerCharacterController.GetCharacterPosition().GetOrElse(Vector3.Zero));
    }

    void ItemInventoryUIHandle.ICallbacks.OnButtonVisible(bool isVisible) => _isInventoryButtonVisible = isVisible;

    private void ForgetDropArea()
    {
        foreach (var area in _gridItemDropScreenArea) _gridController.RemoveGridItemDropScreenArea(area);
        foreach (var subscription in _gridItemDropScreenAreaSubscriptions) subscription.Dispose();
        (_gridItemDropScreenArea, _gridItemDropScreenAreaSubscriptions) = (default, default);
    }

    private void Close()
    {
        _itemInventoryController.ItemsSeen();
        UpdateNewItems();
        _homeAnalyticsController.SendCloseItemInventory();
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
        if (isWithinScrollRect)
        {
            if (!_hasCreatedTemporaryGridItem) return;
            _gridController.DiscardTemporaryGridItem();
            _hasCreatedTemporaryGridItem = false;
            PreviewEnter(itemConfig.Id);
            return;
        }

        _isUIHoverEffectRequired.Value = false;
        if (_hasCreatedTemporaryGridItem)
        {
            _gridController.MoveTemporaryGridItem(screenPosition);
            return;
        }

        PreviewExit(itemConfig.Id, removesEmpty: false);
        _hasCreatedTemporaryGridItem = true;
        _gridController.CreateTemporaryGridItem(itemConfig, gridItemConfig, screenPosition);
    }

    void ItemInventoryUIHandle.ICallbacks.OnDropItem(IItemConfig itemConfig)
    {
        if (_hasCreatedTemporaryGridItem)
        {
            if (_gridController.PlaceOrDiscardTemporaryGridItem())
            {
                _homeAnalyticsController.SendPlaceItemFromInventory(itemConfig.Id);
                _itemInventoryController.RemoveItem(itemConfig.Id);
            }
            else
            {
                PreviewEnter(itemConfig.Id);
            }
        }

        _hasCreatedTemporaryGridItem = false;
        _isUIHoverEffectRequired.Value = false;
    }

    // ---- into the drawer -------------------------------------------------------------------------------------------

    private void HandleDropArea(GridItemDropScreenAreaState state)
    {
        _isUIHoverEffectRequired.Value = state.LastAction == GridItemDropScreenAreaAction.Enter;
        foreach (var (itemId, guid) in (state.ItemId, state.Guid).Join())
        {
            switch (state.LastAction)
            {
                case GridItemDropScreenAreaAction.Drop:
                    _isUIHoverEffectRequired.Value = false;
                    _gridController.DestroyGridItem(guid);
                    _itemInventoryController.AddItem(itemId, isNewItem: false, 1);
                    _homeAnalyticsController.SendStoreItemInInventory(itemId);
                    break;
                case GridItemDropScreenAreaAction.Exit:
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

    private int FindDisplayed(ItemId itemId)
    {
        for (int i = 0; i < _displayedItems.Count; i++)
            if (_displayedItems[i].Id == itemId) return i;
        return -1;
    }

    private void UpdateNewItems()
    {
        _newItems.Clear();
        foreach (var item in _saveStateController.GetCurrentState().NewInventoryItems) _newItems.Add(item);
    }
}
