/*
 * Turns each matching entry onward from the rotation it has stored, so the result depends on the
 * save and running it twice turns twice.
 */
namespace Quandrel.Home.Grid.SaveState.Commands;

using Quandrel.Home.SaveState;
using Quandrel.Home.SaveState.Commands;
using Quandrel.Utils;

/// <summary>Something was turned.</summary>
public sealed class RotateGridItemCommand(ShortGuid guid, GridRotateDirection direction) : HomeGridSaveStateCommand
{
    protected override void Execute(GridSaveState grid)
    {
        foreach (var item in grid.Find(guid)) item.RotationIndex = (int)((GridRotation)item.RotationIndex).Rotate(direction);
    }
}
