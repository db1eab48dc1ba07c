/*
 * Looks up the game's record in the current save state by its game id and hands it out as
 * ITimberFellSaveState; the level count goes through the same lookup.
 */
namespace Quandrel.TimberFell.SaveState;

using Quandrel.Application.GameInitialization;
using Quandrel.Application.SaveState;
using Quandrel.Utils;

/// <summary>Reads the game's record.</summary>
public static class SaveStateControllerExtensions
{
    private static readonly GameId Game = new(TimberFellConstants.GAME_ID);

    /// <summary>Absent until the game has stored anything.</summary>
    public static Option<ITimberFellSaveState> GetTimberFellSaveState(this ISaveStateController saveState) =>
        saveState.GetCurrentState()[Game].FlatMap(static record => record.As<TimberFellSaveState, ITimberFellSaveState>());

    /// <summary>
    /// Without a record the count is 0, and a negative stored count is lifted to 0: -2 reads as 0,
    /// 7 stays 7.
    /// </summary>
    public static int GetCompletedTimberFellLevels(this ISaveStateController saveState) =>
        saveState.GetTimberFellSaveState().Match(static record => Math.Max(record.CompletedLevelCount, 0), static () => 0);
}
