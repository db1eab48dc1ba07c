/*
 * Looks up the record in the current save and hands it out as the interface with corrected values.
 */
namespace Quandrel.MunchSwell.SaveState;

using Quandrel.Application.GameInitialization;
using Quandrel.Application.SaveState;
using Quandrel.Utils;

/// <summary>Reads the game's record.</summary>
public static class MunchSwellSaveStateExtensions
{
    /// <summary>
    /// Has to equal the id that the commands write under, or reads would miss the record.
    /// </summary>
    private static readonly GameId Id = new("munchswell");

    /// <summary>Absent until the first visit.</summary>
    public static Option<IMunchSwellSaveState> GetGameSaveState(this ISaveStateController saveStateController) =>
        saveStateController.GetCurrentState()[Id].FlatMap(static record => record.As<MunchSwellSaveState, IMunchSwellSaveState>());
}
