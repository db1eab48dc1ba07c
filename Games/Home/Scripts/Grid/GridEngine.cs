/*
 * Keeps a holder in the scene for the things on the grid, under the text of their identifier, and
 * turns cells into world places and back. Setup stores the camera controller and the callbacks and
 * gathers the sections; until then the code that needs them does nothing. AddItem creates and
 * registers a holder, later calls reach it through Find, and RemoveItem destroys it. Calls for an
 * unknown thing are mostly ignored or return nothing. Wall colliders are rebuilt at each update,
 * while placement marks are reused.
 */
namespace Quandrel.Home.Grid;

using System.Numerics;
using Quandrel.Application;
using Quandrel.Home.Grid.WaypointableItem;
using Quandrel.Runtime;
using Quandrel.Shared.Camera;
using Quandrel.Utils;
using R3;

/// <summary>Shows what stands on the grid and finds it again.</summary>
public sealed partial class GridEngine : Component, IGridEngine
{
    public required GridCells _grid;
    public required Transform _itemsContainer;
    public required Transform _gridColliderContainer;
    public required Template<GridItemHolder> _gridItemHolderTemplate;
    public required Template _positivePlacementIndicatorTemplate, _negativePlacementIndicatorTemplate;
    public required Transform _placementIndicatorContainer;
    public required Template<BoxCollider> _gridColliderTemplate;
    public required VirtualCamera _closeupCamera;

    /// <summary>
    /// Keyed by the identifier's text, which the picking code turns back into an identifier.
    /// AddItem and RemoveItem keep it in step with the scene.
    /// </summary>
    private readonly Dictionary<string, GridItemHolder> _items = [];
    private readonly List<BoxCollider> _gridColliders = [];
    /// <summary>
    /// Pools in which the index counts: the first mark of an update takes entry 0, the next entry
    /// 1.
    /// </summary>
    private readonly List<SceneObject> _positivePlacementIndicators = [], _negativePlacementIndicators = [];
    private Option<ICameraController> _cameraController;
    private Option<IGridEngineCallbacks> _callbacks;

    public void Setup(ICameraController cameraController, IGridEngineCallbacks callbacks)
    {
        (_cameraController, _callbacks) = (new(cameraController), new(callbacks));
        // Must run before the first SetupGridSection, which searches the list of visuals filled
        // here.
        SetupSections();
    }

    // ---- things ----------------------------------------------------------------------------------------------------

    public Task AddItem(
        ShortGuid guid, IGridItemConfig gridItemConfig, GridPosition position, GridRotation rotation, AssetReference<Template> templateReference,
        CancellationToken ct)
    {
        // The checks stand before the holder is created, so a cancelled or refused call leaves
        // nothing behind in the scene.
        if (ct.IsCancellationRequested) return Task.FromCanceled(ct);
        string key = guid.ToString() ?? throw new ArgumentException("A thing without an identifier cannot be found again.", nameof(guid));
        // A second holder under the same key could not be registered, and no later call would
        // reach it.
        if (_items.ContainsKey(key)) throw new ArgumentException($"\"{gridItemConfig.Id}\" stands in the home already.", nameof(guid));
        var turn = Angles3.ToRotation(rotation.ToEngineVector3());
        var holder = _gridItemHolderTemplate.Create(AnchorOf(position, gridItemConfig, rotation), turn, _itemsContainer.Object);
        _items.Add(key, holder);
        // Comes before the search for the trigger, which looks among the components of the loaded
        // item.
        holder.LoadItem(templateReference, gridItemConfig);
        foreach (var trigger in holder.GetLoadedGridItemComponent<PlayerColliderTriggerBehaviour>())
            trigger.IsPLayerInTrigger.Subscribe(isInside => ReportPlayer(guid, isInside)).RegisterTo(holder.DestroyToken);
        // The work is done by now; the method awaits nothing.
        return Task.CompletedTask;
    }

    /// <summary>
    /// Nothing comes back in two cases that the caller cannot tell apart: the thing is not there,
    /// or it has no such component.
    /// </summary>
    public Option<TComponent> GetItemComponent<TComponent>(ShortGuid guid) where TComponent : class =>
        Find(guid).FlatMap(static holder => holder.GetLoadedGridItemComponent<TComponent>());

    public void RemoveItem(ShortGuid guid)
    {
        // Destroyed before the key goes, because Find needs the key; the other way round the
        // holder would stay in the scene with nothing pointing to it. The key is removed even if
        // Find gives no holder.
        foreach (var holder in Find(guid)) holder.Object.Destroy();
        foreach (string key in guid.ToStringOption()) _items.Remove(key);
    }

    public Option<Transform> GetItemTransform(ShortGuid guid) => Find(guid).Map(static holder => holder.Transform);

    public void SetItemFloating(ShortGuid guid, bool isFloating)
    {
        foreach (var item in GetItemComponent<GridItemBehaviour>(guid)) item.SetFloating(isFloating);
    }

    public void InteractWithItem(ShortGuid guid)
    {
        foreach (var item in GetItemComponent<IInteractableItem>(guid)) item.Interact();
    }

    /// <summary>
    /// A thing without a spawn effect counts as finished at once, so callers can await this for any
    /// thing.
    /// </summary>
    public Task PlayItemSpawnEffect(ShortGuid guid, CancellationToken ct) =>
        GetItemComponent<IItemSpawnEffect>(guid).Match(effect => effect.PlaySpawnEffect(ct), static () => Task.CompletedTask);

    public void PlayItemRemoveEffect(ShortGuid guid)
    {
        foreach (var effect in GetItemComponent<IItemRemoveEffect>(guid)) effect.PlayRemoveEffect();
    }

    public Option<IWaypointableItem> GetWaypointTargetForItem(ShortGuid guid) => GetItemComponent<IWaypointableItem>(guid);

    public async Task ActivateCloseUpCamera(ShortGuid guid, CancellationToken ct)
    {
        foreach (var holder in Find(guid))
        {
            // The target is set before the camera is applied, so the blend already heads for this
            // thing. The task ends when the blend does, or at once if the thing or the camera
            // controller is missing.
            _closeupCamera.Follow = _closeupCamera.LookAt = holder.Transform;
            foreach (var cameras in _cameraController)
            {
                cameras.ApplyCamera(_closeupCamera);
                await cameras.WaitForBlending(ct);
            }
        }
    }

    // ---- places ----------------------------------------------------------------------------------------------------

    public Vector3 GridToWorldPosition(GridPosition gridPosition) => _grid.CellToWorld(gridPosition);

    /// <summary>
    /// The way back from AnchorOf: takes the half size off again and looks for the cell of the
    /// lowest corner. It needs the rotation that the thing stands in, or the wrong half is taken
    /// off.
    /// </summary>
    public Option<GridPosition> GetItemCurrentMinGridPosition(ShortGuid guid, IGridItemConfig gridItemConfig, GridRotation gridRotation) =>
        Find(guid).Map(holder => NearestCell(holder.Place - ToMiddle(gridItemConfig, gridRotation)));

    public void SetItemToPreciseScreenPositionOnYPlane(ShortGuid guid, Vector2Int screenPosition)
    {
        // Follows the finger freely, without snapping to cells. If no floor is found under the
        // point, the thing stays where it is.
        foreach (var holder in Find(guid))
            foreach (var point in FindFloor(screenPosition)) holder.MoveTo(KeepOutOfWalls(point, holder.HalfFloor(_grid.CellSize)));
    }

    public void SnapItemToGridPosition(ShortGuid guid, GridPosition gridPosition, IGridItemConfig gridItemConfig, GridRotation gridRotation)
    {
        foreach (var holder in Find(guid)) holder.SnapTo(AnchorOf(gridPosition, gridItemConfig, gridRotation));
    }

    public void AnimateToItemRotation(ShortGuid guid, GridRotation gridRotation)
    {
        foreach (var holder in Find(guid)) holder.TurnTo(gridRotation);
    }

    public void AnimateFailedRotation(ShortGuid guid, GridRotateDirection direction)
    {
        foreach (var holder in Find(guid)) holder.RefuseTurn(direction);
    }

    public void AnimatePresetItemAppear(ShortGuid guid)
    {
        foreach (var holder in Find(guid)) holder.Appear();
    }

    // ---- walls and marks -------------------------------------------------------------------------------------------

    public void UpdateGridColliders(IEnumerable<GridBox> colliderBoxes)
    {
        // Old colliders are destroyed before new ones are made, so an empty sequence leaves no
        // walls.
        foreach (var collider in _gridColliders) collider.Object.Destroy();
        _gridColliders.Clear();
        foreach (var box in colliderBoxes)
        {
            var collider = _gridColliderTemplate.Create(_gridColliderContainer.Object);
            // Turns a number of cells into a length with the conversion meant for positions, which
            // fits as long as cell (0, 0, 0) lies at the zero point. With cells of 1, a box at X 2
            // that is 3 wide gets its centre at 3.5.
            var size = _grid.CellToWorld(new(box.Size.X, box.Size.Y, box.Size.Z));
            (collider.Centre, collider.Size) = (_grid.CellToWorld(box.Position) + size / 2, size);
            _gridColliders.Add(collider);
        }
    }

    public void UpdatePlacementIndicators(IEnumerable<(GridPosition Position, bool IsFree)> indicators)
    {
        // Both kinds are counted apart, as each has its own pool. With 4 free marks standing, an
        // update with 2 free cells moves the first two and destroys the rest; an empty update
        // removes all marks.
        int free = 0, blocked = 0;
        foreach (var (cell, isFree) in indicators)
        {
            if (isFree) Mark(cell, free++, _positivePlacementIndicators, _positivePlacementIndicatorTemplate);
            else Mark(cell, blocked++, _negativePlacementIndicators, _negativePlacementIndicatorTemplate);
        }

        Shorten(_positivePlacementIndicators, free);
        Shorten(_negativePlacementIndicators, blocked);
    }

    private void Mark(GridPosition cell, int number, List<SceneObject> pool, Template template)
    {
        var size = _grid.CellSize;
        var place = _grid.CellToWorld(cell) + new Vector3(size.X / 2, 0, size.Z / 2);
        // The numbers rise by one from 0, so a number beyond the pool is exactly its next index,
        // and Add puts the mark there.
        if (number < pool.Count) pool[number].Transform.Position = place;
        else pool.Add(template.Create(place, Quaternion.Identity, _placementIndicatorContainer.Object));
    }

    private static void Shorten(List<SceneObject> pool, int count)
    {
        // Destroyed first, since RemoveRange merely forgets them. The count is never above the
        // pool's length here, because Mark has grown the pool to at least that many.
        for (int i = count; i < pool.Count; i++) pool[i].Destroy();
        pool.RemoveRange(count, pool.Count - count);
    }

    private Option<GridItemHolder> Find(ShortGuid guid)
    {
        // An identifier without text, an unknown one and a null holder all end in nothing, so
        // callers loop over the result instead of checking it.
        foreach (string key in guid.ToStringOption())
            if (_items.TryGetValue(key, out var holder) && holder != null) return new(holder);
        return default;
    }

    /// <summary>
    /// Holders stand at the middle of their floor, cells are given by their lowest corner. With
    /// cells of 1 and cell (3, 0, 5) at the same point in the world, a thing of 2 by 1 is put at
    /// (4, 0, 5.5).
    /// </summary>
    private Vector3 AnchorOf(GridPosition cell, IGridItemConfig config, GridRotation rotation) =>
        _grid.CellToWorld(cell) + ToMiddle(config, rotation);

    /// <summary>From the lowest corner of a thing's cells to the middle of its floor.</summary>
    private Vector3 ToMiddle(IGridItemConfig config, GridRotation rotation)
    {
        // Uses the size after turning: if 3 by 1 becomes 1 by 3, the offset goes from (1.5, 0,
        // 0.5) to (0.5, 0, 1.5) with cells of 1.
        var size = config.Size.Turned(rotation);
        return new(_grid.CellSize.X * size.X / 2, 0, _grid.CellSize.Z * size.Z / 2);
    }

    /// <summary>
    /// Half a cell is added so that the closest corner wins, not the cell the point lies in: with
    /// cells of 1, 2.6 becomes 3.1 and gives cell 3, while 2.4 becomes 2.9 and gives cell 2. It
    /// also keeps a corner a hair below its cell from slipping into the one before.
    /// </summary>
    private GridPosition NearestCell(Vector3 corner) => _grid.WorldToCell(corner + _grid.CellSize / 2);

    private void ReportPlayer(ShortGuid guid, bool isInside)
    {
        // Before Setup there are no callbacks, and what the trigger reports is dropped.
        foreach (var callbacks in _callbacks)
        {
            if (isInside) callbacks.OnPlayerColliderTriggerEnter(guid);
            else callbacks.OnPlayerColliderTriggerExit(guid);
        }
    }
}
