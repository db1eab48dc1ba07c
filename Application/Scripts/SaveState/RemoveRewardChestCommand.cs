/*
 * Removes each stored chest whose Guid text equals that of the given id. Null entries stay, a
 * missing list stays missing, and an id without text only logs a warning.
 */
namespace Quandrel.Application.SaveState;

using Quandrel.Application.Chests;
using Quandrel.Runtime;

/// <summary>Takes a gained chest out of the save.</summary>
public sealed class RemoveRewardChestCommand(ChestId chestId) : ApplicationSaveStateCommand
{
    protected override void Execute(ApplicationSaveState saveState)
    {
        if (chestId.Guid.ToString() is { } guid) saveState.RewardChests?.RemoveAll(chest => chest?.Guid == guid);
        else Log.Warning("Unable to remove reward chest: The given chest id is not valid.");
    }
}
