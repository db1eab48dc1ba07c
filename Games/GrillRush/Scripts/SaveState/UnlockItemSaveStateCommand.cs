/*
 * Adds an item at level 1 to the restaurant with the given name, which need not be the current
 * one. An unknown name is logged and changes nothing.
 */
namespace Quandrel.GrillRush.SaveState;

using Quandrel.Application.SaveState;
using Quandrel.Runtime;

/// <summary>Notes something as bought in any of the restaurants.</summary>
public sealed class UnlockItemSaveStateCommand(string itemName, string levelName) : GrillRushLevelSaveStateCommand
{
    protected override void ExecuteWithNonNullLevel(GrillRushSaveState saveState)
    {
        if (saveState.Levels.View().FirstOrDefault(level => level.Name == levelName) is not { } level)
        {
            Log.Error("Level " + levelName + " was not found");
            return;
        }

        (level.Unlocks ??= []).Add(new() { Name = itemName, UpgradeLevel = 1 });
    }
}
