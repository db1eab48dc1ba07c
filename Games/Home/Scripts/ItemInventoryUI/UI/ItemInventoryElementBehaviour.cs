/*
 * Handles one place of the drawer: it shows an item or a placeholder, animates them, and turns
 * pointer events into scrolling and item callbacks. Setup has to come first, as without it no item
 * is loaded and no drag is passed on. An unlocked drag can scroll the list and lifts the item;
 * SetDragScrollLock stops both, and OnLateUpdate then reports the pointer in each frame of the
 * drag. Either way Report tells ICallbacks where the item is.
 */
namespace Quandrel.Home.ItemInventoryUI.UI;

using System.Numerics;
using Quandrel.Application.Items;
using Quandrel.Home.Grid;
using Quandrel.Runtime;
using Quandrel.Utils;

/// <summary>One place of the drawer. A drag on it scrolls the drawer until it has left it with the item.</summary>
public sealed class ItemInventoryElementBehaviour
    : Component, IDragPrepareHandler, IDragBeginHandler, IDragHandler, IDragEndHandler, IPointerClickHandler
{
    /// <summary>
    /// SamePlace is compared with a squared distance, so 1e-10 means places less than 0.00001
    /// apart.
    /// </summary>
    private const float Seconds = 0.2f, BumpSeconds = 0.3f, SamePlace = 1e-10f;

    /// <summary>Of its way back to its place, an item keeps so much from frame to frame.</summary>
    private const float FallBack = 0.7f;

    /// <summary>So high something hops that is pressed only: it wants to be dragged out.</summary>
    private const float Hop = 150;

    private static readonly Vector3 Bump = new(0.1f);

    public required InventoryItemButtonBehaviour _itemButton;
    public required InventoryItemPlaceholderBehaviour _itemPlaceholder;
    public required RectTransform _animationContainer;
    public required RectTransform _rectTransform;

    private Option<SetupData> _setupData;
    private Option<Vector2> _moveTarget;
    private bool _isDragScrollLocked, _isDragging;
    /// <summary>
    /// _grabbedAt is the pointer's Y on the screen at the start of the drag, _pull the item's
    /// present height above its place in units of the UI.
    /// </summary>
    private float _grabbedAt, _pull;

    public bool IsPLayingDisappearAnimation { get; private set; }

    public Transform GetItemButtonTransform() => _itemButton.Transform;

    public Transform GetItemPlaceholderTransform() => _itemPlaceholder.Transform;

    public Vector2 Size => _rectTransform.Size;

    public void Setup(SetupData setupData) => _setupData = new(setupData);

    // ---- what it shows ---------------------------------------------------------------------------------------------

    public void SetItemAndAmount(Option<ItemId> itemId, Option<int> amount)
    {
        // Asked before SetItem changes the item, so the amount is punched only for an item already
        // loaded here, not when the place gets another one.
        bool isSameItem = _itemButton.ItemConfig.Exists(config => itemId.Exists(id => id == config.Id));
        _itemButton.SetAmount(amount, withAnimation: isSameItem);
        SetItem(itemId);
    }

    public void SetItem(Option<ItemId> itemId)
    {
        Scale(_itemButton.Transform, itemId.HasValue ? 1 : 0);
        Scale(_itemPlaceholder.Transform, itemId.HasValue ? 0 : 1);
        foreach (var (id, setup) in (itemId, _setupData).Join()) _itemButton.SetItem(id, setup.ItemsController, setup.GridItemConfigLoader);
        if (!itemId.HasValue) _itemButton.ClearItem();
    }

    public void SetNotification(bool isNew) => _itemButton.ShowNotification(isNew);

    // ---- movements -------------------------------------------------------------------------------------------------

    public void SetPosition(Vector2 position)
    {
        _rectTransform.CompleteTweens();
        _rectTransform.AnchoredPosition = position;
        _moveTarget = new(position);
    }

    public void MoveToPosition(Vector2 position)
    {
        // A repeated call with the same target lets the running move go on instead of finishing it
        // with a jump.
        if (_moveTarget.Exists(target => Vector2.DistanceSquared(target, position) < SamePlace)) return;
        _rectTransform.CompleteTweens();
        _rectTransform.TweenAnchored(position, Seconds);
        _moveTarget = new(position);
    }

    public void PlayAppearAnimation() => Scale(_animationContainer, 1);

    public void PlayDisappearAnimation()
    {
        // The old tween has to be killed before the flag is set: if it was a disappearing one, its
        // OnKill would set the flag back to false.
        _animationContainer.KillTweens();
        IsPLayingDisappearAnimation = true;
        _animationContainer.TweenScale(0, Seconds).OnKill(() => IsPLayingDisappearAnimation = false);
    }

    public void PlayBumpAnimation()
    {
        _animationContainer.CompleteTweens();
        _animationContainer.TweenPunchScale(Bump, BumpSeconds, 10, 1);
    }

    // ---- drags -----------------------------------------------------------------------------------------------------

    public void SetDragScrollLock(bool isLocked) => _isDragScrollLocked = isLocked;

    public void OnDragPrepare(PointerEvent e)
    {
        foreach (var setup in _setupData) setup.ParentScrollRect.OnDragPrepare(e);
    }

    public void OnDragBegin(PointerEvent e)
    {
        _grabbedAt = e.Position.Y;
        foreach (var setup in _setupData) setup.ParentScrollRect.OnDragBegin(e);
    }

    public void OnDrag(PointerEvent e)
    {
        _isDragging = true;
        // The list scrolls only while unlocked and when its content is more than 1 unit wider than
        // its frame; the position is reported below in either case.
        foreach (var setup in _setupData)
            if (!_isDragScrollLocked && HasMoreToSee(setup.ParentScrollRect)) setup.ParentScrollRect.OnDrag(e);
        Report(e.Position);
    }

    public void OnDragEnd(PointerEvent e)
    {
        _isDragging = false;
        foreach (var setup in _setupData)
        {
            setup.ParentScrollRect.OnDragEnd(e);
            // Also called after a drag that only scrolled, so the receiver must know for itself
            // whether the item had left the drawer.
            foreach (var itemConfig in _itemButton.ItemConfig) setup.Callbacks.OnDropItem(itemConfig);
        }
    }

    public void OnPointerClick(PointerEvent e)
    {
        // Sets the height only; Pull lets it sink by frames from 150 to 105, 73.5 and so on, and
        // to 0 once it is at 1 or less.
        if (!_isDragging && _itemButton.ItemConfig.HasValue) _pull = Hop;
    }

    /// <summary>What is out of the drawer stays with the hand, also while the home glides along below it.</summary>
    protected override void OnLateUpdate()
    {
        if (_isDragging && _isDragScrollLocked) Report(Input.Pointer.Position);
        // Pixels become UI units: 300 pixels up at a scale factor of 2 lift the item by 150. When
        // there is no drag, the lock is on or no item is loaded, the 0 lets it sink back.
        Pull(_isDragging && !_isDragScrollLocked && _itemButton.ItemConfig.HasValue
            ? (Input.Pointer.Position.Y - _grabbedAt) / GameView.ScaleFactor : 0);
    }

    /// <summary>On its way out of the drawer an item rises with the hand; sideways it moves with the whole drawer.</summary>
    private void Pull(float height)
    {
        // At rest nothing is written. A pointer below the start gives a negative height, which
        // lets a raised item sink like 0 does.
        if (height <= 0 && _pull <= 0) return;
        _pull = height > 0 ? height : _pull > 1 ? _pull * FallBack : 0;
        ((RectTransform)_itemButton.Transform).AnchoredPosition = new(0, _pull);
    }

    /// <summary>A drawer that shows all of its places stays where it is under the hand.</summary>
    private static bool HasMoreToSee(ScrollView list) => list.Content.Width > list.Rect.Width + 1;

    private void Report(Vector2 pointer)
    {
        // Until both configs are loaded there is nothing to report, so an early drag can only
        // scroll.
        foreach (var setup in _setupData)
            foreach (var (itemConfig, gridItemConfig) in (_itemButton.ItemConfig, _itemButton.GridItemConfig).Join())
                setup.Callbacks.OnDragItem(this, itemConfig, gridItemConfig, Vector2Int.Truncate(pointer));
    }

    private static void Scale(Transform part, float to)
    {
        // Killed rather than completed, so the part grows or shrinks from its present size.
        // PlayAppearAnimation thereby also ends a running disappearance.
        part.KillTweens();
        part.TweenScale(to, Seconds);
    }

    /// <summary>What places of the drawer have in common.</summary>
    public sealed class SetupData(
        IItemsController itemsController, IGridItemConfigLoader gridItemConfigLoader, ScrollView parentScrollRect, ICallbacks callbacks)
    {
        public IItemsController ItemsController { get; } = itemsController;
        public IGridItemConfigLoader GridItemConfigLoader { get; } = gridItemConfigLoader;
        public ScrollView ParentScrollRect { get; } = parentScrollRect;
        public ICallbacks Callbacks { get; } = callbacks;
    }

    /// <summary>Told of drags of items.</summary>
    public interface ICallbacks
    {
        void OnDragItem(ItemInventoryElementBehaviour element, IItemConfig itemConfig, IGridItemConfig gridItemConfig, Vector2Int screenPosition);

        void OnDropItem(IItemConfig itemConfig);
    }
}
