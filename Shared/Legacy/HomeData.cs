using System.Globalization;
using Quandrel.Shared.Legacy;

/// <summary>How an older home is stored: its cells with what stands on them, the drawer, the land that was bought, and when it was left.</summary>
public sealed class HomeData
{
    /// <summary>One cell of the grid.</summary>
    public record struct CellData
    {
        public SavedCell coordinates;

        /// <summary>The piece of land that it belongs to.</summary>
        public string? cellID;

        /// <summary>Only on the cell that the item is anchored to.</summary>
        public string? itemID;
        public int resourceCount;
        public int rotationIndex;
    }

    /// <summary>So many of one item in the drawer.</summary>
    public record struct ItemInventory
    {
        public string itemID;
        public int count;
    }

    public CellData[] gridData = [];
    public List<ItemInventory> itemInventory = [];
    public List<string> unlockedIDs = [];
    public string lastPlayTimeString = "";

    public HomeData() { }

    public HomeData(IHomeGrid grid)
    {
        gridData = [.. grid.Cells.Select(static cell => cell.Item is { } item && ReferenceEquals(item.ParentCell, cell)
            ? new CellData
            {
                coordinates = cell.Coordinates, cellID = cell.UnlockID ?? "", itemID = item.Name, resourceCount = item.ResourceCount,
                rotationIndex = item.RotationIndex,
            }
            : new CellData { coordinates = cell.Coordinates, cellID = cell.UnlockID ?? "", itemID = "" })];
        (itemInventory, unlockedIDs) = (grid.ItemInventory, grid.UnlockedIDs);
        lastPlayTimeString = grid.LastPlayTime.ToString("o", CultureInfo.InvariantCulture);
    }

    /// <summary>None where it was never written or cannot be read. Also understands what older versions wrote in the player's own language.</summary>
    public DateTime? LastPlayTime
    {
        get
        {
            foreach (var culture in (CultureInfo[])[CultureInfo.InvariantCulture, CultureInfo.CurrentCulture])
                if (DateTime.TryParse(lastPlayTimeString, culture, DateTimeStyles.RoundtripKind, out var time))
                    return time == DateTime.MinValue ? null : time;
            return null;
        }
    }
}
