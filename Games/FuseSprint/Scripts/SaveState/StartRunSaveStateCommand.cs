/*
 * Counts each begun run in two places: the total and the present level's attempts.
 */
namespace Quandrel.FuseSprint.SaveState;

/// <summary>The runners have started.</summary>
public sealed class StartRunSaveStateCommand : FuseSprintSaveStateCommand
{
    protected override void Change(FuseSprintData data)
    {
        data.StartedRuns++;
        data.CurrentLevelAttempts++;
    }
}
