/*
 * Adds a restaurant under a new name and makes it current. A name already in use is logged and
 * leaves the record unchanged.
 */
namespace Quandrel.GrillRush.SaveState;

using Quandrel.Application.SaveState;
using Quandrel.Runtime;

/// <summary>Begins a restaurant, and makes it the one that is played.</summary>
public sealed class InitializeGrillRusherLevelSaveStateCommand(string name) : GrillRushLevelSaveStateCommand
{
    protected override void ExecuteWithNonNullLevel(GrillRushSaveState saveState)
    {
        if (saveState.Levels.View().Any(level => level.Name == name))
        {
            Log.Error("Attempting to initialize a level that already exists");
            return;
        }

        // The base command has already created the list, hence the null-forgiving mark.
        saveState.Levels!.Add(new() { Name = name, Unlocks = [] });
        saveState.LastLevel = name;
    }
}
