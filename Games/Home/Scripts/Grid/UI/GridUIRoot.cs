/*
 * Connects the handle's streams to the widgets of the grid's screen and sends touches back to its
 * callbacks. Init sets up the handlers, then follows each stream until the object is destroyed;
 * after that the screen only reacts. The indicator is placed by both the drag handler and the
 * handle's temporary position, and the refusal note appears where the indicator was last.
 */
namespace Quandrel.Home.Grid;

using System.Numerics;
using Quandrel.Application.Items;
using Quandrel.Application.UI;
using Quandrel.Runtime;
using Quandrel.Utils;
using R3;

/// <summary>Hands the player's touches to the grid, scrolls the builder's view, and tells of the thing that was tapped.</summary>
public sealed class GridUIRoot : UIRoot<GridUIHandle>
{
    private const float IndicatorShowSeconds = 0.3f, IndicatorHideSeconds = 0.2f, RefusalSeconds = 2;

    public required GridItemInfoBubbleBehaviour _infoBubble;
    public required GridUIPointerHandler _pointerHandler;
    public required GridUIDragHandler _dragHandler;
    public required ScrollView _scrollRect;
    public required RectTransform _scrollRectContent;
    public required Image _gridItemFeedbackIndicator;

    /// <summary>Anchored at the lower left corner of the screen.</summary>
    public required RectTransform _gridItemFeedbackIndicatorTransform;

    /// <summary>Says beside the indicator why what is carried would go back to where it came from.</summary>
    public required SceneObject _noRoom;

    /// <summary>Says for a moment why what was let go stands nowhere. Anchored like the indicator.</summary>
    public required RectTransform _refusal;
    public Rgba canPlaceItemColor = new(0, 255, 0);
    public Rgba cannotPlaceItemColor = new(255, 0, 0);

    protected override void Init()
    {
        _gridItemFeedbackIndicatorTransform.LocalScale = _refusal.LocalScale = Vector3.Zero;
        _pointerHandler.Setup(UIHandle.Callbacks);
        _dragHandler.Setup(UIHandle.Callbacks);
        _infoBubble.Setup(UIHandle.Callbacks);
        Follow(UIHandle.TooltipItem, OnTooltipItem);
        Follow(UIHandle.HasPickedUpAnItem, hasPickedUpAnItem => _dragHandler.Enabled = hasPickedUpAnItem);
        // The upper anchor is the inverse of the visible portion: 0.5 gives 2, so the content is
        // twice as large as what is seen. Neither part of the portion may be zero.
        Follow(
            UIHandle.VisibleScrollRectPortion,
            portion => (_scrollRectContent.AnchorMin, _scrollRectContent.AnchorMax) = (Vector2.Zero, Vector2.One / portion));
        Follow(UIHandle.ForcedScrollPosition, position => _scrollRect.NormalizedPosition = position);
        Follow(UIHandle.IsInBuilderMode, isBuilding =>
        {
            if (!isBuilding) _infoBubble.Hide();
        });
        Follow(UIHandle.DragItemStatus, OnDragItemStatus);
        Follow(UIHandle.ItemRefused, _ => TellRefusal());
        Follow(UIHandle.TemporaryDragItemScreenPosition, position => position.Match(PlaceIndicator));
        Follow(_dragHandler.LastDragScreenPosition, PlaceIndicator);
        // Hooked up last, so that the first forced position is applied before scrolling is
        // reported.
        _scrollRect.Changed += UIHandle.Callbacks.OnScrollPositionChanged;
    }

    /// <summary>
    /// The screen has no end of its own and stays until it is cancelled.
    /// </summary>
    protected override Task Idle(CancellationToken ct) => Wait.Cancelled(ct);

    protected override bool HandleAndroidBackButton() => false;

    private void OnTooltipItem(Option<(IItemConfig Config, Transform Item)> tooltip)
    {
        if (!tooltip.HasValue) _infoBubble.Hide();
        // A tooltip that comes outside builder mode is dropped, not kept for later.
        foreach (var (config, item) in tooltip)
            if (UIHandle.IsInBuilderMode.CurrentValue) _infoBubble.Show(config, item);
    }

    private void OnDragItemStatus(Option<bool> status)
    {
        _gridItemFeedbackIndicator.Object.SetActive(status.HasValue);
        foreach (bool fits in status) _gridItemFeedbackIndicator.Colour = fits ? canPlaceItemColor : cannotPlaceItemColor;
        // Shown only for a present false; both a fit and no drag at all hide it.
        _noRoom.SetActive(status.Exists(static fits => !fits));
        _gridItemFeedbackIndicatorTransform.KillTweens();
        if (status.HasValue) _gridItemFeedbackIndicatorTransform.TweenScale(1, IndicatorShowSeconds).Ease(Ease.OutBack);
        else _gridItemFeedbackIndicatorTransform.TweenScale(0, IndicatorHideSeconds);
    }

    private void TellRefusal()
    {
        // The delayed shrinking of an earlier refusal would otherwise cut this one short.
        _refusal.KillTweens();
        var (place, half) = (_gridItemFeedbackIndicatorTransform.AnchoredPosition, _refusal.SizeDelta.X / 2);
        // Keeps the whole note in view: with a half width of 150 in a view 1000 wide, 40 becomes
        // 150 and 980 becomes 850. The view must be at least as wide as the note, or Clamp throws.
        _refusal.AnchoredPosition = place with { X = Math.Clamp(place.X, half, GameView.Width / GameView.ScaleFactor - half) };
        _refusal.LocalScale = Vector3.One;
        _refusal.TweenScale(0, IndicatorHideSeconds).Delay(RefusalSeconds);
    }

    /// <summary>
    /// Turns pixels into the units of the layout: at a scale factor of 2, pixel 600 lies at 300.
    /// </summary>
    private void PlaceIndicator(Vector2Int position) =>
        _gridItemFeedbackIndicatorTransform.AnchoredPosition = (Vector2)position / GameView.ScaleFactor;

    /// <summary>
    /// Ends the subscription with the object, so that no value reaches destroyed widgets. A
    /// reactive property hands over its current value on subscribing, so show may already run
    /// within Init.
    /// </summary>
    private void Follow<T>(Observable<T> values, Action<T> show) => values.Subscribe(show).RegisterTo(DestroyToken);
}
