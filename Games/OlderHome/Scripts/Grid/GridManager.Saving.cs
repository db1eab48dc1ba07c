namespace Home;

using Quandrel.Runtime;

/// <content>The home from one visit to the next, and what has grown in between.</content>
public sealed partial class GridManager
{
    /// <summary>Together with the purse, so that nobody pays for what he did not get. A full disk is no end of the game.</summary>
    public void SaveHomeState()
    {
        try
        {
            SaveSystem.SaveHomeState(this, HomeState);
            if (Manager.Exists(out var manager)) manager.SaveGameData();
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Error(error, "The older home cannot be stored");
        }
    }

    /// <param name="progress">What the player has made of his home, not a layout that comes with the game.</param>
    public void SaveLevel(string levelname, bool progress)
    {
        if (progress) SaveSystem.SaveHomeState(this, levelname);
        else SaveSystem.SaveHomeLayout(this, levelname);
    }

    /// <summary>Without such a home, everything stays as the scene has brought it.</summary>
    public void CreateLevelFromData(string levelName, bool progress)
    {
        if ((progress ? SaveSystem.LoadHomeState(levelName) : SaveSystem.LoadHomeLayout(levelName)) is not { } data) return;
        (unlockedIDs, itemInventory) = (data.unlockedIDs ?? [], data.itemInventory ?? []);
        itemInventory.RemoveAll(static entry => string.IsNullOrEmpty(entry.itemID));
        var away = data.LastPlayTime is { } left ? Clock.LocalNow - left : TimeSpan.Zero;
        lastPlayTime = DateTime.MinValue;
        if (data.gridData is not { Length: > 0 } stored)
        {
            Log.Warning($"\"{levelName}\" has no cells; the home begins anew, with its land and its drawer");
            return;
        }

        var authored = cells.ConvertAll(static cell => (cell.coordinates, cell.unlockID));
        ClearGrid();
        foreach (var cell in stored) CreateCell(cell.coordinates, cell.cellID ?? "", createGround: true);
        if (progress)       // a damaged file may have lost some, and a newer home may have more
            foreach (var (coordinates, id) in authored)
                if (GetCell(coordinates) is null) CreateCell(coordinates, id, createGround: true);
        foreach (var cell in stored)
            if (!string.IsNullOrEmpty(cell.itemID)) Restore(cell, away);
        foreach (var cell in cells)
            if (cell.item != null && cell.item is ResourceBooster booster) booster.AddBoostByTime((float)away.TotalSeconds).Forget();
    }

    private void Restore(in HomeData.CellData stored, TimeSpan away)
    {
        int turns = (stored.rotationIndex % QuarterTurns + QuarterTurns) % QuarterTurns;
        bool isKnown = pallette.TryFind(stored.itemID!, out var template);
        if (!isKnown || GetCell(stored.coordinates) is not { } cell || !HasRoom(template!.Inert, cell, turns))
        {
            Log.Info(stored.itemID + (isKnown ? " has lost its place" : " not found"));
            itemInventory.Add(new() { itemID = stored.itemID!, count = 1 });        // nothing is lost: a version that knows it finds it in the drawer
            return;
        }

        var item = CreateItem(template, cell, turns);
        if (item.resourceStorage == null) return;
        item.resourceStorage.resourceCount = Math.Max(0, stored.resourceCount);
        item.resourceStorage.AddResourcesByTime((float)away.TotalSeconds);
    }

    private bool HasRoom(Item item, Cell anchor, int turns)
    {
        var (wide, deep) = (item.itemSize.X, item.itemSize.Y);
        return GetItemCells(anchor.coordinates, turns % 2 == 0 ? new(wide, deep) : new(deep, wide)).TrueForAll(static cell => cell.item == null);
    }
}
