/*
 * Tests and marks the cells under a carried item, and ends the carrying in one of three ways: onto
 * a cell, back to where it came from, or into the drawer. The pointer code calls MarkCells while
 * an item is carried; the three endings work on draggedItem and leave it null. An item keeps its
 * old cells until it is placed or stored, so putting it back changes nothing in the grid.
 */
namespace Home;

using System.Numerics;
using Quandrel.Runtime;
using Quandrel.Shared;

/// <content>Where a carried item fits, how it comes down, and how it is turned.</content>
public sealed partial class GridManager
{
    /// <summary>A large item can lie between two cells; this decides, so that turned on it comes back to where it was.</summary>
    private const float Nudge = .01f;

    private static readonly Vector3 LandingPunch = new(.2f, -.2f, .2f), LineLift = new(0, .5f, 0);

    /// <summary>On each cell that a carried item would cover, when it fits and when it does not.</summary>
    public required Template placementIndicatorTemplate, placementIndicatorNegativeTemplate;
    public required Template placeItemEffectTemplate;
    public List<SceneObject> placementIndicators = [];

    /// <summary>On the storage that a carried booster would feed, and the way there.</summary>
    public SceneObject? boostIndicator;
    public LineShape? boostIndicatorLine;
    public Transform? boostIndicatorTarget;

    /// <summary>How an item stood before it was turned; -1 for as it stands.</summary>
    public int lastRotIndex = -1;

    private Vector3Int markedAt;

    /// <summary>
    /// The footprint must have as many cells as the item covers: a 2 by 3 item needs six, and with
    /// fewer it is refused. Cells that the carried item itself still holds count as free, so it can
    /// move by one cell or turn on the spot.
    /// </summary>
    public bool ItemCanBePlaced(Item item, Cell? targetCell)
    {
        if (targetCell == null) return false;
        var footprint = GetItemCells(targetCell.coordinates, item.itemSize);
        return footprint.Count == item.itemSize.X * item.itemSize.Y &&
            footprint.TrueForAll(cell => !cell.locked && (cell.item == null || cell.item == draggedItem));
    }

    public void SetPlacementIndicators(Vector3Int coordinates)
    {
        if (draggedItem == null) return;
        bool fits = ItemCanBePlaced(draggedItem, GetCell(coordinates));
        var footprint = GetItemCells(coordinates, draggedItem.itemSize);
        foreach (var cell in footprint)
            placementIndicators.Add((fits ? placementIndicatorTemplate : placementIndicatorNegativeTemplate).Create(cell.Object));
        if (draggedItem is ResourceBooster booster && GetNearesItemToBoost(booster, footprint) is { } fed) ShowBoost(fed.Transform);
    }

    public void RemovePlacementIndicators()
    {
        foreach (var marker in placementIndicators) marker.Destroy();
        placementIndicators = [];
        ShowBoost(null);
    }

    /// <summary>
    /// The caller has checked that the item fits. Old cells are given up before new ones are taken,
    /// because the two footprints may overlap. Saving comes last, when drawer and cells agree, so
    /// that the stored home has the item once.
    /// </summary>
    public void PlaceDraggedItemToEmptyCell(Cell cell)
    {
        if (draggedItem == null) return;
        var item = draggedItem;
        if (draggedItemButton != null) TakeOutOfDrawer(draggedItemButton);
        else if (Menu != null) Menu.TempClose();
        Vacate(item);
        Occupy(item, cell);
        item.Object.SetParent(cell.Object);
        item.JumpTo(cell.Transform.Position + ItemOffset(item), () => Land(item));
        item.Initialize();
        draggedItem = null;
        SaveHomeState();
    }

    public void PutDraggedBackToParentCell()
    {
        if (draggedItem == null) return;
        var item = draggedItem;
        // Without a parent cell it came from the drawer. Its entry there goes only when it is
        // placed, so the carried object can be destroyed and nothing is lost.
        if (item.parentCell == null)
        {
            if (draggedItemButton != null) draggedItemButton.RestoreNormal().Forget();
            draggedItemButton = null;
            if (Menu != null) Menu.DeExtend(delay: false);
            item.Object.Destroy();
        }
        else
        {
            if (Menu != null) Menu.TempClose();
            if (lastRotIndex != -1) RotateByIndex(item, 0, restoreLast: true);
            item.SlideTo(item.parentCell.Transform.Position + ItemOffset(item), () => Land(item));
        }

        draggedItem = null;
    }

    public void AddDraggedItemToInventory()
    {
        if (draggedItem == null) return;
        string itemID = draggedItem.Object.Name;
        itemInventory.Add(new() { itemID = itemID, count = 1 });
        if (Menu != null) Menu.AddItem(itemID, AddFirstInList: true);
        Vacate(draggedItem);
        draggedItem.Object.DestroyNow();
        draggedItem = null;
        RefreshWays();
    }

    /// <summary>Turns what is lifted, carried or asked about. What does not fit when it is turned turns back.</summary>
    public void RotateItem(bool counterClockwise)
    {
        var item = itemToDrag != null ? itemToDrag : draggedItem;
        if (item == null && UIManager.Exists(out var screens)) item = screens.infoBubble.targetItem;
        if (item == null) return;
        // Only the first turn is remembered, so that after several turns the item can still go
        // back to how it stood.
        if (lastRotIndex == -1) lastRotIndex = item.rotationIndex;
        // The anchor is worked out from the position further down, and a hop or slide still under
        // way would falsify it.
        item.ComeToRest();
        RotateByIndex(item, counterClockwise ? -1 : 1, restoreLast: false);
        if (item == draggedItem)
        {
            // The anchor may stay the same while the footprint changes; without this, MarkCells
            // would keep the old markers.
            lastDraggedCell = null;
            return;
        }

        (draggedItem, itemToDrag) = (item, null);
        // With cells of size 1, a 2 by 1 item anchored at (3, 5) has its middle at (3.5, 5).
        // Turned to index 1, its anchor falls on (3.5, 4.5), and the nudge tips that to (4, 5).
        // The next turn gives (3.5, 5.5), and the opposite nudge tips it back to (3, 5).
        float nudge = item.rotationIndex % 2 == 0 ? -Nudge : Nudge;
        var anchor = GetCell(CoordinatesAt(item.Transform.Position - ItemOffset(item) + new Vector3(nudge, 0, nudge)));
        if (anchor != null && ItemCanBePlaced(item, anchor)) PlaceDraggedItemToEmptyCell(anchor);
        else PutDraggedBackToParentCell();
        lastRotIndex = -1;
    }

    /// <param name="restoreLast">Back to how it stood before it was turned.</param>
    public void RotateByIndex(Item item, int change, bool restoreLast)
    {
        int index = item.rotationIndex + change;
        Log.Info($"Rotating item, last rot: {lastRotIndex}, current rot: {index}");
        item.rotationIndex = index > 3 ? 0 : index < 0 ? 3 : index;
        // An odd number of quarter turns swaps width and depth. Going back from 3 to 0 gives -3 %
        // 2 = -1, so the size is swapped; from 2 to 0 it stays. The remainder can be negative,
        // hence the test against 0.
        if (!restoreLast || (lastRotIndex - item.rotationIndex) % 2 != 0) item.itemSize = new(item.itemSize.Y, item.itemSize.X);
        if (restoreLast) item.rotationIndex = lastRotIndex;
        item.TurnToIndex();
    }

    /// <summary>As in the rest of the house, keys turn what is held.</summary>
    private void TurnByKeys()
    {
        bool isTurned = IsHoldingItem || UIManager.Exists(out var screens) && screens.infoBubble.active;
        if (!isTurned) return;
        if (Input.IsPressed(Key.Z)) RotateItem(counterClockwise: true);
        if (Input.IsPressed(Key.X)) RotateItem(counterClockwise: false);
    }

    private void TakeOutOfDrawer(InventoryButton button)
    {
        int place = itemInventory.FindIndex(entry => entry.itemID == button.id);
        if (place >= 0) itemInventory.RemoveAt(place);
        button.Object.Destroy();
        draggedItemButton = null;
        if (Menu == null) return;
        Menu.buttonList.Remove(button);
        Menu.UpdateListWidth();
    }

    private void MarkCells(Item item, Vector3Int coordinates)
    {
        // This comes before the early return, because the item also moves within a cell and the
        // line has to follow.
        if (boostIndicatorTarget is { } fed && fed.Object != null && boostIndicatorLine != null)
            boostIndicatorLine.SetPoints(item.Transform.Position + LineLift, fed.Position + LineLift);
        // The same anchor keeps its markers. Off the grid lastDraggedCell is null, so there they
        // are laid anew at each call.
        if (lastDraggedCell != null && coordinates == markedAt) return;
        RemovePlacementIndicators();
        SetPlacementIndicators(coordinates);
        (lastDraggedCell, markedAt) = (GetCell(coordinates), coordinates);
    }

    private void ShowBoost(Transform? fed)
    {
        boostIndicatorTarget = fed;
        if (boostIndicator != null)
        {
            boostIndicator.SetActive(fed is not null);
            if (fed is not null) boostIndicator.Transform.Position = fed.Position;
        }

        if (boostIndicatorLine != null) boostIndicatorLine.Object.SetActive(fed is not null);
    }

    private void Land(Item item)
    {
        RefreshWays();
        placeItemEffectTemplate.Create(item.Transform.Position, Quaternion.Identity).Transform.LocalScale = new(item.itemSize.X, 1, item.itemSize.Y);
        // Scale one is set outright at the end, so punches that overlap leave no distortion; an
        // item's own scale therefore has to be one.
        item.Transform.TweenPunchScale(LandingPunch, .3f, vibrato: 1, elasticity: .2f).OnComplete(() => item.Transform.LocalScale = Vector3.One);
    }
}
