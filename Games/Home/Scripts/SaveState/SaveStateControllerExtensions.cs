namespace Quandrel.Home.SaveState;

using Quandrel.Application.GameInitialization;
using Quandrel.Application.SaveState;
using Quandrel.Utils;

/// <summary>Finds the home's record in the save.</summary>
public static class SaveStateControllerExtensions
{
    public static Option<IHomeSaveState> GetHomeSaveState(this ISaveStateController saveState) =>
        saveState.GetCurrentState()[CommonGameIds.HOME].FlatMap(static record => record.As<HomeSaveState, IHomeSaveState>());

    /// <summary>What stands in the home and how far it has grown; absent before the first purchase.</summary>
    public static Option<IGridSaveState> GetHomeGrid(this ISaveStateController saveState) =>
        saveState.GetHomeSaveState().FlatMap(static home => home.GridSaveState);
}
