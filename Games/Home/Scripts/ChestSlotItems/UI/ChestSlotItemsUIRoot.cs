/*
 * Makes, places and switches the overlays that float over the chest pedestals. Init ties the
 * handle's values to this screen, and only then does OnLateUpdate begin to create missing overlays
 * and move them over their items. Choosing a chest shrinks all overlays and enlarges that one,
 * remembered in _maximisedOverlay, on which the highlight and the hints to the player depend. A
 * single _hasAnyRunningTimer, worked out over all slots, is handed to each overlay so that it can
 * block its start button.
 */
namespace Quandrel.Home.ChestSlotItems.UI;

using System.Numerics;
using Quandrel.Application.Highlight;
using Quandrel.Application.UI;
using Quandrel.Runtime;
using Quandrel.Utils;
using Quandrel.Utils.Options;
using R3;

/// <summary>Keeps an overlay over every pedestal, and opens the one that the player has chosen.</summary>
public sealed class ChestSlotItemsUIRoot : UIRoot<ChestSlotItemsUIHandle>
{
    private const float FadeSeconds = .3f;

    public required RectTransform _itemOverlayContainer;
    public required CanvasGroup _itemOverlayCanvasGroup;
    public required Template<ChestSlotItemOverlay> _itemOverlayTemplate;

    /// <summary>From a pedestal's foot to where its overlay hangs.</summary>
    public float _itemHeight;

    private readonly Dictionary<IChestSlotItem, ChestSlotItemOverlay> _overlays = [];
    private readonly ReactiveProperty<bool> _hasAnyRunningTimer = new(false);
    private bool _isReady;
    private Option<ChestSlotItemOverlay> _maximisedOverlay;

    /// <summary>That of the chosen chest, if there is one.</summary>
    public Option<RectTransform> OpenBubble => _maximisedOverlay.Map(static overlay => overlay._bubbleRectTransform);

    /// <summary>The player looks at his home, and wonders where his first chest is.</summary>
    public bool IsFirstChestMissed => IsLookedAt && UIHandle.IsChestWithoutStand();

    /// <summary>Where a chest stands while no clock has been started.</summary>
    public Option<Vector3> WaitingChest => IsLookedAt && !_maximisedOverlay.HasValue && !_hasAnyRunningTimer.Value
        ? UIHandle.ChestSlots.FirstAsOption(static slot => slot.SlotHandle.HasChest.CurrentValue).FlatMap(static slot => slot.Item.GetWorldPosition())
        : default;

    /// <summary>
    /// The ready check comes first, so that whoever asks before Init is done gets a plain no; past
    /// half of its fade the screen counts as seen.
    /// </summary>
    private bool IsLookedAt => _isReady && _itemOverlayCanvasGroup.Alpha > .5f;

    protected override void Init()
    {
        _itemOverlayCanvasGroup.Alpha = 0;
        UIHandle.SelectedChestSlotItem.Subscribe(OnSelectedChestSlotItem).RegisterTo(DestroyToken);
        UIHandle.IsOpenButtonHighlightRequired.Subscribe(OnIsOpenButtonHighlightRequired).RegisterTo(DestroyToken);
        // Either reason hides the overlays, but not while the open button must be highlighted,
        // since the highlight needs it in sight.
        UIHandle.IsHidden.OrLatest(IsBlockedByHigherUI).WhenNotLatest(UIHandle.IsOpenButtonHighlightRequired).Subscribe(OnIsHidden)
            .RegisterTo(DestroyToken);

        // Also those that come later: only one timer may run at a time.
        foreach (var handle in UIHandle.ChestSlots) WatchTimer(handle);
        UIHandle.ChestSlots.ObserveAdd().Subscribe(added => WatchTimer(added.Value)).RegisterTo(DestroyToken);
        _isReady = true;
    }

    protected override Task Idle(CancellationToken ct) => Wait.Cancelled(ct);

    protected override bool HandleAndroidBackButton() => false;

    protected override void OnLateUpdate()
    {
        if (_isReady) UpdateBoxPositions();
    }

    private void UpdateBoxPositions()
    {
        // Without a camera nothing can be placed, and no overlay is made either.
        if (!UIHandle.CameraController.EngineCamera.HasValue) return;
        foreach (var handle in UIHandle.ChestSlots)
        {
            if (!_overlays.TryGetValue(handle.Item, out var overlay)) overlay = AddOverlay(handle);
            // An item without a position leaves its overlay where it was.
            foreach (var place in handle.Item.GetWorldPosition()) overlay._rectTransform.PlaceOver(place + new Vector3(0, _itemHeight, 0));
        }
    }

    private ChestSlotItemOverlay AddOverlay(ChestSlotItemHandle handle)
    {
        var overlay = _itemOverlayTemplate.Create(_itemOverlayContainer.Object);
        FindAndSetupSoundGenerators(overlay);
        overlay.Setup(handle, UIHandle.TimeController, _hasAnyRunningTimer, UIHandle.IsAdAvailable);
        overlay.OpenNowButtonClicked += UIHandle.Callbacks.OnOpenNow;
        overlay.StartOpenButtonClicked += UIHandle.Callbacks.OnStartOpen;
        overlay.CloseButtonClicked += UIHandle.Callbacks.OnClose;
        overlay.WatchAdButtonClicked += chosen => HandleAdWatched(chosen, DestroyToken).Forget();
        overlay.SetMinimized(true);
        return _overlays[handle.Item] = overlay;
    }

    /// <summary>
    /// A change of one end time looks over all slots anew, so a clock cleared on one chest does not
    /// reset the flag while another still has an end time. Subscribing reports the present value at
    /// once, which sets the flag for clocks already running. An end time that has passed still
    /// counts until it is emptied.
    /// </summary>
    private void WatchTimer(ChestSlotItemHandle handle) =>
        handle.SlotHandle.EndTime.Subscribe(_ => _hasAnyRunningTimer.Value =
            UIHandle.ChestSlots.Any(static slot => slot.SlotHandle.EndTime.CurrentValue.HasValue)).RegisterTo(DestroyToken);

    private void OnSelectedChestSlotItem(Option<ChestSlotItemHandle> selected)
    {
        // All are shrunk first, so that at most one is large, and an empty choice leaves none.
        foreach (var overlay in _overlays.Values) overlay.SetMinimized(true);
        _maximisedOverlay = default;
        foreach (var handle in selected)
        {
            // A chest whose overlay has not been made yet is passed over, and _maximisedOverlay
            // stays empty.
            if (!_overlays.TryGetValue(handle.Item, out var overlay)) continue;
            overlay.SetMinimized(false);
            _maximisedOverlay = new(overlay);
        }
    }

    private void OnIsHidden(bool isHidden)
    {
        _itemOverlayCanvasGroup.KillTweens();
        _itemOverlayCanvasGroup.TweenFade(isHidden ? 0 : 1, FadeSeconds);
    }

    private async Task HandleAdWatched(ChestSlotItemHandle handle, CancellationToken ct)
    {
        bool isShorter = await UIHandle.Callbacks.OnWatchAd(handle, ct);
        // Looked up by item after the wait, and told the answer in either case; the overlay itself
        // ignores a no.
        if (_overlays.TryGetValue(handle.Item, out var overlay)) overlay.AdWatched(isShorter);
    }

    private void OnIsOpenButtonHighlightRequired(bool isRequired)
    {
        // The highlight points at the button of the maximised overlay; with none open the request
        // has no effect.
        if (!isRequired) UIHandle.HighlightController.RemoveHighlight();
        else
            foreach (var overlay in _maximisedOverlay)
                UIHandle.HighlightController.Highlight(DestroyToken, new HighlightArea(overlay.OpenButtonHighlightRect, useTapIndicator: true))
                    .Forget();
    }
}
