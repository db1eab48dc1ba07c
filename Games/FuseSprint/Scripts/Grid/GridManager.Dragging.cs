/*
 * Moves one item at a time with the pointer, driven by EditGrid. A press stores the item in
 * draggedItem, each later frame moves it and redraws the indicators, and a release either places
 * it or sends it back. The cells keep their old item during the drag and change only in
 * PlaceDraggedItemToEmptyCell, which is why ItemCanBePlaced lets the dragged item overlap its own
 * cells.
 */
namespace Quandrel.FuseSprint;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>Dragging an item from cell to cell.</summary>
public sealed partial class GridManager
{
    private const float PlaceSeconds = 0.2f, DragHeight = 0.05f, PlaceHeight = 0.5f, PunchSeconds = 0.3f;

    private static readonly Vector3 PlacePunch = new(0.2f, -0.2f, 0.2f);

    public Cell? lastTappedCell, lastDraggedCell;
    public int tapCount;
    public Item? draggedItem;
    public List<SceneObject> placementIndicators = [];

    /// <summary>Follows the pointer; to be called once in every frame in which the grid may be changed.</summary>
    public void EditGrid()
    {
        // Any raycast result from the event system ends the frame here, before the grid sees a
        // press or a release.
        if (UITest.GetEventSystemRaycastResults().Count > 0) return;
        var point = CursorHitPoint();
        if (draggedItem != null) Drag(draggedItem, point);
        if (Input.Pointer.IsPressed) TakeItem(GetCell(grid.WorldToCell(point)));
        // The pointer holds the middle of the item, but placing counts from its first cell. With
        // cells of size 1, an item two wide has an offset of 0.5: a pointer at x 2.3 gives 1.8, so
        // cell 1, and the item covers 1 and 2.
        if (Input.Pointer.IsReleased) LetGo(GetCell(grid.WorldToCell(point - ItemOffset(draggedItem))));
    }

    /// <summary>Where the pointer meets the plane of the grid.</summary>
    public Vector3 CursorHitPoint()
    {
        var ray = Stage.Current.ScreenRay(Input.Pointer.Position);
        float slope = Vector3.Dot(ray.Direction, Transform.Up);
        // A ray almost parallel to the plane would divide by nearly zero, so its origin stands in
        // for the hit.
        return MathF.Abs(slope) < 1e-6f ? ray.Origin : ray.At(Vector3.Dot(Transform.Position - ray.Origin, Transform.Up) / slope);
    }

    /// <summary>Shows below the dragged item whether it fits there.</summary>
    public void SetPlacementIndicators(Vector3Int coordinates)
    {
        if (draggedItem == null) return;
        bool fits = GetCell(coordinates) is { } cell && ItemCanBePlaced(draggedItem, cell);
        var template = fits ? placementIndicatorTemplate : placementIndicatorNegativeTemplate;
        // Adds to the list without emptying it; Drag calls RemovePlacementIndicators first, or
        // indicators would pile up with every frame.
        foreach (var covered in GetItemCells(coordinates, draggedItem.itemSize)) placementIndicators.Add(template.Create(covered.Object));
    }

    public void RemovePlacementIndicators()
    {
        foreach (var indicator in placementIndicators) indicator.Destroy();
        placementIndicators.Clear();
    }

    public void PlaceDraggedItemToEmptyCell(Cell cell)
    {
        if (draggedItem == null) return;
        var item = draggedItem;
        item.Object.SetParent(cell.Object);
        // The callback uses the local item, because draggedItem is already null when the jump
        // ends.
        item.Transform.TweenJump(cell.Transform.Position + ItemOffset(item), PlaceHeight, PlaceSeconds).OnComplete(() => PlayPlaceItemEffect(item));
        // Cleared apart from parentCells, which CreateItem leaves empty for an item put onto a
        // free cell.
        if (item.parentCell != null) item.parentCell.item = null;
        // The old cells must be freed before the new ones are claimed, since both may overlap:
        // moving from cells 0 and 1 to 1 and 2, the other order would empty cell 1 again.
        foreach (var left in item.parentCells) left.item = null;
        item.parentCell = cell;
        item.parentCells = GetItemCells(cell.coordinates, item.itemSize);
        foreach (var covered in item.parentCells) covered.item = item;
        draggedItem = null;
    }

    public void PutDraggedBackToParentCell()
    {
        if (draggedItem == null || draggedItem.parentCell == null) return;
        var item = draggedItem;
        item.Transform.TweenMove(item.parentCell.Transform.Position + ItemOffset(item), PlaceSeconds).OnComplete(() => PlayPlaceItemEffect(item));
        draggedItem = null;
    }

    private void Drag(Item item, Vector3 point)
    {
        item.Transform.Position = point + Vector3.UnitY * DragHeight;
        var coordinates = grid.WorldToCell(point - ItemOffset(item));
        RemovePlacementIndicators();
        SetPlacementIndicators(coordinates);
        if (GetCell(coordinates) is { } cell) lastDraggedCell = cell;
    }

    private void TakeItem(Cell? cell)
    {
        if (cell == null) return;
        if (cell != lastTappedCell) tapCount = 0;
        lastTappedCell = cell;
        if (cell.item == null || cell.item.immovable) return;
        draggedItem = cell.item;
        ForOpenGround(static ground => ground.Appear());
    }

    private void LetGo(Cell? cell)
    {
        // A tap counts when press and release meet the same occupied cell; TakeItem starts again
        // from 0 on another cell.
        if (cell != null && cell == lastTappedCell && cell.item != null) tapCount++;
        if (draggedItem == null) return;
        RemovePlacementIndicators();
        if (cell != null && ItemCanBePlaced(draggedItem, cell)) PlaceDraggedItemToEmptyCell(cell);
        else PutDraggedBackToParentCell();
        // Still set at this point if the item has no parent cell, as PutDraggedBackToParentCell
        // then returns early.
        draggedItem = null;
        ForOpenGround(static ground => ground.Disappear());
    }

    private void ForOpenGround(Action<Ground> what)
    {
        foreach (var cell in cells)
            if (!cell.locked && cell.ground != null) what(cell.ground);
    }

    private void PlayPlaceItemEffect(Item item)
    {
        placeItemEffectTemplate.Create(item.Transform.Position, Quaternion.Identity).Transform.LocalScale = new(item.itemSize.X, 1, item.itemSize.Y);
        item.Transform.TweenPunchScale(PlacePunch, PunchSeconds, 1, 0.2f);
    }
}
