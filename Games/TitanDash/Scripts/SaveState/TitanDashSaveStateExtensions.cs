namespace Quandrel.TitanDash.SaveState;

using Quandrel.Application.GameInitialization;
using Quandrel.Application.SaveState;
using Quandrel.Utils;

/// <summary>Reads the game's record.</summary>
public static class TitanDashSaveStateExtensions
{
    /// <summary>Absent until the first run.</summary>
    public static Option<ITitanDashSaveState> GetTitanDashGameSaveState(this ISaveStateController saveStateController, GameId gameId) =>
        saveStateController.GetCurrentState()[gameId].FlatMap(static record => record.As<TitanDashSaveState, ITitanDashSaveState>());
}
