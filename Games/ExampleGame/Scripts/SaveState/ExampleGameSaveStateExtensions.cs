/*
 * Looks the record up by the game's id and gives it out as its read-only interface; where there is
 * none, the Option is empty.
 */
namespace Quandrel.ExampleGame.SaveState;

using Quandrel.Application.SaveState;
using Quandrel.Utils;

/// <summary>Reads the game's record.</summary>
public static class ExampleGameSaveStateExtensions
{
    public static Option<IExampleGameSaveState> GetGameSaveState(this ISaveStateController saveState) =>
        saveState.GetCurrentState()[ExampleGameConstants.GAME_ID].FlatMap(static record => record.As<ExampleGameSaveState, IExampleGameSaveState>());
}
