namespace Quandrel.FuseSprint.SaveState;

using Quandrel.Utils;

/// <summary>Questions about a record that may not exist yet.</summary>
public static class FuseSprintSaveStateExtensions
{
    public static int GetLevelIndex(this Option<IFuseSprintSaveState> saveState) =>
        saveState.FlatMap(static record => record.FuseSprintData).Match(static data => data.LevelIndex, static () => 0);
}
