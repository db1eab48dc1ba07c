namespace Quandrel.Home.Grid.SaveState.Commands;

using Quandrel.Home.SaveState;
using Quandrel.Home.SaveState.Commands;
using Quandrel.Utils;

/// <summary>Something was turned.</summary>
public sealed class RotateGridItemCommand(ShortGuid guid, GridRotateDirection direction) : HomeGridSaveStateCommand
{
    private readonly ShortGuid _guid = guid;
    private readonly GridRotateDirection _direction = direction;

    protected override void Execute(GridSaveState grid)
    {
        foreach (var item in grid.Find(_guid)) item.RotationIndex = (int)((GridRotation)item.RotationIndex).Rotate(_direction);
    }
}
