/*
 * Drops each saved entry whose guid text matches. A missing list stays missing, and null entries
 * are passed over and kept.
 */
namespace Quandrel.Home.Grid.SaveState.Commands;

using Quandrel.Home.SaveState;
using Quandrel.Home.SaveState.Commands;
using Quandrel.Utils;

/// <summary>Something has gone.</summary>
public sealed class RemoveGridItemCommand(ShortGuid guid) : HomeGridSaveStateCommand
{
    protected override void Execute(GridSaveState grid)
    {
        foreach (string text in guid.ToStringOption()) grid.GridItems?.RemoveAll(item => item?.Guid == text);
    }
}
