/*
 * Writes the new position into each saved entry with the item's guid. If there is none, nothing
 * changes and no entry is added.
 */
namespace Quandrel.Home.Grid.SaveState.Commands;

using Quandrel.Home.SaveState;
using Quandrel.Home.SaveState.Commands;
using Quandrel.Utils;

/// <summary>Something stands elsewhere.</summary>
public sealed class MoveGridItemCommand(ShortGuid guid, GridPosition gridPosition) : HomeGridSaveStateCommand
{
    protected override void Execute(GridSaveState grid)
    {
        foreach (var item in grid.Find(guid)) item.Position = gridPosition.ToSerialized();
    }
}
