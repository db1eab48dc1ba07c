namespace Quandrel.Home.Grid.SaveState.Commands;

using Quandrel.Home.SaveState;
using Quandrel.Home.SaveState.Commands;
using Quandrel.Utils;

/// <summary>Something stands elsewhere.</summary>
public sealed class MoveGridItemCommand(ShortGuid guid, GridPosition gridPosition) : HomeGridSaveStateCommand
{
    private readonly ShortGuid _guid = guid;
    private readonly GridPosition _gridPosition = gridPosition;

    protected override void Execute(GridSaveState grid)
    {
        foreach (var item in grid.Find(_guid)) item.Position = _gridPosition.ToSerialized();
    }
}
