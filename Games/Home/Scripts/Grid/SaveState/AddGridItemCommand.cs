/*
 * Appends an entry to the saved items and creates the list if there is none. If the item id or the
 * guid has no text, nothing is added. The rotation is stored as its enum number.
 */
namespace Quandrel.Home.Grid.SaveState.Commands;

using Quandrel.Application.Items;
using Quandrel.Home.SaveState;
using Quandrel.Home.SaveState.Commands;
using Quandrel.Utils;

/// <summary>Something new stands in the home.</summary>
public sealed class AddGridItemCommand(ShortGuid guid, ItemId itemId, GridPosition gridPosition, GridRotation gridRotation) : HomeGridSaveStateCommand
{
    /// <summary>
    /// The loop variable in Execute is also called guid and hides the parameter there.
    /// </summary>
    private readonly ShortGuid _guid = guid;

    protected override void Execute(GridSaveState grid)
    {
        var items = grid.GridItems ??= [];
        foreach (string id in itemId.Value)
            foreach (string guid in _guid.ToStringOption())
                items.Add(new() { ItemId = id, Guid = guid, Position = gridPosition.ToSerialized(), RotationIndex = (int)gridRotation });
    }
}
