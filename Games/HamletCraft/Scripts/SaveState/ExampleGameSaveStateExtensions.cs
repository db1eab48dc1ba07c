/*
 * Looks in the current state under the game's id and hands the record out through its read-only
 * interface; without a record the option stays empty.
 */
namespace Quandrel.HamletCraft.SaveState;

using Quandrel.Application.SaveState;
using Quandrel.Utils;

/// <summary>Reads the game's record.</summary>
public static class ExampleGameSaveStateExtensions
{
    public static Option<IHamletCraftSaveState> GetGameSaveState(this ISaveStateController saveState) =>
        saveState.GetCurrentState()[HamletCraftContext.GAME_ID].FlatMap(static record => record.As<HamletCraftSaveState, IHamletCraftSaveState>());
}
