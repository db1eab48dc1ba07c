/*
 * Matches on the optional record: a present one gives its field, a missing one 0, so a first visit
 * reads as world 0, track 0 and no finished races.
 */
namespace Quandrel.SplashChute.SaveState;

using Quandrel.Utils;

/// <summary>Reads a record that may be missing: all numbers begin with 0.</summary>
public static class SplashChuteSaveStateExtensions
{
    public static int GetWorldNumber(this Option<ISplashChuteSaveState> saveState) =>
        saveState.Match(static record => record.CurrentWorld, static () => 0);

    public static int GetTrackNumber(this Option<ISplashChuteSaveState> saveState) =>
        saveState.Match(static record => record.CurrentLevel, static () => 0);

    /// <summary>
    /// Races finished in any place, not just first places.
    /// </summary>
    public static int GetTotalWonLevelsCount(this Option<ISplashChuteSaveState> saveState) =>
        saveState.Match(static record => record.TotalWonLevelsCount, static () => 0);
}
