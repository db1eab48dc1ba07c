namespace Quandrel.FuseSprint;

using Quandrel.Application.SaveState;
using Quandrel.FuseSprint.SaveState;
using Quandrel.Utils;

/// <summary>Reads the game's record.</summary>
public static class SaveStateControllerExtensions
{
    public static Option<IFuseSprintSaveState> GetFuseSprintSaveState(this ISaveStateController saveState) =>
        saveState.GetCurrentState()[FuseSprintConstants.GAME_ID].FlatMap(static record => record.As<FuseSprintSaveState, IFuseSprintSaveState>());

    /// <summary>Absent until the game has been entered for the first time.</summary>
    public static Option<FuseSprintData> GetFuseSprintData(this ISaveStateController saveState) =>
        saveState.GetFuseSprintSaveState().FlatMap(static record => record.FuseSprintData);

    /// <summary>The level to play next, as players count.</summary>
    public static int GetLevelNumber(this ISaveStateController saveState) => saveState.GetFuseSprintSaveState().GetLevelIndex() + 1;
}
