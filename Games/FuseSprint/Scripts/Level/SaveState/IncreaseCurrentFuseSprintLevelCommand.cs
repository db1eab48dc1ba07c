namespace Quandrel.FuseSprint.Levels.SaveState;

using Quandrel.FuseSprint.SaveState;

/// <summary>A level was won: on to the next.</summary>
public sealed class IncreaseCurrentFuseSprintLevelCommand : FuseSprintSaveStateCommand
{
    protected override void Change(FuseSprintData data)
    {
        data.LevelIndex++;
        data.CurrentLevelAttempts = 0;
        data.CompletedRuns++;
    }
}
