namespace Quandrel.FuseSprint;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>Dragging an item from cell to cell.</summary>
public sealed partial class GridManager
{
    private const float PlaceSeconds = 0.2f, PlaceHeight = 0.5f, PunchSeconds = 0.3f;

    private static readonly Vector3 PlacePunch = new(0.2f, -0.2f, 0.2f);

    public Cell? lastTappedCell, lastDraggedCell;
    public int tapCount;
    public Item? draggedItem;
    public List<SceneObject> placementIndicators = [];

    /// <summary>Where the pointer meets the plane of the grid.</summary>
    public Vector3 CursorHitPoint()
    {
        var ray = Stage.Current.ScreenRay(Input.Pointer.Position);
        float slope = Vector3.Dot(ray.Direction, Transform.Up);
        return MathF.Abs(slope) < 1e-6f ? ray.Origin : ray.At(Vector3.Dot(Transform.Position - ray.Origin, Transform.Up) / slope);
    }

    /// <summary>Shows below the dragged item whether it fits there.</summary>
    public void SetPlacementIndicators(Vector3Int coordinates)
    {
        if (draggedItem == null) return;
        bool fits = GetCell(coordinates) is { } cell && ItemCanBePlaced(draggedItem, cell);
        var template = fits ? placementIndicatorTemplate : placementIndicatorNegativeTemplate;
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
        item.Transform.TweenJump(cell.Transform.Position + ItemOffset(item), PlaceHeight, PlaceSeconds).OnComplete(() => PlayPlaceItemEffect(item));
        if (item.parentCell != null) item.parentCell.item = null;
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

    private void PlayPlaceItemEffect(Item item)
    {
        placeItemEffectTemplate.Create(item.Transform.Position, Quaternion.Identity).Transform.LocalScale = new(item.itemSize.X, 1, item.itemSize.Y);
        item.Transform.TweenPunchScale(PlacePunch, PunchSeconds, 1, 0.2f);
    }
}
