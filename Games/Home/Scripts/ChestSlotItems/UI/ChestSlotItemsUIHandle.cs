/*
 * Carries what the pedestal overlays need to ChestSlotItemsUIRoot: reactive values to watch,
 * services to use and callbacks to call. It has no logic of its own and only keeps what it is
 * given. State flows in through the properties, and the player's wishes flow back through
 * ICallbacks, where only the watched ad returns an answer.
 */
namespace Quandrel.Home.ChestSlotItems.UI;

using Quandrel.Application.Highlight;
using Quandrel.Application.Time;
using Quandrel.Application.UI;
using Quandrel.Runtime;
using Quandrel.Shared.Camera;
using Quandrel.Utils;
using R3;

/// <summary>The timers and bubbles over the pedestals.</summary>
public sealed class ChestSlotItemsUIHandle(
    IReadOnlyReactiveCollection<ChestSlotItemHandle> chestSlots,
    Observable<Option<ChestSlotItemHandle>> selectedChestSlotItem,
    ReadOnlyReactiveProperty<bool> isOpenButtonHighlightRequired,
    Observable<bool> isHidden,
    ReadOnlyReactiveProperty<bool> isAdAvailable,
    ICameraController cameraController,
    ITimeController timeController,
    IHighlightController highlightController,
    ChestSlotItemsUIHandle.ICallbacks callbacks) : UIHandle
{
    /// <summary>Is told what the player wants of a chest.</summary>
    public interface ICallbacks
    {
        /// <summary>
        /// Reached by the start button, which gives way to a blocked one while any slot has an end
        /// time.
        /// </summary>
        void OnStartOpen(ChestSlotItemHandle handle);

        void OnOpenNow(ChestSlotItemHandle handle);

        void OnClose(ChestSlotItemHandle handle);

        /// <returns>True when the chest takes less time now.</returns>
        Task<bool> OnWatchAd(ChestSlotItemHandle handle, CancellationToken ct);
    }

    public override string AddressableKey => "Home/ChestSlotItemsUI";
    public override bool IsBlockingLowerUI => false;

    /// <summary>
    /// The root makes an overlay for each entry, and also follows the end times of entries added
    /// later.
    /// </summary>
    public IReadOnlyReactiveCollection<ChestSlotItemHandle> ChestSlots { get; } = chestSlots;
    public Observable<Option<ChestSlotItemHandle>> SelectedChestSlotItem { get; } = selectedChestSlotItem;
    public ReadOnlyReactiveProperty<bool> IsOpenButtonHighlightRequired { get; } = isOpenButtonHighlightRequired;
    /// <summary>
    /// The root joins this with being covered by higher UI, and fades the overlays out when either
    /// holds.
    /// </summary>
    public Observable<bool> IsHidden { get; } = isHidden;
    public ReadOnlyReactiveProperty<bool> IsAdAvailable { get; } = isAdAvailable;
    public ICameraController CameraController { get; } = cameraController;
    public ITimeController TimeController { get; } = timeController;
    public IHighlightController HighlightController { get; } = highlightController;
    public ICallbacks Callbacks { get; } = callbacks;

    /// <summary>A chest has been won, and nothing stands there yet that could carry it.</summary>
    public required Func<bool> IsChestWithoutStand { get; init; }
}
