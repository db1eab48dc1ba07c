/*
 * Drives two kinds of drag through the loaded engine. A thing that already stands in the home goes
 * from OnPointerDown through OnDrag to OnPointerUp, and its place is stored when it is let go. A
 * thing from the drawer is created, moved, and then placed or discarded, and gets its record only
 * when it is placed. Both show their preview through ShowRoom and clear it through EndDrag. The
 * nested loops over options are guards: where a config, the engine or a cell is missing, the body
 * doesn't run.
 */
namespace Quandrel.Home.Grid;

using System.Numerics;
using Quandrel.Application.Items;
using Quandrel.Home.Grid.SaveState.Commands;
using Quandrel.Runtime;
using Quandrel.Utils;
using R3;

/// <summary>How the player picks things up, drags, drops and turns them, and brings them out of the drawer.</summary>
public sealed partial class GridController
{
    private readonly List<GridItemDropScreenArea> _gridItemDropScreenAreas = [];
    private readonly ReactiveProperty<Option<ShortGuid>> _tooltipItem = new();
    private readonly ReactiveProperty<bool> _hasPickedUpAnItem = new(false);
    /// <summary>
    /// Set by both kinds of drag. While it has a value, MayPlayerSpend keeps coins from flowing
    /// into a section.
    /// </summary>
    private readonly ReactiveProperty<Option<IGridItemConfig>> _currentlyDraggedItem = new();
    private readonly ReactiveProperty<Option<GridPosition>> _carriedOver = new();
    private readonly ReactiveProperty<bool> _isDraggedItemPlaceable = new(false);
    private readonly ReactiveProperty<Option<Vector2Int>> _temporaryItemDragScreenPosition = new();
    /// <summary>
    /// Cell and rotation as they were at pick-up. A drop that doesn't fit goes back to this cell.
    /// </summary>
    private Option<(ShortGuid Guid, GridPosition Position, GridRotation Rotation)> _currentPickedUpItem;
    /// <summary>
    /// Set by the first move after a pick-up; on release it tells a drag from a tap.
    /// </summary>
    private bool _hasCurrentItemMoved;
    /// <summary>
    /// The cell and rotation that the preview was last worked out for, or null when no preview is
    /// up.
    /// </summary>
    private (GridPosition Cell, GridRotation Rotation)? _shownRoom;

    /// <summary>From where the held thing stands to the finger: whoever takes a wardrobe by its door keeps the door under the finger.</summary>
    private Vector2 _grip;

    /// <summary>
    /// The thing from the drawer while it is dragged. It has no record in the save state yet, so it
    /// doesn't count as standing anywhere.
    /// </summary>
    private Option<ShortGuid> _temporaryGridItem;

    public event Action? ItemRefused;

    public ReadOnlyReactiveProperty<Option<IGridItemConfig>> CurrentlyDraggedItem => _currentlyDraggedItem;
    public ReadOnlyReactiveProperty<Option<GridPosition>> CarriedOver => _carriedOver;

    // ---- touches ---------------------------------------------------------------------------------------------------

    void GridUIHandle.ICallbacks.OnPointerDown(Vector2Int screenPosition)
    {
        ClearTooltipItem();
        // Something may still be held when a new press comes. It is put down first, because
        // PickUpItem overwrites _currentPickedUpItem and the earlier thing would be left floating.
        DropCurrentItem(screenPosition);
        foreach (var guid in _loadedGridEngine.FlatMap(engine => engine.GetItemAtScreenPosition(screenPosition))) PickUpItem(guid, screenPosition);
    }

    void GridUIHandle.ICallbacks.OnDrag(Vector2Int screenPosition) => MoveCurrentItem(screenPosition);

    void GridUIHandle.ICallbacks.OnPointerUp(Vector2Int screenPosition)
    {
        DropCurrentItem(screenPosition);
        // A release without a drag has just made the item the tooltip item in DropCurrentItem, so
        // outside builder mode a tap uses it at once. After a drag there is no tooltip item and
        // nothing is used.
        if (!_isInBuilderMode.Value) UseTooltipItem();
    }

    void GridUIHandle.ICallbacks.OnRotateItemLeft() => RotateTooltipItem(GridRotateDirection.Left);

    void GridUIHandle.ICallbacks.OnRotateItemRight() => RotateTooltipItem(GridRotateDirection.Right);

    void GridUIHandle.ICallbacks.OnInteract() => UseTooltipItem();

    private void HandleJoystickTap(Vector2 screenPosition)
    {
        // Goes straight to the item under the tap, with no pick-up and no tooltip in between.
        foreach (var guid in _loadedGridEngine.FlatMap(engine => engine.GetItemAtScreenPosition(Vector2Int.Truncate(screenPosition))))
            InteractWithItem(guid, cancellationToken).Forget();
    }

    private void UseTooltipItem()
    {
        foreach (var guid in _tooltipItem.Value) InteractWithItem(guid, cancellationToken).Forget();
    }

    private void RotateTooltipItem(GridRotateDirection direction)
    {
        foreach (var guid in _tooltipItem.Value) RotateItem(guid, direction);
    }

    private void SetTooltipItem(ShortGuid guid) => _tooltipItem.Value = new(guid);

    private void ClearTooltipItem() => _tooltipItem.Value = default;

    // ---- what stands in the home -----------------------------------------------------------------------------------

    private void PickUpItem(ShortGuid guid, Vector2Int screenPosition)
    {
        ClearTooltipItem();
        // All three have to be there. The rotation comes from the saved record, so a thing that
        // has none yet can't be picked up.
        foreach (var (config, rotation, engine) in (GridItemConfigOf(guid), GetGridRotationInSaveState(guid), _loadedGridEngine).Join())
        {
            if (!config.CanBeMoved || _movementLockedItems.Contains(guid))
            {
                engine.AnimateFailedRotation(guid, GridRotateDirection.Right);      // shakes its head
                // A refused thing isn't recorded as held, so the drag and release that follow find
                // nothing to act on.
                continue;
            }

            foreach (var cell in engine.GetItemCurrentMinGridPosition(guid, config, rotation))
            {
                _hasCurrentItemMoved = false;
                _hasPickedUpAnItem.Value = true;
                _currentPickedUpItem = new((guid, cell, rotation));
                // With the item at (100, 80) and the finger at (110, 95) the grip is (10, 15).
                // When the finger then goes to (130, 95), MoveCurrentItem asks for (120, 80). If
                // the item has no place on the screen, the grip is zero.
                _grip = engine.GetItemScreenPosition(guid).Match(place => screenPosition - place, static () => default);
                engine.SetItemFloating(guid, true);
            }
        }
    }

    private void MoveCurrentItem(Vector2Int screenPosition)
    {
        foreach (var (guid, _, rotation) in _currentPickedUpItem)
            foreach (var (config, engine) in (GridItemConfigOf(guid), _loadedGridEngine).Join())
                foreach (var cell in engine.GetItemCurrentMinGridPosition(guid, config, rotation))
                {
                    _currentlyDraggedItem.Value = new(config);
                    // Shown at the first move, so a tap doesn't flash the grid. DropCurrentItem
                    // hides it under the same flag.
                    if (!_hasCurrentItemMoved) engine.ShowGridVisualization();
                    _hasCurrentItemMoved = true;
                    engine.SetItemToPreciseScreenPositionOnYPlane(guid, Vector2Int.Truncate(screenPosition - _grip));
                    // Areas are given the finger itself, without the grip. A thing that can't be
                    // stored is not passed to them, so no area takes it in and their Drop ignores
                    // it.
                    if (config.CanBeStored)
                        foreach (var area in _gridItemDropScreenAreas) area.Pass(screenPosition, config.Id, guid);
                    ShowRoom(engine, guid, config, cell, rotation);
                }
    }

    /// <summary>
    /// What is let go is put down, or back where it came from. Only then may a drop area take it away: so its place is stored in any case, and
    /// nothing is lost when no area wants it.
    /// </summary>
    private void DropCurrentItem(Vector2Int screenPosition)
    {
        foreach (var (guid, origin, rotation) in _currentPickedUpItem)
            foreach (var (config, engine) in (GridItemConfigOf(guid), _loadedGridEngine).Join())
                foreach (var cell in engine.GetItemCurrentMinGridPosition(guid, config, rotation))
                {
                    // Cleared before the areas and listeners below are told, so whatever they set
                    // off finds nothing held and can't drop the same item again.
                    _currentPickedUpItem = default;
                    _hasPickedUpAnItem.Value = false;
                    engine.SetItemFloating(guid, false);

                    bool fits = DoesItemFitAtPosition(guid, config, cell, rotation);
                    var target = fits ? cell : origin;
                    engine.SnapItemToGridPosition(guid, target, config, rotation);
                    Store(new MoveGridItemCommand(guid, target));
                    // Walks a copy, because a drop changes the state that an area publishes, and a
                    // subscriber may add or remove areas in answer.
                    foreach (var area in _gridItemDropScreenAreas.ToArray()) area.Drop(screenPosition, config.Id);

                    if (_hasCurrentItemMoved) engine.HideGridVisualization();
                    else SetTooltipItem(guid);
                    // A subscriber of a drop area may have taken the item away through
                    // DestroyGridItem, which forgets its config. Then it went into the area, and a
                    // place that didn't fit is no refusal.
                    bool isStillHere = GridItemConfigOf(guid).HasValue;
                    if (_hasCurrentItemMoved && !fits && isStillHere) ItemRefused?.Invoke();
                    EndDrag(engine);
                }
    }

    private void RotateItem(ShortGuid guid, GridRotateDirection direction)
    {
        foreach (var (config, rotation, engine) in (GridItemConfigOf(guid), GetGridRotationInSaveState(guid), _loadedGridEngine).Join())
        {
            var newRotation = rotation.Rotate(direction);
            // Asked for with the new rotation, because a turn can swap width and depth and so
            // shift the lowest cell.
            foreach (var cell in engine.GetItemCurrentMinGridPosition(guid, config, newRotation))
            {
                if (!DoesItemFitAtPosition(guid, config, cell, newRotation))
                {
                    engine.AnimateFailedRotation(guid, direction);
                    continue;
                }

                // The turn is stored as a direction, relative to the saved rotation from which
                // newRotation was worked out. The move is stored as well, since the lowest cell
                // may have changed with the turn.
                Store(new RotateGridItemCommand(guid, direction));
                Store(new MoveGridItemCommand(guid, cell));
                engine.AnimateToItemRotation(guid, newRotation);
                engine.SnapItemToGridPosition(guid, cell, config, newRotation);
            }
        }
    }

    // ---- what comes out of the drawer ------------------------------------------------------------------------------

    public void CreateTemporaryGridItem(IItemConfig itemConfig, IGridItemConfig gridItemConfig, Vector2Int screenPosition)
    {
        // One temporary item is tracked at a time. Without this, an earlier one would lose its
        // reference and its model and cached configs would stay behind.
        DiscardTemporaryGridItem();
        foreach (var engine in _loadedGridEngine)
            foreach (var cell in engine.GetClosestGridPositionToScreenPositionOnYPlane(screenPosition))
            {
                var guid = ShortGuid.New();
                string key = guid.ToString()!;
                // This way doesn't go through the private AddItem, which fills both caches for
                // other things, so it is done here. MoveTemporaryGridItem and the placement find
                // the config through them.
                _cachedItemConfigs.Add(key, itemConfig);
                _cachedGridItemConfigs.Add(key, gridItemConfig);
                // Not awaited, so the drag begins without waiting for the model to be added.
                engine.AddItem(guid, gridItemConfig, cell, NewItemRotation, itemConfig.Template, cancellationToken).Forget();
                _temporaryGridItem = new(guid);
                _currentlyDraggedItem.Value = new(gridItemConfig);
                _temporaryItemDragScreenPosition.Value = new(screenPosition);
                engine.ShowGridVisualization();
                ShowWhereItFits(engine, guid, gridItemConfig);
            }
    }

    public void MoveTemporaryGridItem(Vector2Int screenPosition)
    {
        foreach (var guid in _temporaryGridItem)
            foreach (var (config, engine) in (GridItemConfigOf(guid), _loadedGridEngine).Join())
            {
                engine.SetItemToPreciseScreenPositionOnYPlane(guid, screenPosition);
                _temporaryItemDragScreenPosition.Value = new(screenPosition);
                ShowWhereItFits(engine, guid, config);
            }
    }

    /// <summary>
    /// True means that the thing now has its record in the home. False means that it was taken away
    /// again, or that there was nothing to place.
    /// </summary>
    public bool PlaceOrDiscardTemporaryGridItem()
    {
        foreach (var guid in _temporaryGridItem)
            foreach (var (config, engine) in (GridItemConfigOf(guid), _loadedGridEngine).Join())
                foreach (var cell in engine.GetItemCurrentMinGridPosition(guid, config, NewItemRotation))
                {
                    if (!DoesItemFitAtPosition(guid, config, cell, NewItemRotation))
                    {
                        ItemRefused?.Invoke();
                        // Leads out of the loops to the discard below, which removes the item and
                        // ends the drag.
                        continue;
                    }

                    engine.SnapItemToGridPosition(guid, cell, config, NewItemRotation);
                    // Clears _temporaryGridItem, so a later discard can't remove what has been
                    // placed. The cached configs stay, as the thing now belongs to the home.
                    EndTemporaryDrag(engine);
                    Store(new AddGridItemCommand(guid, config.Id, cell, NewItemRotation));
                    return true;
                }

        DiscardTemporaryGridItem();
        return false;
    }

    public void DiscardTemporaryGridItem()
    {
        // Does nothing without a temporary item, which lets CreateTemporaryGridItem call it each
        // time.
        foreach (var (guid, engine) in (_temporaryGridItem, _loadedGridEngine).Join())
        {
            engine.RemoveItem(guid);
            EndTemporaryDrag(engine);
            ForgetConfigs(guid);
        }
    }

    private void ShowWhereItFits(IGridEngine engine, ShortGuid guid, IGridItemConfig config)
    {
        foreach (var cell in engine.GetItemCurrentMinGridPosition(guid, config, NewItemRotation))
            ShowRoom(engine, guid, config, cell, NewItemRotation);
    }

    private void EndTemporaryDrag(IGridEngine engine)
    {
        _temporaryGridItem = default;
        engine.HideGridVisualization();
        EndDrag(engine);
    }

    /// <summary>Looks again only where the thing has come over other cells: a home may hold hundreds of others.</summary>
    private void ShowRoom(IGridEngine engine, ShortGuid guid, IGridItemConfig config, GridPosition cell, GridRotation rotation)
    {
        if (_shownRoom == (cell, rotation)) return;
        _shownRoom = (cell, rotation);
        bool fits = DoesItemFitAtPosition(guid, config, cell, rotation);
        _isDraggedItemPlaceable.Value = fits;
        _carriedOver.Value = new(cell);
        engine.UpdatePlacementIndicators(GetPlacementIndicatorForItem(config, cell, rotation, fits));
    }

    private void EndDrag(IGridEngine engine)
    {
        // Without this reset, a new drag that begins over the same cell with the same rotation
        // would be skipped by ShowRoom and show no indicators.
        _shownRoom = null;
        _currentlyDraggedItem.Value = default;
        _carriedOver.Value = default;
        engine.UpdatePlacementIndicators([]);
    }

    // ---- what goes into it -----------------------------------------------------------------------------------------

    public IGridItemDropScreenArea AddGridItemDropScreenArea(RectInt screenArea)
    {
        var area = new GridItemDropScreenArea(screenArea);
        _gridItemDropScreenAreas.Add(area);
        return area;
    }

    /// <summary>
    /// Goes by reference, so the caller has to hand back the very object that
    /// AddGridItemDropScreenArea returned.
    /// </summary>
    public void RemoveGridItemDropScreenArea(IGridItemDropScreenArea area) =>
        _gridItemDropScreenAreas.RemoveAll(other => ReferenceEquals(other, area));

    private sealed class GridItemDropScreenArea(RectInt screenArea) : IGridItemDropScreenArea
    {
        /// <summary>
        /// The thing that is over the area at the moment, empty when there is none.
        /// </summary>
        private readonly ReactiveProperty<Option<ShortGuid>> _currentItem = new();
        private readonly ReactiveProperty<GridItemDropScreenAreaState> _state = new();

        public ReadOnlyReactiveProperty<GridItemDropScreenAreaState> State => _state;

        public void Pass(Vector2Int pointer, ItemId itemId, ShortGuid guid)
        {
            bool isInside = screenArea.Contains(pointer);
            // Reports changes, not positions. A pointer that goes outside, inside, inside, outside
            // gives Enter at the second step and Exit at the fourth.
            if (isInside == _currentItem.Value.HasValue) return;
            _state.Value = new(isInside ? GridItemDropScreenAreaAction.Enter : GridItemDropScreenAreaAction.Exit, itemId, guid);
            _currentItem.Value = isInside ? new(guid) : default;
        }

        public void Drop(Vector2Int pointer, ItemId itemId)
        {
            if (!screenArea.Contains(pointer)) return;
            foreach (var guid in _currentItem.Value)
            {
                _state.Value = new(GridItemDropScreenAreaAction.Drop, itemId, guid);
                // Ends the visit without an Exit, so the next thing that comes over the area gets
                // an Enter of its own.
                _currentItem.Value = default;
            }
        }
    }
}
