/*
 * Locks the cells and hides the items on land not yet bought, offers further segments, and opens a
 * segment when it is bought. Cells and segments belong together by equal unlockID, and
 * unlockedIDs, which is stored with the home, tells which are open. CheckLockedCells therefore has
 * to run after the stored home is loaded.
 */
namespace Home;

using Quandrel.Runtime;

/// <content>Land that is still to be bought, and what comes with it.</content>
public sealed partial class GridManager
{
    private const float Pause = .2f, AppearHeight = .8f;

    /// <summary>In the order in which they are offered.</summary>
    public GroundSegment[] groundSegments = [];
    public required Template<SegmentButton> segmentButtonTemplate;
    public required Template segmentIndicatorTemplate;

    /// <summary>Once, when the home has been set up.</summary>
    public void CheckLockedCells()
    {
        foreach (var segment in groundSegments)
        {
            if (unlockedIDs.Contains(segment.unlockID)) segment.unlocked = true;
            else segment.Object.SetActive(false);
        }

        foreach (var cell in cells)
        {
            // A cell with an empty ID belongs to no land for sale and stays open.
            if (cell.unlockID.Length > 0 && !unlockedIDs.Contains(cell.unlockID))
            {
                cell.locked = true;
                if (cell.item != null) cell.item.Object.SetActive(false);
            }
            else if (cell.item != null && cell.item.resourceStorage != null) cell.item.resourceStorage.AddResources();
        }

        InitializeAllItems();
        CheckUnlockableSegments();
    }

    public void CheckUnlockableSegments()
    {
        // Segments that already have a button are passed over, so this can run again after each
        // purchase.
        foreach (var segment in groundSegments)
            if (!segment.unlocked && segment.button == null && segment.UnlockAble()) segment.SetAsUnlockable();
    }

    public void UnlockSegment(string ID)
    {
        foreach (var segment in groundSegments)
            if (segment.unlockID == ID) segment.Unlock();
        var arrivals = new List<Item>();
        foreach (var cell in cells)
        {
            if (cell.unlockID != ID) continue;
            cell.locked = false;
            // An item may cover several cells, but only its anchor counts here: one of 2 by 2 hops
            // once, not four times.
            if (cell.item == null || cell.item.parentCell != cell) continue;
            arrivals.Add(cell.item);
            if (cell.item.resourceStorage != null) cell.item.resourceStorage.AddResources();
        }

        AnimateItems(arrivals, DestroyToken).Forget();
        unlockedIDs.Add(ID);
        SaveHomeState();
    }

    /// <summary>One after the other, and then the land behind is offered.</summary>
    private async Task AnimateItems(List<Item> items, CancellationToken ct)
    {
        foreach (var item in items)
        {
            await Wait.Seconds(Pause, ct);
            // It may have been destroyed during the pause.
            if (item == null) continue;
            item.Object.SetActive(true);
            item.JumpTo(item.Transform.Position, () => Land(item), AppearHeight);
        }

        InitializeAllItems();
        CheckUnlockableSegments();
    }
}
