/*
 * Finds the record under the game's id in the current save and reads the level from it, leaving a
 * missing record to the caller as an empty option.
 */
namespace Quandrel.PileDelve.SaveState;

using Quandrel.Application.SaveState;
using Quandrel.Utils;

/// <summary>Reads the game's record.</summary>
public static class PileDelveSaveStateExtensions
{
    public static Option<IPileDelveSaveState> GetPileDelveSaveState(this ISaveStateController saveState) =>
        saveState.GetCurrentState()[PileDelveConstants.GAME_ID].FlatMap(static record => record.As<PileDelveSaveState, IPileDelveSaveState>());

    /// <summary>
    /// Without a record the player starts at level 0.
    /// </summary>
    public static int GetLevelIndex(this Option<IPileDelveSaveState> saveState) =>
        saveState.Match(static record => record.CurrentLevelIndex, static () => 0);
}
