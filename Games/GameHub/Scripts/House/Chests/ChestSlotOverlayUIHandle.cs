/*
 * Carries what the chest overlay needs from the controller that opens it: the slots, the streams
 * for selection, highlight, hiding and adverts, and the services its boxes work with.
 * GameHubChestsController builds it, shows it and implements ICallbacks. ChestSlotOverlayUIRoot
 * subscribes to the streams in its Init and sends button presses back through the callbacks, so no
 * decision about a chest is taken here.
 */
namespace Quandrel.GameHub.House.Chests;

using Quandrel.Application.ChestUnlockSlots;
using Quandrel.Application.Highlight;
using Quandrel.Application.Time;
using Quandrel.Application.UI;
using Quandrel.Shared.Camera;
using Quandrel.Utils;
using R3;

/// <summary>The boxes over the chests of the house.</summary>
public sealed class ChestSlotOverlayUIHandle(
    IEnumerable<(IChestUnlockSlotHandle Handle, IChestSlot Slot)> chestSlots,
    Observable<Option<IChestUnlockSlotHandle>> selectedChestSlotItem,
    ReadOnlyReactiveProperty<bool> isOpenButtonHighlightRequired,
    Observable<bool> isHidden,
    ReadOnlyReactiveProperty<bool> isAdAvailable,
    ICameraController cameraController,
    ITimeController timeController,
    IHighlightController highlightController,
    ChestSlotOverlayUIHandle.ICallbacks callbacks) : UIHandle
{
    /// <summary>What the player may do with a chest.</summary>
    public interface ICallbacks
    {
        void OnStartOpen(IChestUnlockSlotHandle handle);

        void OnOpenNow(IChestUnlockSlotHandle handle);

        /// <summary>
        /// The controller answers by clearing the selection, and the box shrinks only when that
        /// comes back through SelectedChestSlotItem.
        /// </summary>
        void OnClose(IChestUnlockSlotHandle handle);

        /// <summary>True when the chest opens sooner.</summary>
        Task<bool> OnWatchAd(IChestUnlockSlotHandle handle, CancellationToken ct);
    }

    public override string AddressableKey => "GameHub/ChestSlotOverlayUI";

    public override bool IsBlockingLowerUI => false;

    /// <summary>
    /// Copied once, since the controller passes a lazy query over its own map. Clearing that map
    /// for a new scene does not change an overlay that already exists.
    /// </summary>
    public IReadOnlyList<(IChestUnlockSlotHandle Handle, IChestSlot Slot)> ChestSlots { get; } = [.. chestSlots];
    public Observable<Option<IChestUnlockSlotHandle>> SelectedChestSlotItem { get; } = selectedChestSlotItem;
    public ReadOnlyReactiveProperty<bool> IsOpenButtonHighlightRequired { get; } = isOpenButtonHighlightRequired;
    public Observable<bool> IsHidden { get; } = isHidden;
    public ReadOnlyReactiveProperty<bool> IsAdAvailable { get; } = isAdAvailable;
    public ICameraController CameraController { get; } = cameraController;
    public ITimeController TimeController { get; } = timeController;
    public IHighlightController HighlightController { get; } = highlightController;
    public ICallbacks Callbacks { get; } = callbacks;
}
