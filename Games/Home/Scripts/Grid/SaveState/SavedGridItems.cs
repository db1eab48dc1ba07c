namespace Quandrel.Home.Grid.SaveState.Commands;

using Quandrel.Home.SaveState;
using Quandrel.Utils;

/// <summary>What the changes of single things in the home share.</summary>
internal static class SavedGridItems
{
    public static GridItemSaveState.SerializedVector3Int ToSerialized(this GridPosition position) =>
        new() { X = position.X, Y = position.Y, Z = position.Z };

    /// <summary>The entries of one thing: more than one in a damaged save.</summary>
    public static IEnumerable<GridItemSaveState> Find(this GridSaveState grid, ShortGuid guid)
    {
        foreach (string text in guid.ToStringOption())
            foreach (var item in grid.GridItems ?? [])
                if (item?.Guid == text) yield return item;
    }
}
