namespace Quandrel.Home.Grid;

using System.Numerics;
using Quandrel.Application.Items;
using Quandrel.Application.UI;
using Quandrel.Home.Grid.PlayerColliderTrigger;
using Quandrel.Home.Grid.WaypointableItem;
using Quandrel.Runtime;
using Quandrel.Utils;
using R3;

/// <summary>The one way to the home's grid: its sections, what stands on them, and building.</summary>
public interface IGridController
{
    /// <summary>Told of a thing that has come to stand in the scene.</summary>
    delegate void ItemAddedAndAppearedDelegate(ShortGuid guid, IGridItemConfig config, GridPosition position);

    /// <summary>Told of a thing that comes with a section, before it stands in the scene.</summary>
    delegate void PresetItemAddedDelegate(ShortGuid guid);

    event PresetItemAddedDelegate? PresetItemAdded;

    event ItemAddedAndAppearedDelegate? ItemAddedAndAppeared;

    /// <summary>Raised when something is let go where there is no room for it.</summary>
    event Action? ItemRefused;

    ReadOnlyReactiveProperty<Option<IGridItemConfig>> CurrentlyDraggedItem { get; }

    /// <summary>The lowest cell below what is carried.</summary>
    ReadOnlyReactiveProperty<Option<GridPosition>> CarriedOver { get; }

    ReadOnlyReactiveProperty<bool> IsInBuilderMode { get; }

    /// <summary>How far the player has scrolled the view of the builder, 0..1 on each axis.</summary>
    ReadOnlyReactiveProperty<Vector2> GridUIScrollPosition { get; }

    /// <summary>The section into which coins flow.</summary>
    Observable<Option<IGridSectionConfig>> CurrentDepositingSection { get; }

    void Setup();

    void SetBuilderMode(bool isBuilderModeActive);

    /// <summary>A locked thing cannot be picked up. The lock lasts for this visit.</summary>
    void SetItemMovementLocked(ShortGuid guid, bool isLocked);

    /// <summary>Makes a part of the screen take in what is dragged there.</summary>
    IGridItemDropScreenArea AddGridItemDropScreenArea(RectInt screenArea);

    void RemoveGridItemDropScreenArea(IGridItemDropScreenArea area);

    /// <summary>Absent without a grid in the scene.</summary>
    Option<Observable<UIState>> ShowUI();

    Task AddItemsFromSaveState(CancellationToken ct);

    /// <summary>The share of the builder's area that the screen shows on each axis.</summary>
    void SetVisibleGridUIScrollPortion(Vector2 portion);

    void SetGridUIScrollPosition(Vector2 scrollPosition);

    Option<TComponent> GetItemComponent<TComponent>(ShortGuid guid) where TComponent : class;

    void DestroyGridItem(ShortGuid guid);

    Option<IWaypointableItem> GetWaypointTargetForItem(ShortGuid guid);

    /// <summary>Something hangs on the pointer that is not part of the home yet.</summary>
    void CreateTemporaryGridItem(IItemConfig itemConfig, IGridItemConfig gridItemConfig, Vector2Int screenPosition);

    void MoveTemporaryGridItem(Vector2Int screenPosition);

    void DiscardTemporaryGridItem();

    /// <returns>True when it fits and has become a part of the home.</returns>
    bool PlaceOrDiscardTemporaryGridItem();

    void RegisterItemInteractionHandler(IItemInteractionHandler handler);

    void RegisterItemPlayerColliderTriggerHandler(IItemPlayerColliderTriggerHandler handler);

    Task ActivateCloseupCamera(ShortGuid guid, CancellationToken ct);

    Task AddItemWithSpawnEffect(ShortGuid guid, ItemId itemId, GridPosition position, CancellationToken ct);

    Task InteractWithItem(ShortGuid guid, CancellationToken ct);

    void RegisterSectionUnlockListener(ISectionUnlockListener listener);

    void UnregisterSectionUnlockListener(ISectionUnlockListener listener);

    /// <summary>Told of each section that opens.</summary>
    public interface ISectionUnlockListener
    {
        void StartOfSectionUnlock(IGridSectionConfig gridSectionConfig);

        /// <summary>Awaited when the section stands open and its neighbours have appeared.</summary>
        Task PostSectionUnlock(IGridSectionConfig gridSectionConfig, CancellationToken ct);
    }
}
