/*
 * Moves the drawer between its open, closed and hidden heights and reports its state through the
 * handle's callbacks. Init subscribes to the handle's values and the buttons; the rest reacts to
 * these. The player opens it through Toggle, which also sets builder mode, while
 * OpenForDraggedItem acts outside that mode; both go through SetToggled, which slides, stores
 * _isToggledOn and reports. HideImmediate, Hide and Show move the same _content for the intro
 * transition and the map, and leave _isToggledOn as it is.
 */
namespace Quandrel.Home.ItemInventoryUI.UI;

using Quandrel.Application.Items;
using Quandrel.Application.UI;
using Quandrel.Home.Grid;
using Quandrel.Runtime;
using Quandrel.Utils;
using R3;

/// <summary>The drawer: it slides up and down, and opens by itself for what is dragged. Its places have their own file.</summary>
public sealed partial class ItemInventoryUIRoot : UIRoot<ItemInventoryUIHandle>, ItemInventoryElementBehaviour.ICallbacks
{
    private const string ANIM_BOOL_IS_HOVER = "IsHover";
    private const string HintWhenEmpty = "Drag things here to put them away",
        Hint = "Drag things out into your home, and back in here", Source = "Chests and levels bring things";
    private const float SlideSeconds = 0.3f;

    public required Button _toggleButton;
    public required SceneObject _notificationSceneObject;
    public required Button _closeButton;

    /// <summary>Where things are put in. Not a part of what slides: it is measured before that.</summary>
    public required RectTransform _dragTargetArea;
    public required CanvasGroup _canvasGroup;

    /// <summary>What slides, and how high it then stands.</summary>
    public required RectTransform _content;
    public required RectTransform _locationOpenInventoryTop, _locationClosedInventoryTop, _locationHiddenInventoryTop;
    public required RectTransform _locationHiddenCloseButton, _locationShownCloseButton;
    public required Animator _animator;

    /// <summary>Tells what the drawer is for.</summary>
    public required Label _hint;

    /// <summary>
    /// _isInBuilderMode is set when the player opened the drawer himself. Open without it means
    /// that a dragged item opened it.
    /// </summary>
    private bool _isToggledOn, _isInBuilderMode;

    /// <summary>
    /// The area last sent out; OnLateUpdate compares with it to notice that the drawer has moved.
    /// </summary>
    private RectInt _reportedArea;

    protected override void Init()
    {
        _toggleButton.Clicked += Toggle;
        _closeButton.Clicked += Close;
        _scrollRect.Changed += _ => UpdateVisibleItems();
        FollowDisplayedItems();
        Follow(UIHandle.CurrentlyDraggedItem, OpenForDraggedItem);
        Follow(UIHandle.IsPlayingIntroTransition, isPlaying =>
        {
            if (isPlaying) HideImmediate();
        });
        Follow(UIHandle.IsMapOpen, isOpen =>
        {
            if (isOpen) Hide();
        });
        // A reactive property sends its current value on subscribing. Skip(1) drops that one, so
        // the transition counts here from its next change on.
        Follow(UIHandle.IsPlayingIntroTransition.Skip(1).OrLatest(UIHandle.IsMapOpen), isAway =>
        {
            if (!isAway) Show();
        });
        // Read from the field, because the subscription to the dragged item above runs at once and
        // may already have opened the drawer.
        _elementContainer.Object.SetActive(_isToggledOn);
        _closeButton.Object.SetActive(_isToggledOn);
        Follow(UIHandle.NewItems.ObserveCountChanged(notifyCurrentCount: true), _ => UpdateNotificationStatus());
        Follow(UIHandle.DisplayedItems.ObserveCountChanged(notifyCurrentCount: true), _ => ShowHint());
        Follow(UIHandle.IsHoverEffectRequired, isHovering => _animator.Set(ANIM_BOOL_IS_HOVER, isHovering));
    }

    protected override Task Idle(CancellationToken ct) => Wait.Cancelled(ct);

    protected override bool HandleAndroidBackButton()
    {
        if (_isToggledOn) _toggleButton.Click();
        return true;
    }

    void ItemInventoryElementBehaviour.ICallbacks.OnDragItem(
        ItemInventoryElementBehaviour element, IItemConfig itemConfig, IGridItemConfig gridItemConfig, Vector2Int screenPosition)
    {
        bool isWithin = _dragTargetArea.Contains(screenPosition);
        // Over the target area the drag may scroll the list; outside it the scrolling is locked.
        element.SetDragScrollLock(!isWithin);
        UIHandle.Callbacks.OnDragItem(isWithin, itemConfig, gridItemConfig, screenPosition);
    }

    void ItemInventoryElementBehaviour.ICallbacks.OnDropItem(IItemConfig itemConfig) => UIHandle.Callbacks.OnDropItem(itemConfig);

    // ---- with the camera -------------------------------------------------------------------------------------------

    private void HideImmediate()
    {
        _canvasGroup.Alpha = 0;
        // A slide still running would move the content away again from the position set next.
        _content.KillTweens();
        _content.Position = _content.Position with { Y = _locationHiddenInventoryTop.Position.Y };
        UIHandle.Callbacks.OnButtonVisible(false);
    }

    private void Hide() => Slide(_locationHiddenInventoryTop).OnComplete(() => UIHandle.Callbacks.OnButtonVisible(false));

    private void Show()
    {
        // Undoes the zero alpha of HideImmediate; after a plain Hide it changes nothing.
        _canvasGroup.Alpha = 1;
        Slide(_locationClosedInventoryTop).OnComplete(() => UIHandle.Callbacks.OnButtonVisible(true));
    }

    private Tween<float> Slide(RectTransform to)
    {
        // Every slide moves the same Y, so the earlier one has to end before the next begins.
        _content.KillTweens();
        return _content.TweenMoveY(to.Position.Y, SlideSeconds);
    }

    /// <summary>Who owns nothing yet would look for what he could drag.</summary>
    private void ShowHint() => _hint.Text =
        UIHandle.DisplayedItems.Count > 0 ? Hint
        : Scenes.Find<GridItemHolder>() != null ? HintWhenEmpty : Source;

    // ---- with the player -------------------------------------------------------------------------------------------

    private void Toggle()
    {
        // While something is dragged, OpenForDraggedItem decides about opening, and the buttons do
        // nothing.
        if (UIHandle.CurrentlyDraggedItem.CurrentValue.HasValue) return;
        // Comes first, since the steps below read the new _isToggledOn. The report sent from
        // within still carries the notification icon as it was before the toggle.
        SetToggled(!_isToggledOn);
        _isInBuilderMode = _isToggledOn;
        UIHandle.Callbacks.OnIsInBuilderModeChanged(_isToggledOn);
        ShowHint();
        UpdateNotificationStatus();
    }

    private void Close()
    {
        if (_isToggledOn) Toggle();
    }

    private void OpenForDraggedItem(Option<IGridItemConfig> dragged)
    {
        // Outside builder mode a storable item opens the drawer, and one that can't be stored, or
        // the end of the drag, closes it. In builder mode it stays open, so things can be dragged
        // out and back.
        if (!_isInBuilderMode) SetToggled(dragged.Exists(static config => config.CanBeStored));
    }

    private void SetToggled(bool isOn)
    {
        // Keeps repeated drag values from starting the slide and sending the report again.
        if (isOn == _isToggledOn) return;
        if (isOn)
        {
            // The content is switched on before the slide up, but off after the slide down, so it
            // stays in sight while moving.
            _elementContainer.Object.SetActive(true);
            _closeButton.Object.SetActive(true);
            UpdateVisibleItems();
        }

        Slide(isOn ? _locationOpenInventoryTop : _locationClosedInventoryTop).OnComplete(() =>
        {
            _elementContainer.Object.SetActive(isOn);
            UIHandle.Callbacks.OnButtonVisible(true);       // it may have been opened before it had come up
        });
        _closeButton.Rect.KillTweens();
        _closeButton.Rect.TweenLocalMoveY((isOn ? _locationShownCloseButton : _locationHiddenCloseButton).LocalPosition.Y, SlideSeconds)
            .OnComplete(() => _closeButton.Object.SetActive(isOn));
        // Must be set before ReportState, which sends this field.
        _isToggledOn = isOn;
        ReportState();
    }

    /// <summary>A window that gets another size moves the drawer. What is carried over it meanwhile would be counted twice.</summary>
    protected override void OnLateUpdate()
    {
        // A move during a drag isn't lost: _reportedArea keeps the old value, so the difference is
        // reported once the drag is over.
        if (_isToggledOn && DropArea != _reportedArea && !UIHandle.CurrentlyDraggedItem.CurrentValue.HasValue) ReportState();
    }

    private void ReportState()
    {
        _reportedArea = DropArea;
        UIHandle.Callbacks.OnIsOpenChanged(_isToggledOn, _notificationSceneObject.ActiveSelf, _reportedArea);
    }

    private RectInt DropArea
    {
        get
        {
            var area = _dragTargetArea.ScreenRect;
            // Both edges are cut to whole pixels before subtracting, so the right edge stays
            // exact: from 10.6 to 20.4 gives X 10 and width 10, where cutting the width 9.8 would
            // give 9.
            return new((int)area.X, (int)area.Y, (int)area.Right - (int)area.X, (int)area.Top - (int)area.Y);
        }
    }

    private void UpdateNotificationStatus()
    {
        _notificationSceneObject.SetActive(UIHandle.NewItems.Count > 0 && !_isToggledOn);
        // Bounded by both counts, since _elements can be longer, with empty places, or shorter,
        // where it hasn't grown yet. Places without an element get their mark from Fill later.
        for (int i = 0; i < UIHandle.DisplayedItems.Count && i < _elements.Count; i++)
            foreach (var element in _elements[i]) element.SetNotification(IsNew(UIHandle.DisplayedItems[i].Id));
    }

    private bool IsNew(ItemId itemId)
    {
        foreach (var item in UIHandle.NewItems)
            if (item == itemId) return true;
        return false;
    }

    /// <summary>
    /// Ties each subscription to DestroyToken, so no handler runs on a destroyed root.
    /// </summary>
    private void Follow<T>(Observable<T> values, Action<T> show) => values.Subscribe(show).RegisterTo(DestroyToken);
}
