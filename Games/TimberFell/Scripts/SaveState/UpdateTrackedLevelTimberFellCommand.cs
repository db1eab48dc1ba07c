/*
 * Marks the current level's start as reported by making both level counts equal, and notes when it
 * began.
 */
namespace Quandrel.TimberFell.SaveState;

/// <summary>A level begins for the first time.</summary>
public sealed class UpdateTrackedLevelTimberFellCommand(DateTime now) : TimberFellSaveStateCommand
{
    protected override void Execute(TimberFellSaveState saveState)
    {
        saveState.TrackedLevelCount = saveState.CompletedLevelCount;
        saveState.CurrentLevelStartDate = now;
    }
}
