/*
 * Carries what the drawer's screen reads and the callbacks through which it reports back.
 * ItemInventoryUIRoot subscribes to the reactive values and collections, fills its places from
 * DisplayedItems, and hands ItemsController and GridItemConfigLoader on to the elements it
 * creates. Nothing is worked out here: the constructor arguments are exposed as they come in.
 */
namespace Quandrel.Home.ItemInventoryUI.UI;

using Quandrel.Application.Items;
using Quandrel.Application.UI;
using Quandrel.Home.Grid;
using Quandrel.Runtime;
using Quandrel.Utils;
using R3;

/// <summary>The drawer's screen.</summary>
public sealed class ItemInventoryUIHandle(
    ReadOnlyReactiveProperty<Option<IGridItemConfig>> currentlyDraggedItem,
    ReadOnlyReactiveProperty<bool> isHoverEffectRequired,
    IReadOnlyReactiveCollection<(ItemId Id, int Amount)> displayedItems,
    IReadOnlyReactiveCollection<ItemId> newItems,
    ReadOnlyReactiveProperty<bool> isPlayingIntroTransition,
    Observable<bool> isMapOpen,
    IItemsController itemsController,
    IGridItemConfigLoader gridItemConfigLoader,
    ItemInventoryUIHandle.ICallbacks callbacks) : UIHandle
{
    public readonly ICallbacks Callbacks = callbacks;

    public override string AddressableKey => "Home/ItemInventory/UI";

    public override bool IsBlockingLowerUI => false;

    public ReadOnlyReactiveProperty<Option<IGridItemConfig>> CurrentlyDraggedItem { get; } = currentlyDraggedItem;
    public ReadOnlyReactiveProperty<bool> IsHoverEffectRequired { get; } = isHoverEffectRequired;
    /// <summary>
    /// The index of an entry is also its place in the drawer. An entry may stay listed with an
    /// amount below 1; the root then plays its disappearance.
    /// </summary>
    public IReadOnlyReactiveCollection<(ItemId Id, int Amount)> DisplayedItems { get; } = displayedItems;
    public IReadOnlyReactiveCollection<ItemId> NewItems { get; } = newItems;
    public ReadOnlyReactiveProperty<bool> IsPlayingIntroTransition { get; } = isPlayingIntroTransition;
    public Observable<bool> IsMapOpen { get; } = isMapOpen;
    public IItemsController ItemsController { get; } = itemsController;
    public IGridItemConfigLoader GridItemConfigLoader { get; } = gridItemConfigLoader;

    /// <summary>What the player does with the drawer.</summary>
    public interface ICallbacks
    {
        /// <summary>Also told when the open drawer has moved.</summary>
        /// <param name="screenArea">Where the open drawer takes things in.</param>
        void OnIsOpenChanged(bool isOpen, bool hasNotificationIcon, RectInt screenArea);

        /// <summary>
        /// Sent when the player toggles the drawer, not when it opens by itself for a dragged item.
        /// </summary>
        void OnIsInBuilderModeChanged(bool isInBuilderMode);

        /// <summary>
        /// isWithinScrollRect tells whether screenPosition lies in the root's drag target area.
        /// </summary>
        void OnDragItem(bool isWithinScrollRect, IItemConfig itemConfig, IGridItemConfig gridItemConfig, Vector2Int screenPosition);

        void OnDropItem(IItemConfig itemConfig);

        void OnButtonVisible(bool isVisible);
    }
}
