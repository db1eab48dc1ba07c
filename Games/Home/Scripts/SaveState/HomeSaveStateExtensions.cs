namespace Quandrel.Home.SaveState;

using Quandrel.Utils;

/// <summary>Reads the home's record.</summary>
public static class HomeSaveStateExtensions
{
    /// <summary>How many sections were bought.</summary>
    public static int GetPlatformsBuiltCount(this Option<IHomeSaveState> home) =>
        home.FlatMap(static record => record.GridSaveState).Match(static grid => grid.UnlockedSectionIds.Count(), static () => 0);
}
