/*
 * Overwrites the saved position of the items with the given guid, and changes nothing when the
 * grid or its list is missing.
 */
namespace Quandrel.Application.FirstTimeUserExperience.SaveState;

using Quandrel.Home.SaveState;
using Quandrel.Runtime;
using Quandrel.Utils;

/// <summary>Puts a thing where a new player will find it.</summary>
public sealed class MoveHomeItemCommand(ShortGuid guid, Vector3Int gridPosition) : HomeSaveStateCommand
{
    private readonly ShortGuid _guid = guid;

    protected override void Execute(HomeSaveState saveState)
    {
        // The comparison is made on text, and entries that share the guid are all moved.
        string? guid = _guid.ToString();
        foreach (var item in saveState.GridSaveState?.GridItems ?? [])
            if (item is not null && guid is not null && item.Guid == guid)
                item.Position = new() { X = gridPosition.X, Y = gridPosition.Y, Z = gridPosition.Z };
    }
}
