/*
 * Draws one box per chest slot and keeps it over its chest. Init creates the boxes first and then
 * subscribes to the handle's streams, while Idle starts the loop that places the boxes anew each
 * frame. At most one box is maximised, namely that of the selected slot, and the tutorial
 * highlight goes to its open button. Button presses go to the handle's callbacks, whose effects
 * return through the same streams.
 */
namespace Quandrel.GameHub.House.Chests;

using Quandrel.Application.ChestUnlockSlots;
using Quandrel.Application.Highlight;
using Quandrel.Application.UI;
using Quandrel.GameHub.UI;
using Quandrel.Runtime;
using Quandrel.Utils;
using R3;

/// <inheritdoc cref="ChestSlotOverlayUIHandle"/>
public sealed class ChestSlotOverlayUIRoot : UIRoot<ChestSlotOverlayUIHandle>
{
    private const float FadeTime = .3f;

    public required SceneObject _overlayContainer;
    public required CanvasGroup _overlayCanvasGroup;
    public required Template<ChestSlotOverlayBehaviour> _overlayTemplate;

    /// <summary>
    /// Filled once in Init with an entry for each slot of the handle; PlaceOverlays relies on that
    /// and indexes without a check.
    /// </summary>
    private readonly Dictionary<IChestUnlockSlotHandle, ChestSlotOverlayBehaviour> _overlays = [];
    /// <summary>
    /// Shared by the boxes, so that each one learns when a timer runs on any slot, not just on its
    /// own.
    /// </summary>
    private readonly ReactiveProperty<bool> _hasAnyRunningTimer = new(false);
    private Option<ChestSlotOverlayBehaviour> _maximisedOverlay;

    protected override void Init()
    {
        // Starts invisible, so that the first call of ShowHidden can fade the boxes in.
        _overlayCanvasGroup.Alpha = 0;
        foreach (var (handle, _) in UIHandle.ChestSlots)
            handle.EndTime.Subscribe(_ => _hasAnyRunningTimer.Value = UIHandle.ChestSlots.Any(static slot => slot.Handle.EndTime.HasOptionValue()))
                .RegisterTo(DestroyToken);
        foreach (var (handle, _) in UIHandle.ChestSlots) _overlays.Add(handle, CreateOverlay(handle));

        // Comes after the boxes are made, because the current selection may arrive on subscribing
        // and Select has to find its box.
        UIHandle.SelectedChestSlotItem.Subscribe(Select).RegisterTo(DestroyToken);
        // Skips the value that arrives on subscribing, or opening the overlay would already call
        // RemoveHighlight.
        UIHandle.IsOpenButtonHighlightRequired.Skip(1).Subscribe(HighlightOpenButton).RegisterTo(DestroyToken);
        // Repeated equal values are dropped, or each of them would start the fade again.
        UIHandle.IsHidden.OrLatest(IsBlockedByHigherUI).WhenNotLatest(UIHandle.IsOpenButtonHighlightRequired)
            .DistinctUntilChanged().Subscribe(ShowHidden).RegisterTo(DestroyToken);
    }

    protected override Task Idle(CancellationToken ct)
    {
        // Not awaited: the loop runs beside the idle task, and the same token ends both.
        PlaceOverlays(ct).Forget();
        return Wait.Cancelled(ct);
    }

    protected override bool HandleAndroidBackButton() => false;

    private ChestSlotOverlayBehaviour CreateOverlay(IChestUnlockSlotHandle handle)
    {
        var callbacks = UIHandle.Callbacks;
        var overlay = _overlayTemplate.Create(_overlayContainer);
        overlay.Setup(handle, UIHandle.TimeController, _hasAnyRunningTimer, UIHandle.IsAdAvailable);
        overlay.OpenNowButtonClicked += callbacks.OnOpenNow;
        overlay.StartOpenButtonClicked += callbacks.OnStartOpen;
        overlay.CloseButtonClicked += callbacks.OnClose;
        overlay.WatchAdButtonClicked += clicked => WatchAd(overlay, clicked).Forget();
        overlay.SetMinimized(true);
        return overlay;
    }

    private async Task WatchAd(ChestSlotOverlayBehaviour overlay, IChestUnlockSlotHandle handle) =>
        overlay.AdWatched(await UIHandle.Callbacks.OnWatchAd(handle, DestroyToken));

    /// <summary>After the cameras have moved, or the boxes would lag behind their chests.</summary>
    private async Task PlaceOverlays(CancellationToken ct)
    {
        while (true)
        {
            // A slot without a position leaves its box where it was, as the inner loop then runs
            // zero times.
            foreach (var (handle, slot) in UIHandle.ChestSlots)
                foreach (var position in slot.GetWorldPosition()) _overlays[handle].RectTransform.PlaceOver(position);
            await Wait.EndOfFrame(ct);
        }
    }

    private void ShowHidden(bool isHidden)
    {
        // An unfinished fade is stopped first, or two tweens would pull the alpha in opposite
        // directions.
        _overlayCanvasGroup.KillTweens();
        _overlayCanvasGroup.TweenFade(isHidden ? 0 : 1, FadeTime);
        // Touches change at once and not after the fade, so a box that is fading out can no longer
        // be pressed.
        _overlayCanvasGroup.BlocksTouches = !isHidden;
    }

    private void Select(Option<IChestUnlockSlotHandle> selected)
    {
        // All are minimised before one is maximised, which keeps a single box open when the
        // selection jumps from one chest to another.
        foreach (var overlay in _overlays.Values) overlay.SetMinimized(true);
        _maximisedOverlay = selected.FlatMap(handle => _overlays.GetValueOrDefault(handle).ToOption());
        foreach (var overlay in _maximisedOverlay) overlay.SetMinimized(false);
    }

    /// <summary>
    /// Works on the box that is maximised at this moment, so the selection must be set before the
    /// highlight is required. Without a maximised box nothing is highlighted.
    /// </summary>
    private void HighlightOpenButton(bool isRequired)
    {
        if (!isRequired) UIHandle.HighlightController.RemoveHighlight();
        else foreach (var overlay in _maximisedOverlay)
            UIHandle.HighlightController.Highlight(DestroyToken, LeaveHubUIRoot.LeaveOpenBeside(overlay.OpenButtonHighlightRect)).Forget();
    }
}
