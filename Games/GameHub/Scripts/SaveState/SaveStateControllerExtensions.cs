/*
 * Looks up the hub's record by its game id and hands it out as the read-only interface, or absent
 * when there is none.
 */
namespace Quandrel.GameHub.SaveState;

using Quandrel.Application.GameInitialization;
using Quandrel.Application.SaveState;
using Quandrel.Utils;

/// <summary>Reads the hub's record.</summary>
public static class SaveStateControllerExtensions
{
    public static Option<IGameHubSaveState> GetGameHubSaveState(this ISaveStateController controller) =>
        controller.GetCurrentState()[CommonGameIds.GAME_HUB].FlatMap(static record => record.As<GameHubSaveState, IGameHubSaveState>());
}
