namespace Quandrel.Home.Grid.SaveState.Commands;

using Quandrel.Application.Items;
using Quandrel.Home.SaveState;
using Quandrel.Home.SaveState.Commands;
using Quandrel.Utils;

/// <summary>Something new stands in the home.</summary>
public sealed class AddGridItemCommand(ShortGuid guid, ItemId itemId, GridPosition gridPosition, GridRotation gridRotation) : HomeGridSaveStateCommand
{
    private readonly ShortGuid _guid = guid;
    private readonly ItemId _itemId = itemId;
    private readonly GridPosition _gridPosition = gridPosition;
    private readonly GridRotation _gridRotation = gridRotation;

    protected override void Execute(GridSaveState grid)
    {
        var items = grid.GridItems ??= [];
        foreach (string id in _itemId.Value)
            foreach (string guid in _guid.ToStringOption())
                items.Add(new() { ItemId = id, Guid = guid, Position = _gridPosition.ToSerialized(), RotationIndex = (int)_gridRotation });
    }
}
