/*
 * Counts the level as completed and empties its trees, carried logs, sold logs and power-ups.
 * Lists that are null stay null.
 */
namespace Quandrel.TimberFell.SaveState;

/// <summary>A level is done: what it held is forgotten.</summary>
public sealed class CompleteTimberFellLevelCommand(bool isIncreasingSeasonIndex, bool isUpdatingReferenceStrength) : TimberFellSaveStateCommand
{
    protected override void Execute(TimberFellSaveState saveState)
    {
        saveState.CompletedLevelCount++;
        saveState.Trees?.Clear();
        saveState.CollectedLogsTreeTypeIndexes?.Clear();
        saveState.CurrentLevelSoldLogs = 0;
        saveState.SpawnedPowerUps?.Clear();
        // The reference moves only on request; otherwise it keeps the strength of an earlier
        // level.
        if (isUpdatingReferenceStrength) saveState.StrengthLevelIndexReference = saveState.StrengthLevelIndex;
        if (isIncreasingSeasonIndex) saveState.LevelSeasonIndex++;
    }
}
